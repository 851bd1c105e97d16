import {EVENT_CONSTANTS} from '@/core/constants/appConstants';

/** Every colour that the app draws. A member becomes a colour text only while it is drawn. */
export enum SKColors {
  blue20,
  blue30,
  blue50,
  blue100,
  blue200,
  orange50,
  orange100,
  orange200,
  orange300,
  green50,
  green100,
  green200,
  green300,
  red50,
  red100,
  red200,
  red300,
  grey10,
  grey50,
  grey100,
  grey200,
  grey300,
  grey400,
  grey500,
  grey600,
  grey700,
  white,
  whiteNoChange,
  lightCoral,
  pinkFlamingo,
  turquoise,
  deepSaffron,
  neonBlue,
  cyanProcess,
  black,
  blackNoChange,
  theme,
}

type ColorTable = Record<SKColors, string>;

/** The light appearance. `theme` holds the event's own colour and is written when an event is set up. */
export const LightColors: ColorTable = {
  [SKColors.blue20]: '247, 249, 255',
  [SKColors.blue30]: '236, 242, 255',
  [SKColors.blue50]: '214, 228, 255',
  [SKColors.blue100]: '16, 94, 251',
  [SKColors.blue200]: '12, 31, 208',
  [SKColors.orange50]: '255, 247, 218',
  [SKColors.orange100]: '253, 230, 138',
  [SKColors.orange200]: '255, 196, 0',
  [SKColors.orange300]: '255, 169, 39',
  [SKColors.green50]: '187, 247, 208',
  [SKColors.green100]: '74, 222, 128',
  [SKColors.green200]: '34, 197, 94',
  [SKColors.green300]: '22, 163, 74',
  [SKColors.red50]: '255, 215, 215',
  [SKColors.red100]: '248, 113, 113',
  [SKColors.red200]: '239, 68, 68',
  [SKColors.red300]: '220, 38, 38',
  [SKColors.grey10]: '249, 250, 251',
  [SKColors.grey50]: '242, 244, 247',
  [SKColors.grey100]: '228, 231, 236',
  [SKColors.grey200]: '208, 213, 221',
  [SKColors.grey300]: '152, 162, 179',
  [SKColors.grey400]: '71, 84, 103',
  [SKColors.grey500]: '52, 64, 84',
  [SKColors.grey600]: '29, 41, 57',
  [SKColors.grey700]: '11, 19, 34',
  [SKColors.white]: '255, 255, 255',
  [SKColors.whiteNoChange]: '255, 255, 255',
  [SKColors.lightCoral]: '255, 128, 128',
  [SKColors.pinkFlamingo]: '237, 119, 255',
  [SKColors.turquoise]: '18, 227, 204',
  [SKColors.deepSaffron]: '255, 152, 64',
  [SKColors.neonBlue]: '19, 102, 241',
  [SKColors.cyanProcess]: '27, 181, 236',
  [SKColors.black]: '0, 0, 0',
  [SKColors.blackNoChange]: '0, 0, 0',
  [SKColors.theme]: '16, 94, 251',
};

/** The dark appearance: the greys are mirrored, white and black change places with them, the rest stays. */
export const DarkColors: ColorTable = {
  ...LightColors,
  [SKColors.grey10]: '11, 19, 34',
  [SKColors.grey50]: '11, 19, 34',
  [SKColors.grey100]: '52, 64, 84',
  [SKColors.grey200]: '71, 84, 103',
  [SKColors.grey400]: '208, 213, 221',
  [SKColors.grey500]: '228, 231, 236',
  [SKColors.grey600]: '242, 244, 247',
  [SKColors.grey700]: '249, 250, 251',
  [SKColors.white]: '29, 41, 57',
  [SKColors.black]: '242, 244, 247',
};

export function colorWithOpacity(color: SKColors = SKColors.white, alpha = 1): string {
  return `rgba(${(EVENT_CONSTANTS.isDarkMode ? DarkColors : LightColors)[color]}, ${alpha})`;
}

/** The luminance of red, green and blue (0 to 255) as WCAG defines it, from 0 for black to 1 for white. */
export function luminance(channels: number[]): number {
  const [red, green, blue] = channels.map(channel => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function luminanceOf(color: SKColors): number {
  const table = EVENT_CONSTANTS.isDarkMode ? DarkColors : LightColors;
  return luminance(table[color].split(',').map(Number));
}

/** What can be read on the event's colour: white, or black where white would have less than a contrast of 3. */
export function colorOnTheme(): SKColors.whiteNoChange | SKColors.blackNoChange {
  return 1.05 / (luminanceOf(SKColors.theme) + 0.05) < 3 ? SKColors.blackNoChange : SKColors.whiteNoChange;
}

export function BackgroundColor(color: SKColors = SKColors.white, alpha = 1) {
  return {backgroundColor: colorWithOpacity(color, alpha)};
}

export function TextColor(color: SKColors = SKColors.grey700, alpha = 1) {
  return {color: colorWithOpacity(color, alpha)};
}

/** Without a colour it gives the app's hairline, which is a different grey in each appearance. */
export function BorderColor(color?: SKColors | null, alpha = 1) {
  const member = color ?? (EVENT_CONSTANTS.isDarkMode ? SKColors.grey500 : SKColors.grey50);
  return {borderColor: colorWithOpacity(member, alpha)};
}
