/*
 * Sets text as SVG and combines it with a drawing into a square logo or a printed banner. Both
 * break the name or title into lines by counting letters, place each line by its baseline, and
 * return the size with the inner markup.
 */
import {fit} from './fit';
import {type Drawing, gradient, lighter} from './svg';

const FONT = 'font-family="DM Sans"';

/**
 * The ampersand must go first, or the one in a fresh &lt; would be escaped again. This suits text
 * between tags, not attribute values, as quotes stay.
 */
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

interface TextWish {
  x: number;
  y: number;
  size: number;
  colour: string;
  weight?: 400 | 700;
  anchor?: 'start' | 'middle' | 'end';
}

export function writing(text: string, {x, y, size, colour, weight = 700, anchor = 'start'}: TextWish): string {
  return `<text x="${x}" y="${y}" ${FONT} font-size="${size}" font-weight="${weight}" fill="${colour}" text-anchor="${anchor}">${escaped(text)}</text>`;
}

/** Breaks a name into lines that fit a logo. */
function lines(text: string, most: number): string[] {
  // Fills each line as far as it goes: with 15 letters, "Fresh fish daily" becomes "Fresh fish"
  // and "daily". A longer word is not split and gets its own line.
  return text.split(' ').reduce<string[]>((all, word) => {
    const last = all.at(-1);
    return last !== undefined && `${last} ${word}`.length <= most
      ? [...all.slice(0, -1), `${last} ${word}`]
      : [...all, word];
  }, []);
}

/** A company's sign: a drawing in its colour over its name. */
export function logo(name: string, colour: string, sign: string): Drawing {
  const words = lines(name, 15);
  // Two lines start higher, at 190 and 220, and a third would still fit at 250.
  const top = words.length > 1 ? 190 : 206;
  const text = words.map((line, index) =>
    writing(line, {x: 128, y: top + index * 30, size: 27, colour, anchor: 'middle'}),
  );
  return {
    width: 256,
    height: 256,
    content: `<rect width="256" height="256" fill="#fdfcf9"/><g transform="translate(128 88)">${fit(sign, 118)}</g>${text.join('')}`,
  };
}

interface Advert {
  width: number;
  height: number;
  title: string;
  line: string;
  colour: string;
  picture: string;
}

/** A printed banner: two lines of text and one thing to look at. A tall one keeps both where a wide screen shows them. */
export function advert({width, height, title, line, colour, picture}: Advert): Drawing {
  const isTall = height > width;
  const isLong = width > 2 * height;
  // One unit is a hundredth of the shorter side.
  const unit = Math.min(width, height) / 100;
  const ground = `<defs>${gradient('ad', [colour, lighter(colour, 0.28)], true)}</defs><rect width="${width}" height="${height}" fill="url(#ad)"/>`;
  const [x, y] = isTall ? [width / 2, height / 2] : [width - unit * (isLong ? 52 : 46), height / 2];
  const circle = `<circle cx="${x}" cy="${y}" r="${unit * (isTall ? 42 : 38)}" fill="#ffffff" opacity="0.16"/>`;
  const thing = `<g transform="translate(${x} ${isTall ? y - unit * 14 : y})">${fit(picture, unit * (isTall ? 33 : 56))}</g>`;
  const heading = lines(title, isLong ? 18 : isTall ? 13 : 9);
  const size = unit * (isTall ? 9 : isLong ? 17 : 15);
  // Lifts the first line so that the block sits around the middle. At 300 by 100 with two title
  // lines, size is 17, the baselines lie near 43 and 62, and the small line near 79.
  const first = isTall ? y + unit * 12 : height / 2 - (heading.length - 1.3) * size * 0.55;
  const place = isTall ? {x: width / 2, anchor: 'middle' as const} : {x: unit * 11, anchor: 'start' as const};
  const texts = heading.map((text, index) =>
    writing(text, {...place, y: first + index * size * 1.1, size, colour: '#ffffff'}),
  );
  const smallSize = unit * (isTall ? 4 : isLong ? 8.5 : 5.4);
  const below = first + (heading.length - 1) * size * 1.1 + smallSize * 2;
  texts.push(writing(line, {...place, y: below, size: smallSize, colour: '#ffffff', weight: 400}));
  return {width, height, content: ground + circle + thing + texts.join('')};
}
