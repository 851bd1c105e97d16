const kBeyondAscii = /[^\x00-\x7f]/;

/** Accents, and the small signs that Arabic is written with or without. */
const marks = /[\u0300-\u036f\u0610-\u061a\u0640\u064b-\u065f\u0670]/g;

/** Letters that are no others with an accent, and signs that office programs put in the place of those on a keyboard. */
const others: Partial<Record<string, string>> = {
  ...{ß: 'ss', æ: 'ae', œ: 'oe', ø: 'o', ł: 'l', đ: 'd', ð: 'd', þ: 'th', ı: 'i', ى: 'ي', ة: 'ه'},
  ...{'’': "'", '‘': "'", '“': '"', '”': '"', '–': '-', '—': '-', '\u00a0': ' '},
};
const otherLetters = new RegExp(`[${Object.keys(others).join('')}]`, 'g');

/**
 * What search and order compare: small letters without accents, so that "école" finds "École" and both stand at "e". It
 * doesn't depend on the device, unlike the comparisons of the system.
 */
export function folded(text: string): string {
  const small = text.toLowerCase();
  if (!kBeyondAscii.test(text)) return small;
  return small
    .normalize('NFD')
    .replace(marks, '')
    .replace(otherLetters, letter => others[letter] ?? letter)
    .normalize('NFC');
}

/** Nothing for a text that SQL folds by itself: most need no second copy. */
export function storedFold(text: string): string | null {
  return kBeyondAscii.test(text) ? folded(text) : null;
}
