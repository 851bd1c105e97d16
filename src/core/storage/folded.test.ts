/*
 * Checks that `folded` evens out case, accents and curly quotes but leaves Hangul whole.
 */
import {folded} from './folded';

it.each([
  ['École', 'ecole'],
  ['Søren Łukasz Strauß', 'soren lukasz strauss'],
  ['O’Brien – “Sails”', 'o\'brien - "sails"'],
  ['أحمد مُنى', 'احمد مني'],
  ['한국', '한국'],
])('finds %s by "%s"', (text, typed) => expect(folded(text)).toBe(typed));
