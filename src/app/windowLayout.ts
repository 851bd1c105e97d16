import {PixelRatio} from 'react-native';

/** The side menu in a window, and the width that screens have beside it. A wide window shows both at once. */
export function windowLayout(width: number, height: number) {
  const landscape = width > height;
  const sideMenuWidth = PixelRatio.roundToNearestPixel(Math.min(400, landscape ? 0.3 * width : width - 64));
  return {landscape, sideMenuWidth, usableWidth: landscape ? width - sideMenuWidth : width};
}
