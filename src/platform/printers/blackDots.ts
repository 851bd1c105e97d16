import {decode} from 'fast-png';

/** A picture of black dots on white: one bit for each dot, every row beginning with a new byte. */
export interface BlackDots {
  width: number;
  height: number;
  rowBytes: number;
  bytes: Uint8Array;
}

function makeDots(width: number, height: number): BlackDots {
  const rowBytes = Math.ceil(width / 8);
  return {width, height, rowBytes, bytes: new Uint8Array(rowBytes * height)};
}

/** Brightness of each dot from 0 to 255; what is transparent shows white paper. */
function greyRow(data: ArrayLike<number>, channels: number, start: number, width: number, row: Float32Array) {
  for (let x = 0; x < width; x++) {
    const at = (start + x) * channels;
    const hasColour = channels > 2;
    const grey = hasColour ? 0.299 * data[at] + 0.587 * data[at + 1] + 0.114 * data[at + 2] : data[at];
    const alpha = channels % 2 ? 1 : data[at + channels - 1] / 255;
    row[x] += 255 - (255 - grey) * alpha;
  }
}

/**
 * Turns a PNG into printable dots. Each dot hands what it lost by becoming black or white to its neighbours, so that
 * photos keep their shades while texts and codes, black on white already, stay as they are.
 */
export function dotsFromPng(png: Uint8Array): BlackDots {
  const {width, height, data, channels, depth, palette} = decode(png);
  if (depth !== 8 || palette) throw new Error('The badge picture has a form that can’t be printed');
  const dots = makeDots(width, height);
  let row = new Float32Array(width);
  let next = new Float32Array(width);
  for (let y = 0; y < height; y++) {
    greyRow(data, channels, y * width, width, row);
    for (let x = 0; x < width; x++) {
      const isBlack = row[x] < 128;
      const lost = row[x] - (isBlack ? 0 : 255);
      if (isBlack) dots.bytes[y * dots.rowBytes + (x >> 3)] |= 128 >> (x & 7);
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
  return dots;
}

export function isBlack({bytes, rowBytes}: BlackDots, x: number, y: number): boolean {
  return (bytes[y * rowBytes + (x >> 3)] & (128 >> (x & 7))) !== 0;
}
