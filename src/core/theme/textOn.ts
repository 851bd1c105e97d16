import {processColor} from 'react-native';

import {colorWithOpacity, luminance, SKColors} from './SKColors';

/** Red, green and blue of a colour as organisers write it; nothing for a text that names none. */
export function channelsOf(color: string): number[] | undefined {
  const value = processColor(color);
  return typeof value === 'number' ? [16, 8, 0].map(shift => (value >>> shift) & 255) : undefined;
}

/**
 * The colour of a text on an organiser's ground: `wanted`, else what can be read there, by the same rule as on the
 * event's own colour. Without either the text keeps the app's.
 */
export function textOn(ground: string | null | undefined, wanted?: string | null): {color: string} | undefined {
  if (wanted) return {color: wanted};
  const channels = ground ? channelsOf(ground) : undefined;
  if (!channels) return undefined;
  const needsBlack = 1.05 / (luminance(channels) + 0.05) < 3;
  return {color: colorWithOpacity(needsBlack ? SKColors.blackNoChange : SKColors.whiteNoChange)};
}
