import {isRTL} from './layoutDirection';
import {type TextAlignModule} from './textAlign.types';

/** Each text runs in its own direction, but all begin on the side where the app's lines begin. */
export const textAlignment: TextAlignModule['textAlignment'] = (align = 'auto') => {
  if (align === 'right') return isRTL() ? 'left' : 'right';
  if (align === 'auto' || align === 'left') return isRTL() ? 'right' : 'left';
  return align;
};
