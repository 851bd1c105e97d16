import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {device} from '@/platform/device';

/** A section shows this many of a menu tab's items. */
export const MOST_CARDS = 5;

/** A line of cards. The room below is that of their shadows. */
export const strip = {gap: SKMargin.m12, paddingHorizontal: SKMargin.m12, paddingBottom: SKMargin.m4};

const cardOf = (width: number) => [CommonStyles.noMargin, CommonStyles.shadow, {width}];
/** A card with text. */
export const wideCard = cardOf(device.isTablet ? 400 : 300);
/** A logo with a name. */
export const narrowCard = cardOf(device.isTablet ? 280 : 140);
/** A speaker's photo; it is half as high again as it is wide. */
export const portraitHeight = device.isTablet ? 270 : 165;
