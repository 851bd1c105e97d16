import {type BlackDots} from './blackDots';

const hex = Array.from({length: 256}, (_, byte) => byte.toString(16).padStart(2, '0').toUpperCase());

/** Letters that stand for "the next digit, so many times": G to Y for 1 to 19, g to z for 20 to 400. */
function times(count: number): string {
  const twenties = String.fromCharCode(102 + Math.floor(count / 20));
  return (count >= 20 ? twenties : '') + (count % 20 ? String.fromCharCode(70 + (count % 20)) : '');
}

const shortened = (row: string) => row.replace(/(.)\1{3,399}/g, (run, digit: string) => times(run.length) + digit);

/** One label of exactly the picture's size, in the printer's own language. */
export function zebraLabel({width, height, rowBytes, bytes}: BlackDots): string {
  const rows: string[] = [];
  for (let start = 0; start < bytes.length; start += rowBytes) {
    let row = '';
    for (let at = start; at < start + rowBytes; at++) row += hex[bytes[at]];
    rows.push(shortened(row));
  }
  const {length} = bytes;
  return `^XA^PW${width}^LL${height}^LH0,0^FO0,0^GFA,${length},${length},${rowBytes},${rows.join('')}^FS^PQ1^XZ`;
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
