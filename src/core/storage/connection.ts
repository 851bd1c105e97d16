import {openSqlDatabase} from '@/platform/database';
import {type SqlDatabase, type SqlStatement, type SqlValue} from '@/platform/database.types';
import {tellChanges} from './changes';
import {databaseConfig} from './databaseConfig';
import {type Model} from './schema';
import {quoted, Table} from './Table';

const tables = new Map<Model, Table>();

export function tableOf(model: Model): Table {
  const table = tables.get(model) ?? new Table(model);
  tables.set(model, table);
  return table;
}

/** Makes what a new file lacks, and the columns that a file of an older version lacks. */
function prepareTables(database: SqlDatabase): void {
  for (const {name, stored, indexed} of databaseConfig.schema.map(tableOf)) {
    const table = quoted(name);
    const columns = stored.map(column => `${quoted(column.name)} ${column.type}`);
    database.run(`CREATE TABLE IF NOT EXISTS ${table} (${columns.join()})`);
    const present = new Set(database.all(`PRAGMA table_info(${table})`).map(column => column.name));
    stored.forEach((column, index) => {
      if (!present.has(column.name)) database.run(`ALTER TABLE ${table} ADD COLUMN ${columns[index]}`);
    });
    for (const column of indexed) {
      database.run(`CREATE INDEX IF NOT EXISTS ${quoted(`${name}.${column}`)} ON ${table} (${quoted(column)})`);
    }
  }
  database.run(`PRAGMA user_version=${databaseConfig.schemaVersion}`);
}

let opened: SqlDatabase | undefined;
const statements = new Map<string, SqlStatement>();

export function openDatabase(): SqlDatabase {
  if (opened?.isOpen) return opened;
  statements.clear();
  opened = openSqlDatabase(databaseConfig.folder, databaseConfig.file);
  prepareTables(opened);
  return opened;
}

/** Values are always bound, so the app has few statements and prepares each once. */
export function statement(sql: string): SqlStatement {
  const database = openDatabase();
  const prepared = statements.get(sql) ?? database.prepare(sql);
  statements.set(sql, prepared);
  return prepared;
}

/** The tables that the open transaction changed; undefined while none is open. */
let changed: Set<string> | undefined;

export const isInTransaction = () => changed !== undefined;

/** Runs a statement that changes `table`; live lists hear of it when the transaction ends. */
export function change(table: Table, sql: string, values: SqlValue[] = []): void {
  statement(sql).run(values);
  if (changed) changed.add(table.name);
  else tellChanges([table.name]);
}

export function beginTransaction(): void {
  openDatabase().run('BEGIN IMMEDIATE');
  changed = new Set();
}

export function commitTransaction(): void {
  openDatabase().run('COMMIT');
  const told = changed ?? [];
  changed = undefined;
  tellChanges(told);
}

export function cancelTransaction(): void {
  changed = undefined;
  openDatabase().run('ROLLBACK');
}

/**
 * Keeps all that `work` writes, or nothing of it when it throws. Inside an open transaction it leaves the rest of that
 * one alone.
 */
export function inTransaction<Result>(work: () => Result): Result {
  if (!isInTransaction()) {
    beginTransaction();
    try {
      const result = work();
      commitTransaction();
      return result;
    } catch (error) {
      if (isInTransaction()) cancelTransaction();
      throw error;
    }
  }
  const database = openDatabase();
  database.run('SAVEPOINT joined');
  try {
    return work();
  } catch (error) {
    database.run('ROLLBACK TO joined');
    throw error;
  } finally {
    database.run('RELEASE joined');
  }
}
