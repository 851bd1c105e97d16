import {type SqlDatabase, type SqlStatement, type SqlValue} from '@/platform/database.types';
import {tellChanges} from './changes';
import {isDamage, openStorage, replaceStorage} from './openStorage';
import {type Table} from './Table';

let opened: SqlDatabase | undefined;
const statements = new Map<string, SqlStatement>();

export function openDatabase(): SqlDatabase {
  if (opened?.isOpen) return opened;
  statements.clear();
  opened = openStorage();
  return opened;
}

/** A damaged file can show only when its damaged part is read: then an empty one takes its place and is asked again. */
function readingSound<Result>(work: () => Result): Result {
  try {
    return work();
  } catch (error) {
    if (!isDamage(error) || isInTransaction()) throw error;
    openDatabase().close();
    opened = replaceStorage();
    statements.clear();
    return work();
  }
}

/** Values are always bound, so the app has few statements and prepares each once. */
function prepared(sql: string): SqlStatement {
  const database = openDatabase();
  const known = statements.get(sql) ?? database.prepare(sql);
  statements.set(sql, known);
  return known;
}

export const statement = (sql: string): Pick<SqlStatement, 'run' | 'all'> => ({
  run: values => readingSound(() => prepared(sql).run(values)),
  all: values => readingSound(() => prepared(sql).all(values)),
});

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
