import isEqual from 'fast-deep-equal';

import {isRecord} from '@/core/common/parseJson';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {fieldKey} from './fieldKey';

// Several people change the same things. An editor remembers what it opened with and sends only what its user changed.
// Where a column holds many answers, entries or languages, the changes are made to the newest that is stored.

const isIn = (list: readonly unknown[]) => (entry: unknown) => list.some(each => isEqual(each, entry));

/**
 * How surely two entries are the same one, changed. Products keep their number; deals and coupons have none, but half of
 * their texts: another one can end on the same day.
 */
function likeness(entry: unknown, other: unknown): number {
  if (!isRecord(entry) || !isRecord(other) || entry.productid !== other.productid) return 0;
  const filled = Object.keys(entry).filter(name => entry[name]);
  const share = filled.filter(name => isEqual(entry[name], other[name])).length / filled.length;
  return entry.productid || share >= 0.5 ? share : 0;
}

const closestTo = (entry: unknown, list: readonly unknown[]) =>
  list.reduce((best, each) => (likeness(entry, each) > likeness(entry, best) ? each : best), undefined);

/** The entries of `opened` that were changed on the way to another list, with what became of them there. */
function changedEntries(opened: readonly unknown[], list: readonly unknown[]): Map<unknown, unknown> {
  const gone = opened.filter(entry => !isIn(list)(entry));
  const fresh = list.filter(entry => !isIn(opened)(entry));
  const pairs = gone.map(entry => [entry, closestTo(entry, fresh)] as const);
  return new Map(pairs.filter(([entry, now]) => now && closestTo(now, gone) === entry));
}

/** Of a list only what the user added, changed and removed counts, so that the entries of colleagues stay. */
function mergeList(opened: readonly unknown[], edited: readonly unknown[], newest: readonly unknown[]): unknown[] {
  const [own, others] = [edited, newest].map(list => changedEntries(opened, list));
  const stored = newest.map(entry => {
    const before = opened.find(each => others.get(each) === entry || isEqual(each, entry));
    return {entry, before, change: own.get(before)};
  });
  return [
    ...stored
      .filter(({entry, change}) => change || isIn(edited)(entry) || !isIn(opened)(entry))
      .map(({entry, before, change}) =>
        change ? {...(entry as object), ...changesOf(before as object, change, entry as object)} : entry,
      ),
    ...edited.filter(entry => !isIn([...opened, ...newest])(entry) && !stored.some(({change}) => change === entry)),
  ];
}

/** A part of a text that holds one for each language. */
const LANGUAGE = /<([a-z]{2}[\w-]*)>(.*?)<\/\1>/gs;

const languagesOf = (text: string) =>
  new Map(text.startsWith('<en>') ? [...text.matchAll(LANGUAGE)].map(([, language, part]) => [language, part]) : []);

function mergeText(opened: string, edited: string, newest: string, isNote: boolean): string {
  const [before, own] = [opened, edited].map(languagesOf);
  if (own.size && languagesOf(newest).size) {
    return newest.replace(LANGUAGE, (_whole, language: string, part: string) => {
      const merged = mergeValue(before.get(language), own.get(language), part, isNote);
      return `<${language}>${merged ?? part}</${language}>`;
    });
  }
  // Two people can add to the same note, each without sight of the other's words.
  const isAddedTo = isNote && newest.startsWith(opened) && edited.startsWith(opened) && !edited.includes(newest);
  if (!isAddedTo) return edited;
  // The user's words can have arrived although the answer did not, and a colleague gone on from there.
  return newest.startsWith(edited) ? newest : `${newest}\n${edited.slice(opened.length).trim()}`;
}

/** What is to be stored of a value that the user changed from `opened` to `edited` while others stored `newest`. */
export function mergeValue<Value>(opened: Value, edited: Value, newest: Value, isNote = false): Value {
  if (isEqual(edited, opened)) return newest;
  if (isEqual(newest, opened) || isEqual(newest, edited)) return edited;
  if (Array.isArray(edited)) {
    const [before, now] = [opened, newest].map((value): unknown[] => (Array.isArray(value) ? value : []));
    return mergeList(before, edited, now) as Value;
  }
  if (typeof edited !== 'string' || typeof newest !== 'string') return edited;
  return mergeText(typeof opened === 'string' ? opened : '', edited, newest, isNote) as Value;
}

/** The members of a record that the user changed, as they are to be stored. */
export function changesOf<Row extends object>(opened: Row, edited: Row, newest: Row = opened): Partial<Row> {
  const changed = (Object.keys(edited) as (keyof Row)[]).filter(name => !isEqual(opened[name], edited[name]));
  return Object.fromEntries(
    changed.map(name => [name, mergeValue(opened[name], edited[name], newest[name])]),
  ) as Partial<Row>;
}

type Form = readonly FormFieldRecord[];

/** The newest stored answers with the user's changes. `keyOf` tells a question from the others of its form. */
export function mergeAnswers(
  opened: Form,
  edited: Form,
  newest: Form,
  keyOf: (field: FormFieldRecord) => unknown = fieldKey,
): FormFieldRecord[] {
  const before = new Map(opened.map(field => [keyOf(field), field.value]));
  const changed = new Map(
    edited.filter(field => !isEqual(before.get(keyOf(field)), field.value)).map(field => [keyOf(field), field]),
  );
  const stored = new Set(newest.map(keyOf));
  return [
    ...newest.map(field => {
      const key = keyOf(field);
      const change = changed.get(key);
      if (!change) return field;
      return {...field, value: mergeValue(before.get(key), change.value, field.value, field.key === 'textarea')};
    }),
    ...[...changed].flatMap(([key, field]) => (stored.has(key) ? [] : field)),
  ];
}
