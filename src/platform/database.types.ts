export type SqlValue = string | number | null;
export type SqlRow = Record<string, SqlValue>;

export interface SqlStatement {
  run(params?: SqlValue[]): void;
  all(params?: SqlValue[]): SqlRow[];
}

/** Every call answers at once and throws when the database refuses. Outside values go in as bound parameters only. */
export interface SqlDatabase {
  readonly isOpen: boolean;
  /** True between "BEGIN" and "COMMIT" or "ROLLBACK". */
  readonly isInTransaction: boolean;
  run(sql: string, params?: SqlValue[]): void;
  all(sql: string, params?: SqlValue[]): SqlRow[];
  prepare(sql: string): SqlStatement;
  close(): void;
}

/** The name of a database that ends with its last handle and needs no file. */
export const kInMemory = ':memory:';

export interface DatabaseModule {
  /** Opens the database file `name` in a folder; file and folder are made when they are missing. */
  openSqlDatabase(folder: string, name: string): SqlDatabase;
  /** Removes a file that no handle holds. */
  removeSqlDatabase(folder: string, name: string): void;
}
