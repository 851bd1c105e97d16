/** One of the app's own fixed words, such as the status "cancelled", which stands bare in a filter. */
interface FilterWord {
  readonly word: string;
}

type FilterValue = string | number | FilterWord;

const kDateTime = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/;
const kWord = /^:?\w+$/;

function quoted(text: string): string {
  return `'${text.replaceAll("'", "''")}'`;
}

function written(value: FilterValue): string {
  if (typeof value === 'object') return kWord.test(value.word) ? value.word : quoted(value.word);
  if (typeof value === 'number') return Number.isSafeInteger(value) ? String(value) : quoted(String(value));
  return kDateTime.test(value) ? value : quoted(String(value));
}

/** Only for words that stand in the code; everything that comes from outside is handed over as a plain text. */
export const word = (text: string): FilterWord => ({word: text});

export const is = (column: string, value: FilterValue) => `(${column}=${written(value)})`;
export const isNot = (column: string, value: FilterValue) => `(${column}!=${written(value)})`;
export const above = (column: string, value: FilterValue) => `(${column} > ${written(value)})`;
export const below = (column: string, value: FilterValue) => `(${column} < ${written(value)})`;
export const atLeast = (column: string, value: FilterValue) => `(${column} >= ${written(value)})`;
export const isEmpty = (column: string) => `(${column} IS NULL)`;
export const contains = (column: string, text: string) => `(${column} CONTAINS ${quoted(text)})`;

/** An empty list meets no row. */
export const isIn = (column: string, values: readonly FilterValue[]) =>
  `(${column} IN (${values.length ? values.map(written).join(',') : 'NULL'}))`;

/** Conditions that don't apply may be handed over as undefined. */
type Condition = string | undefined;

function joined(conditions: Condition[], joint: 'AND' | 'OR'): string {
  const given = conditions.filter(Boolean);
  return given.length > 1 ? `(${given.join(joint)})` : (given[0] ?? '');
}

export const allOf = (...conditions: Condition[]) => joined(conditions, 'AND');
export const anyOf = (...conditions: Condition[]) => joined(conditions, 'OR');
