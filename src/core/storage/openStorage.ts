import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {crashReports} from '@/platform/crashReports';
import {openSqlDatabase, removeSqlDatabase} from '@/platform/database';
import {kInMemory, type SqlDatabase} from '@/platform/database.types';
import {databaseConfig} from './databaseConfig';
import {noteLostRows} from './lostRows';
import {quoted} from './Table';
import {tableOf} from './tables';

/** A number that stands for the tables as they are now. A file keeps the one that it was made ready for. */
function markOfTables(): number {
  const text = JSON.stringify(databaseConfig.schema.map(({schema}) => schema));
  let mark = 1;
  for (let place = 0; place < text.length; place++) mark = (Math.imul(mark, 31) + text.charCodeAt(place)) | 0;
  return mark;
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
    for (const keys of indexed) {
      const index = quoted(`${name}.${keys.join()}`);
      database.run(`CREATE INDEX IF NOT EXISTS ${index} ON ${table} (${keys.map(quoted).join()})`);
    }
  }
  database.run(`PRAGMA user_version=${databaseConfig.schemaVersion}`);
}

function open(file: string): SqlDatabase {
  const database = openSqlDatabase(databaseConfig.folder, file);
  try {
    const [{user_version: version}] = database.all('PRAGMA user_version');
    const [{application_id: known}] = database.all('PRAGMA application_id');
    const mark = markOfTables();
    if (version !== databaseConfig.schemaVersion || known !== mark) {
      prepareTables(database);
      database.run(`PRAGMA application_id=${mark}`);
    }
    if (!version) noteLostRows();
    return database;
  } catch (error) {
    database.close();
    throw error;
  }
}

export const isDamage = (error: unknown) => /malformed|not a database/i.test(String(error));

/** Whatever is wrong with the file, as on a full disk, the app goes on: what it stores then lasts as long as it runs. */
export function openStorage(): SqlDatabase {
  try {
    return open(databaseConfig.file);
  } catch (error) {
    crashReports.record('The database could not be opened', String(error));
    return isDamage(error) ? replaceStorage() : open(kInMemory);
  }
}

/** Puts an empty file in the place of a closed one that can't be read, and has the event's content loaded again. */
export function replaceStorage(): SqlDatabase {
  // Screens can be in the middle of being drawn.
  setTimeout(() => Events.trigger(EventNames.UserStateChanged, true));
  try {
    removeSqlDatabase(databaseConfig.folder, databaseConfig.file);
    return open(databaseConfig.file);
  } catch {
    return open(kInMemory);
  }
}
