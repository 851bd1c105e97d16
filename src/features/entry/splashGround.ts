import {BackgroundColor, type SKColors} from '@/core/theme/SKColors';
import {buildValue} from '@/platform/buildConfig';

/** The build's own colour, which the builds for a group of events leave to their picture, or else the one given. */
export function splashGround(otherwise: SKColors) {
  const color = buildValue('SPLASH_BG_COLOR');
  const isOwn = Boolean(color) && !buildValue('MR_GROUP_ID');
  return {isOwn, style: isOwn ? {backgroundColor: color} : BackgroundColor(color ? undefined : otherwise)};
}
