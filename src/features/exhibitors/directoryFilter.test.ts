/*
 * Checks the filter groups, the filtering, the sorting and the search of the exhibitor directory
 * on the same four rows. Each row carries a difficulty: an accent, a booth that begins with a
 * space, a missing booth, a percent sign, or a name in two languages. The expected lists name ids,
 * in order, since order is part of the result.
 */
import {filterChoice} from '@/features/common/filterChoice';
import {
  exhibitorFilterGroups,
  type ExhibitorSort,
  filterExhibitors,
  searchCompanies,
  sortExhibitors,
} from './directoryFilter';

const booth = (exhibitorid: number, name: string, more: object = {}) => ({
  exhibitorid,
  name,
  booth: null as string | null,
  industry: null as string | null,
  country: null as string | null,
  categories: [] as string[],
  subcategories: [] as string[],
  ...more,
});

const rows = [
  booth(1, 'Loft & Line', {booth: 'B3', industry: 'Rigging', country: 'France', categories: ['Sails', 'Rope']}),
  booth(2, 'École du Port', {booth: ' A1', industry: 'Research', country: 'France'}),
  booth(3, 'anchor 100%', {industry: 'Rigging', country: 'Norway', categories: ['Rope'], subcategories: ['Chain']}),
  booth(4, '<en>Estuary Lab</en><fr>Labo de l’estuaire</fr>', {booth: 'A2', country: "Côte d'Ivoire"}),
];
const idsOf = (found: {exhibitorid: number}[]) => found.map(({exhibitorid}) => exhibitorid);

it('offers what the exhibitors have, each text once, and no group without a text', () => {
  const offered = exhibitorFilterGroups(rows).map(({order, data}) => [order, data.map(({value}) => value)]);
  expect(offered).toEqual([
    [1, ['Rigging', 'Research']],
    [3, ['France', 'Norway', "Côte d'Ivoire"]],
    [2, ['Sails', 'Rope']],
    [4, ['Chain']],
  ]);
  // The second row has only an industry and a country, so the two groups of categories are left
  // out.
  expect(exhibitorFilterGroups([rows[1]])).toHaveLength(2);
});

// Options within a group and across groups widen the result: "Research" finds 2, "Norway" adds 3.
// The id 99 fits no row and is passed over. An empty answer from the back end differs from none
// yet: the first leaves nobody, the second leaves everybody.
it.each<[string, Record<number, string[]>, number[] | undefined, number[], number]>([
  ['nothing chosen', {}, undefined, [1, 2, 3, 4], 0],
  ['an industry or a country', {1: ['Research'], 3: ['Norway']}, undefined, [2, 3], 2],
  ['whole entries of a list', {2: ['Rope']}, undefined, [1, 3], 1],
  ['a text with a quote', {3: ["Côte d'Ivoire"]}, undefined, [4], 1],
  ['what the back end found, or an option of the app', {[-2]: ['m'], 4: ['Chain']}, [1, 99], [1, 3], 2],
  ['nobody when the back end found none', {[-2]: ['m']}, [], [], 1],
  ['everybody until the back end has answered', {[-2]: ['m']}, undefined, [1, 2, 3, 4], 1],
])('filters by %s', (_case, chosen, served, expected, count) => {
  // Each group also has an option "x" that isn't selected, which must change neither the rows nor
  // the count.
  const groups = Object.entries(chosen).map(([order, values]) => ({
    order: Number(order),
    title: '',
    data: [{key: 'x', value: 'x'}, ...values.map(value => ({key: value, value, selected: true}))],
  }));
  const choice = filterChoice(groups);
  expect(idsOf(filterExhibitors(rows, choice, served))).toEqual(expected);
  expect(choice.count).toBe(count);
});

// By booth, row 2 drops out because " A1" begins with a space, and row 3 comes first because a
// missing booth sorts as an empty text.
it.each<[ExhibitorSort | undefined, number[]]>([
  [undefined, [1, 2, 3, 4]],
  ['a2z', [3, 2, 4, 1]],
  ['booth', [3, 4, 1]],
])('sorts by %s', (mode, expected) => expect(idsOf(sortExhibitors(rows, mode))).toEqual(expected));

// Marks between languages become line breaks before the search, so "en" finds nobody although row
// 4 contains it as a mark, while "ESTUAIRE" finds the same row by its French name. The percent
// sign is plain text here, not a wildcard.
it.each([
  ['  ', [1, 2, 3, 4]],
  ['ecole ', [2]],
  ['b3', [1]],
  ['%', [3]],
  ['ESTUAIRE', [4]],
  ['en', []],
])('finds "%s" in names and booths', (text, expected) => expect(idsOf(searchCompanies(rows, text))).toEqual(expected));
