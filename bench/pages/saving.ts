import {NetworkAPI} from '@/core/http/NetworkAPI';
import {createRealmObjects} from '@/core/storage/database';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {openSqlDatabase} from '@/platform/database';
import {fetchAttendeesList} from '@/state/appAttendees/appAttendeesThunks';
import {createStore} from '@/state/store';
import {type Comparison} from './Comparison';
import {exhibitorRows, EXHIBITORS} from './exhibitorRows';
import {settle, timed} from './moments';

/** So many that whatever else the machine does for a moment doesn't count. */
const SMALL_CHANGES = 1000;

type Store = ReturnType<typeof createStore>;

function emptyStore(): Store {
  localStorage.clear();
  const created = createStore();
  // The new store has taken the former session's away.
  NetworkAPI.userAccess.sessionToken = 'bench';
  return created;
}

async function takeInDirectory({store, persistor}: Store): Promise<void> {
  await store.dispatch(fetchAttendeesList({force: true}));
  persistor.flush();
  if (store.getState().appAttendees.ids.length !== 10_000) throw new Error('The directory did not arrive');
}

/** The whole directory, from the request until it is saved, beside its request alone. */
export const savePeople = (): Comparison => ({
  app: () => {
    const store = emptyStore();
    return timed(() => takeInDirectory(store));
  },
  floor: () => timed(async () => (await fetch('/bench/api/get_common/users')).json()),
});

/** Exhibitors taken over into the table that lists read, beside a bare one. */
export function saveExhibitors(): Comparison {
  const exhibitors = exhibitorRows(Array.from({length: EXHIBITORS}, (_, index) => `Exhibitor ${index}`));
  const names = Object.keys(ExhibitorModel.schema.properties);
  const values = exhibitors.map(row =>
    names.map(name => {
      const value = (row as Record<string, unknown>)[name] ?? null;
      return typeof value === 'object' && value ? JSON.stringify(value) : (value as string | number | null);
    }),
  );
  return {
    app: () => {
      createRealmObjects(ExhibitorModel, [], undefined, true);
      return timed(() => createRealmObjects(ExhibitorModel, exhibitors, 'exhibitorid'));
    },
    floor: () => {
      const database = openSqlDatabase('/bench', 'floor.db');
      database.run('DROP TABLE IF EXISTS floor');
      database.run(`CREATE TABLE floor (${names.map(name => `"${name}"`).join()}, PRIMARY KEY (exhibitorid))`);
      return timed(() => {
        database.run('BEGIN');
        const insert = database.prepare(`INSERT OR REPLACE INTO floor VALUES (${names.map(() => '?').join()})`);
        for (const row of values) insert.run(row);
        database.run('COMMIT');
      });
    },
  };
}

async function timeChanges({store, persistor}: Store): Promise<number> {
  // The browser still tidies up after what was taken in.
  await settle();
  return timed(() => changeOften({store, persistor}));
}

function changeOften({store, persistor}: Store): void {
  for (let index = 0; index < SMALL_CHANGES; index++) {
    store.dispatch({type: 'appSettings/setSupportUnreadCount', payload: index});
    persistor.flush();
  }
}

/** A change that has nothing to do with the directory, saved with ten thousand people in the store and with none. */
export const saveSmallChange = (): Comparison => ({
  app: async () => {
    const store = emptyStore();
    await takeInDirectory(store);
    return timeChanges(store);
  },
  floor: () => timeChanges(emptyStore()),
});
