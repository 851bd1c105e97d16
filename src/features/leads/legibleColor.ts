import {luminance} from '@/core/theme/SKColors';
import {channelsOf} from '@/core/theme/textOn';

const LEAST_CONTRAST = 4.5;

/** A named colour, made darker or lighter until a text in it can be read on the usual ground, in glare too. */
export function legibleColor(name: string | undefined, isDarkMode: boolean): string | undefined {
  const own = name ? channelsOf(name) : undefined;
  if (!own) return undefined;
  const goal = isDarkMode ? 255 : 0;
  const ground = luminance(isDarkMode ? [30, 30, 30] : [225, 230, 235]);
  for (let share = 0; ; share += 0.1) {
    const mixed = own.map(channel => Math.round(channel + (goal - channel) * share));
    const [low, high] = [luminance(mixed), ground].sort((a, b) => a - b);
    if (share >= 1 || (high + 0.05) / (low + 0.05) >= LEAST_CONTRAST) return `rgb(${mixed.join()})`;
  }
}
