/*
 * Gives the app SQLite through the host, which does the actual work and knows databases and
 * statements by number. A NativeDatabase gets its number when it is made, a NativeStatement only
 * when prepareSync fills it in. Both lose it on closing, and idOf and statementOf turn use without
 * a number into an error.
 */
import {host} from './host';
import {type SqlRow} from './host.types';
import {SharedObject} from './shared';
import {type Members} from './strict';

class NativeDatabase extends SharedObject {
  readonly path: string;
  id: number | undefined;

  constructor(path: string) {
    super();
    this.path = path;
    this.id = host.openDatabase(path);
  }
  initSync() {}
  execSync(sql: string) {
    host.execute(idOf(this), sql);
  }
  isInTransactionSync() {
    return host.isInTransaction(idOf(this));
  }
  prepareSync(statement: NativeStatement, sql: string) {
    statement.id = host.prepare(idOf(this), sql);
  }
  closeSync() {
    host.closeDatabase(idOf(this));
    this.id = undefined;
  }
}

function idOf({id}: NativeDatabase): number {
  if (id === undefined) throw new Error('Access to closed resource');
  return id;
}

class NativeStatement extends SharedObject {
  id: number | undefined;

  runSync(database: NativeDatabase, values: Record<string, SqlRow[0]>) {
    // Called only for its error: a statement must not run on a closed database.
    idOf(database);
    host.bind(statementOf(this), Object.values(values));
    // The first step already takes the first row, so it is handed back with the result; getAllSync
    // and stepSync go on from the second.
    const firstRowValues = host.step(statementOf(this)) ?? [];
    return {...host.changesOf(statementOf(this)), firstRowValues};
  }
  stepSync() {
    return host.step(statementOf(this)) ?? null;
  }
  getAllSync() {
    const rows: SqlRow[] = [];
    // Steps until no row comes, so it returns only the rows not yet taken.
    for (let row = host.step(statementOf(this)); row; row = host.step(statementOf(this))) rows.push(row);
    return rows;
  }
  getColumnNamesSync() {
    return host.columnsOf(statementOf(this));
  }
  resetSync() {
    host.bind(statementOf(this), []);
  }
  finalizeSync() {
    host.finalize(statementOf(this));
    this.id = undefined;
  }
}

function statementOf({id}: NativeStatement): number {
  if (id === undefined) throw new Error('Access to closed resource');
  return id;
}

export const database: Members = {
  defaultDatabaseDirectory: `${host.folder}/files/SQLite`,
  bundledExtensions: {},
  NativeDatabase,
  NativeStatement,
  ensureDatabasePathExistsSync(path: string) {
    if (path.startsWith('file:')) host.report(`The database got the address ${path} for a path`);
    // Cuts the last segment: for /data/SQLite/app.db the folder /data/SQLite is made.
    host.makeFolder(path.replace(/\/[^/]*$/, ''), true);
  },
};
