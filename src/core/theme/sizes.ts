import {Dimensions, PixelRatio} from 'react-native';

/** The screen width for which fixed sizes are given. */
export const BASE_SCREEN_SIZE = 360;

// A browser's screen is the whole monitor; there the window is what the app has.
const screenWidth = Math.min(Dimensions.get('screen').width, Dimensions.get('window').width);

/** Fixed for the whole run: turning the device or resizing the window changes no size. */
export const SCREEN_RATIO = Math.min(3, screenWidth / BASE_SCREEN_SIZE);

export const SKFontSize = {
  size10: 10,
  size12: 12,
  size14: 14,
  size16: 16,
  size18: 18,
  size20: 20,
  size24: 24,
  size32: 32,
  size34: 34,
  size40: 40,
} as const;

export const fontSizes = SKFontSize;

const margins = {
  narrow: {m4: 3, m8: 6, m12: 10, m16: 13, m20: 16, m24: 20, m32: 25, m40: 31, m48: 38},
  usual: {m4: 4, m8: 8, m12: 12, m16: 16, m20: 20, m24: 24, m32: 32, m40: 40, m48: 48},
  wide: {m4: 5, m8: 10, m12: 14, m16: 19, m20: 24, m24: 28, m32: 40, m40: 50, m48: 60},
};

export const SKMargin = margins[screenWidth < 360 ? 'narrow' : screenWidth > 414 ? 'wide' : 'usual'];

/** For headlines: with the line height of running text, two lines of them fall apart. */
export const headline = (fontSize: number) => ({lineHeight: Math.round(fontSize * 1.2)});

/** Scales a size given for the base screen to this one. */
export function ImageSize(size: number): number {
  return PixelRatio.roundToNearestPixel(size * SCREEN_RATIO);
}

export function ImageWidthHeight(width: number, height: number) {
  return {width: ImageSize(width), height: ImageSize(height)};
}

/** An icon that grows with the screen. In a window wider than high, the width says little about the room there is. */
export function iconSquare(size: number, landscape: boolean) {
  const edge = landscape ? Math.min(ImageSize(size), size * 1.5) : ImageSize(size);
  return {width: edge, height: edge};
}
