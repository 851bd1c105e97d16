/*
 * Works out what the user sees and may do from the event's tabs, the access map and the user
 * record. The tab list is cut by `taborder`: below 99 the menu, 99 the AI entry, 100 extra quick
 * links, above 100 the bottom bar. Visibility needs only a key in the access map, whereas rights
 * are read from the entry under it; without a map everything that the event has is open. Rights
 * build on the sorted and filtered menu tabs, so a change to `selMenuTabs` also changes which tab
 * answers for a menu. Lists and rights are memoized, because a new but equal object would redraw
 * the components that read it.
 */
import {createSelector} from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';

import {
  type AdminFeaturesRecord,
  type AdRecord,
  type BottomTabRecord,
  type CheckinAccessMode,
  type InterestRecord,
  type MenuTabRecord,
  type TabAccessRecord,
  type UserAccessRecord,
} from '@/core/records/eventRecords';
import {keyedSelector, sameEmptyList} from '@/state/keyedSelector';
import {type RootState} from '@/state/store';

const selAppTabs = (state: RootState) => state.appEvent.appTabs;
const selAccess = (state: RootState) => state.appUser.userAccess;
const selUser = (state: RootState) => state.appUser.userInfo;

const tabKey = (tabid: number): `${number}` => `${tabid}`;

/** The key alone opens a tab, whatever the access map holds under it. */
const isAccessible = (access: UserAccessRecord | undefined, tabid: number) => !access || tabKey(tabid) in access;

/**
 * Looks at the whole tab list, whatever the place of the tab and whether or not the user may open
 * it.
 */
const hasTab = (type: string) => (state: RootState) => selAppTabs(state).some(tab => tab.type === type);

/**
 * Splitting an empty text would give one empty entry, so it is handled apart. Nothing is trimmed:
 * '2, 7' yields ' 7', which does not equal '7'.
 */
const listed = (text: string | null | undefined) => (text ? text.split(',') : []);

// Menus

/** A reload that brings nothing new leaves the list as it is: the whole menu is drawn from it. */
export const selMenuTabs = createSelector(
  [selAppTabs, selAccess],
  (tabs, access) =>
    tabs
      .filter(({taborder, tabid}) => taborder < 99 && isAccessible(access, tabid))
      .sort((a, b) => a.taborder - b.taborder),
  {memoizeOptions: {resultEqualityCheck: isEqual}},
);

/** The tab that holds the event's meetings, the one that the menu opens. */
export const selMeetingTabId = (state: RootState) => selMenuTabs(state).find(({type}) => type === 'meetings')?.tabid;

export const selShowAI = (state: RootState) =>
  selAppTabs(state).some(({taborder, type}) => taborder === 99 && type === 'taviskai');

export const selShowSupport = hasTab('support');
export const selEnabledUsersFeature = hasTab('users');

/**
 * Unlike the `hasTab` checks, this one also asks the access map.
 */
export const selHasGamificationFeature = (state: RootState) =>
  selAppTabs(state).some(({type, tabid}) => type === 'gamification' && isAccessible(selAccess(state), tabid));

export const selEventSettings = (state: RootState) => state.appEvent.eventInfo?.settings;

/** The personal features of signed-in users, in events that have users at all. */
export const selHasUserFeature = (state: RootState) =>
  selEnabledUsersFeature(state) ? selEventSettings(state)?.custom_settings.user_feature : undefined;

/** With `lead`, whether booth staff may qualify what they scan. */
export function selHasScanFeature(state: RootState, {lead}: {lead?: boolean} = {}): boolean {
  const access = selAccess(state);
  if (!access) return true;
  if (!access.scanning) return false;
  const user = selUser(state);
  const isBoothStaff = Boolean(user?.exhibitoridfk || user?.sponsoridfk);
  // `lead` makes a difference for booth staff only. With an empty `scanning` entry an exhibitor
  // gets false, anyone else true.
  return lead && isBoothStaff ? Boolean(access.scanning.lead_qualification) : true;
}

export function selHasQRFeature(state: RootState): boolean {
  if (!selAppTabs(state).some(({taborder, type}) => taborder === 100 && type === 'scan')) return false;
  const access = selAccess(state);
  // A map without a version, or with one below 2, says nothing about `qr`, so the tab alone
  // decides. From 2 on a missing `qr` becomes NaN, which is not above 0, and the answer is false.
  return access?.version && access.version >= 2 ? Number(access.qr) > 0 : true;
}

/** The dashboard's quick links: the side menu's tabs and the extras of their own. */
export const selQuickLinkTabs = keyedSelector(
  state => [selAppTabs(state), selAccess(state), selHasUserFeature(state), selHasScanFeature(state)],
  ([tabs, access, userFeature, canScan]): MenuTabRecord[] => {
    // Three extras have a switch of their own, scan types follow the scan right, and any other
    // extra needs only that the event has user features.
    const isExtraShown = (type: string) => {
      if (type === 'notes' || type === 'bookmarks' || type === 'notifications') return Boolean(userFeature?.[type]);
      return type.startsWith('scan') ? canScan : Boolean(userFeature);
    };
    // `filter` makes a new array, so the sort does not touch the stored list. A tab without
    // `quicklinkorder` counts as 0 and comes to the front.
    return tabs
      .filter(({taborder, tabid, type}) =>
        taborder < 99 ? isAccessible(access, tabid) : taborder === 100 && isExtraShown(type),
      )
      .sort((a, b) => (a.quicklinkorder ?? 0) - (b.quicklinkorder ?? 0));
  },
);

/**
 * The target is written in the type: 'bottom-speaker-7' gives type 'speaker' and parent 7, while
 * 'bottom-schedule' has no number and takes the first stored schedule tab as its parent. An icon
 * that is missing or empty comes from the first tab of that type.
 */
function bottomTab(tab: MenuTabRecord, tabs: MenuTabRecord[]): BottomTabRecord {
  const [, type = '', id] = tab.type.split('-');
  const source = tabs.find(other => other.type === type);
  return {
    type,
    parent: id ? Number(id) : source?.tabid,
    name: tab.name,
    tabid: tab.tabid,
    iconimagepath: tab.iconimagepath || source?.iconimagepath,
    dark_iconimagepath: tab.dark_iconimagepath || source?.dark_iconimagepath,
  };
}

export const selBottomTabs = createSelector(
  [selAppTabs, selAccess, state => selHasScanFeature(state), hasTab('community')],
  (tabs, access, canScan, hasCommunities) => {
    // Judged by the parent, not by the bottom tab's own id. Without a parent, as for 'home', there
    // is no key to look up, so only the scanner needs a right. The number of a community category
    // is no tab id, so a community tab in the event is enough.
    const isShown = ({type, parent}: BottomTabRecord) => {
      if (!access) return true;
      if (parent === undefined) return type !== 'scanner' || canScan;
      return isAccessible(access, parent) || (type === 'communitycategory' && hasCommunities);
    };
    return sameEmptyList(
      tabs
        .filter(({taborder}) => taborder > 100)
        .sort((a, b) => a.taborder - b.taborder)
        .map(tab => bottomTab(tab, tabs))
        .filter(isShown),
    );
  },
);

// What the user may do

type MenuAccess = TabAccessRecord & AdminFeaturesRecord;
type MenuArguments = {menu: string; apptabid?: number};

/**
 * Menus that borrow the rights of another tab type; a menu not named here is its own type.
 */
const MENUS: Partial<Record<string, string>> = {
  session: 'schedule',
  liveqna: 'schedule',
  polls: 'schedule',
  trivia: 'gamification',
};

const openAccess = (isAdmin: boolean): TabAccessRecord => ({
  sessionpollandliveqa: true,
  sessionlivestream: true,
  add_social: true,
  add_gallery: true,
  lead_qualification: true,
  createmeetups_community: true,
  createjobpost_community: true,
  moderate_social: isAdmin,
  moderate_gallery: isAdmin,
  moderate_community: isAdmin,
});
/**
 * Built once, so that repeated answers are the same object.
 */
const OPEN_ACCESS = openAccess(false);
const ADMIN_ACCESS = openAccess(true);

function openMenuAccess(tabs: MenuTabRecord[], isadmin: boolean | undefined, menu: string): MenuAccess | undefined {
  if (menu === 'adminfeatures') {
    // With true, `selCheckinAccessMode` arrives at 'all' for both prefixes; with false or
    // undefined at 'none'.
    return {
      manageattendees_adminfeature: isadmin,
      sessioncheckins_adminfeature: isadmin,
      kioskmode_adminfeature: isadmin,
      manageattendees_checkin: isadmin,
      manageattendees_checkout: isadmin,
    };
  }
  const type = menu === 'scanning' ? 'qr' : (MENUS[menu] ?? menu);
  // `tabs` holds menu tabs only, so a type found just among the extras or in the bottom bar counts
  // as missing.
  if (!tabs.some(tab => tab.type === type)) return undefined;
  return isadmin ? ADMIN_ACCESS : OPEN_ACCESS;
}

/**
 * The order of the steps is the rule: no map, then the tab's own entry, then the entries kept by
 * name, then the first tab of the type. An empty own entry is passed over, so tab 2 with null gets
 * the rights of tab 1 if both are schedules.
 */
function menuAccess(
  [tabs, access, isadmin]: readonly [MenuTabRecord[], UserAccessRecord | undefined, boolean | undefined],
  {menu, apptabid}: MenuArguments,
): MenuAccess | null | undefined {
  if (!access) return openMenuAccess(tabs, isadmin, menu);
  const own = apptabid ? access[tabKey(apptabid)] : undefined;
  if (own) return own;
  if (menu === 'scanning' || menu === 'adminfeatures') return access[menu];
  const type = MENUS[menu] ?? menu;
  // The tabs are already filtered and sorted, so this is the first one that the user may open. If
  // only the second schedule has a key, that one answers.
  const tabid = tabs.find(tab => tab.type === type)?.tabid;
  return tabid ? access[tabKey(tabid)] : undefined;
}

/**
 * A guest's map is left out here, which leads to the default rights. The menu tabs have still been
 * filtered by it.
 */
const accessInputs = (state: RootState) =>
  [selMenuTabs(state), state.appUser.isLoggedIn ? selAccess(state) : undefined, selUser(state)?.isadmin] as const;

/** What the user may do in a menu, or in one menu tab. Nothing: the menu does not exist for the user. */
export const selMenuUserAccess = keyedSelector(accessInputs, menuAccess, isEqual);

const BOOKMARK_MENUS = new Set(['schedule', 'exhibitor', 'news', 'speaker', 'sponsor', 'attendee', 'social']);

/** The sections of the bookmarks screen. */
export const selBookmarkTabs = keyedSelector(accessInputs, (inputs): MenuTabRecord[] =>
  inputs[0].filter(({type, tabid}) => BOOKMARK_MENUS.has(type) && menuAccess(inputs, {menu: type, apptabid: tabid})),
);

/**
 * The entry's presence is enough, even if each switch in it is off.
 */
export const selHasAdminFeature = (state: RootState) =>
  selAccess(state)?.adminfeatures ? true : selUser(state)?.isadmin;

export function selCheckinAccessMode(
  state: RootState,
  {prefix}: {prefix: 'manageattendees' | 'sessioncheckins'},
): CheckinAccessMode {
  const access = selMenuUserAccess(state, {menu: 'adminfeatures'});
  if (access?.[`${prefix}_adminfeature`] !== true) return 'none';
  // Asks for the keys, not their values: with neither key the feature is unrestricted, while two
  // keys holding false mean 'none'.
  if (!(`${prefix}_checkin` in access) && !(`${prefix}_checkout` in access)) return 'all';
  const checkin = access[`${prefix}_checkin`];
  const checkout = access[`${prefix}_checkout`];
  if (checkin) return checkout ? 'all' : 'checkin';
  return checkout ? 'checkout' : 'none';
}

/**
 * The menu 'polls' takes its rights from the schedule, so without this check an event with no
 * polls tab would still get an answer.
 */
export const selHasPollFeature = (state: RootState, args: MenuArguments) =>
  selAppTabs(state).some(({type}) => type === 'polls') ? selMenuUserAccess(state, args) : undefined;

export function selCanInitiateMeeting(state: RootState): boolean {
  const access = selMenuUserAccess(state, {menu: 'meetings'});
  // Only an explicit false forbids it. The default rights do not contain `can_initiate`, so they
  // allow it, but an empty entry for the meetings tab does not.
  return access ? Boolean(access.can_initiate ?? true) : false;
}

// Advertisements

export const selAds = createSelector(
  [(state: RootState) => state.appEvent.appAds, state => selUser(state)?.usercategory],
  (ads, usercategory) => {
    // Whole ids are compared as texts, so group '17' does not match category '7'.
    const categories = new Set(listed(usercategory));
    return sameEmptyList(
      ads.filter(({assigned_groups: groups}) => !groups || groups.split(',').some(group => categories.has(group))),
    );
  },
);

/**
 * Each screen gets a selector with its own memory, so reading the ads of one does not push out the
 * result of another.
 */
const selAdsOfScreen = (screen: AdRecord['screen']) =>
  createSelector([selAds, state => state.appSettings.userInteractionGuide.ads], (ads, seen) =>
    sameEmptyList(ads.filter(ad => ad.screen === screen && (ad.showalways || !seen.includes(ad.advtid)))),
  );

export const selSideMenuAds = selAdsOfScreen('sidemenu');
export const selHomeAds = selAdsOfScreen('home');
export const selSplashAds = selAdsOfScreen('splash');
export const selOverviewAds = selAdsOfScreen('overviewinline');

// Tags and categories

export const selEventTags = (state: RootState) => state.appEvent.eventInterests;
export const selEventProductCategories = (state: RootState) => state.appEvent.productCategories;

/** The user categories of a comma-separated text, in its order, in the form of interests. */
export const selUserCategoriesAsInterest = keyedSelector(
  (state, _args: {cats?: string | null}) => [state.appEvent.userCategories, selUser(state)?.isadmin],
  ([categories, isadmin], {cats}): InterestRecord[] => {
    // '5,4,3' becomes 5 at place 0, 4 at 1 and 3 at 2. If an id occurs twice, its last place
    // counts.
    const places = new Map(listed(cats).map((id, place) => [id, place]));
    // The 0 is there for the types: the filter below has dropped the ids without a place before
    // the sort asks.
    const placeOf = (id: number) => places.get(`${id}`) ?? 0;
    return categories
      .filter(({id, isinternal}) => (isadmin || !isinternal) && places.has(`${id}`))
      .sort((a, b) => placeOf(a.id) - placeOf(b.id))
      .map(({id, groupname}) => ({interestid: id, interest: groupname}));
  },
);

/** The tags of a comma-separated text of ids, in the event's order. */
export const selSessionTags = keyedSelector(
  (state, _args: {tags?: string | null}) => [selEventTags(state)],
  ([interests], {tags}): InterestRecord[] => {
    // An empty text becomes the single number 0 and a word becomes NaN, so neither finds a tag
    // with a positive id.
    const ids = new Set((tags ?? '').split(',').map(Number));
    return interests.filter(({interestid}) => ids.has(interestid));
  },
);
