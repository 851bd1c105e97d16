import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {
  rearrangeFormItemsByDependency,
  retrieveDependencyItemNames,
  retrieveDependencyItemsRecursively,
  retrieveSectionBasedFormItems,
} from './formHelpers';

/** A choice whose options, named by their position, reveal the given fields. */
const choice = (name: string, reveals: string[], value?: FormFieldValue, key = 'dropdown'): FormFieldRecord => ({
  key,
  name,
  value,
  options: reveals.map((displayfields, index) => ({text: '', value: `${index}`, displayfields})),
});
const inputs = ['x', 'y', 'z'].map(name => ({key: 'textinput', name}));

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
  expect(JSON.stringify(form)).toBe(before);
});

it('follows what fields reveal', () => {
  const form = [choice('late', ['z']), choice('a', ['x,b', 'late']), choice('b', ['y,x'])];
  expect(retrieveDependencyItemNames(form)).toEqual(['z', 'x', 'b', 'late', 'y']);
  expect(retrieveDependencyItemsRecursively(form[1], form)).toEqual(['x', 'b', 'late', 'z', 'y', 'x']);
});

it('groups fields by section', () => {
  const form = [{name: 'f1'}, {key: 'section', name: 'S'}, {name: 'f2'}, {name: 'f3'}];
  expect(retrieveSectionBasedFormItems(form)).toEqual([{section: 'S', items: ['f2', 'f3']}]);
  expect(retrieveSectionBasedFormItems(undefined)).toEqual([]);
});
