const kSeparator = String.raw`[-.\s]?`;
const phone = String.raw`(?:\+?\d{1,4}${kSeparator})?\(?\d{3}\)?${kSeparator}\d{3}${kSeparator}\d{4}`;
/** Each country groups its digits in its own way; the "+" tells that they are a number to call. */
const phoneAbroad = String.raw`\+\d(?:\d{8,14}|(?:[-./ \u00a0]?\(?\d\)?){8,14})`;

/** Brackets belong to an address when it holds both. */
const inAddress = (further = '') => String.raw`(?:\([^\s<>"()]*\)|[^\s<>"()${further}])*`;

/** A scheme, a host, a path and what follows it, without the punctuation of the sentence around. */
const url = [
  String.raw`(\b(?:[a-z][a-z\d+-]{1,19}:\/\/|(?:mailto|tel|sms|geo):|www\.))`,
  String.raw`([^\s<>"()/?#]+)`,
  String.raw`(\/${inAddress('?#')})?`,
  String.raw`([?#]${inAddress()})?`,
  String.raw`(?<![.,;:!?'…’”»،؛؟\]}])`,
].join('');

/**
 * The patterns that find every match in a text, for `match`, `matchAll` and `replace`. Ask `phoneStrict` whether a
 * whole text is a phone number: `test` and `exec` of the others go on where their last call ended.
 */
export const APP_REGEXS = {
  url: new RegExp(url, 'gi'),
  // Always the whole number: a part of it would call somebody else.
  phone: new RegExp(String.raw`(?<![\d+])(?:${phone}|${phoneAbroad})(?!\d)`, 'g'),
  phoneStrict: new RegExp(`^${phone}$`),
  // It begins only where a word does: tried at each letter of a long one, it would take for ever.
  email: /(?<![A-Za-z0-9._%+-])[A-Za-z0-9._%+-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,}/g,
  mention: /<&#;(\d+);#&>/g,
  // Letters of every language: "#café" must not lead to "#caf".
  hashtag: /(?<=^|\s)#[\p{L}\p{M}\p{N}_]+/gu,
};

/**
 * Finds everything that can be touched in a text. Group 1 is a mention and 2 its user id, 3 an e-mail address, 4 a
 * phone number, 5 an address (6 to 9 are its parts) and 10 a hashtag.
 */
export const APP_ATTRIBUTED_REGEX = new RegExp(
  [APP_REGEXS.mention, APP_REGEXS.email, APP_REGEXS.phone, APP_REGEXS.url, APP_REGEXS.hashtag]
    .map(pattern => `(${pattern.source})`)
    .join('|'),
  'giu',
);
