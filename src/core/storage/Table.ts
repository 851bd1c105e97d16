import {type SqlRow, type SqlValue} from '@/platform/database.types';

import {kCodecs} from './codecs';
import {storedFold} from './folded';
import {type Column, type ColumnType, type Kind, type Model} from './schema';

/** A row that its schema refuses. The message names the column, never what the row holds. */
export class RowError extends Error {}

type Row = Readonly<Record<string, unknown>>;

/** A row's values in the order of the table's columns. */
interface EncodedRow {
  values: SqlValue[];
  /** A bit for each column that the row itself brought. */
  given: number;
  /** A column that needs a value and got none: such a row can only change a stored one. */
  missing: string | undefined;
}

export const quoted = (name: string) => `"${name}"`;

/** The name of the column that holds another's searched form, where SQL can't make it. */
export const foldName = (name: string) => `${name}~`;

function planOf([name, property]: [string, ColumnType | Column]) {
  const column: Column = typeof property === 'string' ? {type: property} : property;
  const {sqlType, empty, encode, decode} = kCodecs[column.type.replace('?', '') as Kind];
  const {default: fallback = empty ?? (column.type.endsWith('?') ? null : undefined)} = column;
  const {searched = false, neverStored = false, indexed = false, lowerCaseOf} = column;
  return {
    name,
    /** The member of a row that it takes its value from. */
    source: lowerCaseOf ?? name,
    encode: lowerCaseOf ? (value: unknown) => (typeof value === 'string' ? value.toLowerCase() : undefined) : encode,
    decode,
    sqlType,
    searched,
    neverStored,
    indexed,
    fallback,
  };
}

type ColumnPlan = ReturnType<typeof planOf>;

function fallbackOf({fallback}: ColumnPlan): SqlValue | undefined {
  if (typeof fallback === 'function') return fallback();
  return typeof fallback === 'boolean' ? Number(fallback) : fallback;
}

/** A schema made ready for SQL. What rows hold travels as bound arguments only. */
export class Table {
  readonly name: string;
  readonly key: string | undefined;
  readonly columns: ReadonlyMap<string, ColumnPlan>;
  /** The columns as they stand in the database, each with the place of the plan that it belongs to. */
  readonly stored: readonly {name: string; type: string; plan: number}[];
  readonly insertSql: string;
  readonly indexed: readonly string[];
  private readonly plans: ColumnPlan[];
  private readonly upserts = new Map<number, string>();

  constructor({schema}: Model) {
    this.name = schema.name;
    this.key = schema.primaryKey;
    this.plans = Object.entries(schema.properties).map(planOf);
    this.columns = new Map(this.plans.map(plan => [plan.name, plan]));
    this.stored = this.plans.flatMap(({name, sqlType, searched}, plan) => {
      const column = {name, type: name === this.key ? `${sqlType} PRIMARY KEY` : sqlType, plan};
      return searched ? [column, {name: foldName(name), type: 'TEXT', plan}] : [column];
    });
    this.indexed = this.plans.filter(plan => plan.indexed).map(plan => plan.name);
    const names = this.stored.map(column => quoted(column.name));
    this.insertSql = `INSERT INTO ${quoted(this.name)} (${names.join()}) VALUES (${names.map(() => '?').join()})`;
  }

  /** Throws a `RowError` for a value that doesn't fit. Members of `extra` win over those of the row. */
  encode(row: Row, extra?: Row): EncodedRow {
    const values: SqlValue[] = [];
    let given = 0;
    let missing: string | undefined;
    // Thousands of rows pass here while the user waits, hence the plain loop.
    for (let index = 0; index < this.plans.length; index++) {
      const plan = this.plans[index];
      const {source} = plan;
      const value = extra && source in extra ? extra[source] : row[source];
      let stored: SqlValue | undefined;
      if (value === undefined || value === null || plan.neverStored) {
        stored = fallbackOf(plan);
        if (stored === undefined && value === null) throw new RowError(`${this.name}.${plan.name} must not be empty`);
        if (stored === undefined) missing ??= plan.name;
      } else {
        stored = plan.encode(value);
        if (stored === undefined) throw new RowError(`${this.name}.${plan.name} can't hold a ${typeof value}`);
      }
      if (value !== undefined && !plan.neverStored) given |= 1 << index;
      values.push(stored ?? null);
      if (plan.searched) values.push(typeof stored === 'string' ? storedFold(stored) : null);
    }
    return {values, given, missing};
  }

  decode(stored: SqlRow): Record<string, unknown> {
    const row: Record<string, unknown> = {};
    for (const {name, decode} of this.plans) {
      const value = stored[name];
      if (value !== undefined) row[name] = value === null ? null : decode(value);
    }
    return row;
  }

  /** Whether a row with these given columns changes a stored column; the key never changes. */
  private isChanged(given: number, {name, plan}: {name: string; plan: number}): boolean {
    return name !== this.key && (given & (1 << plan)) !== 0;
  }

  /** Inserts a row, or changes the given columns of the stored row with its key. */
  upsertSql(given: number): string {
    const known = this.upserts.get(given);
    if (known) return known;
    const changed = this.stored.filter(column => this.isChanged(given, column)).map(column => quoted(column.name));
    const action = changed.length ? `UPDATE SET ${changed.map(name => `${name}=excluded.${name}`).join()}` : 'NOTHING';
    const sql = `${this.insertSql} ON CONFLICT (${quoted(this.key ?? '')}) DO ${action}`;
    this.upserts.set(given, sql);
    return sql;
  }

  /** The columns that `changes` gives a new value, and these values; members without a column count for nothing. */
  changes(changes: Row): {names: string[]; values: SqlValue[]} {
    const {given, values} = this.encode(changes);
    const changed = this.stored.map(column => this.isChanged(given, column));
    return {
      names: this.stored.filter((_, index) => changed[index]).map(column => quoted(column.name)),
      values: values.filter((_, index) => changed[index]),
    };
  }
}
