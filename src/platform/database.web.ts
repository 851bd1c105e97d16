import initSqlJs, {type Database, type SqlJsStatic, type Statement} from 'sql.js';

import {browserTable} from './browserStore';
import {type DatabaseModule, kInMemory, type SqlRow, type SqlValue} from './database.types';
import {plainPath} from './localPath';
import {publicAddress} from './publicAddress';

const SAVE_DELAY = 1000;
/** A large database is saved less often, so that this never takes more than a tenth of the time. */
const SAVE_SHARE = 10;

const table = browserTable<Uint8Array>('databases');
const databaseFiles = new Map<string, DatabaseFile>();
let saved = new Map<string, Uint8Array>();
let sqlJs: SqlJsStatic | undefined;

/** Waited for before the first database is opened. */
export async function prepareDatabases(): Promise<void> {
  const readSaved = async () => {
    try {
      return await table.readAll();
    } catch (error) {
      console.warn('The saved databases could not be read', error);
      return new Map<string, Uint8Array>();
    }
  };
  [sqlJs, saved] = await Promise.all([initSqlJs({locateFile: file => publicAddress(`wasm/${file}`)}), readSaved()]);
}

function rowsOf(statement: Statement, params: SqlValue[], names = statement.getColumnNames()): SqlRow[] {
  const rows: SqlRow[] = [];
  statement.bind(params);
  // The library's own objects would ask for the names again with each row, which doubles the time of a long list.
  while (statement.step()) {
    const values = statement.get() as SqlValue[];
    const row: SqlRow = {};
    for (let column = 0; column < names.length; column++) row[names[column]] = values[column];
    rows.push(row);
  }
  statement.reset();
  return rows;
}

/** One database in memory, shared by all its handles and written behind as a whole. */
class DatabaseFile {
  /** Goes up with each saving, which ends every prepared statement. */
  savings = 0;
  readonly database: Database;
  private isChanged = false;
  /** Whether the changes ask for a saving of their own. */
  private isDue = false;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private delay = SAVE_DELAY;

  constructor(private readonly path: string) {
    if (!sqlJs) throw new Error('The database is opened before the platform is prepared');
    this.database = new sqlJs.Database(saved.get(path));
    this.claim();
  }

  /** Nobody else opens this file, so that no reading has to look for traces of others first. */
  private claim() {
    this.database.run('PRAGMA locking_mode=EXCLUSIVE');
  }

  get isInTransaction(): boolean {
    try {
      this.database.run('BEGIN');
    } catch {
      return true;
    }
    this.database.run('ROLLBACK');
    return false;
  }

  changed(sql: string) {
    if (this.path.endsWith(kInMemory)) return;
    if (!/^\s*(SELECT|BEGIN|COMMIT|ROLLBACK|SAVEPOINT|RELEASE)\b/i.test(sql)) {
      this.isChanged = true;
      // Each screen that opens notes its use, which can wait for other changes or the end of the page.
      if (!sql.startsWith('INSERT INTO "Analytics"')) this.isDue = true;
    }
    // The end of a transaction during which nothing could be saved asks again.
    if (this.isDue) this.timer ??= setTimeout(() => this.save(), this.delay);
  }

  save() {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (!this.isChanged || this.isInTransaction) return;
    this.isChanged = false;
    this.isDue = false;
    this.savings++;
    const start = performance.now();
    try {
      const bytes = this.database.export();
      this.claim();
      saved.set(this.path, bytes);
      table.put(this.path, bytes);
    } catch (error) {
      // What came from a damaged file can't be written either.
      console.warn('The database could not be written', error);
    }
    this.delay = Math.max(SAVE_DELAY, (performance.now() - start) * SAVE_SHARE);
  }
}

function saveAll() {
  databaseFiles.forEach(file => file.save());
}
window.addEventListener('pagehide', saveAll);
document.addEventListener('visibilitychange', () => {
  if (document.visibilityState === 'hidden') saveAll();
});

const pathOf = (folder: string, name: string) => `${plainPath(folder).replace(/\/$/, '')}/${name}`;

export const removeSqlDatabase: DatabaseModule['removeSqlDatabase'] = (folder, name) => {
  const path = pathOf(folder, name);
  databaseFiles.delete(path);
  saved.delete(path);
  table.remove([path]);
};

export const openSqlDatabase: DatabaseModule['openSqlDatabase'] = (folder, name) => {
  const path = pathOf(folder, name);
  const file = databaseFiles.get(path) ?? new DatabaseFile(path);
  databaseFiles.set(path, file);
  const {database} = file;
  let isOpen = true;
  const openDatabase = () => {
    if (!isOpen) throw new Error('The database is closed');
    return database;
  };
  return {
    get isOpen() {
      return isOpen;
    },
    get isInTransaction() {
      return file.isInTransaction;
    },
    run(sql, params = []) {
      openDatabase().run(sql, params);
      file.changed(sql);
    },
    all(sql, params = []) {
      const statement = openDatabase().prepare(sql);
      try {
        return rowsOf(statement, params);
      } finally {
        statement.free();
        file.changed(sql);
      }
    },
    prepare(sql) {
      let statement = openDatabase().prepare(sql);
      const names = statement.getColumnNames();
      let {savings} = file;
      const current = () => {
        if (savings !== file.savings) statement = openDatabase().prepare(sql);
        savings = file.savings;
        return statement;
      };
      return {
        run(params = []) {
          current().run(params);
          file.changed(sql);
        },
        all(params = []) {
          const rows = rowsOf(current(), params, names);
          file.changed(sql);
          return rows;
        },
      };
    },
    close() {
      isOpen = false;
      file.save();
    },
  };
};
