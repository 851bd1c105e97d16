import {type Call} from '../http/Call';
import {type Database, type Table} from '../tables/Table';

/** A row that agrees with an existing one in these columns is not made again: the first one is given back. */
export function once<R extends object>(table: (db: Database) => Table<R>, ...columns: (keyof R & string)[]) {
  return ({db}: Call, values: Partial<R>): {existing: R} | Partial<R> => {
    const existing = table(db).find(row => columns.every(column => row[column] === (values[column] ?? null)));
    return existing ? {existing} : values;
  };
}
