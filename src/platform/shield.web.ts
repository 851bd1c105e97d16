import {SHIELD_MS, SHIELD_REACH, type ShieldModule} from './shield.types';

let isPressed: boolean | undefined;

function followPresses(): void {
  isPressed = false;
  window.addEventListener('pointerdown', () => (isPressed = true), true);
  for (const end of ['pointerup', 'pointercancel']) window.addEventListener(end, () => (isPressed = false), true);
}

/** A click can't be held back where the touch began, so something lies in its way. */
export const shieldPlace: ShieldModule['shieldPlace'] = ({x, y}) => {
  if (isPressed === undefined) followPresses();
  // What comes during a press was not brought by it, and must not take it away from where it began.
  if (isPressed) return;
  const shield = document.createElement('div');
  const size = 2 * SHIELD_REACH;
  shield.style.cssText =
    `position:fixed;left:${x - SHIELD_REACH}px;top:${y - SHIELD_REACH}px;width:${size}px;height:${size}px;` +
    'border-radius:50%;z-index:2147483646';
  document.body.append(shield);
  setTimeout(() => shield.remove(), SHIELD_MS);
};

export const isShielded: ShieldModule['isShielded'] = () => false;
