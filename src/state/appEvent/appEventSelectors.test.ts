/*
 * Runs the event selectors on real store states and compares what menus, quick links, rights,
 * check-in modes, advertisements and tags come out. `stateWith` builds a new store for each call
 * and fills it through the same two init actions that the app has, so the reducers take part in
 * each result. The shared `tabs` serve most cases, and a test swaps them through `init` when it
 * needs another menu. Lists are compared by id and in order, so a wrong sort fails as well as a
 * wrong filter.
 */
import {type MenuTabRecord, type UserAccessRecord} from '@/core/records/eventRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {updateUserInteractionGuide} from '@/state/appSettings/appSettingsSlice';
import {updateUserInitInfo} from '@/state/appUser/appUserSlice';
import {createStore, type RootState} from '@/state/store';
import * as selectors from './appEventSelectors';
import {updateEventInitInfo} from './appEventSlice';

const {selMenuUserAccess, selCheckinAccessMode, selBottomTabs, selQuickLinkTabs} = selectors;

const tab = (tabid: number, type: string, taborder: number, more?: Partial<MenuTabRecord>): MenuTabRecord => ({
  tabid,
  type,
  taborder,
  name: type,
  ...more,
});

/**
 * `taborder` decides where a tab belongs: below 99 the menu, 99 the AI entry, 100 an extra among
 * the quick links, above 100 the bottom bar. Tab 3 stands before tab 1 here, so a selector that
 * forgets to sort fails.
 */
const tabs = [
  tab(3, 'speaker', 30, {quicklinkorder: 1}),
  tab(1, 'schedule', 10, {quicklinkorder: 3, iconimagepath: 'schedule.png'}),
  tab(2, 'schedule', 20, {quicklinkorder: 4}),
  tab(4, 'meetings', 40, {quicklinkorder: 2}),
  tab(5, 'users', 50, {quicklinkorder: 9}),
  tab(9, 'taviskai', 99),
  tab(20, 'notes', 100, {quicklinkorder: 0}),
  tab(21, 'bookmarks', 100, {quicklinkorder: 0}),
  tab(22, 'scan', 100, {quicklinkorder: 5}),
  tab(23, 'wallet', 100, {quicklinkorder: 6}),
  tab(30, 'bottom-schedule', 103),
  tab(31, 'bottom-home', 101),
  tab(32, 'bottom-scanner', 104),
  tab(33, 'bottom-speaker-7', 102),
  tab(34, 'bottom-communitycategory-8', 105),
];

type User = Partial<UserRecord>;

/**
 * Without `user` the state is that of a guest, while `{}` gives a signed-in user with id 7.
 * Without `access` there is no map at all, which opens everything, unlike an empty map.
 */
function stateWith(
  access?: UserAccessRecord,
  user?: User,
  init: Parameters<typeof updateEventInitInfo>[0] = {},
): RootState {
  const {store} = createStore();
  const user_info = user && {appuserid: 7, session_token: 'token', ...user};
  // Notes are on and bookmarks off, so of the extras 20 and 21 only 20 can show up.
  const settings = {custom_settings: {user_feature: {notes: true, bookmarks: false}}};
  // `init` is spread last: a list or an event given there replaces the default one as a whole.
  store.dispatch(updateEventInitInfo({tabs, eventinfo: {eventid: 1, settings} as never, ...init}));
  store.dispatch(updateUserInitInfo({user_access: access, user_info}));
  return store.getState();
}

const idsOf = (list: {tabid: number}[]) => list.map(({tabid}) => tabid);

test('menus show what the access map names, whatever it holds under the key', () => {
  const open = stateWith();
  // Null and an empty object both open their tab, since only the key counts.
  const limited = stateWith({1: null, 3: {}, 33: {}}, {});

  expect(idsOf(selectors.selMenuTabs(open))).toEqual([1, 2, 3, 4, 5]);
  expect(idsOf(selectors.selMenuTabs(limited))).toEqual([1, 3]);
  // Sorted by `taborder` from 101 to 105, which is not the order of the ids.
  expect(idsOf(selBottomTabs(open))).toEqual([31, 33, 30, 32, 34]);
  // Tab 33 opens tab 7 and tab 34 a community, neither of which is open to the user; the scanner isn't either.
  expect(selBottomTabs(limited)).toEqual([
    expect.objectContaining({tabid: 31, type: 'home', parent: undefined}),
    expect.objectContaining({tabid: 30, type: 'schedule', parent: 1, iconimagepath: 'schedule.png'}),
  ]);
  expect(selectors.selShowAI(open)).toBe(true);
});

test('quick links hold the extras that the user may use', () => {
  const withoutUsers = {tabs: tabs.filter(({type}) => type !== 'users')};
  // The order is that of `quicklinkorder`: 0 for tab 20, then 1, 2, 3, 4, 5, 6 and 9. Tab 21 also
  // has 0 but its feature is off.
  expect(idsOf(selQuickLinkTabs(stateWith()))).toEqual([20, 3, 4, 1, 2, 22, 23, 5]);
  // Without a users tab there are no user features, so notes and wallet go. Scanning stays, as it
  // depends on the access map alone.
  expect(idsOf(selQuickLinkTabs(stateWith(undefined, undefined, withoutUsers)))).toEqual([3, 4, 1, 2, 22]);
  // The key 22 does not help the scan tab: an extra is judged by its feature, and this map has no
  // `scanning`. Tabs 1 to 5 have no key here.
  expect(idsOf(selQuickLinkTabs(stateWith({22: {}}, {})))).toEqual([20, 23]);
});

describe('access to a menu', () => {
  const entry = {add_social: true};
  const admin = {...entry, can_initiate: false};
  // The menu `liveqna` has no tab type of its own and takes the rights of `schedule`, whose first
  // tab is 1. The last but one `schedule` case expects null rather than undefined: the key is
  // there, but nothing is under it.
  test.each<[string, UserAccessRecord | undefined, User | undefined, {menu: string; apptabid?: number}, unknown]>([
    ['no map: the default', undefined, {}, {menu: 'meetings'}, expect.objectContaining({moderate_social: false})],
    ['no map, an admin', undefined, {isadmin: true}, {menu: 'polls'}, expect.objectContaining({moderate_social: true})],
    ['no map, no such menu', undefined, {}, {menu: 'gallery'}, undefined],
    [
      'a map counts for signed-in users only',
      {1: entry},
      undefined,
      {menu: 'schedule'},
      expect.objectContaining({sessionlivestream: true}),
    ],
    ['the first tab of the type', {1: entry, 2: admin}, {}, {menu: 'liveqna'}, entry],
    ['a tab of its own', {1: entry, 2: admin}, {}, {menu: 'liveqna', apptabid: 2}, admin],
    ['an empty entry falls back to the type', {1: entry, 2: null}, {}, {menu: 'schedule', apptabid: 2}, entry],
    ['an empty entry of the first tab', {1: null, 2: entry}, {}, {menu: 'schedule', apptabid: 1}, null],
    ['scanning', {scanning: {lead_qualification: true}}, {}, {menu: 'scanning'}, {lead_qualification: true}],
  ])('%s', (_case, access, user, args, expected) => {
    expect(selMenuUserAccess(stateWith(access, user), args)).toEqual(expected);
  });

  test('hands out the same object while nothing changed, to callers with different arguments side by side', () => {
    const first = stateWith({1: entry, 4: admin}, {});
    const ask = (state: RootState) => ['schedule', 'meetings'].map(menu => selMenuUserAccess(state, {menu}));
    // Both menus are asked in turn before either is asked again, so a memory of just the last
    // arguments would lose the first answer.
    const [schedule, meetings] = ask(first);
    // The status check brings an equal map again and again.
    const [scheduleAgain, meetingsAgain] = ask(stateWith({1: {...entry}, 4: {...admin}}, {}));
    // The second state comes from another store with copied entries, so `toBe` holds only if an
    // equal result is answered with the earlier object.
    expect(scheduleAgain).toBe(schedule);
    expect(meetingsAgain).toBe(meetings);
    expect(selectors.selCanInitiateMeeting(first)).toBe(false);
  });
});

// One switch that is present makes the missing one count as off, as in the third row. The last row
// shows that the feature itself must be exactly true: 1 is not enough.
test.each([
  [{manageattendees_adminfeature: true}, 'all'],
  [{manageattendees_adminfeature: true, manageattendees_checkin: true, manageattendees_checkout: false}, 'checkin'],
  [{manageattendees_adminfeature: true, manageattendees_checkout: true}, 'checkout'],
  [{manageattendees_adminfeature: true, manageattendees_checkin: false, manageattendees_checkout: false}, 'none'],
  [{manageattendees_adminfeature: 1}, 'none'],
])('check-in with %j: %s', (adminfeatures, mode) => {
  // The user `{}` matters: for a guest the map is left out, and each row would end in 'none'.
  const state = stateWith({adminfeatures} as UserAccessRecord, {});
  expect(selCheckinAccessMode(state, {prefix: 'manageattendees'})).toBe(mode);
});

// In the second row `qr: false` has no effect, because it counts from version 2 on. In the third,
// the empty `scanning` entry allows scanning but not qualifying leads.
test.each([
  [undefined, true, true, true],
  [{version: 1, qr: false}, true, false, false],
  [{version: 2, qr: false, scanning: {}}, false, true, false],
  [{version: 2, qr: true, scanning: {lead_qualification: true}}, true, true, true],
])('with the access map %j booth staff: code %s, scan %s, leads %s', (access, qr, scan, lead) => {
  const state = stateWith(access, {exhibitoridfk: 3});
  expect(selectors.selHasQRFeature(state)).toBe(qr);
  expect(selectors.selHasScanFeature(state)).toBe(scan);
  expect(selectors.selHasScanFeature(state, {lead: true})).toBe(lead);
});

test('advertisements reach the categories they name, and those shown once do not come back', () => {
  const ad = (advtid: number, assigned_groups?: string, showalways = false) =>
    ({advtid, screen: 'home', assigned_groups, showalways}) as const;
  const {store} = createStore();
  // The user is in categories 3 and 7. Ad 1 matches through 7, ads 2 and 3 name no group and reach
  // everyone, and '17' must not match 7. Ad 5 belongs to another screen.
  store.dispatch(
    updateEventInitInfo({ads: [ad(1, '2,7'), ad(2), ad(3, '', true), ad(4, '17'), {advtid: 5, screen: 'splash'}]}),
  );
  store.dispatch(updateUserInitInfo({user_info: {appuserid: 7, usercategory: '3,7'}}));
  const shown = () => selectors.selHomeAds(store.getState()).map(({advtid}) => advtid);

  expect(shown()).toEqual([1, 2, 3]);
  // Both 2 and 3 have been seen, but 3 has `showalways` and stays.
  store.dispatch(updateUserInteractionGuide({ads: [2, 3]}));
  expect(shown()).toEqual([1, 3]);
});

test('categories and tags', () => {
  const usercategories = [
    {id: 3, groupname: 'Press'},
    {id: 4, groupname: 'Staff', isinternal: true},
    {id: 5, groupname: 'Speakers'},
  ];
  const interests = [
    {interestid: 1, interest: 'Art'},
    {interestid: 2, interest: 'Music'},
  ];
  const state = stateWith(undefined, {}, {usercategories, interests});
  // The result follows the text, 5 before 3. Category 4 is internal and the user is no admin.
  expect(selectors.selUserCategoriesAsInterest(state, {cats: '5,4,3'})).toEqual([
    {interestid: 5, interest: 'Speakers'},
    {interestid: 3, interest: 'Press'},
  ]);
  expect(selectors.selSessionTags(state, {tags: '2,9,1'})).toEqual(interests);
  // Neither text names a known tag, and both must give the very same empty array, so that a
  // component reading it sees no change.
  expect(selectors.selSessionTags(state, {tags: ''})).toBe(selectors.selSessionTags(state, {tags: '9'}));
});
