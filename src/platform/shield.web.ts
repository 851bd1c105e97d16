import {type Place, SHIELD_MS, SHIELD_REACH, type ShieldModule} from './shield.types';

let shield: HTMLElement | undefined;
/** Where the present press began. */
let pressed: Node | undefined;
/** What is to be shielded once the press has ended. */
let late: Place | undefined;
let end: ReturnType<typeof setTimeout> | undefined;

function makeShield(): HTMLElement {
  const made = document.createElement('div');
  const press = ({target}: Event) => {
    pressed = target as Node;
    late = undefined;
    if (target !== made) made.remove();
  };
  const release = () => {
    const began = pressed;
    pressed = undefined;
    // The click that follows a touch falls on what lies there by now, as on a menu that a long press has opened.
    if (late && !began?.contains(document.elementFromPoint(late.x, late.y))) shieldPlace(late);
  };
  window.addEventListener('pointerdown', press, true);
  window.addEventListener('pointerup', release, true);
  window.addEventListener('pointercancel', () => (pressed = undefined), true);
  return made;
}

/** A click can't be held back where the touch began, so something lies in its way. */
export const shieldPlace: ShieldModule['shieldPlace'] = ({x, y}) => {
  const placed = (shield ??= makeShield());
  // During a press it would take the click away from where that began.
  if (pressed) {
    late = {x, y};
    return;
  }
  const size = 2 * SHIELD_REACH;
  placed.style.cssText =
    `position:fixed;left:${x - SHIELD_REACH}px;top:${y - SHIELD_REACH}px;width:${size}px;height:${size}px;` +
    'border-radius:50%;z-index:2147483646';
  document.body.append(placed);
  clearTimeout(end);
  end = setTimeout(() => placed.remove(), SHIELD_MS);
};

export const meetsShield: ShieldModule['meetsShield'] = () => false;
