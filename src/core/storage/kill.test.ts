/*
 * Runs the storage modules through several app processes in one test, to see which rows a later
 * process still finds. Each start loads the modules afresh, while one map outside them plays the
 * disk and carries over what was saved. A process ends with a pagehide event, so a test stores,
 * hides and starts again in that order.
 */
import type * as Platform from '@/platform/database';
import {kInMemory} from '@/platform/database.types';
import type * as Prepare from '@/platform/prepare';
import type * as Database from './database';
import type * as LiveRows from './liveRows';
import type * as LostRows from './lostRows';
import type * as Models from './schemas/OfflineLeadModel';

const mockDisk = new Map<string, unknown>();

// The factory may run again for each process, but it closes over the one map, so the new process
// reads what the former one put there.
jest.mock('@/platform/browserStore', () => ({
  browserTable: (table: string) => ({
    readAll: async () => {
      const entries = [...mockDisk].filter(([key]) => key.startsWith(table));
      return new Map(entries.map(([key, value]) => [key.slice(table.length), value]));
    },
    put: async (key: string, value: unknown) => void mockDisk.set(table + key, value),
    remove: async (keys: string[]) => keys.forEach(key => mockDisk.delete(table + key)),
  }),
}));

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

/** A new process: nothing is left of the former one but what it has saved. */
async function startApp() {
  jest.resetModules();
  const {preparePlatform} = jest.requireActual<typeof Prepare>('@/platform/prepare');
  await preparePlatform();
  const {createRealmObjects, openRealmInstance} = jest.requireActual<typeof Database>('./database');
  const {findRows} = jest.requireActual<typeof LiveRows>('./liveRows');
  const {OfflineLeadModel} = jest.requireActual<typeof Models>('./schemas/OfflineLeadModel');
  return {
    ...jest.requireActual<typeof LostRows>('./lostRows'),
    begin: () => openRealmInstance().beginTransaction(),
    store: (...tokens: string[]) =>
      createRealmObjects(
        OfflineLeadModel,
        tokens.map(token => ({token, appuserid: 1, eventid: 2, addedon: 3})),
        'token',
      ),
    tokens: () => findRows(OfflineLeadModel).map(lead => lead.token),
  };
}

/** The system takes the app away. */
const hide = () => window.dispatchEvent(new Event('pagehide'));

it('comes back whole after a kill in the middle of a write', async () => {
  const first = await startApp();
  first.store('a', 'b');
  hide();

  const second = await startApp();
  expect(second.tokens()).toEqual(['a', 'b']);
  // This transaction is never committed, so "c" must be missing from the third process while "a"
  // and "b" remain.
  second.begin();
  second.store('c');
  hide();

  const third = await startApp();
  expect(third.tokens()).toEqual(['a', 'b']);
  third.store('d');
  expect(third.tokens()).toEqual(['a', 'b', 'd']);
});

// The last case keeps the first 8192 bytes, so the file still begins like a sound one. The 2000
// tokens alone take about 18 kB, so there are rows beyond that point to spoil.
it.each<[string, (bytes: Uint8Array) => Uint8Array]>([
  ['cut in half', bytes => bytes.slice(0, bytes.length / 2)],
  ['garbage', bytes => bytes.map((byte, place) => byte ^ (place % 251))],
  ['damaged in its middle', bytes => bytes.map((byte, place) => (place < 8192 ? byte : 0xff))],
])('takes an empty file for one that is %s, and asks for the rows again', async (_case, spoil) => {
  mockDisk.clear();
  const first = await startApp();
  first.store(...Array.from({length: 2000}, (_, place) => `token ${place}`));
  // A new file has already noted its rows as lost. Taking that note back here means that the later
  // check can only pass if the damage sets it again.
  first.noteLoadedRows();
  hide();
  for (const [key, bytes] of mockDisk) if (bytes instanceof Uint8Array) mockDisk.set(key, spoil(bytes));

  const second = await startApp();
  expect(second.tokens()).toEqual([]);
  expect(second.hasLostRows()).toBe(true);
  second.store('a');
  hide();
  expect((await startApp()).tokens()).toEqual(['a']);
});

it('goes on without a file where none can be opened', async () => {
  // The message doesn't count as damage, so openStorage() turns to memory instead of replacing the
  // file. The mock outlasts resetModules(), and would also reach tests placed below this one.
  jest.doMock('@/platform/database', () => {
    const actual = jest.requireActual<typeof Platform>('@/platform/database');
    const openSqlDatabase: typeof actual.openSqlDatabase = (folder, name) => {
      if (name !== kInMemory) throw new Error('database or disk is full');
      return actual.openSqlDatabase(folder, name);
    };
    return {...actual, openSqlDatabase};
  });
  const app = await startApp();
  app.store('a');
  expect([app.tokens(), app.hasLostRows()]).toEqual([['a'], true]);
});
