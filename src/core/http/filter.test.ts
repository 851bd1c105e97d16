/*
 * Pins down the exact text of filters, above all which values stand bare and which are quoted with
 * inner quotes doubled. The filters are built while the table is set up, so the test itself only
 * compares two strings.
 */
import {above, allOf, anyOf, atLeast, contains, is, isEmpty, isIn, isNot, word} from './filter';

// A date must match from start to end: the ")" after '09:00:00' is one character too many, so that
// text is quoted. Undefined conditions are dropped, and a single one left gets no outer brackets.
it.each([
  ['a whole number, bare', is('eventid', 7), '(eventid=7)'],
  ['a text, quoted and escaped', is('email', "o'hara"), "(email='o''hara')"],
  ['digits that came as a text, quoted', is('userqrstring', '0071'), "(userqrstring='0071')"],
  ['a number that is not whole, quoted', is('id', 1.5), "(id='1.5')"],
  ['a text that looks like a filter, quoted', is('x', "1')OR(1=1"), "(x='1'')OR(1=1')"],
  ['one of its own words, bare', isNot('status', word('cancelled')), '(status!=cancelled)'],
  ['a date and time, bare', atLeast('sendon', '2030-05-14 09:00:00'), '(sendon >= 2030-05-14 09:00:00)'],
  [
    'what only begins like a date, quoted',
    above('sendon', '2030-05-14 09:00:00)'),
    "(sendon > '2030-05-14 09:00:00)')",
  ],
  ['a list, value by value', isIn('id', [1, '2', word(':USER_ID')]), "(id IN (1,'2',:USER_ID))"],
  ['an empty list, which no row meets', isIn('id', []), '(id IN (NULL))'],
  ['an empty column', isEmpty('x'), '(x IS NULL)'],
  ['a search', contains('name', "d'Or"), "(name CONTAINS 'd''Or')"],
  ['a single condition as it is', allOf(is('a', 1), undefined), '(a=1)'],
  ['groups', allOf(is('a', 1), anyOf(is('b', 2), is('c', 3))), '((a=1)AND((b=2)OR(c=3)))'],
])('writes %s', (_case, filter, expected) => expect(filter).toBe(expected));
