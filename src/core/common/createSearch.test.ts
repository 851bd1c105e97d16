/*
 * One search runs through a series of typed texts, so what one text found can carry over to the
 * next: "jose" after "joseph" must start again from all rows.
 */
import {createSearch} from './createSearch';

it('finds the same rows whether a text is typed, gone on with or taken back', () => {
  const search = createSearch<{name: string}>(({name}) => name);
  const rows = ['José Ana', 'Joseph', 'Ana'].map(name => ({name}));
  const typed = ['jos', 'jose', 'joseph', 'jose', 'an', '', 'ana j', 'ana'];
  expect(typed.map(text => search(rows, text).map(row => rows.indexOf(row)))).toEqual([
    [0, 1],
    [0, 1],
    [1],
    [0, 1],
    [0, 2],
    [0, 1, 2],
    [],
    [0, 2],
  ]);
  // Another list has no former search to go on from.
  expect(search(rows.slice(1), 'ana')).toEqual([rows[2]]);
});
