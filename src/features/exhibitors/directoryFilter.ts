import {Common} from '@/core/common/Common';
import {type TextKey} from '@/core/language/LanguageText';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {folded} from '@/core/storage/folded';
import {ownGroup} from '@/ui/filter/filterTexts';
import {type ExhibitorRow} from './useExhibitorList';

type FilteredColumns = Pick<ExhibitorRow, 'industry' | 'categories' | 'country' | 'subcategories'>;

/** The groups that the app makes from the exhibitors themselves, in the order in which the filter shows them. */
const ownGroups = [
  {order: 1, key: 'kIndustryText', textsOf: ({industry}: FilteredColumns) => (industry ? [industry] : [])},
  {order: 3, key: 'kCountryText', textsOf: ({country}: FilteredColumns) => (country ? [country] : [])},
  {order: 2, key: 'kCategoriesText', textsOf: ({categories}: FilteredColumns) => categories},
  {order: 4, key: 'kSubCategoriesText', textsOf: ({subcategories}: FilteredColumns) => subcategories},
] as const;

type OwnGroup<Row> = {
  order: number;
  key: TextKey;
  textsOf: (row: Row) => readonly string[];
};

/** Groups that offer every text which the rows have; none without a text. */
export function makeFilterGroups<Row>(rows: readonly Row[], groups: readonly OwnGroup<Row>[]): FilterGroupRecord[] {
  return groups.flatMap(({order, key, textsOf}) => {
    const texts = [...new Set(rows.flatMap(textsOf))];
    const data = texts.map(text => ({key: text, value: text, selected: false}));
    return data.length ? [{order, ...ownGroup(key), data}] : [];
  });
}

export const exhibitorFilterGroups = (rows: readonly FilteredColumns[]) => makeFilterGroups(rows, ownGroups);

export type FilterChoice = {
  /** By the order of the app's own groups. */
  texts: ReadonlyMap<number, ReadonlySet<string>>;
  /** Options of the back end's groups, which alone knows whom they fit. */
  keys: string[];
  count: number;
};

export function filterChoice(groups: readonly FilterGroupRecord[]): FilterChoice {
  const texts = new Map<number, Set<string>>();
  const keys: string[] = [];
  for (const {order, data} of groups) {
    const chosen = data.filter(({selected}) => selected);
    if (order < 0) keys.push(...chosen.map(({key}) => key));
    else if (chosen.length && !texts.has(order)) texts.set(order, new Set(chosen.map(({value}) => value)));
  }
  const count = [...texts.values()].reduce((sum, values) => sum + values.size, keys.length);
  return {texts, keys, count};
}

/** Those who fit any of the chosen options. `served` holds the ids that the back end gave for its own ones. */
export function filterExhibitors<Row extends FilteredColumns & {exhibitorid: number}>(
  rows: Row[],
  {texts, count}: FilterChoice,
  served?: readonly number[],
): Row[] {
  if (!count || (!texts.size && !served)) return rows;
  const ids = new Set(served);
  const tests = ownGroups.flatMap(({order, textsOf}) => {
    const chosen = texts.get(order);
    return chosen ? [(row: Row) => textsOf(row).some(text => chosen.has(text))] : [];
  });
  return rows.filter(row => ids.has(row.exhibitorid) || tests.some(test => test(row)));
}

export type ExhibitorSort = 'a2z' | 'booth';

/** Equal rows keep their order. */
function sortByText<Row>(rows: Row[], textOf: (row: Row) => string | null): Row[] {
  const entries = rows.map(row => ({row, text: folded(Common.parseCurrentLanguageContent(textOf(row) ?? ''))}));
  return entries.sort((a, b) => (a.text < b.text ? -1 : Number(a.text > b.text))).map(({row}) => row);
}

export function sortExhibitors<Row extends {name: string; booth: string | null}>(
  rows: Row[],
  mode: ExhibitorSort | undefined,
): Row[] {
  if (mode === 'a2z') return sortByText(rows, ({name}) => name);
  if (mode !== 'booth') return rows;
  return sortByText(
    rows.filter(({booth}) => !booth?.startsWith(' ')),
    ({booth}) => booth,
  );
}

const searchTexts = new WeakMap<object, string>();

/** What a search reads of a row. Rows stay the same objects, so most keystrokes find it ready. */
function searchTextOf(row: {name: string; booth?: string | null}): string {
  let text = searchTexts.get(row);
  if (text === undefined) {
    // The marks between the languages of a text are no part of it.
    text = folded(`${row.name}\n${row.booth ?? ''}`.replace(/<[^>]*>/g, '\n'));
    searchTexts.set(row, text);
  }
  return text;
}

/** Those with the text in their name or booth; letter case and accents don't count. */
export function searchCompanies<Row extends {name: string; booth?: string | null}>(rows: Row[], text: string): Row[] {
  const wanted = folded(text.trim());
  return wanted ? rows.filter(row => searchTextOf(row).includes(wanted)) : rows;
}
