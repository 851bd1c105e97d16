import {devLog} from '@/core/devLog';
import {type SqlValue} from '@/platform/database.types';
import {
  beginTransaction,
  cancelTransaction,
  change,
  commitTransaction,
  inTransaction,
  isInTransaction,
  openDatabase,
  statement,
} from './connection';
import {databaseConfig} from './databaseConfig';
import {updateRows} from './liveRows';
import {type Model} from './schema';
import {quoted, RowError, type Table} from './Table';
import {tableOf} from './tables';

type Row = Readonly<Record<string, unknown>>;

/** All handles share one database and one transaction. */
interface RealmInstance {
  readonly isClosed: boolean;
  readonly isInTransaction: boolean;
  beginTransaction(): void;
  commitTransaction(): void;
  cancelTransaction(): void;
  /** Empties every table but the given ones. */
  deleteAll(...kept: Model[]): void;
}

export function openRealmInstance(): RealmInstance {
  const database = openDatabase();
  return {
    get isClosed() {
      return !database.isOpen;
    },
    get isInTransaction() {
      return isInTransaction();
    },
    beginTransaction,
    commitTransaction,
    cancelTransaction,
    deleteAll(...kept) {
      databaseConfig.schema
        .filter(model => !kept.includes(model))
        .map(tableOf)
        .forEach(table => change(table, `DELETE FROM ${quoted(table.name)}`));
    },
  };
}

function upsert(table: Table, row: Row, extraFields?: Row): void {
  const {values, given, missing} = table.encode(row, extraFields);
  if (missing) {
    const key = String(table.key);
    const stored = statement(`SELECT 1 FROM ${quoted(table.name)} WHERE ${quoted(key)}=?`).all([
      (row[key] ?? null) as SqlValue,
    ]);
    if (!stored.length) throw new RowError(`${table.name}.${missing} is missing`);
  }
  change(table, table.upsertSql(given), values);
}

function insert(table: Table, row: Row): void {
  const {values, given, missing} = table.encode(row);
  if (missing) throw new RowError(`${table.name}.${missing} is missing`);
  change(table, table.insertSql(given), values);
}

function deleteOthers(table: Table, rows: readonly Row[]): void {
  const key = String(table.key);
  const kept = JSON.stringify(rows.flatMap(row => row?.[key] ?? []));
  const sql = `DELETE FROM ${quoted(table.name)} WHERE ${quoted(key)} NOT IN (SELECT value FROM json_each(?))`;
  change(table, sql, [kept]);
}

/**
 * Writes rows as the back end sends them, all or none. With the primary key a stored row takes over what the new one
 * brings, and `deleteMissing` removes the stored rows that are not in the list. Members of `extraFields` win over the
 * rows' own. A failure shows in the development log alone.
 */
export function createRealmObjects(
  model: Model,
  rows: readonly object[] | null | undefined,
  primaryKey?: string,
  clearFirst = false,
  deleteMissing = false,
  extraFields?: object,
): void {
  if (!rows) return;
  const table = tableOf(model);
  try {
    inTransaction(() => {
      if (clearFirst) change(table, `DELETE FROM ${quoted(table.name)}`);
      if (primaryKey) rows.forEach(row => upsert(table, row as Row, extraFields as Row | undefined));
      else rows.forEach(row => insert(table, row as Row));
      if (primaryKey && deleteMissing) deleteOthers(table, rows as readonly Row[]);
    });
  } catch (error) {
    devLog(`No row of ${table.name} was stored:`, error);
  }
}

interface RefusedRow {
  /** The place in the list. */
  index: number;
  cause: string;
}

/**
 * Writes the rows that fit, by their primary key and in one transaction, and names the others. `deleteMissing` and
 * `extraFields` do as in `createRealmObjects`.
 */
export function storeFittingRows(
  model: Model,
  rows: readonly object[],
  {deleteMissing = false, extraFields}: {deleteMissing?: boolean; extraFields?: object} = {},
): RefusedRow[] {
  const table = tableOf(model);
  const refused: RefusedRow[] = [];
  inTransaction(() => {
    rows.forEach((row, index) => {
      try {
        upsert(table, (row ?? {}) as Row, extraFields as Row | undefined);
      } catch (error) {
        if (!(error instanceof RowError)) throw error;
        refused.push({index, cause: error.message});
      }
    });
    if (deleteMissing) deleteOthers(table, rows as readonly Row[]);
  });
  return refused;
}

/** Changes a stored row; members that are no column, and the key, are left out. A failure reaches the caller. */
export function updateRealmObjectWithID(model: Model, id: number | string, changes: object | null | undefined): void {
  const {primaryKey} = model.schema;
  if (changes && primaryKey) updateRows(model, {where: {[primaryKey]: id}}, changes);
}

/** Runs `operation` in one transaction; a failure undoes it and reaches the caller. */
export function safeRealmTransaction(operation: () => void): void {
  inTransaction(operation);
}
