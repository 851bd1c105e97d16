/*
 * Checks, case by case, the text that answerText makes of a field's value, its options and its
 * key.
 */
import {answerText} from './answerText';

/**
 * One text holds two languages and the other is plain, so both forms are covered.
 */
const options = [
  {text: '<en>Rowing</en><fr>Aviron</fr>', value: 'row'},
  {text: 'Tarring', value: 'tar'},
];

// The 0 proves that a falsy number is still written, while null gives an empty text.
it.each([
  ['a text', {value: 'Old wood'}, 'Old wood'],
  ['a number', {value: 0}, '0'],
  ['nothing', {value: null}, ''],
  ['an option by its text', {value: 'row', options}, 'Rowing'],
  ['an option that is gone', {value: 'sail', options}, ''],
  ['several options', {value: ['row', 'gone', 'tar'], options}, 'Rowing, Tarring'],
  ['an option that came by its text', {value: 'Tarring', options}, 'Tarring'],
  ['several options in one text', {key: 'checkboxes', value: 'row,tar', options}, 'Rowing, Tarring'],
  ['a list without options', {value: ['a', 'b'], options: []}, 'a, b'],
  ['a local day', {key: 'datepicker', value: '2030-05-12'}, 'May 12, 2030'],
  ['a period', {key: 'datepicker', value: '2030-05-12 - 2030-06-01'}, 'May 12, 2030 - Jun 1, 2030'],
])('writes %s', (_case, field, expected) => expect(answerText(field)).toBe(expected));
