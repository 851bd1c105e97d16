import {useMemo, useSyncExternalStore} from 'react';

import {type SqlRow, type SqlValue} from '@/platform/database.types';
import {onTableChange, tellAll, versionOf} from './changes';
import {change, statement} from './connection';
import {type AnyQuery, type RowQuery, rowsSql} from './rowQuery';
import {type Model, type RowOf} from './schema';
import {quoted, type Table} from './Table';
import {tableOf} from './tables';

/** A list's rows lack the columns that its query leaves out. */
type RowsOf<M extends Model, Left extends keyof RowOf<M>> = Omit<RowOf<M>, Left>[];

/** Holds a row's place in the table, which tells rows without a key apart. */
const kPlace = '#';

function readRows(table: Table, query: AnyQuery): SqlRow[] {
  const without: readonly string[] = query.without ?? [];
  const columns = [...table.columns.keys()].filter(name => !without.includes(name)).map(quoted);
  const {text, values} = rowsSql(table, query);
  return statement(`SELECT rowid AS ${quoted(kPlace)},${columns.join()} FROM ${quoted(table.name)} ${text}`).all(
    values,
  );
}

const keyQuery = (model: Model, key: unknown): AnyQuery => ({where: {[String(model.schema.primaryKey)]: key}});

/** The stored rows that meet a query, read at once. */
export function findRows<M extends Model, Left extends keyof RowOf<M> = never>(
  model: M,
  query: RowQuery<RowOf<M>, Left> = {},
): RowsOf<M, Left> {
  const table = tableOf(model);
  return readRows(table, query as AnyQuery).map(stored => table.decode(stored) as Omit<RowOf<M>, Left>);
}

/** The row with this key, read at once. */
export function findRow<M extends Model>(model: M, key: string | number | null | undefined): RowOf<M> | undefined {
  const table = tableOf(model);
  const [stored] = readRows(table, keyQuery(model, key));
  return stored && (table.decode(stored) as RowOf<M>);
}

/** The keys alone of the stored rows that meet a query. */
export function findKeys<M extends Model>(model: M, query: RowQuery<RowOf<M>> = {}): number[] {
  const table = tableOf(model);
  const {text, values} = rowsSql(table, query as AnyQuery);
  const sql = `SELECT ${quoted(table.key ?? 'rowid')} AS id FROM ${quoted(table.name)} ${text}`;
  return statement(sql)
    .all(values)
    .map(({id}) => Number(id));
}

const placesSql = (table: Table, text: string) => `rowid IN (SELECT rowid FROM ${quoted(table.name)} ${text})`;

/** Removes the rows that a query finds; without one, all. */
export function deleteRows<M extends Model>(model: M, query: RowQuery<RowOf<M>> = {}): void {
  const table = tableOf(model);
  const {text, values} = rowsSql(table, query as AnyQuery);
  change(table, `DELETE FROM ${quoted(table.name)} WHERE ${placesSql(table, text)}`, values);
}

/** Changes the rows that a query finds. Members that are no column, and the key, are left out. */
export function updateRows<M extends Model>(model: M, query: RowQuery<RowOf<M>>, changes: object): void {
  const table = tableOf(model);
  const changed = table.changes(changes as Record<string, unknown>);
  if (!changed.names.length) return;
  const {text, values} = rowsSql(table, query as AnyQuery);
  const assignments = changed.names.map(name => `${name}=?`).join();
  const sql = `UPDATE ${quoted(table.name)} SET ${assignments} WHERE ${placesSql(table, text)}`;
  change(table, sql, [...changed.values, ...values]);
}

let isPaused = false;

/** Open screens keep what they show, also while the tables are emptied. */
export function pauseLiveRows(): void {
  isPaused = true;
}

export function resumeLiveRows(): void {
  isPaused = false;
  tellAll();
}

const isSame = (one: SqlRow, other: SqlRow) => Object.keys(one).every(column => one[column] === other[column]);

/** The result of a query that stays the same object, as do its rows, for as long as nothing in it changes. */
class LiveRows {
  private version: number | undefined;
  private rows: object[] = [];
  private known = new Map<SqlValue | undefined, {stored: SqlRow; row: object}>();

  constructor(
    private readonly table: Table,
    private readonly query: AnyQuery,
  ) {}

  readonly subscribe = (listener: () => void) => onTableChange(this.table.name, listener);

  readonly read = (): object[] => {
    const version = versionOf(this.table.name);
    if (version === this.version || (isPaused && this.version !== undefined)) return this.rows;
    this.version = version;
    const found = readRows(this.table, this.query).map(stored => {
      const known = this.known.get(stored[kPlace]);
      return known && isSame(known.stored, stored) ? known : {stored, row: this.table.decode(stored)};
    });
    this.known = new Map(found.map(entry => [entry.stored[kPlace], entry]));
    const rows = found.map(entry => entry.row);
    const isUnchanged = rows.length === this.rows.length && rows.every((row, index) => row === this.rows[index]);
    if (!isUnchanged) this.rows = rows;
    return this.rows;
  };
}

/** The rows that meet a query; the component draws again when, and only when, a transaction changed the result. */
export function useLiveRows<M extends Model, Left extends keyof RowOf<M> = never>(
  model: M,
  query: RowQuery<RowOf<M>, Left> = {},
): RowsOf<M, Left> {
  // Callers write their query anew at each draw. A missing value must not vanish from the text: it meets no row.
  const text = JSON.stringify(query, (_name, value: unknown) => value ?? null);
  const live = useMemo(() => new LiveRows(tableOf(model), JSON.parse(text)), [model, text]);
  return useSyncExternalStore(live.subscribe, live.read) as RowsOf<M, Left>;
}

/** The row with this key, followed like a live list. */
export function useLiveRow<M extends Model>(model: M, key: string | number | null | undefined): RowOf<M> | undefined {
  return useLiveRows(model, keyQuery(model, key) as RowQuery<RowOf<M>>)[0] as RowOf<M> | undefined;
}
