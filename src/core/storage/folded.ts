const kBeyondAscii = /[^\x00-\x7f]/;

/**
 * What search and order compare: small letters without accents, so that "école" finds "École" and both stand at "e". It
 * doesn't depend on the device, unlike the comparisons of the system.
 */
export function folded(text: string): string {
  const small = text.toLowerCase();
  if (!kBeyondAscii.test(text)) return small;
  return small
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .normalize('NFC');
}

/** Nothing for a text that SQL folds by itself: most need no second copy. */
export function storedFold(text: string): string | null {
  return kBeyondAscii.test(text) ? folded(text) : null;
}
