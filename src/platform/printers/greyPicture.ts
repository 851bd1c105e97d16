import {decode} from 'fast-png';

/** A picture of greys from 0, black, to 255. */
export interface GreyPicture {
  width: number;
  height: number;
  greys: Uint8Array;
}

/** Reads a PNG; what is transparent shows white paper. */
export function greysFromPng(png: Uint8Array): GreyPicture {
  const {width, height, data, channels, depth, palette} = decode(png);
  if (depth !== 8 || palette) throw new Error('The badge picture has a form that can’t be printed');
  const greys = new Uint8Array(width * height);
  const hasColour = channels > 2;
  for (let dot = 0, at = 0; dot < greys.length; dot++, at += channels) {
    const grey = hasColour ? 0.299 * data[at] + 0.587 * data[at + 1] + 0.114 * data[at + 2] : data[at];
    const alpha = channels % 2 ? 1 : data[at + channels - 1] / 255;
    greys[dot] = 255 - (255 - grey) * alpha + 0.5;
  }
  return {width, height, greys};
}

/** Turns a picture by a quarter, clockwise. */
export function turnedRight({width, height, greys}: GreyPicture): GreyPicture {
  const turned = new Uint8Array(greys.length);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) turned[x * height + height - 1 - y] = greys[y * width + x];
  }
  return {width: height, height: width, greys: turned};
}

/** For each place in a line of the new length: where its part of the old line begins, and how much of each dot it takes. */
function shares(from: number, to: number): {first: number; weights: number[]}[] {
  const step = from / to;
  return Array.from({length: to}, (_, place) => {
    const [start, end] = [place * step, Math.min(from, (place + 1) * step)];
    const first = Math.floor(start);
    const weights: number[] = [];
    for (let dot = first; dot < end; dot++) weights.push((Math.min(dot + 1, end) - Math.max(dot, start)) / step);
    return {first, weights};
  });
}

/** Each new dot gets the mean of what it covers, so that no thin line and no edge of a code is lost. */
export function resized(picture: GreyPicture, width: number, height: number): GreyPicture {
  if (picture.width === width && picture.height === height) return picture;
  const narrowed = new Float32Array(width * picture.height);
  const columns = shares(picture.width, width);
  for (let y = 0; y < picture.height; y++) {
    for (let x = 0; x < width; x++) {
      const {first, weights} = columns[x];
      const start = y * picture.width + first;
      for (let dot = 0; dot < weights.length; dot++)
        narrowed[y * width + x] += picture.greys[start + dot] * weights[dot];
    }
  }
  const greys = new Uint8Array(width * height);
  shares(picture.height, height).forEach(({first, weights}, y) => {
    for (let x = 0; x < width; x++) {
      let grey = 0;
      for (let dot = 0; dot < weights.length; dot++) grey += narrowed[(first + dot) * width + x] * weights[dot];
      greys[y * width + x] = grey + 0.5;
    }
  });
  return {width, height, greys};
}
