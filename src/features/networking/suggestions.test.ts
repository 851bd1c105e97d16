/*
 * Checks the three steps that a list of suggested people goes through: which interests the filter
 * offers, who remains after choosing, and where the dismissed end up.
 */
import {filterChoice} from '@/features/common/filterChoice';
import {filterSuggestions, markDismissed, suggestionFilterGroups} from './suggestions';

/**
 * Otto has no `user_interests` at all, which has to work like an empty list.
 */
const contacts = [
  {appuserid: 1, username: 'Ana', user_interests: [351, 354]},
  {appuserid: 2, username: 'Sam', user_interests: [354]},
  {appuserid: 3, username: 'Otto'},
];
/**
 * 352 belongs to none of the contacts, so it must be missing from what the filter offers.
 */
const interests = [351, 352, 354].map(interestid => ({interestid, interest: `Interest ${interestid}`}));

it('offers the interests that somebody has, and no group without any', () => {
  expect(suggestionFilterGroups(contacts, interests)[0].usetags?.map(({interestid}) => interestid)).toEqual([351, 354]);
  expect(suggestionFilterGroups([contacts[2]], interests)).toEqual([]);
});

// In the second case 351 finds Ana and the served ids add Otto and Ana again. The result is 1, 3
// and not 3, 1, since the contacts are filtered in their own order and the served ids are just
// looked up.
it.each<[string, Record<number, string[]>, number[] | undefined, number[]]>([
  ['an interest that two have', {1: ['354']}, undefined, [1, 2]],
  ['an interest, or what the back end found, each once', {1: ['351'], [-1]: ['x']}, [3, 1], [1, 3]],
  ['nobody whom the back end did not find', {[-1]: ['x']}, [99], []],
])('filters by %s', (_case, chosen, served, expected) => {
  // `Object.entries` turns the order numbers into strings, so they are converted back before
  // `filterChoice` gets them.
  const groups = Object.entries(chosen).map(([order, keys]) => ({
    order: Number(order),
    title: '',
    data: keys.map(key => ({key, value: key, selected: true})),
  }));
  const found = filterSuggestions(contacts, filterChoice(groups), served);
  expect(found.map(({appuserid}) => appuserid)).toEqual(expected);
});

it('lists the dismissed last, in their order', () => {
  expect(markDismissed(contacts, new Set([1, 2])).map(({appuserid}) => appuserid)).toEqual([3, 1, 2]);
});
