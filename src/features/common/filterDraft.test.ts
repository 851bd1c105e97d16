/*
 * Tests the filter draft the way a user works it: opens it from stored groups, presses options by
 * their text, then reads which are chosen and which rows show. Options are looked up by value
 * because opening a draft sorts them. Each step returns a new draft and leaves the old one as it
 * was, so several checks can branch off from the same draft.
 */
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {
  type FilterDraft,
  filterRows,
  type FilterSetup,
  openDraft,
  resetDraft,
  toggleOption,
  toggleTag,
} from './filterDraft';

/**
 * Key and value are the same word, and `selected` is left out, which counts as not chosen.
 */
const group = (order: number, title: string, ...values: string[]): FilterGroupRecord => ({
  order,
  title,
  data: values.map(value => ({key: value, value})),
});
const usetags = [
  {interestid: 7, interest: 'AI'},
  {interestid: 8, interest: 'Law'},
];
/**
 * Four groups, just enough for them to start closed. The Tags group has no options yet: it gains
 * one for each tag that is chosen.
 */
const exhibitors = [
  group(1, 'Industry', 'Energy', 'Art'),
  // Made while the app spoke French.
  {...group(2, 'Catégories', 'Tools', 'Food', 'Books'), key: 'kCategoriesText' as const},
  {...group(4, 'Sous-catégories', 'Saws', 'Drills', 'Bread'), key: 'kSubCategoriesText' as const},
  {...group(5, 'Tags'), usetags},
];
const setup: FilterSetup = {
  type: 'exhibitor',
  productCategories: [
    {name: 'Tools', master_subcategory_by_categoryid: [{name: 'Drills'}, {name: 'Saws'}]},
    {name: 'Food', master_subcategory_by_categoryid: [{name: 'Bread'}]},
    {name: 'Books', master_subcategory_by_categoryid: []},
  ],
};
/**
 * Places in the array, which differ from the groups' `order` numbers 1, 2, 4 and 5.
 */
const [INDUSTRY, CATEGORIES, SUBCATEGORIES, TAGS] = [0, 1, 2, 3];

const chosen = ({groups}: FilterDraft) =>
  groups.flatMap(({data}) => data.filter(({selected}) => selected).map(({value}) => value));
const press = (draft: FilterDraft, place: number, value: string, options = setup) =>
  toggleOption(
    draft,
    place,
    draft.groups[place].data.findIndex(option => option.value === value),
    options,
  );
/**
 * Options are given by value and other rows by kind, so a closed group reads ['heading'] and a
 * hidden one [].
 */
const shown = (draft: FilterDraft, place: number, options = setup) =>
  filterRows(draft, options).flatMap(row =>
    row.group !== place ? [] : row.kind === 'option' ? draft.groups[place].data[row.option].value : row.kind,
  );

it('offers the subcategories of the one chosen category', () => {
  let draft = press(openDraft(exhibitors, setup), INDUSTRY, 'Art');
  expect(shown(draft, SUBCATEGORIES)).toEqual([]);

  // Choosing a category first clears the choices in all groups, hence Art is gone. It also opens
  // the subcategories, narrowed to those of Tools: Bread is left out.
  draft = press(draft, CATEGORIES, 'Tools');
  expect([chosen(draft), shown(draft, SUBCATEGORIES)]).toEqual([['Tools'], ['heading', 'Drills', 'Saws']]);
  // Saws is pressed first, yet Drills is read first, since the result follows the sorted options
  // and not the order of presses.
  draft = press(press(draft, SUBCATEGORIES, 'Saws'), SUBCATEGORIES, 'Drills');
  expect(chosen(draft)).toEqual(['Tools', 'Drills', 'Saws']);
  expect(shown(resetDraft(draft), SUBCATEGORIES)).toEqual(['heading', 'Drills', 'Saws']);
  // Whoever comes back to the filter can change the choice.
  expect(openDraft(draft.groups, setup).subcategories).toEqual(['Drills', 'Saws']);

  // Three branches from the draft with Tools chosen: Food brings its own subcategory, Books has
  // none, and a second press on Tools takes the choice back. The last two hide the whole group.
  expect(shown(press(draft, CATEGORIES, 'Food'), SUBCATEGORIES)).toEqual(['heading', 'Bread']);
  expect(shown(press(draft, CATEGORIES, 'Books'), SUBCATEGORIES)).toEqual([]);
  expect(shown(press(draft, CATEGORIES, 'Tools'), SUBCATEGORIES)).toEqual([]);
});

it('starts closed from four groups on, but never closes one that has no title to open it by', () => {
  // The order B, a, b expected below follows the character codes 66, 97 and 98.
  const untitled = {...group(6, '', 'b', 'a', 'B'), type: 'dropdown' as const};
  const draft = openDraft([...exhibitors, untitled], setup);
  expect(draft.collapsed).toEqual([0, 1, 2, 3]);
  expect(shown(draft, 4)).toEqual(['dropdown']);
  expect(draft.groups[4].data.map(({value}) => value)).toEqual(['B', 'a', 'b']);
  // Three groups remain, one short of the limit, so all start open.
  expect(openDraft(exhibitors.slice(1), setup).collapsed).toEqual([]);
});

it('browses one group without its heading', () => {
  // Groups are hidden by their stored title, so the French one must be given here.
  const hiddenSections = ['Industry', 'Sous-catégories', 'Tags'];
  const browsing = {...setup, browseByText: 'Catégories', selectOnlyOne: true, hiddenSections};
  const draft = openDraft(exhibitors, browsing);
  expect(filterRows(draft, browsing).map(({kind}) => kind)).toEqual(['option', 'option', 'option']);
  // Art was chosen in a group that browsing hides, and choosing Food still clears it.
  expect(chosen(press(press(draft, INDUSTRY, 'Art'), CATEGORIES, 'Food', browsing))).toEqual(['Food']);
});

it.each([
  ['several', false, ['AI', 'Law']],
  ['one', true, ['Law']],
])('keeps %s of the tags', (_case, selectOnlyOne, expected) => {
  const options = {...setup, selectOnlyOne};
  // Chooses AI, then Law. With selectOnlyOne the second replaces the first.
  const draft = usetags.reduce((held, tag) => toggleTag(held, TAGS, tag, options), openDraft(exhibitors, options));
  expect(chosen(draft)).toEqual(expected);
  // Law was chosen last, so toggling it again drops the last entry: AI is left of several, nothing
  // of one.
  expect(chosen(toggleTag(draft, TAGS, usetags[1], options))).toEqual(expected.slice(0, -1));
});
