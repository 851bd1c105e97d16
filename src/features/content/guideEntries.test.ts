/*
 * Pins down how guide entries are grouped and ordered, which of them open on a page, and how a
 * title is written into that page.
 */
import {type EventGuideRecord} from '@/core/records/eventRecords';
import {guidePage, guideSections, isGuidePage} from './guideEntries';

const entry = (id: number, category?: string): EventGuideRecord => ({id, type: 'richtext', category});

// '12' comes in before '7' and would also sort first as text, so the result shows a comparison by
// number. Entry 5 has no category and lands under the empty key.
it('puts numbered categories first and in their order, and keeps the others as they come', () => {
  const sections = guideSections([entry(1, 'General'), entry(2, '12'), entry(3, '7'), entry(4, 'General'), entry(5)]);
  expect(sections.map(({key, data}) => [key, data.map(({id}) => id)])).toEqual([
    ['7', [3]],
    ['12', [2]],
    ['General', [1, 4]],
    ['', [5]],
  ]);
});

it.each([
  ['a text of 200 letters', 'richtext', 'a'.repeat(200), false],
  ['a longer text', 'richtext', 'a'.repeat(201), true],
  ['a text with a link', 'richtext', '<a href="https://x.test">x</a>', true],
  ['documents', 'pdf', 'a'.repeat(300), false],
])('opens %s on a page: %s %#', (_case, type, content, expected) =>
  expect(isGuidePage({id: 1, type, content})).toBe(expected),
);

it('keeps markup in a title out of the page', () => {
  expect(guidePage('</title><script>', '<p>x</p>')).toContain('<title>&lt;/title>&lt;script></title>');
});
