/*
 * Answers what screens ask about the event's sessions, news, speakers, surveys, maps and
 * challenges, from the `appOther` state and the signed-in user. Plain input selectors pick parts
 * of the state; memoized ones build indexes and lists from them and compute again only when such a
 * part changes. Lookups by id go through shared indexes where the first row of an id wins. Lists
 * that take arguments are built with `keyedSelector`, whose first function names the inputs and
 * whose second makes the result. What depends on the clock is kept outside the memoized part, or
 * it would grow stale.
 */
import {createSelector} from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {
  type AgendaRow,
  type GamificationChallengeRecord,
  type InteractiveMapRecord,
  type MapRecord,
  type NewsRecord,
  type ScheduleDayRecord,
  type SessionRecord,
  type SpeakerRecord,
  type SurveyRecord,
} from '@/core/records/contentRecords';
import {type BookmarkType} from '@/core/records/userRecords';
import {selMeetingTabId} from '@/state/appEvent/appEventSelectors';
import {isChallengeFor, isSurveyFor} from '@/state/appOther/assignment';
import {getBookmarkInfoByType} from '@/state/appUser/appUserSelectors';
import {keyedSelector, sameEmptyList} from '@/state/keyedSelector';
import {type RootState} from '@/state/store';

/**
 * These inputs must hand over the stored objects as they are. A new object or array built here
 * would differ at each call and make the memoized selectors below compute every time.
 */
const selSchedules = (state: RootState) => state.appOther.schedules;
const selNews = (state: RootState) => state.appOther.newsList;
const selSpeakers = (state: RootState) => state.appOther.speakerList;
const selSurveys = (state: RootState) => state.appOther.surveys;
const selChallenges = (state: RootState) => state.appOther.gamification;
const selUser = (state: RootState) => state.appUser.userInfo;

/** Without a type there are none. */
const selBookmarks = (state: RootState, type: BookmarkType | undefined) =>
  sameEmptyList(type && getBookmarkInfoByType(state, {type}));

/**
 * A session listed in several tracks comes out once for each. Callers that want it once pass the
 * result through an index.
 */
const sessionsOf = (days: ScheduleDayRecord[]) => days.flatMap(day => day.tracks.flatMap(track => track.sessions));

/** The first row of each id. */
function indexById<Row, Id>(rows: Row[], idOf: (row: Row) => Id): Map<Id, Row> {
  const index = new Map<Id, Row>();
  // Later rows of the same id are ignored. A Map keeps the order of insertion, so its values also
  // serve as the list without repeats: ids 1, 2, 1 give the rows of 1 and 2.
  for (const row of rows) if (!index.has(idOf(row))) index.set(idOf(row), row);
  return index;
}

// Sessions

type TabId = number | string | false | null;

/** The days of one schedule tab, or without an id those of all. */
export const selScheduleList = keyedSelector(
  (state, {id}: {id?: TabId}) => [selSchedules(state), id ? selSchedules(state)[id] : undefined],
  ([schedules, days], {id}): ScheduleDayRecord[] => (id ? (days ?? []) : Object.values(schedules).flat()),
);

/**
 * Gives a list even when the event has no meeting tab or its days haven't arrived.
 */
export function selTableMeetings(state: RootState): ScheduleDayRecord[] {
  const tabid = selMeetingTabId(state);
  return sameEmptyList(tabid ? selSchedules(state)[tabid] : undefined);
}

/**
 * Tabs are keyed by strings here, since they come from the keys of an object. Integer keys are
 * walked in ascending order, so in `all` a session of tabs 12 and 15 is the one from tab 12.
 */
const selSessionIndexes = createSelector([selSchedules], schedules => {
  const indexOf = (days: ScheduleDayRecord[]) => indexById(sessionsOf(days), ({sessionid}) => sessionid);
  return {
    all: indexOf(Object.values(schedules).flat()),
    byTab: new Map(Object.entries(schedules).map(([tabid, days]) => [tabid, indexOf(days)])),
  };
});

export function selSessionById(
  state: RootState,
  {id, apptabid}: {id?: number; apptabid?: number | string},
): SessionRecord | undefined {
  const {all, byTab} = selSessionIndexes(state);
  // A named tab that is unknown gives undefined; there is no falling back to the other tabs. The
  // conversion is needed because the index has string keys.
  return id ? (apptabid ? byTab.get(String(apptabid)) : all)?.get(id) : undefined;
}

/** Every session of the side menu's schedule tabs once. */
export const selAllSessions = createSelector(
  [selSchedules, (state: RootState) => state.appEvent.appTabs],
  (schedules, appTabs): SessionRecord[] => {
    // Ids of tabs are numbers, while the keys of `schedules` are strings, hence the conversion
    // below. A schedule tab with order 99 or more doesn't count as part of the side menu.
    const tabids = new Set(
      appTabs.filter(({taborder, type}) => taborder < 99 && type === 'schedule').map(({tabid}) => tabid),
    );
    // Walks the schedules rather than the tabs, so sessions follow the order of the tab ids and
    // not `taborder`.
    const days = Object.keys(schedules).flatMap(tabid => (tabids.has(Number(tabid)) ? schedules[tabid] : []));
    return [...indexById(sessionsOf(days), ({sessionid}) => sessionid).values()];
  },
  {memoizeOptions: {resultEqualityCheck: isEqual}},
);

/**
 * For each speaker a map by session id, so that a session in two tracks is held once. Built for
 * all speakers in one pass and shared by the calls for single ones.
 */
const selSessionsBySpeaker = createSelector([selSchedules], schedules => {
  const sessions = new Map<number, Map<number, SessionRecord>>();
  for (const session of sessionsOf(Object.values(schedules).flat())) {
    for (const speakerid of session.speakerids ?? []) {
      const own = sessions.get(speakerid) ?? new Map<number, SessionRecord>();
      if (!own.has(session.sessionid)) own.set(session.sessionid, session);
      sessions.set(speakerid, own);
    }
  }
  return sessions;
});

/**
 * Start times are compared as text, which is the order of time as long as they share one format
 * with the year first. The comparator gives 0 for equal times, so those sessions keep their
 * schedule order. The closing `isEqual` lets an unchanged result remain the same array after other
 * sessions change.
 */
export const selSpeakerSession = keyedSelector(
  (state, {speakerid}: {speakerid?: number | null}) => [
    speakerid ? selSessionsBySpeaker(state).get(speakerid) : undefined,
  ],
  ([sessions]): SessionRecord[] =>
    [...(sessions?.values() ?? [])].sort((a, b) =>
      a.starttime_gmt < b.starttime_gmt ? -1 : Number(a.starttime_gmt > b.starttime_gmt),
    ),
  isEqual,
);

/** The user's agenda: one row for each place where the schedule lists a session. Without an id of all tabs. */
export const selScheduleListBookmarked = keyedSelector(
  (state, {id, type, includeRSVP}: {id?: TabId; type?: BookmarkType; includeRSVP?: boolean}) => [
    selScheduleList(state, {id}),
    selSpeakerSession(state, {speakerid: selUser(state)?.speakeridfk}),
    selUser(state)?.my_sessions,
    selBookmarks(state, type),
    includeRSVP ? state.appUser.myRsvps : undefined,
  ],
  ([days, speakerSessions, mySessions, bookmarks, rsvps]): AgendaRow[] => {
    // Own sessions come from two sources: the ids in `my_sessions` and the sessions where the user
    // speaks.
    const owned = new Set([...(mySessions ?? []), ...speakerSessions.map(({sessionid}) => sessionid)]);
    const marked = indexById(bookmarks, ({typeid}) => typeid);
    return days.flatMap(({scheduledateid, scheduledate, tracks}) =>
      tracks.flatMap(({scheduletrackid, trackname, sessions}) =>
        sessions.flatMap(session => {
          // Without `includeRSVP` there are no `rsvps` and this part is false. An own session
          // never gets a bookmark id, even if it is bookmarked too; the id is set only on rows
          // that a bookmark alone brought in.
          const isOwn = !!rsvps?.[session.sessionid] || owned.has(session.sessionid);
          const bookmark = isOwn ? undefined : marked.get(session.sessionid);
          // `flatMap` drops the empty array, so a session that is neither own nor marked leaves no
          // row.
          if (!isOwn && !bookmark) return [];
          return {scheduledateid, scheduledate, scheduletrackid, trackname, session, bookmarkid: bookmark?.bookmarkid};
        }),
      ),
    );
  },
);

/** The user may moderate the session's live questions: as an admin or as one of its speakers. */
export function selCurUserCanControlLiveQASession(
  state: RootState,
  args: {id?: number; apptabid?: number | string},
): boolean {
  // An admin passes even if the session can't be found. A speaker needs it to be found, in the
  // given tab if there is one.
  const user = selUser(state);
  if (user?.isadmin) return true;
  return !!user?.speakeridfk && !!selSessionById(state, args)?.speakerids?.includes(user.speakeridfk);
}

export const selUserHasAdminAccessToSession = selCurUserCanControlLiveQASession;

// News

export const selNewsList = keyedSelector(
  (state, {id, type, bookmarkOnly}: {id: number | string; type?: BookmarkType; bookmarkOnly?: boolean}) => [
    selNews(state)[id],
    bookmarkOnly ? selBookmarks(state, type) : undefined,
  ],
  ([news, bookmarks]): NewsRecord[] => {
    // Undefined means no narrowing, an empty set means nothing is marked: with `bookmarkOnly` and
    // no bookmarks the list is empty, not complete.
    const marked = bookmarks && new Set(bookmarks.map(({typeid}) => typeid));
    return news?.filter(({newsid}) => !marked || marked.has(newsid)) ?? [];
  },
);

/**
 * Each row carries its tab along, so one index answers both which tab holds a news item and what
 * it says. An item in several tabs belongs to the first.
 */
const selNewsIndex = createSelector([selNews], newsList =>
  indexById(
    Object.entries(newsList).flatMap(([tabid, list]) => list.map(news => ({tabid, news}))),
    ({news}) => news.newsid,
  ),
);

/**
 * The tab id is a string such as '21', as it was a key of the news lists.
 */
export const selTabidForNewsId = (state: RootState, {id}: {id: number}) => selNewsIndex(state).get(id)?.tabid;

export const selNewsById = (state: RootState, {id}: {id: number}) => selNewsIndex(state).get(id)?.news;

// Speakers

const selSpeakerIndex = createSelector([selSpeakers], speakers => indexById(speakers, ({speakerid}) => speakerid));

/** With `linkedIds` the speakers come in the order of these ids. */
export const selSpeakerList = keyedSelector(
  (state, {type, bookmarkOnly}: {type?: BookmarkType; bookmarkOnly?: boolean; linkedIds?: number[]}) => [
    selSpeakers(state),
    selSpeakerIndex(state),
    bookmarkOnly ? selBookmarks(state, type) : undefined,
  ],
  ([speakers, index, bookmarks], {linkedIds}): SpeakerRecord[] => {
    // Bookmarks take precedence: `linkedIds` is not looked at then, and the speakers keep the
    // order of the store.
    if (bookmarks) {
      const marked = new Set(bookmarks.map(({typeid}) => typeid));
      return speakers.filter(({speakerid}) => marked.has(speakerid));
    }
    // Ids without a speaker are left out, and an id given twice yields its speaker twice.
    return linkedIds ? linkedIds.flatMap(id => index.get(id) ?? []) : [...speakers];
  },
);

export const selSpeakerById = (state: RootState, {id}: {id?: number | null}) =>
  id ? selSpeakerIndex(state).get(id) : undefined;

// Surveys

export const selSurveyByIds = keyedSelector(
  (state, _args: {ids?: string} | undefined) => [selSurveys(state), selUser(state)],
  ([surveys, user], args): SurveyRecord[] => {
    // Ids are split at the comma and compared as text without trimming, so '5,3' finds forms 5 and
    // 3. Naming ids lifts the exclusion of session surveys, but the user must still be among those
    // assigned.
    const ids = args?.ids ? new Set(args.ids.split(',')) : undefined;
    return surveys.filter(
      survey => (ids ? ids.has(String(survey.formid)) : !survey.sessionid) && isSurveyFor(survey, user),
    );
  },
);

/** The surveys that the user must take at some time. One without a question could never be sent, so it asks nothing. */
const selMandatorySurveys = createSelector([(state: RootState) => selSurveyByIds(state)], surveys =>
  surveys.filter(
    ({ismandatory, surveytaken, formjson}) =>
      ismandatory && !surveytaken && Common.visibleFields(Common.questionsOf(formjson)).length > 0,
  ),
);

/**
 * Dates are compared as text in the form that `toMySqlDateTime` gives. Both ends are excluded:
 * from 08:00:00 to 10:00:00 a survey is open at 08:00:01 and closed at 10:00:00. Without both
 * dates it is never open.
 */
function isOpenAt({settingsjson}: SurveyRecord, now: number): boolean {
  const time = Common.toMySqlDateTime(dayjs(now));
  const {startdate, enddate} = settingsjson ?? {};
  return !!startdate && !!enddate && startdate < time && time < enddate;
}

/** The survey that the user must take now. It changes with the clock, so it is looked up at each call. */
export const selMandatorySurvey = (state: RootState, now = Date.now()): SurveyRecord | undefined =>
  selMandatorySurveys(state).find(survey => isOpenAt(survey, now));

/** Whether the user must take this one now, though others may come before it. */
export const selIsMandatory = (state: RootState, {id}: {id: number}): boolean =>
  selMandatorySurveys(state).some(survey => survey.formid === id && isOpenAt(survey, Date.now()));

/**
 * Finds the survey whether or not it is assigned to the user; the same holds for the selector by
 * session below.
 */
export const selSurveyById = (state: RootState, {id}: {id: number}) =>
  selSurveys(state).find(({formid}) => formid === id);

export const selSurveyBySession = keyedSelector(
  (state, _args: {id: number}) => [selSurveys(state)],
  ([surveys], {id}): SurveyRecord[] => surveys.filter(({sessionid}) => sessionid === id),
);

// Maps

export const selMaps = createSelector([(state: RootState) => state.appOther.maps], ({location, interactive}) =>
  [...(location ?? []), ...(interactive ?? [])].sort((a: MapRecord, b: MapRecord) => a.displayorder - b.displayorder),
);

export const selInteractiveMapById = (state: RootState, {id}: {id: number}): InteractiveMapRecord | undefined =>
  state.appOther.maps.interactive?.find(({interactivemapid}) => interactivemapid === id);

// Gamification

export const selGamificationSingleChallenges = createSelector([selChallenges], challenges =>
  sameEmptyList(challenges.filter(({isrecurring}) => !isrecurring)),
);

export const selCompletedNonRecurringGameChallenge = createSelector(
  [selGamificationSingleChallenges, (state: RootState) => state.appUser.gamificationLogs],
  (challenges, logs) => {
    // Logs of recurring challenges have no effect, since only single ones are looked through.
    // Several logs of one challenge count once.
    const completed = new Set(logs.map(({challengeid}) => challengeid));
    return sameEmptyList(challenges.filter(({id}) => completed.has(id)));
  },
);

/** The challenges to list for the user: those named by `ids`, else those of a session, else those of the event. */
export const selGamificationListingChallenges = keyedSelector(
  (state, _args: {sessionid?: number; ids?: number[]} | undefined) => [
    selChallenges(state),
    selUser(state),
    state.appEvent.eventInfo?.settings?.custom_settings?.gamification_challenge_visibility,
  ],
  ([challenges, user, visibility], args): GamificationChallengeRecord[] => {
    const {ids, sessionid} = args ?? {};
    return challenges.filter(challenge => {
      // `ids` decides alone when given, whatever session a challenge has. An empty array is given
      // too, and lists nothing.
      const isInScope = ids
        ? ids.includes(challenge.id)
        : sessionid
          ? challenge.sessionid === sessionid
          : !challenge.sessionid;
      // Any setting other than 'all' and 'recurring', also a missing one, shows just the
      // challenges that don't recur: then the right side is false and `isrecurring` must be falsy.
      const isVisible = visibility === 'all' || !!challenge.isrecurring === (visibility === 'recurring');
      return isInScope && isVisible && isChallengeFor(challenge, user);
    });
  },
);

/**
 * Takes the first contest of this tab, without asking whether it is assigned to the user or
 * visible in the list.
 */
export const selGalleryContestChallenge = (state: RootState, {apptabid}: {apptabid: number}) =>
  selChallenges(state).find(
    challenge => challenge.challengetype === 'gallerycontest' && challenge.apptabid === apptabid,
  );
