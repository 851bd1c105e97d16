/*
 * Builds the grid for three months and compares the days before, inside and after each one with
 * what a calendar shows.
 */
import {monthGrid} from './monthGrid';

it.each([
  ['begins and ends within a week', '2027-01-15', '27 28 29 30 31', 31, '1 2 3 4 5 6'],
  ['begins on a Sunday', '2026-03-01', '', 31, '1 2 3 4'],
  ['fills its weeks', '2026-02-28', '', 28, ''],
])('a month that %s has whole weeks', (_case, date, before, length, after) => {
  const cells = monthGrid(Date.parse(date));
  const days = (part: typeof cells) => part.map(({day}) => day).join(' ');
  // Cells of the neighbouring months have no `date`, so the first cell with one is the 1st: place
  // 5 for January 2027, which begins on a Friday, and place 0 for March 2026.
  const first = cells.findIndex(cell => cell.date !== undefined);
  expect([days(cells.slice(0, first)), days(cells.slice(first + length))]).toEqual([before, after]);
  expect(cells[first].date).toBe(Date.parse(`${date.slice(0, 8)}01`) / 1000);
  expect(cells.filter(cell => cell.date !== undefined)).toHaveLength(length);
});
