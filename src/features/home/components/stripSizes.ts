import {device} from '@/platform/device';

/** A section shows this many of a menu tab's items. */
export const MOST_CARDS = 5;

/** Of cards with text. */
export const wide = device.isTablet ? 400 : 300;
/** Of cards that are a logo with a name. */
export const narrow = device.isTablet ? 280 : 140;
/** A speaker's photo; it is half as high again as it is wide. */
export const portraitHeight = device.isTablet ? 270 : 165;
