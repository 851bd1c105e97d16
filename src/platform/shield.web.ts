import {SHIELD_MS, SHIELD_REACH, type ShieldModule} from './shield.types';

let shield: HTMLElement | undefined;
let isPressed = false;
let end: ReturnType<typeof setTimeout> | undefined;

function makeShield(): HTMLElement {
  const made = document.createElement('div');
  const press = ({target}: Event) => {
    isPressed = true;
    if (target !== made) made.remove();
  };
  window.addEventListener('pointerdown', press, true);
  for (const release of ['pointerup', 'pointercancel']) {
    window.addEventListener(release, () => (isPressed = false), true);
  }
  return made;
}

/** A click can't be held back where the touch began, so something lies in its way. */
export const shieldPlace: ShieldModule['shieldPlace'] = ({x, y}) => {
  const placed = (shield ??= makeShield());
  // What comes during a press was not brought by it, and must not take it away from where it began.
  if (isPressed) return;
  const size = 2 * SHIELD_REACH;
  placed.style.cssText =
    `position:fixed;left:${x - SHIELD_REACH}px;top:${y - SHIELD_REACH}px;width:${size}px;height:${size}px;` +
    'border-radius:50%;z-index:2147483646';
  document.body.append(placed);
  clearTimeout(end);
  end = setTimeout(() => placed.remove(), SHIELD_MS);
};

export const meetsShield: ShieldModule['meetsShield'] = () => false;
