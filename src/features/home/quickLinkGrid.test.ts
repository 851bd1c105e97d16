/*
 * Checks the layout just below, at and just above a width of 700, with a margin of 12 on both
 * sides: 699 with size 2 gives (699 - 24) / 2 = 337.5, floored to 337.
 */
import {quickLinkGrid} from './quickLinkGrid';

it.each([
  [390, undefined, {columns: 4, width: 91, isRow: false}],
  [699, 2, {columns: 2, width: 337, isRow: true}],
  [700, 2, {columns: 2, width: 338, isRow: false}],
  [701, 1, {columns: 6, width: 112, isRow: false}],
])('lays out a window of %d with a grid of %s', (windowWidth, grid_size, expected) => {
  expect(quickLinkGrid(windowWidth, 12, {grid_size})).toEqual(expected);
});
