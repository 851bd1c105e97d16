/**
 * Turns a label's text back into rows of dots and accepts only the exact form that is expected.
 * Run letters add up before their digit is repeated: G is 1 and g is 20, so "gG0" means 21 zeros.
 */
const repeats = (letters: string) =>
  [...letters].reduce((sum, letter) => {
    const code = letter.charCodeAt(0);
    return sum + (code >= 103 ? (code - 102) * 20 : code - 70);
  }, 0);

/** The label's rows as the printer burns them, "#" for each black dot; throws for what is no whole label. */
export function readZebraLabel(label: string): string[] {
  const parts = /^\^XA\^PW(\d+)\^LL(\d+)\^LH0,0\^FO0,0\^GFA,(\d+),(\d+),(\d+),([0-9A-Fg-zG-Y]*)\^FS\^PQ1\^XZ$/.exec(
    label,
  );
  if (!parts) throw new Error('Not a label');
  const [width, height, sent, size, rowBytes] = parts.slice(1, 6).map(Number);
  const data = parts[6].replace(/([g-zG-Y]+)([0-9A-F])/g, (_all, letters: string, digit: string) =>
    digit.repeat(repeats(letters)),
  );
  // Two hex digits make a byte, so the unfolded text must be twice the announced size.
  if (sent !== size || data.length !== 2 * size || size !== rowBytes * height) throw new Error('Not a whole picture');
  const bits = Array.from(data, digit => parseInt(digit, 16).toString(2).padStart(4, '0')).join('');
  return Array.from({length: height}, (_, y) =>
    bits
      .slice(y * rowBytes * 8, y * rowBytes * 8 + width)
      .replace(/1/g, '#')
      .replace(/0/g, '.'),
  );
}
