import {Common} from '@/core/common/Common';
import {createSearch} from '@/core/common/createSearch';
import {type TextKey} from '@/core/language/LanguageText';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {folded} from '@/core/storage/folded';
import {type FilterChoice} from '@/features/common/filterChoice';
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

/** Those who fit any of the chosen options. `served` holds the ids that the back end gave for its own ones. */
export function filterExhibitors<Row extends FilteredColumns & {exhibitorid: number}>(
  rows: Row[],
  {own, count}: FilterChoice,
  served?: readonly number[],
): Row[] {
  if (!count || (!own.size && !served)) return rows;
  const ids = new Set(served);
  const tests = ownGroups.flatMap(({order, textsOf}) => {
    const chosen = own.get(order);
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

/** Those with the text in their name or booth. The marks between the languages of a text are no part of it. */
export const searchCompanies = createSearch<{name: string; booth?: string | null}>(({name, booth}) =>
  `${name}\n${booth ?? ''}`.replace(/<[^>]*>/g, '\n'),
);
