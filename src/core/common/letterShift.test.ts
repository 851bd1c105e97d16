/*
 * Holds the cipher to a known pair of texts, then to round trips for keys that are full, short or
 * empty.
 */
import {cipherMe, decipherMe, shiftKey} from './letterShift';

it('sends an address as the back end does and reads it back', () => {
  const key = shiftKey(2417, 9151);
  // The ids join to "24179151", which is repeated up to 13 digits.
  expect(key.join('')).toBe('2417915124179');
  expect(cipherMe('sam@demo.test', key)).toBe('uen@mfrp.xfzc');
  expect(decipherMe('uen@mfrp.xfzc', key)).toBe('sam@demo.test');
});

it.each([
  ['wraps within each case, past the end of the key', [9, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1], 'Zz.ABCDEFGHIJZ-é5'],
  ['keeps letters for which the key has no digit', [3, 4], 'abcdefghijklmno'],
  ['changes nothing without a key', [], 'ana@demo.test'],
])('%s', (_case, key, text) => {
  expect(decipherMe(cipherMe(text, key), key)).toBe(text);
  expect(cipherMe(text, key).length).toBe(text.length);
});

it('shifts the letter after the last one to the first', () => {
  expect(cipherMe('Zz9', [1, 1, 1])).toBe('Aa9');
  // Positions 13 and 14 take the digits of 0 and 1 again, so "n" becomes "q".
  expect(cipherMe('abcdefghijklmno', [3, 4])).toBe('dfcdefghijklmqs');
});
