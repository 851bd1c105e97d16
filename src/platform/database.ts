import {deleteDatabaseSync, openDatabaseSync, type SQLiteDatabase} from 'expo-sqlite';

import {type DatabaseModule, kInMemory, type SqlRow} from './database.types';
import {plainPath} from './localPath';

const opened = new Set<SQLiteDatabase>();
let isAsleep = false;

/**
 * Closes the databases before the app starts itself anew: one that stays open can be locked until the app is killed.
 * For the moment that is left, reading finds nothing, writing does nothing, and what is opened lies in the memory.
 */
export function closeDatabases(): void {
  isAsleep = true;
  opened.forEach(database => database.closeSync());
  opened.clear();
}

/** The new start didn't come. */
export function reopenDatabases(): void {
  isAsleep = false;
}

const pathOf = (folder: string) => plainPath(folder).replace(/\/$/, '');

export const removeSqlDatabase: DatabaseModule['removeSqlDatabase'] = (folder, name) =>
  deleteDatabaseSync(name, pathOf(folder));

export const openSqlDatabase: DatabaseModule['openSqlDatabase'] = (folder, name) => {
  const database = openDatabaseSync(isAsleep ? kInMemory : name, undefined, pathOf(folder));
  try {
    // Small writes then don't wait for the disk, and what was committed still survives a kill of the app.
    database.execSync('PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL');
  } catch (error) {
    database.closeSync();
    throw error;
  }
  opened.add(database);
  return {
    get isOpen() {
      return isAsleep || opened.has(database);
    },
    get isInTransaction() {
      return opened.has(database) && database.isInTransactionSync();
    },
    run(sql, params = []) {
      if (opened.has(database)) database.runSync(sql, params);
    },
    all: (sql, params = []) => (opened.has(database) ? database.getAllSync(sql, params) : []),
    prepare(sql) {
      if (!opened.has(database)) return {run: () => undefined, all: () => []};
      const statement = database.prepareSync(sql);
      return {
        run(params = []) {
          if (opened.has(database)) statement.executeSync(params).resetSync();
        },
        all: (params = []) => (opened.has(database) ? statement.executeSync<SqlRow>(params).getAllSync() : []),
      };
    },
    close() {
      if (opened.delete(database)) database.closeSync();
    },
  };
};
