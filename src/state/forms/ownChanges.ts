import isEqual from 'fast-deep-equal';

import {type FormFieldRecord} from '@/core/records/formRecords';
import {fieldKey} from './fieldKey';

// Several people change the same things. An editor remembers what it opened with, sends only what its user changed, and
// puts that over the newest that is stored where a column is written as a whole.

/** The members of a record that differ from what the editor opened with. */
export function changesOf<Row extends object>(opened: Row, edited: Row): Partial<Row> {
  const changes = Object.entries(edited).filter(([name, value]) => !isEqual(opened[name as keyof Row], value));
  return Object.fromEntries(changes) as Partial<Row>;
}

const isIn = (list: readonly unknown[]) => (entry: unknown) => list.some(each => isEqual(each, entry));

/** Of a list only what the user added and removed counts, so that the entries of colleagues stay. */
export function mergeList(opened: readonly unknown[], edited: readonly unknown[], newest: readonly unknown[]) {
  const kept = newest.filter(entry => isIn(edited)(entry) || !isIn(opened)(entry));
  return [...kept, ...edited.filter(entry => !isIn(opened)(entry) && !isIn(newest)(entry))];
}

/** Two people can add to the same text, each without sight of the other's words. */
function mergeText(opened: string, edited: string, newest: string): string {
  const isAddedTo = newest.startsWith(opened) && edited.startsWith(opened) && !edited.includes(newest);
  return isAddedTo ? `${newest}\n${edited.slice(opened.length).trim()}` : edited;
}

type Value = FormFieldRecord['value'];

function mergeValue(key: FormFieldRecord['key'], opened: Value, edited: Value, newest: Value): Value {
  if (isEqual(opened, newest) || isEqual(edited, newest)) return edited;
  if (Array.isArray(edited)) {
    const [before, now] = [opened, newest].map((value): unknown[] => (Array.isArray(value) ? value : []));
    return mergeList(before, edited, now) as Value;
  }
  return key === 'textarea'
    ? mergeText(...([opened, edited, newest].map(text => String(text ?? '')) as Texts))
    : edited;
}

type Texts = [string, string, string];

/** The newest stored answers with the user's changes. `keyOf` tells a question from the others of its form. */
export function mergeAnswers(
  opened: readonly FormFieldRecord[],
  edited: readonly FormFieldRecord[],
  newest: readonly FormFieldRecord[],
  keyOf: (field: FormFieldRecord) => unknown = fieldKey,
): FormFieldRecord[] {
  const before = new Map(opened.map(field => [keyOf(field), field.value]));
  const changed = new Map(
    edited.filter(field => !isEqual(before.get(keyOf(field)), field.value)).map(field => [keyOf(field), field]),
  );
  const stored = new Set(newest.map(keyOf));
  return [
    ...newest.map(field => {
      const change = changed.get(keyOf(field));
      if (!change) return field;
      return {...field, value: mergeValue(field.key, before.get(keyOf(field)), change.value, field.value)};
    }),
    ...[...changed].flatMap(([key, field]) => (stored.has(key) ? [] : field)),
  ];
}
