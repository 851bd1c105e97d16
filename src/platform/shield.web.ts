import {SHIELD_MS, SHIELD_REACH, type ShieldModule} from './shield.types';

/** A click can't be held back where the touch began, so something lies in its way. */
export const shieldPlace: ShieldModule['shieldPlace'] = ({x, y}) => {
  const shield = document.createElement('div');
  const size = 2 * SHIELD_REACH;
  shield.style.cssText =
    `position:fixed;left:${x - SHIELD_REACH}px;top:${y - SHIELD_REACH}px;width:${size}px;height:${size}px;` +
    'border-radius:50%;z-index:2147483646';
  document.body.append(shield);
  setTimeout(() => shield.remove(), SHIELD_MS);
};

export const isShielded: ShieldModule['isShielded'] = () => false;
