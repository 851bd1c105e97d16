/*
 * Remembers one shielded point and tells whether a touch falls near it in time.
 */
import {type Place, SHIELD_MS, SHIELD_REACH, type ShieldModule} from './shield.types';

let shielded: (Place & {since: number}) | undefined;

export const shieldPlace: ShieldModule['shieldPlace'] = place => {
  shielded = {...place, since: Date.now()};
};

export const meetsShield: ShieldModule['meetsShield'] = ({x, y}) => {
  const isMet =
    shielded !== undefined &&
    Date.now() - shielded.since < SHIELD_MS &&
    Math.hypot(x - shielded.x, y - shielded.y) < SHIELD_REACH;
  // A shield at (100, 100) holds back a touch at (120, 120), about 28 away; one at (130, 120),
  // about 36 away, ends it.
  if (!isMet) shielded = undefined;
  return isMet;
};
