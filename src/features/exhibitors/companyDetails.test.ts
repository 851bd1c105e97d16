/*
 * Checks how the raw texts of a company become the parts of its page. Most cases share one
 * fixture: six answers, four of them with data, and a form that gives some of these a place.
 * Broken or missing texts and empty lists in place of objects must lead to empty parts, not to an
 * exception.
 */
import {exhibitorDetails, sponsorDetails} from './companyDetails';

const entry = (typename: string) => ({typename, label: typename, key: 'textinput', data: 'x'});
const staff = [
  {appuserid: 1, username: 'Erin', isnetworking: 1},
  {appuserid: 2, username: 'Sam', isnetworking: 0},
];
/**
 * "none" has null as its data and "nothing" is null itself; both count as unanswered, which leaves
 * four entries.
 */
const others = JSON.stringify({
  extra: {associatedusers: staff},
  checkout: {
    ...{awards: entry('awards'), email: entry('email'), early: entry('early'), lost: entry('lost')},
    ...{none: {...entry('none'), data: null}, nothing: null},
  },
  map: {interactivemapid: 7},
});
const section = (label: string) => ({key: 'section', name: label, label});
/**
 * "early" stands before the first section and is dropped. "Empty" holds just "none", which has no
 * answer, so its heading goes too.
 */
const form = [{name: 'early'}, section('Contact'), {name: 'email'}, section('Empty'), {name: 'none'}, section('More')];
/**
 * A section without a label must still get a heading, with an empty text: "# " in the expected
 * list.
 */
const unnamed = {key: 'section', name: 'unnamed', label: null};
/**
 * The second "More" is followed directly by another section, so "# More" is expected once, not
 * twice.
 */
const responses = JSON.stringify([...form, {name: 'awards'}, section('More'), unnamed, {name: 'lost'}]);

it('orders the entries by the sections of the form and leaves out what has no place there', () => {
  const {sections, associatedusers, map, result} = exhibitorDetails({others, responses});
  expect(sections.map(({typename, label}) => (typename === 'section' ? `# ${label}` : typename))).toEqual([
    '# Contact',
    'email',
    '# More',
    'awards',
    '# ',
    'lost',
  ]);
  expect(associatedusers).toEqual([staff[0]]);
  expect(map).toEqual({interactivemapid: 7});
  expect(result).toHaveLength(4);
});

// In the second case the staff and the map can be read, yet stay out because the form is missing.
it.each([
  ['was not fetched', {}],
  ['lost its form to a change of the event', {others, responses: ''}],
  ['holds texts that can’t be read', {others: '{', responses: '['}],
])('shows the product categories alone when the exhibitor %s', (_case, texts) => {
  const details = exhibitorDetails({...texts, categories: ['A', 'B'], subcategories: ['C']});
  expect(details).toMatchObject({sections: [], associatedusers: [], map: undefined});
  expect(details.productCategory).toEqual([
    {interest: 'A', interestid: 0},
    {interest: 'B', interestid: 1},
    {interest: 'C', interestid: 0},
  ]);
});

it('shows every entry of a sponsor, whatever its form', () => {
  expect(sponsorDetails({others, responses: ''}).result).toHaveLength(4);
});

it('leads to no plan where the back end names none', () => {
  expect(sponsorDetails({others: '{"checkout": [], "extra": [], "map": []}'}).map).toBeUndefined();
});
