/*
 * Plays through runs of the app in one process to pin down what of the state outlives a run. A
 * test dispatches to one store, has its changes written to the key-value records, then builds
 * another store from the same records and looks at what came back. Those records are the link
 * between the runs, so a test can also edit, remove or refuse them in between to stand for older
 * builds, damage or a full disk. Changes are written late, so a flush, an advance of the fake
 * clock or one of the urgent changes has to come before the next start.
 */
import {keyValueStore} from '@/platform/keyValueStore';
import {spareStore} from '@/platform/spareStore';
import {updateAttendee} from './appAttendees/appAttendeesSlice';
import {keepDraft} from './appDrafts/appDraftsSlice';
import {updateEventInitInfo} from './appEvent/appEventSlice';
import {setCommunityReadCounts} from './appNetworking/appNetworkingSlice';
import {updateOtherInitInfo} from './appOther/appOtherSlice';
import {
  setAppOpened,
  toggleMute,
  updateAppAppearance,
  updateKioskCheckinUserQueue,
} from './appSettings/appSettingsSlice';
import {setShowSplash} from './appTemp/appTempSlice';
import {updateCurrentUserInfo, updateUserInitInfo} from './appUser/appUserSlice';
import {closeExit, openExit} from './exit/openExit';
import {forgetContentAtStart} from './savedState';
import {createStore} from './store';

type Launch = ReturnType<typeof createStore>;

const person = (appuserid: number) => ({appuserid, username: `Person ${appuserid}`});

/**
 * Sends the fetch's result by hand, so the reducers run without a network. With `force` false,
 * people missing from `data` have to stay in the directory.
 */
function syncDirectory({store}: Launch, data: object[], force: boolean) {
  store.dispatch({type: 'appAttendees/fetchAttendeesList/fulfilled', payload: {data, force}});
}

/** The next start of the app, with all that comes behind its first frame. */
function startAgain(): Launch {
  const launch = createStore();
  // `createStore` leaves the directory at its initial value. Until this call the persistor also
  // holds back changes to a directory that has records.
  launch.persistor.restoreAttendees();
  return launch;
}

/** A first run that leaves something in every kind of record. */
function firstRun(): Launch {
  const launch = createStore();
  const {store, persistor} = launch;
  store.dispatch(updateCurrentUserInfo({appuserid: 7, username: 'Ada Lovelace', session_token: 'secret'}));
  store.dispatch(updateAppAppearance('dark'));
  store.dispatch(updateOtherInitInfo({surveys: [{formid: 1, formname: 'Tide'}]}));
  store.dispatch(updateEventInitInfo({eventinfo: {eventid: 5, settings: {cachedon: 'today'}} as never}));
  // The people arrive from 200 down to 1, unlike the ascending order in which an object lists
  // integer keys. Spread over 64 parts by `id % 64`, they give three or four entries a part.
  syncDirectory(
    launch,
    Array.from({length: 200}, (_none, index) => person(200 - index)),
    true,
  );
  persistor.flush();
  return launch;
}

beforeEach(() => {
  // Time stands still unless a test advances it, so a change found in the records without a flush
  // was written at once.
  jest.useFakeTimers();
  localStorage.clear();
});
// A spied `set` that refuses texts would otherwise go on refusing them in the next test.
afterEach(() => jest.restoreAllMocks());

test('the app opens on the state of the last run, without what belonged to that run alone', () => {
  const {store, persistor} = firstRun();
  // The two pending actions raise `refreshingToken` and `loading`, which no request will lower
  // after a restart. They are left out of the saved fields, so they come back with their initial
  // values.
  store.dispatch({type: 'appUser/refreshToken/pending'});
  store.dispatch({type: 'appAttendees/fetchAttendeesList/pending', meta: {}});
  store.dispatch(setShowSplash(false));
  persistor.flush();

  const state = startAgain().store.getState();
  expect(state.appUser).toMatchObject({isLoggedIn: true, refreshingToken: false, userInfo: {lastname: 'Lovelace'}});
  expect(state.appAttendees).toEqual({...store.getState().appAttendees, loading: false});
  expect(state.appSettings).toEqual(store.getState().appSettings);
  expect(state.appTemp.showSplash).toBe(true);
});

test('a draft comes back as it was typed, also when the session ended before the app', () => {
  const {store} = firstRun();
  // The leading zeros and the `null` in the list are what a clean-up of rows could change. Drafts
  // skip `readColumns` on loading for that reason.
  const draft = {place: '7/5/lead/new', start: {}, content: {points: '007', images: [null, 'quay']}};
  // No flush follows: the persistor saves a changed `appDrafts` within the dispatch.
  store.dispatch(keepDraft({key: 'a', ...draft}));
  expect(startAgain().store.getState().appDrafts.drafts).toEqual({a: draft});
  // The next `createStore` finds this exit and dispatches `exitFromEvent/fulfilled` itself, which
  // must leave the drafts alone.
  openExit({isRefused: true});
  expect(startAgain().store.getState().appDrafts.drafts).toEqual({a: draft});
  closeExit();
});

test('who has just signed in is still signed in when the app ends at once', () => {
  // The session token differs from the saved one, so the subscriber flushes without waiting for
  // the pause.
  createStore().store.dispatch(updateCurrentUserInfo({appuserid: 7, session_token: 'secret'}));
  expect(createStore().store.getState().appUser.isLoggedIn).toBe(true);
});

// An update that reads this otherwise signs everybody out, and loses what was not sent.
test('an updated app finds what the builds before it have left on the phones', () => {
  // The layout is spelled out by hand so that a change to the keys or to the index fails here.
  // Only `fields` of the index is read; the version plays no part.
  keyValueStore.set('root', '{"version":3,"fields":{"appUser":["isLoggedIn","userInfo"]}}');
  keyValueStore.set('root/appUser/isLoggedIn', 'true');
  keyValueStore.set('root/appUser/userInfo', '{"appuserid":7}');
  expect(createStore().store.getState().appUser).toMatchObject({isLoggedIn: true, userInfo: {appuserid: 7}});
});

test('a setting that a former build did not know has its default', () => {
  firstRun();
  const index = keyValueStore.get('root') as string;
  // The name has to leave the index too: a field that is listed but has no record costs the whole
  // slice, and `appAppearance` would fall back with it.
  keyValueStore.set('root', index.replace('"interactionSound",', ''));
  keyValueStore.remove('root/appSettings/interactionSound');

  expect(createStore().store.getState().appSettings).toMatchObject({interactionSound: true, appAppearance: 'dark'});
});

test('an app that could not be drawn begins without content, with the user and what this device alone knows', () => {
  const {store, persistor} = firstRun();
  store.dispatch(setCommunityReadCounts({id: 401, value: 3}));
  store.dispatch(updateUserInitInfo({user_info: {}, bookmarks: [null] as never}));
  store.dispatch(updateEventInitInfo({tabs: [{tabid: 1}] as never}));
  persistor.flush();
  forgetContentAtStart();

  // Both launches are made before the first check. The first uses up the mark and writes the
  // shortened index; the second finds no mark and must still come up without the content.
  for (const next of [startAgain(), startAgain()]) {
    expect(next.store.getState()).toMatchObject({
      appUser: {isLoggedIn: true, bookmarks: []},
      appNetworking: {communityReadCounts: {401: 3}},
      appSettings: {appAppearance: 'dark'},
      appEvent: {eventInfo: {eventid: 5, settings: {cachedon: ''}}, appTabs: []},
      appOther: {surveys: []},
      appAttendees: {ids: []},
    });
  }
});

test('a row that a former build could not draw is put right', () => {
  firstRun();
  const session = {sessionid: 9, starttime: null};
  // Day list 11 is `null` and becomes empty. In 12 the `null` day and the `null` session go, the
  // missing tracks become an empty list, and the `null` start time becomes an empty text.
  const schedules = {11: null, 12: [null, {tracks: null}, {tracks: [{sessions: [null, session]}]}]};
  keyValueStore.set('root/appOther/schedules', JSON.stringify(schedules));
  const days = [{tracks: []}, {tracks: [{sessions: [{sessionid: 9, starttime: ''}]}]}];
  expect(startAgain().store.getState().appOther.schedules).toEqual({11: [], 12: days});
});

// An unreadable or missing record costs its slice, while one that parses but has the wrong shape
// costs just its field. Part 3 of the directory holds 3, 67, 131 and 195; without it 200 ids face
// 196 entities, so the directory is dropped as a whole.
test.each([
  [
    'a cut record',
    'root/appUser/userInfo',
    '{"appuserid":',
    {appUser: {isLoggedIn: false}, appSettings: {appAppearance: 'dark'}},
  ],
  [
    'a missing record',
    'root/appSettings/languages',
    undefined,
    {appUser: {isLoggedIn: true}, appSettings: {appAppearance: 'auto'}},
  ],
  [
    'a lost part of the directory',
    'root/appAttendees/entities/3',
    undefined,
    {appUser: {isLoggedIn: true}, appAttendees: {ids: []}},
  ],
  [
    // Otherwise the event's stamp says that there is nothing new to load.
    'lost content',
    'root/appOther/surveys',
    undefined,
    {
      appUser: {isLoggedIn: true},
      appOther: {surveys: []},
      appEvent: {eventInfo: {eventid: 5, settings: {cachedon: ''}}},
    },
  ],
  [
    'a record that is none',
    'root/appSettings/userInteractionGuide',
    'null',
    {appUser: {isLoggedIn: true}, appSettings: {appAppearance: 'dark', userInteractionGuide: {ads: []}}},
  ],
  ['a cut index', 'root', '{', {appUser: {isLoggedIn: false}}],
])('%s costs only what it belongs to', (_case, key, text, expected) => {
  firstRun();
  // The parts of the directory lie in the spare store, all other records in the main one.
  const kept = key.includes('appAttendees/entities') ? spareStore : keyValueStore;
  if (text === undefined) kept.remove(key);
  else kept.set(key, text);

  const {store, persistor} = startAgain();
  expect(store.getState()).toMatchObject(expected);

  // The dropped slice is no longer in the index, so this one change has to write all its fields
  // again, or the next start would find it incomplete.
  store.dispatch(toggleMute(true));
  persistor.flush();
  expect(createStore().store.getState().appSettings.muteAudio).toBe(true);
});

test('leaving an event takes the session out of the store', () => {
  const {store, persistor} = firstRun();
  // Shows that the token does reach the storage, without which its absence below would prove
  // nothing.
  expect(JSON.stringify(localStorage)).toContain('secret');
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  persistor.flush();

  expect(JSON.stringify(localStorage)).not.toContain('secret');
  expect(startAgain().store.getState().appAttendees.entities).toEqual({});
});

test('changes wait for a pause, those of the check-in queue do not', () => {
  const {store} = firstRun();
  const saved = () => createStore().store.getState().appSettings;

  store.dispatch(toggleMute(true));
  // 300 ms is short of the 500 ms pause; the next 300 ms pass it.
  jest.advanceTimersByTime(300);
  expect(saved().muteAudio).toBe(false);
  jest.advanceTimersByTime(300);
  expect(saved().muteAudio).toBe(true);

  // A change every 250 ms restarts the 500 ms pause before it can end. The limit of 5000 ms counts
  // from the first change: at 4750 ms the wait is cut to the remaining 250 ms, and the write
  // happens at 5000 ms.
  for (let second = 0; second < 6; second += 0.25) {
    store.dispatch(setAppOpened());
    jest.advanceTimersByTime(250);
  }
  expect(saved().app_open_time).toBeGreaterThan(0);

  const checkin = {appuserid: 1, checkintime: '2025-01-01 10:00:00', eventid: 5};
  store.dispatch(updateKioskCheckinUserQueue(checkin));
  expect(saved().kioskCheckinUserQueue).toEqual([checkin]);
});

test('nothing waits once the app goes to the background', () => {
  const {store} = firstRun();
  store.dispatch(toggleMute(true));
  // Hiding the page counts as going to the background, which flushes. The clock isn't advanced, so
  // the pause can't be what wrote the change.
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  expect(createStore().store.getState().appSettings.muteAudio).toBe(true);
});

test('attendees of a left event don’t come back, and those met meanwhile stay', () => {
  firstRun();
  const {store, persistor} = createStore();
  store.dispatch(updateAttendee({appuserid: 3, info: {username: 'Grace Hopper'}}));
  // The directory isn't restored yet, so this flush must pass it over. Otherwise the one attendee
  // known now would replace the 200 in the records.
  persistor.flush();
  persistor.restoreAttendees();
  expect(store.getState().appAttendees.ids).toHaveLength(200);
  // Restoring takes the directory from the records as the saved state, so attendee 3, who differs
  // from it, still counts as a change and is written here.
  persistor.flush();
  expect(startAgain().store.getState().appAttendees).toEqual(store.getState().appAttendees);
  expect(store.getState().appAttendees.entities[3].username).toBe('Grace Hopper');

  const next = createStore();
  // The event id now differs from the one at launch, so `restoreAttendees` drops the records
  // instead of bringing them back.
  next.store.dispatch({type: 'exitFromEvent/fulfilled'});
  next.persistor.restoreAttendees();
  expect(next.store.getState().appAttendees.ids).toEqual([]);
  next.persistor.flush();
  expect(startAgain().store.getState().appAttendees.ids).toEqual([]);
});

test('one changed attendee writes one part of the directory', () => {
  const launch = firstRun();
  const set = jest.spyOn(spareStore, 'set');
  syncDirectory(launch, [{...person(5), jobtitle: 'Engineer'}], false);
  launch.persistor.flush();

  // 5 % 64 is 5, so the part with 5, 69, 133 and 197 is written. This needs unchanged people to
  // stay the same objects, as parts are compared by identity; `keepEqual` in the reducer sees to
  // that.
  expect(set.mock.calls.map(([key]) => key)).toEqual(['root/appAttendees/entities/5']);
});

test('a full store gives up the directory, not what this device alone knows', () => {
  const launch = firstRun();
  const {set} = keyValueStore;
  jest.spyOn(keyValueStore, 'set').mockImplementation((key, value) => {
    // The store counts as full for as long as the directory's part 1 exists. Giving up
    // `appAttendees`, the first of the spare slices, is therefore just enough.
    const isFull = spareStore.get('root/appAttendees/entities/1') !== undefined;
    return !isFull && set(key, value);
  });
  const checkin = {appuserid: 1, checkintime: '2025-01-01 10:00:00', eventid: 5};
  launch.store.dispatch(updateKioskCheckinUserQueue(checkin));

  const state = startAgain().store.getState();
  expect(state.appSettings.kioskCheckinUserQueue).toEqual([checkin]);
  expect(state.appAttendees.ids).toEqual([]);
  // `appOther` was not given up, so the stamp may go on saying that the content is there.
  expect(state.appEvent.eventInfo?.settings?.cachedon).toBe('today');
});

test('a store that stays full loses what can be fetched again, never the session', () => {
  const {set} = keyValueStore;
  // It holds nothing but short texts.
  jest.spyOn(keyValueStore, 'set').mockImplementation((key, value) => value.length < 2000 && set(key, value));
  const launch = createStore();
  const {store, persistor} = launch;
  syncDirectory(
    launch,
    Array.from({length: 200}, (_none, index) => person(index + 1)),
    true,
  );
  // This text can't be stored whatever is removed. The attendees, `appNetworking` and at last
  // `appOther` itself are given up, which ends the attempts and lets the event be written after
  // them.
  store.dispatch(updateOtherInitInfo({surveys: [{formid: 1, formname: 'Tide', description: 'x'.repeat(3000)}]}));
  store.dispatch(updateEventInitInfo({eventinfo: {eventid: 5, settings: {cachedon: 'today'}} as never}));
  store.dispatch(updateCurrentUserInfo({appuserid: 7, session_token: 'secret'}));
  persistor.flush();

  const state = createStore().store.getState();
  expect(state.appUser).toMatchObject({isLoggedIn: true, userInfo: {session_token: 'secret'}});
  expect(state.appOther.surveys).toEqual([]);
  // With no `appOther` in the index the stamp is emptied on loading, so the event doesn't claim
  // content that was lost.
  expect(state.appEvent.eventInfo).toMatchObject({eventid: 5, settings: {cachedon: ''}});
});

test('an event whose data stop the app can still be left', () => {
  firstRun();
  keyValueStore.set('root/appEvent/appTabs', '[{"tabid":6,"type":"users"}]');
  expect(startAgain).toThrow();
  // `createStore` carries out a waiting exit before `keepCopies` and `applyLook` get the state, so
  // by then the tabs of the event are gone.
  openExit();
  expect(startAgain().store.getState().appEvent.eventInfo).toBeUndefined();
  closeExit();
});
