/*
 * Checks where each move leads among five stories of three posters, also when some are gone. The
 * cases name stories by id, while `storyAfter` works with places in the order, so each test
 * translates the id on the way in and the result on the way out.
 */
import {storyAfter, type StoryMove, storyOrder} from './storyOrder';

const order = storyOrder([
  [{socialfeedid: 11}, {socialfeedid: 12}],
  [{socialfeedid: 21}],
  [{socialfeedid: 31}, {socialfeedid: 32}],
]);

it.each<[string, number, StoryMove, number | undefined, number[]?]>([
  ['the next one', 11, 'next', 12],
  ['the next poster after the last one', 12, 'next', 21],
  ['nothing after the very last one', 32, 'next', undefined],
  ['the last one of the poster before', 21, 'back', 12],
  ['nothing before the very first one', 11, 'back', undefined],
  ['the next poster from the middle', 11, 'nextGroup', 21],
  ['the first one of the poster before', 21, 'backGroup', 11],
  ['nothing before the first poster', 12, 'backGroup', undefined],
  ['past a poster whose only story was deleted', 12, 'next', 31, [21]],
  ['to what is left of the poster before', 31, 'backGroup', 12, [11, 21]],
])('leads to %s', (_case, from, move, expected, gone = []) => {
  const at = order.findIndex(({id}) => id === from);
  const to = storyAfter(order, at, move, id => !gone.includes(id));
  // Place 0 is a valid result, as when `backGroup` leads from 21 to 11, so only undefined may
  // count as nowhere.
  expect(to === undefined ? undefined : order[to].id).toBe(expected);
});
