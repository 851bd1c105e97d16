/*
 * Checks that handles to one database file share its state, and that prepared statements outlive
 * the delayed saving. Both tests need the platform prepared first and use database names of their
 * own, so neither sees the other's table.
 */
import {openSqlDatabase} from './database';
import {preparePlatform} from './prepare';

beforeAll(preparePlatform);

it('shares one database and one transaction among its handles', () => {
  const first = openSqlDatabase('/app/documents/data', 'shared');
  const second = openSqlDatabase('file:///app/documents/data/', 'shared');
  first.run('CREATE TABLE note (id INTEGER PRIMARY KEY, text TEXT)');
  first.run('BEGIN');
  // Written through the second handle but inside the first one's transaction, so the ROLLBACK
  // below undoes it.
  second.run('INSERT INTO note VALUES (?, ?)', [1, "O'Brien"]);
  expect(second.isInTransaction).toBe(true);
  first.run('ROLLBACK');
  expect(second.isInTransaction).toBe(false);
  expect(second.all('SELECT * FROM note')).toEqual([]);
  first.close();
  expect(() => first.all('SELECT * FROM note')).toThrow();
  expect(second.all('SELECT count(*) AS count FROM note')).toEqual([{count: 0}]);
});

it('keeps a prepared statement and its rows through a saving, and saves no open transaction', () => {
  jest.useFakeTimers();
  const database = openSqlDatabase('/app/documents/data', 'saved');
  database.run('CREATE TABLE note (id INTEGER PRIMARY KEY, text TEXT)');
  const insert = database.prepare('INSERT INTO note VALUES (?, ?)');
  insert.run([1, 'one']);
  // Longer than the web version's first delay of 1000 ms, so a saving falls between two uses of
  // `insert`.
  jest.advanceTimersByTime(1500);
  insert.run([2, null]);
  database.run('BEGIN');
  // The largest integer a JavaScript number holds safely has to come back unchanged.
  insert.run([9007199254740991, 'three']);
  jest.advanceTimersByTime(1500);
  expect(database.isInTransaction).toBe(true);
  database.run('COMMIT');
  jest.advanceTimersByTime(1500);
  expect(database.all('SELECT * FROM note WHERE id > ?', [1])).toEqual([
    {id: 2, text: null},
    {id: 9007199254740991, text: 'three'},
  ]);
  jest.useRealTimers();
});
