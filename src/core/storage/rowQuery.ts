import {type SqlValue} from '@/platform/database.types';
import {folded} from './folded';
import {foldName, quoted, type Table} from './Table';

/** What a column must meet; several tests must all hold. A plain value must be equal. */
interface Tests<Value> {
  isNot?: Value;
  above?: Value;
  below?: Value;
  atLeast?: Value;
  atMost?: Value;
  /** An empty list meets no row. */
  isIn?: readonly Value[];
  isEmpty?: boolean;
  endsWith?: string;
  /** An empty column doesn't begin with anything. */
  beginsNotWith?: string;
  /** For a column that holds a list: one of its entries is one of these, letter case included. */
  holdsOneOf?: readonly string[];
}

/** Conditions that must all hold. An undefined value counts as empty, so that a missing id never means "all rows". */
export type Where<Row> = {[Column in keyof Row]?: Row[Column] | Tests<NonNullable<Row[Column]>>} & {
  anyOf?: readonly Where<Row>[];
  /** One of the searched columns holds the text anywhere; letter case and accents don't count. */
  contains?: {text: string; columns: readonly (keyof Row)[]};
};

type Sortable<Row> = (keyof Row & string) | `${keyof Row & string}.${string}`;

export interface RowQuery<Row, Left extends keyof Row = never> {
  where?: Where<Row>;
  /** Columns, or members of a column that holds a record ("category_details.priorityindex"). Empty values come first. */
  order?: readonly (Sortable<Row> | `${Sortable<Row>} desc`)[];
  limit?: number;
  /** Columns that are not read, because they are large. */
  without?: readonly Left[];
}

/** A query whose row type has been checked where it was written. */
export type AnyQuery = RowQuery<Record<string, unknown>, string>;

/** A part of a statement with the values that it binds. */
interface Sql {
  text: string;
  values: SqlValue[];
}

const join = (parts: Sql[], joint: string, none: string): Sql => ({
  text: parts.map(part => part.text).join(joint) || none,
  values: parts.flatMap(part => part.values),
});

const bound = (value: unknown): SqlValue =>
  typeof value === 'boolean' ? Number(value) : ((value ?? null) as SqlValue);

/** A text column in its searched form, which a column in small letters shares with the one that it follows. */
export function searchedSql(table: Table, column: string): string | undefined {
  const source = table.columns.get(column)?.source ?? column;
  if (!table.columns.get(source)?.searched) return undefined;
  return `coalesce(${quoted(foldName(source))},lower(${quoted(source)}))`;
}

const kTests: Record<keyof Tests<unknown>, (column: string, value: never) => Sql> = {
  isNot: (column, value) => ({text: `${column} IS NOT ?`, values: [bound(value)]}),
  above: (column, value) => ({text: `${column}>?`, values: [bound(value)]}),
  below: (column, value) => ({text: `${column}<?`, values: [bound(value)]}),
  atLeast: (column, value) => ({text: `${column}>=?`, values: [bound(value)]}),
  atMost: (column, value) => ({text: `${column}<=?`, values: [bound(value)]}),
  isIn: (column, values) => ({text: `${column} IN (SELECT value FROM json_each(?))`, values: [JSON.stringify(values)]}),
  isEmpty: (column, isEmpty) => ({text: `${column} IS ${isEmpty ? '' : 'NOT '}NULL`, values: []}),
  endsWith: (column, end) => ({text: `substr(${column},-length(?))=?`, values: [end, end]}),
  beginsNotWith: (column, start) => ({text: `coalesce(substr(${column},1,length(?)),'')<>?`, values: [start, start]}),
  holdsOneOf: (column, values) => ({
    text: `EXISTS (SELECT 1 FROM json_each(${column}) WHERE value IN (SELECT value FROM json_each(?)))`,
    values: [JSON.stringify(values)],
  }),
};

function conditionOf(column: string, value: unknown): Sql {
  const name = quoted(column);
  if (value === null || value === undefined) return {text: `${name} IS NULL`, values: []};
  if (typeof value !== 'object') return {text: `${name}=?`, values: [bound(value)]};
  const tests = Object.entries(value) as [keyof typeof kTests, never][];
  return join(
    tests.map(([test, wanted]) => kTests[test](name, wanted)),
    ' AND ',
    '1',
  );
}

function containsSql(table: Table, text: string, columns: readonly string[]): Sql {
  const wanted = folded(text);
  const parts = columns.map(column => {
    const sql = searchedSql(table, column);
    if (!sql) throw new Error(`${table.name}.${column} is not a searched column`);
    return {text: `instr(${sql},?)`, values: [wanted]};
  });
  // Every text contains the empty one, and so does an empty column.
  return wanted ? join(parts, ' OR ', '0') : {text: '1', values: []};
}

function whereSql(table: Table, where: object): Sql {
  const {anyOf, contains, ...columns} = where as Where<Record<string, unknown>>;
  const parts = Object.entries(columns).map(([column, value]) => {
    if (!table.columns.has(column)) throw new Error(`${table.name} has no column ${column}`);
    return conditionOf(column, value);
  });
  const choices = anyOf?.map(one => whereSql(table, one));
  if (choices) parts.push(join(choices, ' OR ', '0'));
  if (contains) parts.push(containsSql(table, contains.text, contains.columns));
  const {text, values} = join(parts, ') AND (', '1');
  return {text: `(${text})`, values};
}

function orderSql(table: Table, order: readonly string[]): Sql {
  const parts = order.map(entry => {
    const [path = '', direction = ''] = entry.split(' ');
    const [column = '', ...members] = path.split('.');
    if (!table.columns.has(column)) throw new Error(`${table.name} has no column ${column}`);
    const down = direction === 'desc' ? ' DESC' : '';
    if (members.length) return {text: `json_extract(${quoted(column)},?)${down}`, values: [`$.${members.join('.')}`]};
    return {text: (searchedSql(table, column) ?? quoted(column)) + down, values: []};
  });
  // Equal rows keep the order in which they were stored.
  return join([...parts, {text: 'rowid', values: []}], ',', '');
}

/** What follows the table's name in a statement that reads the rows of a query. */
export function rowsSql(table: Table, {where, order, limit}: AnyQuery): Sql {
  const conditions = whereSql(table, where ?? {});
  const sorting = orderSql(table, order ?? []);
  const hasLimit = typeof limit === 'number';
  return {
    text: `WHERE ${conditions.text} ORDER BY ${sorting.text}${hasLimit ? ' LIMIT ?' : ''}`,
    values: [...conditions.values, ...sorting.values, ...(hasLimit ? [limit] : [])],
  };
}
