import type * as Prepare from '@/platform/prepare';
import type * as Database from './database';
import type * as LiveRows from './liveRows';
import type * as Models from './schemas/OfflineLeadModel';

const mockDisk = new Map<string, unknown>();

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

/** A new process: nothing is left of the former one but what it has saved. */
async function startApp() {
  jest.resetModules();
  const {preparePlatform} = jest.requireActual<typeof Prepare>('@/platform/prepare');
  await preparePlatform();
  const {createRealmObjects, openRealmInstance} = jest.requireActual<typeof Database>('./database');
  const {findRows} = jest.requireActual<typeof LiveRows>('./liveRows');
  const {OfflineLeadModel} = jest.requireActual<typeof Models>('./schemas/OfflineLeadModel');
  return {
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
  second.begin();
  second.store('c');
  hide();

  const third = await startApp();
  expect(third.tokens()).toEqual(['a', 'b']);
  third.store('d');
  expect(third.tokens()).toEqual(['a', 'b', 'd']);
});
