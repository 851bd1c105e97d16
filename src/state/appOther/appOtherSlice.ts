/*
 * Holds the loaded content of an event in the Redux store: schedules, news, speakers, web pages,
 * surveys, maps, challenges and kiosk data. Content comes in through updateOtherInitInfo, which
 * takes over several fields at once, through single reducers, and through matchers on the
 * fulfilled fetches of appOtherThunks. Schedules and news are merged by tab, so tabs that a reply
 * does not name keep what they had, while the speaker, challenge and map replies replace the old
 * content. Leaving the event puts the whole slice back to its initial state.
 */
import {createSlice, current, type PayloadAction} from '@reduxjs/toolkit';

import {
  type BadgeTemplateRecord,
  type EventFormRecord,
  type GamificationChallengeRecord,
  type KioskSettingsRecord,
  type MapLists,
  type NewsRecord,
  type ScheduleDayRecord,
  type SpeakerRecord,
  type SurveyRecord,
  type WebPageRecord,
} from '@/core/records/contentRecords';
import {
  type fetchAllSpeakers,
  type fetchGamificationChallenges,
  type fetchMaps,
  type fetchNews,
  type fetchSchedules,
} from '@/state/appOther/appOtherThunks';
import {type fetchPublicMeetings} from '@/state/appTemp/appTempThunks';
import {type LeaveOperation} from '@/state/exit/exitFromEvent';
import {fieldSetter} from '@/state/fieldSetter';
import {fulfilled} from '@/state/outcomes';
import {type SetUpPart, takeOver} from '@/state/takeOver';

type EventForms = {
  /** The forms with which the kiosk edits attendees. */
  checkout?: EventFormRecord[];
  /** The field list of the meeting rating form as JSON text. */
  meeting?: string;
};

/** The event's content. Maps are keyed by the id of the menu tab that shows the content. */
export type AppOtherState = {
  schedules: Record<string, ScheduleDayRecord[]>;
  newsList: Record<string, NewsRecord[]>;
  speakerList: SpeakerRecord[];
  websiteList: Record<string, WebPageRecord>;
  surveys: SurveyRecord[];
  maps: MapLists;
  gamification: GamificationChallengeRecord[];
  eventForms: EventForms;
  /** What the back end last recommended to the user, by kind. */
  recommended: Record<string, number[]>;
  /** Whether it last told of any, so that the next start holds the place of what leads to them. */
  hasPublicMeetings?: boolean;
  kiosksettings?: KioskSettingsRecord;
  badgetemplates?: BadgeTemplateRecord[];
  /** UTC, "YYYY-MM-DD HH:mm:ss" */
  lastKioskSynced?: string;
  isKioskProfileImagesOffline?: boolean;
};

const initialState: AppOtherState = {
  schedules: {},
  newsList: {},
  speakerList: [],
  websiteList: {},
  surveys: [],
  maps: {location: [], interactive: []},
  gamification: [],
  eventForms: {},
  recommended: {},
};

/**
 * The left side names the parts as event set-up calls them, the right side the fields of this
 * state; they differ for news, speakers and webview. `as const` keeps the literal names from which
 * OtherInitInfo is derived, and `satisfies` rejects a target that is not a field of the state.
 */
const SETUP_FIELDS = {
  schedules: 'schedules',
  news: 'newsList',
  speakers: 'speakerList',
  maps: 'maps',
  surveys: 'surveys',
  gamification: 'gamification',
  webview: 'websiteList',
} as const satisfies Record<string, keyof AppOtherState>;
export type OtherInitInfo = SetUpPart<AppOtherState, typeof SETUP_FIELDS>;

/**
 * Compares by UTF-16 code unit and not by locale, so "Z" comes before "a" and "É" after "z".
 */
const byCharacterCode = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);

/**
 * Merges by speakerid: a changed record replaces the old one whole, an unknown one is added, and
 * none is removed.
 */
function mergeSpeakers(list: SpeakerRecord[], changes: SpeakerRecord[], speakersort?: string): SpeakerRecord[] {
  const speakers = new Map(list.map(speaker => [speaker.speakerid, speaker]));
  changes.forEach(speaker => speakers.set(speaker.speakerid, speaker));
  // Sorts a fresh array, so the list passed in stays as it is. The second comparison counts only
  // when the first gives 0: with 'az', two speakers named Ann are ordered by `featured`, 1 before
  // 0 or nothing.
  return [...speakers.values()].sort(
    (a, b) =>
      (speakersort === 'az' ? byCharacterCode(a.firstname ?? '', b.firstname ?? '') : a.speakerid - b.speakerid) ||
      (b.featured ?? 0) - (a.featured ?? 0),
  );
}

/**
 * Swaps in the record of a speaker already in the list, at the same place and without sorting
 * again. An unknown id or an undefined speaker changes nothing.
 */
function replaceSpeaker(state: AppOtherState, speaker: SpeakerRecord | undefined) {
  const index = state.speakerList.findIndex(({speakerid}) => speakerid === speaker?.speakerid);
  if (speaker && index >= 0) state.speakerList[index] = speaker;
}

const set = fieldSetter<AppOtherState>();

/** It shares its name with the event slice, so the two must not share the name of an action. */
export const appOtherSlice = createSlice({
  name: 'appEvent',
  initialState,
  reducers: {
    updateOtherInitInfo(state, {payload}: PayloadAction<OtherInitInfo>) {
      takeOver<AppOtherState>(state, payload, SETUP_FIELDS, initialState);
    },
    updateScheduleList(state, {payload}: PayloadAction<AppOtherState['schedules']>) {
      // With tab 5 in the state and {7: [...]} coming in, both stay; another {5: [...]} replaces
      // the list of tab 5 as a whole.
      Object.assign(state.schedules, payload);
    },
    updateSpeakerList(state, {payload}: PayloadAction<{list: SpeakerRecord[]; speakersort?: string}>) {
      // `current` turns the draft into plain objects, so that the many comparisons of the sort do
      // not run through Immer's proxies.
      state.speakerList = mergeSpeakers(current(state).speakerList, payload.list, payload.speakersort);
    },
    updateSpeakerByID(state, {payload}: PayloadAction<SpeakerRecord>) {
      replaceSpeaker(state, payload);
    },
    keepRecommended(state, {payload: {type, ids}}: PayloadAction<{type: string; ids: number[]}>) {
      // Replaces the ids of this kind and leaves the other kinds alone; an empty list clears the
      // kind.
      state.recommended[type] = ids;
    },
    /** The user has just answered it. The event's content says so only when it comes anew. */
    markSurveyTaken(state, {payload}: PayloadAction<number>) {
      const survey = state.surveys.find(({formid}) => formid === payload);
      if (survey) survey.surveytaken = 1;
    },
    updateKioskSettings: set('kiosksettings'),
    updateBadgeTemplates: set('badgetemplates'),
    setEventForm(state, {payload}: PayloadAction<EventForms>) {
      // Overwrites only the keys present in the payload, so the checkout forms and the meeting
      // form can arrive separately.
      Object.assign(state.eventForms, payload);
    },
    updateKioskSyncTimestamp: set('lastKioskSynced'),
    toggleKioskProfileImagesOffline: set('isKioskProfileImagesOffline'),
  },
  // The thunks are imported as types only and matched by their name as text, so this slice does
  // not load them at run time. The text here has to stay equal to the name given to createFetch.
  extraReducers: builder => {
    builder
      .addMatcher(fulfilled<LeaveOperation>('exitFromEvent'), () => initialState)
      .addMatcher(fulfilled<typeof fetchAllSpeakers>('appOther/fetchAllSpeakers'), (state, {payload: {data, id}}) => {
        // The thunk hands back the id it was asked for. With one, an empty answer leaves the list
        // untouched because data[0] is undefined; without one, the rows become the new list.
        if (id) replaceSpeaker(state, data[0]);
        else state.speakerList = data;
      })
      .addMatcher(fulfilled<typeof fetchNews>('appOther/fetchNews'), (state, {payload}) => {
        Object.assign(state.newsList, payload);
      })
      .addMatcher(fulfilled<typeof fetchSchedules>('appOther/fetchSchedules'), (state, {payload}) => {
        Object.assign(state.schedules, payload);
      })
      .addMatcher(
        fulfilled<typeof fetchGamificationChallenges>('appOther/fetchGamificationChallenges'),
        set('gamification'),
      )
      .addMatcher(fulfilled<typeof fetchMaps>('appOther/fetchMaps'), set('maps'))
      .addMatcher(fulfilled<typeof fetchPublicMeetings>('appTemp/fetchPublicMeetings'), (state, {payload}) => {
        // A total of 3 gives true; 0 or a missing payload gives false, which is distinct from the
        // undefined that stands before any answer.
        state.hasPublicMeetings = !!payload?.total;
      });
  },
});

export const {
  updateOtherInitInfo,
  updateScheduleList,
  updateSpeakerList,
  updateSpeakerByID,
  keepRecommended,
  markSurveyTaken,
  updateKioskSettings,
  updateBadgeTemplates,
  setEventForm,
  updateKioskSyncTimestamp,
  toggleKioskProfileImagesOffline,
} = appOtherSlice.actions;
