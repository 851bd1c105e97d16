/*
 * Reads the signed-in user's data from the store: sign-in state, interests, profile form,
 * bookmarks, notes, notifications, challenges and scans. Plain selectors hand out stored values.
 * Those that build new lists or objects go through createSelector or keyedSelector, so an
 * unchanged state gives the same reference and components need not render again. Bookmarks and
 * scans are indexed once for each new list, and the lookups by id then use the index.
 */
import {createSelector} from '@reduxjs/toolkit';

import {Common} from '@/core/common/Common';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type GamificationLogRecord} from '@/core/records/contentRecords';
import {type InterestRecord} from '@/core/records/eventRecords';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type PulsePostRecord} from '@/core/records/socialRecords';
import {
  type BookmarkRecord,
  type BookmarkType,
  type NetworkingStatusRecord,
  type NoteRecord,
  type UserScanRecord,
  type VolunteerInfoRecord,
} from '@/core/records/userRecords';
import {selHasScanFeature} from '@/state/appEvent/appEventSelectors';
import {keyedSelector, sameEmptyList} from '@/state/keyedSelector';
import {type RootState} from '@/state/store';

const selBookmarks = (state: RootState) => state.appUser.bookmarks;
const selInterests = (state: RootState) => state.appEvent.eventInterests;

// The signed-in user

export const selUserInfo = (state: RootState) => state.appUser.userInfo;
/**
 * 0 stands for nobody. selUserState reads the id itself instead, so there it is undefined when
 * nobody is known.
 */
export const selUserId = (state: RootState) => selUserInfo(state)?.appuserid ?? 0;
export const selIsAdmin = (state: RootState) => selUserInfo(state)?.isadmin;
export const selIsLoggedIn = (state: RootState) => state.appUser.isLoggedIn;
export const selUserNetworkingState = (state: RootState) => Boolean(selUserInfo(state)?.isnetworking);

/**
 * A visitor who is not signed in counts as active. Only a signed-in user has to be marked active
 * and be off the waiting list.
 */
export function selIsCurrentUserActive(state: RootState): boolean {
  const user = selUserInfo(state);
  return !selIsLoggedIn(state) || Boolean(user?.isactive && !user.userwaitlistmode);
}

/** What the networking gate checks before every networking action. */
export const selUserState = createSelector(
  [
    selIsLoggedIn,
    selIsAdmin,
    (state: RootState) => selUserInfo(state)?.appuserid,
    selUserNetworkingState,
    state => !selUserInfo(state)?.isinvisible,
  ],
  (isLoggedIn, isAdmin, userId, isNetworking, isVisible): NetworkingStatusRecord => ({
    isLoggedIn,
    isAdmin,
    userId,
    isNetworking,
    isVisible,
  }),
);

/** The booth that the user collects leads for. */
export const selVolunteerInfo = createSelector(
  [
    (state: RootState) => selUserInfo(state)?.exhibitoridfk,
    state => selUserInfo(state)?.sponsoridfk,
    state => selHasScanFeature(state, {lead: true}),
  ],
  (exhibitorid, sponsorid, canScan): VolunteerInfoRecord | undefined => {
    // The right to scan leads is checked first, so without it a booth id has no effect. An
    // exhibitor id goes before a sponsor id, and 0 counts as no booth: ids 3 and 4 give exhibitor
    // 3, ids 0 and 4 give sponsor 4.
    if (!canScan) return undefined;
    if (exhibitorid) return {id: exhibitorid, type: 'exhibitor'};
    return sponsorid ? {id: sponsorid, type: 'sponsor'} : undefined;
  },
);

// Interests and contacts

export const selOverviewSuggestedContacts = createSelector(
  [(state: RootState) => state.appUser.suggestedContacts],
  contacts => sameEmptyList(contacts.slice(0, 20)),
);

export const selUserInterests = keyedSelector(
  (state, _args: {interests?: number[]}) => [selInterests(state)],
  ([eventInterests], {interests}): InterestRecord[] => {
    // The result follows the order of the event's interests, not that of the given ids. Ids the
    // event does not know fall out, and without ids the list is empty.
    const ids = new Set(interests);
    return eventInterests.filter(({interestid}) => ids.has(interestid));
  },
);

/** The interests that the user may choose from: those of the categories that the profile form names, or all. */
export const selPossibleInterests = createSelector(
  [selInterests, (state: RootState) => selUserInfo(state)?.form_responses],
  (interests, responses): InterestRecord[] => {
    // A form without an interest field, or with one that has no options, leaves `categories`
    // empty, and the size check below then lets every interest through.
    const options = responses?.find(({id}) => id === 'interest')?.options ?? [];
    const categories = new Set(options.map(({value}) => value));
    // An interest without a category is looked up under the noTrack name, so a form can offer
    // those too by listing that name as an option.
    const isPossible = ({category_name}: InterestRecord) => categories.has(category_name || APP_CONFIGS.noTrack);
    return sameEmptyList(interests.filter(interest => categories.size === 0 || isPossible(interest)));
  },
);

/**
 * The event's form with the user's answers. Its own copy of the interests can be older than the user's list, and nobody
 * can choose one where none is offered.
 */
export const selProfileForm = createSelector(
  [
    (state: RootState) => selUserInfo(state)?.form_responses,
    state => selUserInfo(state)?.userinterests_by_appuserid,
    selPossibleInterests,
  ],
  (form, interests, possible): FormFieldRecord[] | undefined =>
    form?.map(field => {
      // Other fields keep their identity; only the interest field is copied, since stored state
      // must not be changed here.
      if (field.id !== 'interest') return field;
      const value = interests?.map(({interestid}) => interestid) ?? [];
      // A required field turns optional when `possible` is empty, as the user could otherwise
      // never fill it in.
      return {...field, value, required: field.required && possible.length > 0};
    }),
);

// Bookmarks and notes

const selBookmarkIndex = createSelector([selBookmarks], bookmarks => {
  // Two levels, first the type and then the id, because the same id can occur under several types:
  // speaker 5 and news 5 are different bookmarks.
  const index = new Map<BookmarkType, Map<number, BookmarkRecord>>();
  for (const bookmark of bookmarks) {
    const ofType = index.get(bookmark.type) ?? new Map<number, BookmarkRecord>();
    // The first bookmark in the list wins over later duplicates, as a plain search through the
    // list would have it.
    if (!ofType.has(bookmark.typeid)) ofType.set(bookmark.typeid, bookmark);
    index.set(bookmark.type, ofType);
  }
  return index;
});

/**
 * Returns the stored record itself, or undefined. Map keys are compared without conversion, so the
 * text '5' does not find the number 5.
 */
export const getBookmarkInfo = (typeid: number, type: BookmarkType) => (state: RootState) =>
  selBookmarkIndex(state).get(type)?.get(typeid);

export const getBookmarkInfoByType = keyedSelector(
  (state, _args: {type: BookmarkType}) => [selBookmarks(state)],
  ([bookmarks], {type}): BookmarkRecord[] => bookmarks.filter(bookmark => bookmark.type === type),
);

/**
 * Builds on getBookmarkInfoByType, whose list stays the same while the bookmarks do, so the ids
 * need not be collected anew either.
 */
export const getBookmarkTypeIdsForType = keyedSelector(
  (state, {type}: {type: BookmarkType}) => [getBookmarkInfoByType(state, {type})],
  ([bookmarks]): number[] => bookmarks.map(({typeid}) => typeid),
);

export const selBookmarkedPulsesList = keyedSelector(
  (state, {type}: {type: BookmarkType}) => [
    state.appNetworking.stories,
    state.appNetworking.social,
    getBookmarkTypeIdsForType(state, {type}),
  ],
  ([stories, posts, typeids]): PulsePostRecord[] => {
    const ids = new Set(typeids);
    // `stories` holds groups of post ids. The posts come out in the order of the stories, not of
    // the bookmarks, and a bookmarked id whose post is not loaded gives an empty list, which
    // flatMap removes.
    return stories.flatMap(group => group.filter(id => ids.has(id)).flatMap(id => posts[id] ?? []));
  },
);

/**
 * These names are also used to build the note's field name, so 'speaker' reads `speakerid`. A new
 * subject needs a matching id field in the note.
 */
type NoteSubject = 'attendee' | 'speaker' | 'sponsor' | 'exhibitor';

export const getNoteForUser = keyedSelector(
  (state, _args: {type: NoteSubject; id: number}) => [state.appUser.notes],
  ([notes], {type, id}): NoteRecord | undefined => notes.find(note => note[`${type}id`] === id),
);

// Notifications and challenges

export const selUnreadNotifications = createSelector(
  [(state: RootState) => state.appUser.notifications],
  notifications => sameEmptyList(notifications.filter(({isread}) => !isread)),
);

export const selUnreadNotificationCount = (state: RootState) => selUnreadNotifications(state).length;

/** The user's entry for a challenge, once it counts as completed. */
export function selGameChallengeCompletedLog(
  {appUser, appOther}: RootState,
  {challengeid}: {challengeid: number},
): GamificationLogRecord | undefined {
  const log = appUser.gamificationLogs.find(entry => entry.challengeid === challengeid);
  // Points or an award are enough by themselves, and no log at all ends here with undefined.
  if (!log || log.points > 0 || Common.isHavingContent(log.award)) return log;
  // What is left is a log with neither points nor award. It counts only for rank and trivia
  // challenges, so 0 points count for 'trivia' but not for 'visit'.
  const challenge = appOther.gamification.find(({id}) => id === challengeid);
  return challenge?.rewardtype === 'rank' || challenge?.challengetype === 'trivia' ? log : undefined;
}

// Scans and leads

const selScanIndexes = createSelector([(state: RootState) => state.appUser.scanData.scans, selUserId], (scans, me) => {
  // Two views of one list: `ofUser` goes by who was scanned, `ofMe` by who scanned the signed-in
  // user. For user 7 with the scans 7 to 8 and 9 to 7, `ofUser` has the keys 8 and 7, and `ofMe`
  // has 9.
  const ofUser = new Map<unknown, UserScanRecord>();
  const ofMe = new Map<unknown, UserScanRecord>();
  for (const scan of scans) {
    // The earliest entry in the list is kept when somebody was scanned more than once.
    if (!ofUser.has(scan.scanneduserid)) ofUser.set(scan.scanneduserid, scan);
    if (scan.scanneduserid === me && !ofMe.has(scan.userid)) ofMe.set(scan.userid, scan);
  }
  return {ofUser, ofMe};
});

/** The scan of a user by the signed-in user's team; where the event allows it, also the other way round. */
export const selScannedEntry = (userid: number) => (state: RootState) => {
  const {ofUser, ofMe} = selScanIndexes(state);
  // A scan of that user goes first. The reverse direction is only asked when there is none and the
  // event has `bothwayscan` set.
  return ofUser.get(userid) ?? (state.appEvent.eventInfo?.settings?.bothwayscan ? ofMe.get(userid) : undefined);
};

export const selExternalScannedEntry = (leadid: number) => (state: RootState) =>
  state.appUser.scanData.externalleads.find(lead => lead.leadid === leadid);
