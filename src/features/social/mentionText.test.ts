/*
 * Tries both directions of work on mentions: finding the word under the caret, and turning typed
 * names into stored ids. The tables are plain inputs with the result expected, so a new rule needs
 * just a new row.
 */
import {findToken, toStoredText} from './mentionText';

it.each([
  ['hi @jo', 6, '@', [3, 'jo']],
  ['hi @jo and more', 6, '@', [3, 'jo']],
  ['hi @', 4, '@', [3, '']],
  ['#ev', 3, '#', [0, 'ev']],
  [' @a@b', 5, '@', [1, 'a@b']],
  ['mail@host', 9, '@', undefined],
  ['x @@jo', 6, '@', undefined],
  ['hi @jo now', 10, '@', undefined],
  ['@jo', 0, '@', undefined],
] as const)('finds what is typed in ‘%s’ before place %i', (text, caret, sign, expected) => {
  const token = findToken(text, caret, sign);
  expect(token && [token.start, token.query]).toEqual(expected);
});

const ann = {id: 3, name: 'Ann'};
const annLee = {id: 7, name: 'Ann Lee'};
const otherAnn = {id: 9, name: 'Ann'};
const odd = {id: 5, name: 'J. O’Neil (HQ) $& [x]'};

it.each([
  ['the longest name', 'Thanks @Ann Lee and @Ann!', [ann, annLee], 'Thanks <&#;7;#&> and <&#;3;#&>!'],
  ['no part of a word', '@Anna @Ann_ @Annéa @Ann', [ann], '@Anna @Ann_ @Annéa <&#;3;#&>'],
  ['two of one name in turn', '@Ann @Ann @Ann', [ann, otherAnn], '<&#;3;#&> <&#;9;#&> <&#;9;#&>'],
  ['names with signs', `@${odd.name}.`, [odd], '<&#;5;#&>.'],
  ['nobody', '@Anonymous, mail ann@Ann.org', [], '@Anonymous, mail ann@Ann.org'],
])('stores %s', (_case, text, mentions, expected) => {
  expect(toStoredText(text, mentions)).toBe(expected);
});
