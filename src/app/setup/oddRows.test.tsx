/*
 * Checks that malformed replies leave the store and the drawn page as sound ones do. A wrapped
 * `fetch` keeps the first text of each of two replies and hands it out again at every later
 * set-up, changed by whatever `odd` holds. The first group of tests compares the held state after
 * a sound and after a changed set-up; the second empties one column at a time and looks at the
 * page's text and the logged errors. All tests share one store, one page and one list of errors,
 * so each begins with a sound set-up.
 */
import {NavigationContainer} from '@react-navigation/native';
import {act} from 'react';

import {MenuNavigator} from '@/app/navigation/MenuNavigator';
import {pause} from '@/core/common/pause';
import {navigationRef} from '@/core/navigation/navigationRef';
import {findRows} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {store} from '@/state/store';
import {connectApp, PASSCODE, signIn} from '@/state/testing/demoEvent';
import {draw} from '@/ui/testing/draw';
import {serveApp} from '../../../server/serveApp';
import {fetchAppInitInfo} from './fetchAppInitInfo';

// The back end is old: ids come as texts, lists and times as nothing, and lists have empty rows. Here all of this happens
// to the replies that set the event up, while the dashboard and the programme are open.

type Change = (reply: unknown) => unknown;

/**
 * Both are parts of addresses, and also the keys under which `replies` and `odd` know a reply.
 */
const PERSONAL = 'get_common/mycontent';
const CONTENT = '/preview/';

const server = serveApp({passcode: PASSCODE});
/** As the server gave them. */
const replies = new Map<string, string>();
const errors: string[] = [];
let odd: {reply: string; change: Change} | undefined;
let page: HTMLElement;

/**
 * Without arguments the replies go out unchanged. `refresh` is needed because the replayed stamp
 * stays the same, and the shared content would otherwise not be loaded again.
 */
async function setUp(reply?: string, change?: Change): Promise<void> {
  odd = reply && change ? {reply, change} : undefined;
  await act(() => store.dispatch(fetchAppInitInfo({refresh: true})));
}

beforeAll(async () => {
  await connectApp(server);
  await signIn('ana');
  const {fetch} = globalThis;
  // The previous `fetch` is taken out first, or the wrapper would call itself. Other addresses
  // pass straight through to it.
  globalThis.fetch = (async (address: string, init: RequestInit) => {
    const name = [PERSONAL, CONTENT].find(part => address.includes(part));
    if (!name) return fetch(address, init);
    const text = replies.get(name) ?? (await (await fetch(address, init)).text());
    replies.set(name, text);
    // The kept text is parsed anew each time, so a change can't leak into the next set-up.
    const body = odd?.reply === name ? JSON.stringify(odd.change(JSON.parse(text))) : text;
    return new Response(body, {headers: {'Content-Type': 'application/json'}});
  }) as typeof fetch;

  await setUp();
  page = draw(
    <NavigationContainer ref={navigationRef}>
      <MenuNavigator />
    </NavigationContainer>,
  );
  await act(() => pause(500));
  act(() => navigationRef.navigate('Schedule', {navId: 201}));
  await act(() => pause(500));
  expect(page.textContent).toMatch(/Quick Links.*Event Timezone/s);
  // Listening starts after the first drawing, so only errors logged from here on are gathered.
  jest.spyOn(console, 'error').mockImplementation((text, ...more) => {
    // Two days without a date share a key.
    if (!/\bkey\b/.test(text)) errors.push([text, ...more].join(' '));
  });
});

const isObject = (value: unknown) => typeof value === 'object' && value !== null;

/** Changes all values of a reply by the names of their columns. */
const everywhere =
  (change: (column: string, value: unknown) => unknown): Change =>
  reply =>
    JSON.parse(JSON.stringify(reply), change);

/**
 * Goes by the column's name: `{speakerid: 12}` becomes `{speakerid: "12"}`, while numbers directly
 * in a list stay, since their key is an index.
 */
const withTextIds = everywhere((column, value) =>
  /id(fk)?$/.test(column) && typeof value === 'number' ? `${value}` : value,
);
/**
 * `[{…}]` becomes `[null, {…}]`; `[]` and `[1, 2]` stay as they are. `JSON.parse` visits inner
 * values first, so nested lists have their empty row before the outer one gets its own.
 */
const withEmptyRows = everywhere((_column, value) =>
  Array.isArray(value) && value.some(isObject) ? [null, ...value] : value,
);
/**
 * The answers are JSON text inside the JSON reply, so they are decoded, changed and encoded again.
 */
const withEmptyAnswers = everywhere((column, value) =>
  column === 'responses' && value ? JSON.stringify(withEmptyRows(JSON.parse(`${value}`))) : value,
);

it.each([
  ['the user’s ids are texts', PERSONAL, withTextIds],
  ['the event’s ids are texts', CONTENT, withTextIds],
  ['the user’s lists have empty rows', PERSONAL, withEmptyRows],
  ['the event’s lists have empty rows', CONTENT, withEmptyRows],
  ['the user’s answers and their options have empty ones', PERSONAL, withEmptyAnswers],
])('holds the same when %s', async (_case, reply, change) => {
  const held = () => {
    const {appEvent, appOther, appUser} = store.getState();
    return {appEvent, appOther, appUser, exhibitors: findRows(ExhibitorModel), sponsors: findRows(SponsorModel)};
  };
  await setUp();
  const sound = held();
  // An answer that isn't taken would leave all as it was.
  act(() => void store.dispatch(updateOtherInitInfo({schedules: {}, speakers: []})));
  await setUp(reply, change);
  expect(held()).toEqual(sound);
});

it.each([PERSONAL, CONTENT])('draws both screens whatever list or time is missing in %s', async reply => {
  await setUp();
  const columns = new Set<string>();
  // Used only to walk through the reply: each value goes back unchanged, and the names of columns
  // with a list or a date are noted.
  everywhere((column, value) => {
    if (Array.isArray(value) || /^\d{4}-\d\d-\d\d/.test(String(value))) columns.add(column);
    return value;
  })(JSON.parse(replies.get(reply) ?? ''));

  const failures: string[] = [];
  for (const name of columns) {
    // Empties the very array that the spy writes to.
    errors.length = 0;
    let rows = 0;
    // One row has nothing in the column, and the next lacks it.
    await setUp(
      reply,
      everywhere((column, value) => (column === name ? [null, undefined][rows++ % 2] : value)),
    );
    const nonsense = /Invalid Date|NaN|undefined|null|1899/.exec(page.textContent ?? '');
    if (errors.length || nonsense || !page.textContent) failures.push(`${name}: ${errors[0] ?? nonsense}`);
  }
  // Failures are gathered instead of thrown, so one run names every column that breaks a screen.
  expect(failures).toEqual([]);
});
