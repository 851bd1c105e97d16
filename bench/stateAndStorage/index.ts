/*
 * Times storage work without showing a screen: taking in 10,000 attendees, writing 5,000
 * exhibitors, and saving small changes. Each round gives two times, the app's own and that of a
 * floor to compare it with. The rounds share `localStorage`, the session token and the database,
 * so they must not overlap, and they are to be called only after the promise on `window.bench` has
 * resolved. `growEvent` measures nothing; it enlarges the data that is already saved.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {createRealmObjects} from '@/core/storage/database';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {openSqlDatabase} from '@/platform/database';
import {preparePlatform} from '@/platform/prepare';
import {fetchAttendeesList} from '@/state/appAttendees/appAttendeesThunks';
import {updateScheduleList} from '@/state/appOther/appOtherSlice';
import {createStore} from '@/state/store';

const EXHIBITORS = 5000;
const SMALL_CHANGES = 50;

async function timed(run: () => unknown): Promise<number> {
  const start = performance.now();
  await run();
  return performance.now() - start;
}

/**
 * 7919 and 5,000 share no factor, so each number from 0 to 4999 comes once but out of order: index
 * 1 gives 2919, index 2 gives 838.
 */
const exhibitors = Array.from({length: EXHIBITORS}, (_, index) => ({
  exhibitorid: index + 1,
  name: `Exhibitor ${(index * 7919) % EXHIBITORS}`,
  displayorder: index % 100,
  featured: index % 9 === 0 ? 1 : 0,
  isactive: 1,
  boothnumber: `B${index}`,
  categories: ['Materials', 'Craft'],
  subcategories: ['Timber'],
}));

type Store = ReturnType<typeof createStore>;

async function takeInDirectory({store, persistor}: Store): Promise<void> {
  await store.dispatch(fetchAttendeesList({force: true}));
  persistor.flush();
}

/** Times of one round, in milliseconds: what the app needs and the floor below it. */
const rounds = {
  async directory() {
    localStorage.clear();
    const {store, persistor} = createStore();
    NetworkAPI.userAccess.sessionToken = 'bench';
    const floor = await timed(async () => (await fetch('/bench/api/get_common/users')).json());
    const app = await timed(() => takeInDirectory({store, persistor}));
    // Fewer people would make the app look faster than it is, so the round fails instead of giving
    // a time.
    if (store.getState().appAttendees.ids.length !== 10_000) throw new Error('The directory did not arrive');
    return {app, floor};
  },

  async exhibitors() {
    createRealmObjects(ExhibitorModel, [], undefined, true);
    const app = await timed(() => createRealmObjects(ExhibitorModel, exhibitors, 'exhibitorid'));
    const names = Object.keys(ExhibitorModel.schema.properties);
    const database = openSqlDatabase('/bench', 'floor.db');
    database.run('DROP TABLE IF EXISTS floor');
    database.run(`CREATE TABLE floor (${names.map(name => `"${name}"`).join()}, PRIMARY KEY (exhibitorid))`);
    // Converted before the clock starts, so that the floor times the inserts alone. Lists become
    // JSON text, and a property of the schema that the row lacks becomes null.
    const values = exhibitors.map(row =>
      names.map(name => {
        const value = (row as Record<string, unknown>)[name] ?? null;
        return typeof value === 'object' && value ? JSON.stringify(value) : (value as string | number | null);
      }),
    );
    const floor = await timed(() => {
      // Without a transaction around them SQLite would commit each of the 5,000 inserts by itself,
      // and the floor would be far too high.
      database.run('BEGIN');
      const insert = database.prepare(`INSERT OR REPLACE INTO floor VALUES (${names.map(() => '?').join()})`);
      for (const row of values) insert.run(row);
      database.run('COMMIT');
    });
    return {app, floor};
  },

  async smallChange() {
    const change = async ({store, persistor}: Store) => {
      for (let index = 0; index < SMALL_CHANGES; index++) {
        store.dispatch({type: 'appSettings/setSupportUnreadCount', payload: index});
        // Flushed after each change, so that the 50 changes are not left to gather into one write.
        persistor.flush();
      }
    };
    localStorage.clear();
    const empty = createStore();
    const floor = await timed(() => change(empty));
    NetworkAPI.userAccess.sessionToken = 'bench';
    const full = createStore();
    await takeInDirectory(full);
    return {app: await timed(() => change(full)), floor};
  },
};

/** Grows the event that the app on this address saved to the size of a large congress. */
function growEvent(): void {
  const {store, persistor} = createStore();
  const {schedules} = store.getState().appOther;
  const grown = Object.entries(schedules).map(([tabid, days]) => {
    // The first copy keeps its id: session 42 becomes 42, 10042 and so on up to 90042. The ids
    // stay distinct as long as the saved ones are all below 10,000.
    const addSessions = (session: SessionRecord) =>
      Array.from({length: 10}, (_, index) => ({...session, sessionid: session.sessionid + index * 10_000}));
    const tracks = (day: ScheduleDayRecord) =>
      day.tracks.map(track => ({...track, sessions: track.sessions.flatMap(addSessions)}));
    return [tabid, days.map(day => ({...day, tracks: tracks(day)}))];
  });
  store.dispatch(updateScheduleList(Object.fromEntries(grown)));
  persistor.flush();
  createRealmObjects(ExhibitorModel, exhibitors.slice(0, 400), 'exhibitorid');
}

const bench = {...rounds, growEvent};
export type Bench = typeof bench;

Object.assign(window, {bench: preparePlatform().then(() => bench)});
