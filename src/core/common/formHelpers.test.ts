/*
 * Checks how the options of a choice reveal other fields. A form first opens through
 * rearrangeFormItemsByDependency, which marks the hidden fields as dependent; revealFields then
 * updates those marks after an answer, and visibleFields and answersText read them.
 */
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {
  answersText,
  rearrangeFormItemsByDependency,
  retrieveDependencyItemNames,
  retrieveDependencyItemsRecursively,
  retrieveSectionBasedFormItems,
  revealFields,
  toggleValue,
  visibleFields,
} from './formHelpers';

/** A choice whose options, named by their position, reveal the given fields. */
const choice = (name: string, reveals: string[], value?: FormFieldValue, key = 'dropdown'): FormFieldRecord => ({
  key,
  name,
  value,
  options: reveals.map((displayfields, index) => ({text: '', value: `${index}`, displayfields})),
});
const inputs = ['x', 'y', 'z'].map(name => ({key: 'textinput', name}));

// A field that no counted option names is never hidden, which is why z stays out of these lists.
// In the last row the first option reveals nothing, so the whole choice doesn't count and y stays
// on show.
it.each([
  ['nothing chosen', choice('a', ['x', 'y']), ['x', 'y']],
  ['one chosen', choice('a', ['x', 'y'], '0'), ['y']],
  ['two ticked', choice('a', ['x', 'y', 'z'], ['0', '2'], 'checkboxes'), ['y']],
  ['two fields behind one option', choice('a', ['x,z', 'y'], '0', 'radiobuttons'), ['y']],
  ['a first option that reveals nothing', choice('a', ['', 'y']), []],
])('hides fields with %s', (_case, field, hidden) => {
  const form = [...inputs, field];
  const before = JSON.stringify(form);
  const result = rearrangeFormItemsByDependency(form);
  expect(result.filter(each => each.dependent).map(each => each.name)).toEqual(hidden);
  // The form handed in must stay as it was, since the result is a copy.
  expect(JSON.stringify(form)).toBe(before);
});

// The plain list drops duplicates. The recursive one goes through the form once from the top and
// keeps them: "late" adds z, then b adds y and a second x.
it('follows what fields reveal', () => {
  const form = [choice('late', ['z']), choice('a', ['x,b', 'late']), choice('b', ['y,x'])];
  expect(retrieveDependencyItemNames(form)).toEqual(['z', 'x', 'b', 'late', 'y']);
  expect(retrieveDependencyItemsRecursively(form[1], form)).toEqual(['x', 'b', 'late', 'z', 'y', 'x']);
});

// Fields before the first section belong to no group, so f1 is left out.
it('groups fields by section', () => {
  const form = [{name: 'f1'}, {key: 'section', name: 'S'}, {name: 'f2'}, {name: 'f3'}];
  expect(retrieveSectionBasedFormItems(form)).toEqual([{section: 'S', items: ['f2', 'f3']}]);
  expect(retrieveSectionBasedFormItems(undefined)).toEqual([]);
});

const options = [
  {text: 'A', value: 'a', displayfields: 'x'},
  {text: 'B', value: 'b', displayfields: 'y,step'},
];
const field = (id: string, more: FormFieldRecord = {}): FormFieldRecord => ({id, name: id, key: 'textinput', ...more});
const FORM = [
  field('choice', {key: 'radiobuttons', options}),
  field('x', {key: 'dropdown', options: [{text: '', value: '1', displayfields: 'z'}]}),
  field('y', {value: 'kept'}),
  field('z'),
  field('step', {key: 'section'}),
  field('inside'),
];
const seen = (form: FormFieldRecord[], bySections = false) => visibleFields(form, bySections).map(({id}) => id);
/**
 * The answer has to be in the form before revealFields runs, because that reads the chosen options
 * from the field it is given.
 */
function choose(form: FormFieldRecord[], id: string, value: string, reach?: 'whole') {
  const answered = form.map(each => (each.id === id ? {...each, value} : each));
  return revealFields(answered, answered.find(each => each.id === id) ?? {}, reach);
}

it('shows what the chosen options name, and hides the rest', () => {
  const opened = rearrangeFormItemsByDependency(FORM);
  // No option names "inside", so it shows here, but by steps it goes away with its hidden section.
  expect(seen(opened)).toEqual(['choice', 'inside']);
  expect(seen(opened, true)).toEqual(['choice']);
  const first = choose(opened, 'choice', 'a');
  expect(seen(first)).toEqual(['choice', 'x', 'inside']);
  const deeper = choose(first, 'x', '1');
  // With the reach "own" only x, y and "step" are judged anew, so z stays on show although x,
  // which revealed it, is hidden. The reach "whole" hides z too.
  expect(seen(choose(deeper, 'choice', 'b'), true)).toEqual(['choice', 'y', 'z', 'step', 'inside']);
  expect(seen(choose(deeper, 'choice', 'b', 'whole'), true)).toEqual(['choice', 'y', 'step', 'inside']);
  // The hidden x keeps its answer "1", so choosing "a" again brings back z along with x.
  const back = choose(choose(deeper, 'choice', 'b', 'whole'), 'choice', 'a', 'whole');
  expect(seen(back)).toEqual(['choice', 'x', 'z', 'inside']);
  // The hidden y still holds "kept" in the form, but its answer isn't sent.
  expect(JSON.parse(answersText(first))[2]).not.toHaveProperty('value');
});

// Ticked boxes are read from a list or from a text with commas, and always come back as a list.
// The empty text counts as nothing ticked.
it.each([
  [undefined, 'a', ['a']],
  [['b'], 'a', ['b', 'a']],
  [['b', 'a'], 'b', ['a']],
  ['b,a', 'b', ['a']],
  ['', 'b', ['b']],
])('ticks boxes: %j and %s give %j', (value, option, expected) => {
  const boxes = field('boxes', {key: 'checkboxes', value, options});
  expect(toggleValue(boxes, option)).toEqual(expected);
  expect(seen(rearrangeFormItemsByDependency([{...boxes, value: 'a,b'}, field('x'), field('y')]))).toEqual([
    'boxes',
    'x',
    'y',
  ]);
});
