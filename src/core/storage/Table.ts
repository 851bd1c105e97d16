import {type SqlRow, type SqlValue} from '@/platform/database.types';
import {kCodecs} from './codecs';
import {storedFold} from './folded';
import {type Column, type ColumnType, type Kind, type Model} from './schema';

/** A row that its schema refuses. The message names the column, never what the row holds. */
export class RowError extends Error {}

type Row = Readonly<Record<string, unknown>>;

interface EncodedRow {
  /** For the columns of `written(given)`, in their order. */
  values: SqlValue[];
  /** A bit for each column that the row itself brought. */
  given: number;
  /** A column that needs a value and got none: such a row can only change a stored one. */
  missing: string | undefined;
}

export const quoted = (name: string) => `"${name}"`;

/** The name of the column that holds another's searched form, where SQL can't make it. */
export const foldName = (name: string) => `${name}~`;

function planOf(name: string, property: ColumnType | Column) {
  const column: Column = typeof property === 'string' ? {type: property} : property;
  const {sqlType, empty, encode, decode} = kCodecs[column.type.replace('?', '') as Kind];
  const {default: fallback = empty ?? (column.type.endsWith('?') ? null : undefined)} = column;
  const {searched = false, neverStored = false, indexed = false, lowerCaseOf} = column;
  return {
    name,
    /** The member of a row that it takes its value from. */
    source: lowerCaseOf ?? name,
    encode: lowerCaseOf ? (value: unknown) => encode(value)?.toString().toLowerCase() : encode,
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

const startsWithValue = ({fallback}: ColumnPlan) => fallback !== undefined && fallback !== null;

/** Whether the bit of this plan is set. */
const isIn = (given: number, plan: number) => (given & (1 << plan)) !== 0;

function remembered(texts: Map<number, string>, given: number, make: () => string): string {
  const text = texts.get(given) ?? make();
  texts.set(given, text);
  return text;
}

/** A schema made ready for SQL. What rows hold travels as bound arguments only. */
export class Table {
  readonly name: string;
  readonly key: string | undefined;
  readonly columns: ReadonlyMap<string, ColumnPlan>;
  /** The columns as they stand in the database, each with the place of the plan that it belongs to. */
  readonly stored: readonly {name: string; type: string; plan: number}[];
  /** The columns of each index. */
  readonly indexed: readonly string[][];
  private readonly plans: ColumnPlan[];
  private readonly inserts = new Map<number, string>();
  private readonly upserts = new Map<number, string>();

  constructor({schema}: Model) {
    this.name = schema.name;
    this.key = schema.primaryKey;
    this.plans = Object.entries(schema.properties).map(([name, property]) => planOf(name, property));
    // Rows keep one bit for each.
    if (this.plans.length > 32) throw new Error(`The table ${this.name} has more than 32 columns`);
    this.columns = new Map(this.plans.map(plan => [plan.name, plan]));
    this.stored = this.plans.flatMap(({name, sqlType, searched}, plan) => {
      const column = {name, type: name === this.key ? `${sqlType} PRIMARY KEY` : sqlType, plan};
      return searched ? [column, {name: foldName(name), type: 'TEXT', plan}] : [column];
    });
    this.indexed = this.plans.flatMap(({name, indexed}) =>
      indexed ? [indexed === true ? [name] : [name, indexed]] : [],
    );
  }

  /**
   * A value that doesn't fit counts as none, and throws a `RowError` only where there must be one. Members of `extra` win
   * over those of the row.
   */
  encode(row: Row, extra?: Row): EncodedRow {
    const values: SqlValue[] = [];
    let given = 0;
    let missing: string | undefined;
    // Thousands of rows pass here while the user waits, hence the plain loop.
    for (let index = 0; index < this.plans.length; index++) {
      const plan = this.plans[index];
      const {source, fallback} = plan;
      const value = extra && source in extra ? extra[source] : row[source];
      const isGiven = value !== undefined && !plan.neverStored;
      if (isGiven) given |= 1 << index;
      else if (fallback === undefined) missing ??= plan.name;
      if (!isGiven && !startsWithValue(plan)) continue;

      const stored = (isGiven && value !== null ? plan.encode(value) : undefined) ?? fallbackOf(plan);
      if (stored === undefined) {
        const fault = value === null ? 'must not be empty' : `can't hold a ${typeof value}`;
        throw new RowError(`${this.name}.${plan.name} ${fault}`);
      }
      values.push(stored);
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

  /** The columns that a row writes: those that it brings, and those that a new row doesn't leave empty. */
  private written(given: number) {
    return this.stored.filter(({plan}) => isIn(given, plan) || startsWithValue(this.plans[plan]));
  }

  insertSql(given: number): string {
    return remembered(this.inserts, given, () => {
      const names = this.written(given).map(column => quoted(column.name));
      return `INSERT INTO ${quoted(this.name)} (${names.join()}) VALUES (${names.map(() => '?').join()})`;
    });
  }

  /** Inserts a row, or changes the given columns of the stored row with its key. */
  upsertSql(given: number): string {
    return remembered(this.upserts, given, () => {
      const changed = this.stored.filter(({name, plan}) => isIn(given, plan) && name !== this.key);
      const assignments = changed.map(({name}) => `${quoted(name)}=excluded.${quoted(name)}`).join();
      const action = assignments ? `UPDATE SET ${assignments}` : 'NOTHING';
      return `${this.insertSql(given)} ON CONFLICT (${quoted(this.key ?? '')}) DO ${action}`;
    });
  }

  /** The columns that `changes` gives a new value, and these values; the key and members without a column stay out. */
  changes(changes: Row): {names: string[]; values: SqlValue[]} {
    const {given, values} = this.encode(changes);
    const changed = this.written(given)
      .map(({name, plan}, place) => ({name, plan, value: values[place]}))
      .filter(({name, plan}) => isIn(given, plan) && name !== this.key);
    return {names: changed.map(({name}) => quoted(name)), values: changed.map(({value}) => value)};
  }
}
