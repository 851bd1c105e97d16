/*
 * Checks how the directory of attendees is synced, changed, searched and sorted by distance, using
 * the real store with a faked back end. A sync sends one request through the thunk, and the tests
 * then look at the query that was sent and at the state or the selectors. All tests share the one
 * store, so each begins by leaving the event and signing in again. The clock is faked too, because
 * the time of a request decides what the next one asks for.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {
  selAllVisibleAttendeeIds,
  selAttendeeById,
  selAttendeesWithIds,
  selFilteredAttendeeIds,
  selNearbyAttendees,
} from '@/state/appAttendees/appAttendeesSelectors';
import {setAttendeeLoading, updateAttendee} from '@/state/appAttendees/appAttendeesSlice';
import {fetchAttendeesList} from '@/state/appAttendees/appAttendeesThunks';
import {logout, updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';

const attendee = (appuserid: number, more: Partial<AttendeeRecord> = {}): AttendeeRecord => ({
  appuserid,
  username: `User ${appuserid}`,
  isnetworking: true,
  ...more,
});

const state = () => store.getState();
const directory = () => state().appAttendees;

/**
 * The reply has to be in place before the thunk is dispatched. A refused sync doesn't throw here;
 * its outcome is handed back as the status.
 */
async function sync(resource: AttendeeRecord[] | null, force = false) {
  const sent = fakeBackEnd(() => ({resource}));
  const outcome = await store.dispatch(fetchAttendeesList({force}));
  return {sent, status: outcome.meta.requestStatus};
}

beforeEach(() => {
  jest.useFakeTimers({now: new Date('2030-05-13T08:00:00Z')});
  // Dispatching the fulfilled action by its type gives the reducers the end of the thunk without
  // running it. The tests count on an empty directory with no earlier sync, and the sign-in after
  // it makes up for a test that logged out.
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: 1, username: 'Ana', session_token: 't'}));
});

afterEach(() => {
  jest.useRealTimers();
});

it('takes the whole directory first and then only what changed', async () => {
  const refreshed = jest.fn();
  const stopListening = Events.subscribe(EventNames.AttendeesRefreshed, 'test', refreshed);
  const first = await sync([attendee(30), attendee(10), attendee(20)]);
  expect(first.sent).toMatchObject([{path: 'get_common/users', query: {updatedon: '2010-01-01 00:00:00'}}]);
  // The event comes 500 ms after the sync: nothing at 499, and exactly one call a millisecond
  // later.
  jest.advanceTimersByTime(499);
  expect(refreshed).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(refreshed).toHaveBeenCalledTimes(1);
  stopListening();

  const changed = attendee(10, {username: 'New name'});
  const second = await sync([changed, attendee(5)]);
  // The second query carries the time of the first. In the merged result, 10 keeps its place with
  // its new name, and the unknown 5 goes to the end.
  expect(second.sent).toMatchObject([{query: {updatedon: '2030-05-13 08:00:00'}}]);
  expect(directory().ids).toEqual([30, 10, 20, 5]);
  expect(selAttendeeById(10)(state())).toEqual(changed);

  // A forced sync asks without a date and replaces the directory instead of merging, so 7 is the
  // only one left.
  const third = await sync([attendee(7)], true);
  expect(third.sent[0].query).not.toHaveProperty('updatedon');
  expect(directory()).toMatchObject({ids: [7], entities: {7: attendee(7)}});
});

it('marks the moment at which it asked, so that no change falls between two syncs', async () => {
  fakeBackEnd(() => {
    // The clock moves on by 20 seconds while the reply is under way. If the time of arrival were
    // stored, a change at 08:00:10 would be in neither this reply nor the next.
    jest.setSystemTime(new Date('2030-05-13T08:00:20Z'));
    return {resource: []};
  });
  await store.dispatch(fetchAttendeesList({}));
  expect(directory().updatedon).toBe('2030-05-13 08:00:00');
});

it.each([
  ['the reply is refused', () => sync(null)],
  ['a sync runs', () => (store.dispatch(setAttendeeLoading(true)), sync([attendee(9)]))],
  ['nobody is signed in', () => (store.dispatch(logout()), sync([attendee(9)]))],
])('stays as it was when %s', async (_case, attempt) => {
  // Fills the directory first, so that there is something to lose. The attempts are functions for
  // this reason: their dispatches must not run before it.
  await sync([attendee(3)]);
  const {ids, entities, updatedon} = directory();
  expect((await attempt()).status).toBe('rejected');
  expect(directory()).toMatchObject({ids, entities, updatedon});
});

it('learns and forgets single people', async () => {
  await sync([attendee(1, {isinvisible: true, location: '1,2'}), attendee(2)]);
  // For a known person the job title is taken over, while the visibility stays as it was and the
  // phone is dropped. A person not yet known is added with the visibility given. Without info the
  // person is removed, and removing the unknown 99 does nothing.
  store.dispatch(updateAttendee({appuserid: 1, info: {jobtitle: 'Chef', isinvisible: false, phone: '1'} as object}));
  store.dispatch(updateAttendee({appuserid: 3, info: {username: 'Bo', isinvisible: true}}));
  store.dispatch(updateAttendee({appuserid: 2}));
  store.dispatch(updateAttendee({appuserid: 99}));
  expect(directory()).toMatchObject({
    ids: [1, 3],
    entities: {
      1: attendee(1, {isinvisible: true, location: '1,2', jobtitle: 'Chef'}),
      3: {appuserid: 3, username: 'Bo', isinvisible: true},
    },
  });
  // Needs its own check, since toMatchObject accepts properties it wasn't told about.
  expect(directory().entities[1]).not.toHaveProperty('phone');
});

describe('searches', () => {
  // The order 4, 2, 9, 3, 1 is on purpose not sorted. 9 is invisible and 1 not networking, so a
  // search without ids leaves both out.
  beforeEach(() =>
    sync([
      attendee(4, {username: 'Ana Ruíz', usercategory: '1'}),
      attendee(2, {username: 'ANA (Lead)', email: 'bmb@y.z', usercategory: '1,2'}),
      attendee(9, {username: 'Ana Hidden', isinvisible: true}),
      attendee(3, {username: 'Bo', jobtitle: 'Analyst'}),
      attendee(1, {username: 'Cy', isnetworking: false}),
    ]),
  );

  // The global pattern keeps its position between matches and could skip people if it were reused
  // as it is; 3 is found by the job title. "(Lead" would be an invalid pattern and has to be
  // matched as text. /none/ fits no name, so the address alone finds 2. With ids given, 1 and 9
  // are found too, and the unknown 77 is passed over.
  it.each([
    ['an empty text', {text: '', keys: ['username']}, [4, 2, 3]],
    ['a pattern that finds every match', {text: /ana/gi, keys: ['username', 'jobtitle']}, [4, 2, 3]],
    ['a text that is no pattern', {text: '(Lead', keys: ['username']}, [2]],
    ['the shifted address', {text: /none/, keys: ['username'], email: (stored: string) => stored === 'bmb@y.z'}, [2]],
    ['a name without its accents', {text: /ruiz/i, keys: ['username']}, [4]],
    ['a limit', {text: /ana/i, keys: ['username'], limit: 1}, [4]],
    ['other people', {text: /./, keys: ['username'], ids: [1, 77, 9]}, [1, 9]],
  ] as const)('with %s', (_case, search, expected) => {
    expect(selFilteredAttendeeIds(state(), search as never)).toEqual(expected);
  });

  it('fill one set over several runs', () => {
    // The selector adds what it finds to this set. Both 4 and 2 match, but 4 is excluded already,
    // so a further run with the same set would skip both.
    const excludeIds = new Set([4]);
    expect(selFilteredAttendeeIds(state(), {text: /1/, keys: ['usercategory'], excludeIds})).toEqual([2]);
    expect([...excludeIds]).toEqual([4, 2]);
  });

  it('keep the order of the directory', () => {
    expect(selAllVisibleAttendeeIds(state())).toEqual([4, 2, 3]);
    // The ids asked for come back in directory order, and the invisible 9 is among them.
    expect(selAttendeesWithIds(state(), {ids: [3, 9, 4]}).map(({appuserid}) => appuserid)).toEqual([4, 9, 3]);
  });
});

it('names the hundred nearest and the distance of everybody with a position', async () => {
  // Person 1 stands 1.5 degrees away and person 150 only 0.01, so the nearest come last in the
  // directory. The two added people have no position and an unreadable one.
  const people = Array.from({length: 150}, (_, index) => attendee(index + 1, {location: `${(150 - index) / 100},0`}));
  await sync([...people, attendee(500), attendee(501, {location: 'somewhere'})]);
  const {ids, values} = selNearbyAttendees(state(), {ids: directory().ids, latitude: 0, longitude: 0});
  expect(ids).toHaveLength(100);
  expect(ids.slice(0, 2)).toEqual([150, 149]);
  expect(Object.keys(values)).toHaveLength(150);
  // A hundredth of a degree of latitude is about 1112 metres. All 150 people with a position get a
  // distance, though the list of ids ends at a hundred.
  expect(values[150]).toBeCloseTo(1111.9, 0);
});
