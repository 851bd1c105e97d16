/*
 * Tests the user slice together with its thunks and selectors on a real store, with a fake back
 * end in place of the network. State is reached by dispatching the same actions and thunks that
 * the app uses, then read directly or through the selectors. Some tests also look at
 * NetworkAPI.userAccess, which lives outside the store and has to follow the user held in it.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type UserRecord} from '@/core/records/userRecords';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {createStore} from '@/state/store';
import {fakeBackEnd, type SentRequest} from '@/state/testing/fakeBackEnd';
import * as selectors from './appUserSelectors';
import * as slice from './appUserSlice';
import * as thunks from './appUserThunks';

let store: ReturnType<typeof createStore>['store'];
// The storage is cleared before the store is created, so that a new store finds nothing that an
// earlier test left behind.
beforeEach(() => {
  localStorage.clear();
  ({store} = createStore());
});

const user = () => store.getState().appUser;

// Of 'Ada King Lovelace' the first two words become the first and last name and the third is
// dropped. A first name that is already there stops the split. Without a session token the record
// is stored all the same, but nobody is signed in.
test.each<[string, Partial<UserRecord>, object]>([
  [
    'three words',
    {session_token: 'a', username: 'Ada King Lovelace'},
    {isLoggedIn: true, userInfo: {firstname: 'Ada', lastname: 'King'}},
  ],
  [
    'a name of its own',
    {session_token: 'a', username: 'Ada L', firstname: 'Augusta'},
    {userInfo: {firstname: 'Augusta'}},
  ],
  ['no session', {username: 'Ada L'}, {isLoggedIn: false, userInfo: {username: 'Ada L'}}],
])('a user with %s', (_case, info, expected) => {
  store.dispatch(slice.updateCurrentUserInfo({appuserid: 7, ...info}));
  expect(user()).toMatchObject(expected);
  // Requests take the user from here. In the last case the token has to be undefined too.
  expect(NetworkAPI.userAccess).toMatchObject({userId: 7, sessionToken: info.session_token});
});

test('what a status check brings replaces what it names, and leaves the record alone when it says nothing new', () => {
  const user_info = {appuserid: 7, session_token: 'a', my_tickets: [{id: 1}]};
  store.dispatch(slice.updateUserInitInfo({user_info, my_rsvps: {1: {isrsvp: true}}, user_access: {version: 2}}));
  const {userInfo} = user();
  // Both names feed the same field, myRsvps. The list with the status has to win, although it
  // stands first in the payload.
  const both = {my_rsvps_with_status: {2: {isrsvp: false}}, my_rsvps: {3: {isrsvp: true}}};
  store.dispatch(
    slice.updateUserInitInfo({...both, user_access: undefined, user_info: {...user_info, my_tickets: [{id: 1}]}}),
  );

  expect(user()).toMatchObject({myRsvps: both.my_rsvps_with_status, isLoggedIn: true});
  // `toBe` compares identity: `my_tickets` is a new array with equal content, and that must not
  // produce a new user record.
  expect(user().userInfo).toBe(userInfo);
  // `user_access` is named but undefined, which has to remove the stored rights rather than keep
  // version 2, both in the state and in NetworkAPI.
  expect([user().userAccess, NetworkAPI.userAccess.userAccess]).toEqual([undefined, undefined]);
});

describe('personal data', () => {
  // No event is loaded in these tests, hence event id 0. The text is the common start of the
  // filters, and each case adds the rest with the closing bracket.
  const me = '(eventid=0)AND';
  const rows = [{id: 1, type: 'user'}];
  const scanData = {scans: rows, volunteers: [7], externalleads: []};
  test.each<[string, () => never, keyof slice.AppUserState, Partial<SentRequest>]>([
    [
      'bookmarks',
      thunks.fetchBookmarks as never,
      'bookmarks',
      {path: 'insights/_table/bookmarks', query: expect.objectContaining({filter: `(${me}(appuserid=7))`})},
    ],
    ['notes', thunks.fetchUserNotes as never, 'notes', {path: 'insights/_table/appuser_notes'}],
    [
      'notifications',
      thunks.fetchUserNotifications as never,
      'notifications',
      {query: expect.objectContaining({filter: `(${me}(sentto=7)AND(issent=1))`})},
    ],
    [
      'contacts',
      thunks.fetchSuggestedContacts as never,
      'suggestedContacts',
      {method: 'POST', path: 'networkusers', body: {section: 'suggestions_v2', appuserid: 7, eventid: 0}},
    ],
    [
      'meetings',
      thunks.fetchMyMeetings as never,
      'meetings',
      {query: expect.objectContaining({filter: `(${me}(status!=cancelled)AND((user1=7)OR(user2=7)))`})},
    ],
    [
      'activities',
      thunks.fetchMyActivities as never,
      'activities',
      {query: expect.objectContaining({order: 'createdon DESC'})},
    ],
    [
      'challenges',
      thunks.fetchGamificationLogs as never,
      'gamificationLogs',
      {path: 'insights/_table/gamification_user_points_log'},
    ],
    ['seats', thunks.fetchMyRSVPs as never, 'myRsvps', {path: 'get_common/my_rsvps', query: {v: '2'}}],
    ['scans', thunks.fetchMyScans as never, 'scanData', {method: 'POST', path: 'get_common/myscans'}],
  ])('%s are stored; a failure leaves them as they are', async (_case, fetch, field, request) => {
    store.dispatch(slice.updateCurrentUserInfo({appuserid: 7, session_token: 'a'}));
    // Scans arrive as one object with three lists, the other resources as plain rows.
    const resource = field === 'scanData' ? scanData : rows;
    const sent = fakeBackEnd(() => ({resource}));
    await store.dispatch(fetch());
    // The array has one element, so a second request would fail the test as well.
    expect(sent).toEqual([expect.objectContaining(request)]);
    expect(user()[field]).toEqual(resource);

    // Two kinds of failure: a reply with an error, and one whose resource is a text where rows are
    // expected. After both, the field must still hold what the good reply brought.
    for (const reply of [{error: 'refused'}, {resource: 'cut'}]) {
      fakeBackEnd(() => reply);
      await store.dispatch(fetch());
      expect(user()[field]).toEqual(resource);
    }
  });

  test('a lead form that cannot be read counts as none', async () => {
    // Form 3 is readable, any other is JSON that breaks off.
    fakeBackEnd(({path}) => ({formjson: path.endsWith('/3') ? '[{"name":"budget"}]' : '[{'}));
    await store.dispatch(thunks.fetchLeadForm(3));
    expect(user().volunteerLeadForm).toEqual([{name: 'budget'}]);
    // Loaded after a good form on purpose: unlike the lists above, an unreadable form has to
    // remove the one before it.
    await store.dispatch(thunks.fetchLeadForm(4));
    expect(user().volunteerLeadForm).toBeUndefined();
  });
});

describe('selectors', () => {
  // User 7 is the signed-in one, who scanned 8 and was scanned by 9.
  const scans = [
    {id: 1, userid: 7, scanneduserid: 8},
    {id: 2, userid: 9, scanneduserid: 7},
  ];
  // The index serves as the id: Art is 0, Music is 1, and 2 has no category.
  const interests = ['Art', 'Music', undefined].map((category_name, interestid) => ({
    interestid,
    interest: '',
    category_name,
  }));

  // Each call works on the same store and merges into the user of the call before, so a field has
  // to be passed again, even as undefined, to get rid of its old value.
  function stateWith(info: object, init: slice.UserInitInfo = {}, settings = {}) {
    store.dispatch(updateEventInitInfo({interests, eventinfo: {eventid: 1, settings} as never}));
    store.dispatch(slice.updateUserInitInfo({...init, user_info: {appuserid: 7, session_token: 'a', ...info}}));
    return store.getState();
  }

  test('signed out', () => {
    const state = store.getState();
    expect([selectors.selUserId(state), selectors.selIsCurrentUserActive(state)]).toEqual([0, true]);
    expect(selectors.selUserState(state)).toMatchObject({isLoggedIn: false, isNetworking: false, isVisible: true});
  });

  test.each<[string, object, slice.UserInitInfo, object | undefined]>([
    ['an exhibitor', {exhibitoridfk: 3, sponsoridfk: 4}, {}, {id: 3, type: 'exhibitor'}],
    ['a sponsor', {exhibitoridfk: 0, sponsoridfk: 4}, {}, {id: 4, type: 'sponsor'}],
    ['nobody', {}, {}, undefined],
    ['an exhibitor without leads', {exhibitoridfk: 3}, {user_access: {scanning: {}}}, undefined],
  ])('booth staff of %s', (_case, info, init, expected) => {
    // Without `user_access` a user may do everything, so only the last case, whose scanning rights
    // are empty, loses the booth despite its exhibitor id.
    expect(selectors.selVolunteerInfo(stateWith(info, init))).toEqual(expected);
  });

  test('a scan by the other side counts where the event says so', () => {
    const entry = (state: ReturnType<typeof stateWith>, id: number) => selectors.selScannedEntry(id)(state)?.id;
    // Both snapshots come from one store. States are never changed in place, so `oneWay` stays
    // without the setting after `bothWays` is made.
    const oneWay = stateWith({}, {myscans: scans});
    const bothWays = stateWith({}, {myscans: scans}, {bothwayscan: true});
    expect([entry(oneWay, 8), entry(oneWay, 9), entry(bothWays, 9)]).toEqual([1, undefined, 2]);
  });

  test('the profile form can narrow the interests', () => {
    const ids = (form_responses?: object[]) =>
      selectors.selPossibleInterests(stateWith({form_responses})).map(({interestid}) => interestid);
    expect(ids()).toEqual([0, 1, 2]);
    // Art brings interest 0, and the entry for interests without a category brings 2; Music is not
    // named and falls out.
    expect(ids([{id: 'interest', options: [{value: 'Art'}, {value: '##NOTRACK##'}]}])).toEqual([0, 2]);
    expect(ids([{id: 'interest', options: []}])).toEqual([0, 1, 2]);
  });

  test('bookmarks are told apart by kind and value, and stay the same lists', () => {
    const bookmark = {bookmarkid: 1, type: 'speaker', typeid: 5} as const;
    const state = stateWith({}, {bookmarks: [bookmark, {...bookmark, type: 'news'}]});
    expect(selectors.getBookmarkInfo(5, 'speaker')(state)).toBe(state.appUser.bookmarks[0]);
    expect(selectors.getBookmarkInfo('5' as never, 'speaker')(state)).toBeUndefined();
    const speakers = selectors.getBookmarkInfoByType(state, {type: 'speaker'});
    expect(speakers).toEqual([bookmark]);
    // Asking for another type in between shows that the cache holds more than the last arguments;
    // otherwise the next line would get a new list.
    selectors.getBookmarkInfoByType(state, {type: 'news'});
    expect(selectors.getBookmarkInfoByType(state, {type: 'speaker'})).toBe(speakers);
  });

  test.each([
    [{points: 5}, {challengetype: 'visit'}, true],
    [{points: 0, award: 'a.pdf'}, {challengetype: 'visit'}, true],
    [{points: 0}, {challengetype: 'visit'}, false],
    [{points: 0}, {challengetype: 'trivia'}, true],
    [{points: 0}, {rewardtype: 'rank'}, true],
  ])('a log of %j for the challenge %j counts: %s', (log, challenge, counts) => {
    // The first log has 9 points and would count in every case. The second has the same challenge
    // id and must replace it, or the cases that expect false would fail.
    store.dispatch(slice.updateGamificationLogs({challengeid: 1, sessioncounter: 1, points: 9}));
    store.dispatch(slice.updateGamificationLogs({challengeid: 1, sessioncounter: 1, ...log}));
    // The challenges belong to another slice, so the finished action is dispatched by hand instead
    // of running its thunk.
    store.dispatch({type: 'appOther/fetchGamificationChallenges/fulfilled', payload: [{id: 1, ...challenge}]});
    expect(user().gamificationLogs).toHaveLength(1);
    expect(Boolean(selectors.selGameChallengeCompletedLog(store.getState(), {challengeid: 1}))).toBe(counts);
  });
});
