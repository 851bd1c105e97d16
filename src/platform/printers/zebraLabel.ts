import {type BlackDots} from './blackDots';

const hex = Array.from({length: 256}, (_, byte) => byte.toString(16).padStart(2, '0').toUpperCase());

/** One label of exactly the picture's size, in the printer's own language. */
export function zebraLabel({width, height, rowBytes, bytes}: BlackDots): string {
  let data = '';
  for (const byte of bytes) data += hex[byte];
  return `^XA^PW${width}^LL${height}^LH0,0^FO0,0^GFA,${bytes.length},${bytes.length},${rowBytes},${data}^FS^PQ1^XZ`;
}

/** Reads the printer's answer to "~HS": the reason why it can't print, or nothing. */
export function zebraProblem(status: string): string | undefined {
  const [first = [], second = []] = status
    .split(/[\u0002\u0003\r\n]+/)
    .filter(Boolean)
    .map(line => line.split(','));
  if (second[2] === '1') return 'The printer’s head is open';
  if (first[1] === '1') return 'The printer has no labels left';
  if (second[3] === '1') return 'The printer has no ribbon left';
  if (first[2] === '1') return 'The printer is paused';
  return undefined;
}
