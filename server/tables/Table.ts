import {timeText} from '../times';
import {type Columns, type Kind, type Row, schema, type TableName} from './schema';

const kinds: Kind[] = ['text', 'number', 'flag', 'maybeText', 'maybeNumber', 'data'];
const empty = {text: '', number: 0, flag: false, maybeText: null, maybeNumber: null, data: null};

export type AnyRow = Record<string, unknown>;

/** A value that does not fit its column. */
export class ColumnError extends Error {}

function cast(column: string, kind: Kind, value: unknown): unknown {
  if (kind === 'data') return value;
  if (kind === 'flag') return value === true || Number(value) === 1;
  if (value === null || value === undefined) return empty[kind];
  if (kind === 'text' || kind === 'maybeText') return typeof value === 'object' ? JSON.stringify(value) : String(value);
  if (value === '' && kind === 'maybeNumber') return null;
  const number = Number(value);
  if (typeof value === 'object' || !Number.isFinite(number)) throw new ColumnError(`"${column}" must be a number`);
  return number;
}

/** The rows of one table, in memory, in the order of their keys. */
export class Table<R extends object = AnyRow> {
  readonly key: string;
  readonly columns = new Map<string, Kind>();
  readonly hidden: ReadonlySet<string>;
  private readonly rows = new Map<number, R>();
  private lastId = 0;
  /** Rows by their value in a column, built when they are first asked for after a change. */
  private readonly groups = new Map<PropertyKey, Map<unknown, R[]>>();

  constructor(name: TableName) {
    const {key, columns} = schema[name] as {key: string; columns: Columns};
    this.key = key;
    this.hidden = new Set(columns.hidden);
    for (const kind of kinds) for (const column of columns[kind] ?? []) this.columns.set(column, kind);
  }

  get size(): number {
    return this.rows.size;
  }

  all(): R[] {
    return [...this.rows.values()];
  }

  get(id: number | null | undefined): R | undefined {
    return id === null || id === undefined ? undefined : this.rows.get(id);
  }

  find(test: (row: R) => boolean): R | undefined {
    for (const row of this.rows.values()) if (test(row)) return row;
    return undefined;
  }

  filter(test: (row: R) => boolean): R[] {
    return this.all().filter(test);
  }

  /** The rows that have this value, found without looking at all others. */
  having<Column extends keyof R>(column: Column, value: R[Column]): R[] {
    let group = this.groups.get(column);
    if (!group) {
      group = new Map();
      this.groups.set(column, group);
      for (const row of this.rows.values()) {
        const held = group.get(row[column]);
        if (held) held.push(row);
        else group.set(row[column], [row]);
      }
    }
    return group.get(value) ?? [];
  }

  /** Only the columns that the table has, each as its kind wants it. */
  cast(values: object): Partial<R> {
    const known = Object.entries(values).flatMap(([column, value]) => {
      const kind = this.columns.get(column);
      return kind && value !== undefined ? [[column, cast(column, kind, value)]] : [];
    });
    return Object.fromEntries(known) as Partial<R>;
  }

  /** The row without the columns that never leave the server. */
  open(row: R): AnyRow {
    return Object.fromEntries(Object.entries(row).filter(([column]) => !this.hidden.has(column)));
  }

  /** Adds a row. Without an id of its own, which must be free, it gets the next one; absent columns are empty. */
  insert(values: Partial<R> & {eventid: number}): R {
    const given: AnyRow = {...values};
    const id = typeof given[this.key] === 'number' ? (given[this.key] as number) : this.lastId + 1;
    if (this.rows.has(id)) throw new Error(`There is a row with the ${this.key} ${id} already`);
    const now = timeText();
    const row: AnyRow = {[this.key]: id, eventid: values.eventid};
    for (const [column, kind] of this.columns) row[column] = empty[kind];
    Object.assign(row, this.cast(values));
    row.createdon = given.createdon ?? now;
    row.updatedon = given.updatedon ?? row.createdon;
    this.rows.set(id, row as R);
    this.groups.clear();
    this.lastId = Math.max(this.lastId, id);
    return row as R;
  }

  /** Writes the columns given, and the time, unless `quiet` keeps the change out of "what is new". */
  change(row: R, values: Partial<R>, {quiet = false} = {}): R {
    Object.assign(row, this.cast(values));
    this.groups.clear();
    if (!quiet) Object.assign(row, {updatedon: timeText()});
    return row;
  }

  delete(row: R): void {
    this.groups.clear();
    this.rows.delete((row as AnyRow)[this.key] as number);
  }

  deleteWhere(test: (row: R) => boolean): void {
    for (const row of this.filter(test)) this.delete(row);
  }
}

export type Database = {readonly [T in TableName]: Table<Row<T>>};

export function createDatabase(): Database {
  const names = Object.keys(schema) as TableName[];
  return Object.fromEntries(names.map(name => [name, new Table(name)])) as unknown as Database;
}
