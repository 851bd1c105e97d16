import {deleteDatabaseSync, openDatabaseSync} from 'expo-sqlite';

import {type DatabaseModule} from './database.types';
import {plainPath} from './localPath';

const pathOf = (folder: string) => plainPath(folder).replace(/\/$/, '');

export const removeSqlDatabase: DatabaseModule['removeSqlDatabase'] = (folder, name) =>
  deleteDatabaseSync(name, pathOf(folder));

export const openSqlDatabase: DatabaseModule['openSqlDatabase'] = (folder, name) => {
  const database = openDatabaseSync(name, undefined, pathOf(folder));
  try {
    // Small writes then don't wait for the disk, and what was committed still survives a kill of the app.
    database.execSync('PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL');
  } catch (error) {
    database.closeSync();
    throw error;
  }
  let isOpen = true;
  return {
    get isOpen() {
      return isOpen;
    },
    get isInTransaction() {
      return database.isInTransactionSync();
    },
    run(sql, params = []) {
      database.runSync(sql, params);
    },
    all: (sql, params = []) => database.getAllSync(sql, params),
    prepare(sql) {
      const statement = database.prepareSync(sql);
      return {
        run(params = []) {
          statement.executeSync(params).resetSync();
        },
        all: (params = []) => statement.executeSync<Record<string, string | number | null>>(params).getAllSync(),
        release: () => statement.finalizeSync(),
      };
    },
    close() {
      isOpen = false;
      database.closeSync();
    },
  };
};
