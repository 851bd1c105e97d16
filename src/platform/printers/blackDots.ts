import {type GreyPicture} from './greyPicture';

/** A picture of black dots on white: one bit for each dot, every row beginning with a new byte. */
export interface BlackDots {
  width: number;
  height: number;
  rowBytes: number;
  bytes: Uint8Array;
}

/**
 * Turns greys into printable dots. Each dot hands what it lost by becoming black or white to its neighbours, so that
 * photos keep their shades while texts and codes, black on white already, stay as they are.
 */
export function dotsOf({width, height, greys}: GreyPicture): BlackDots {
  const rowBytes = Math.ceil(width / 8);
  const bytes = new Uint8Array(rowBytes * height);
  let row = new Float32Array(width);
  let next = new Float32Array(width);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const grey = row[x] + greys[y * width + x];
      const isBlack = grey < 128;
      const lost = grey - (isBlack ? 0 : 255);
      if (isBlack) bytes[y * rowBytes + (x >> 3)] |= 128 >> (x & 7);
      if (!lost) continue;
      if (x + 1 < width) {
        row[x + 1] += (lost * 7) / 16;
        next[x + 1] += lost / 16;
      }
      next[x] += (lost * 5) / 16;
      if (x) next[x - 1] += (lost * 3) / 16;
    }
    [row, next] = [next, row.fill(0)];
  }
  return {width, height, rowBytes, bytes};
}

export function isBlack({bytes, rowBytes}: BlackDots, x: number, y: number): boolean {
  return (bytes[y * rowBytes + (x >> 3)] & (128 >> (x & 7))) !== 0;
}
