/*
 * Keeps the preferences and device settings of this installation in the Redux store, along with
 * the kiosk's queue of waiting check-ins. Many reducers just set one field through fieldSetter;
 * the others merge, count or queue. Event set-up writes several fields at once through
 * updateSettingsInitInfo, which weighs them against what the user has chosen. Leaving an event
 * resets the slice except for the window width, the version, the printer settings and the queue.
 */
import {createSlice, type PayloadAction} from '@reduxjs/toolkit';

import {getInterfaceLanguage} from '@/core/language/LanguageText';
import {
  type AppAppearance,
  type AttendeeCheckinSettingsRecord,
  type EventLanguageRecord,
  type FloatingOption,
  type InteractionGuideRecord,
  type KioskCheckinQueueRecord,
  type PrinterSettingsRecord,
  type SessionCheckinSettingsRecord,
} from '@/core/records/deviceRecords';
import {device} from '@/platform/device';
import {usualRoll} from '@/platform/printers/usualRoll';
import {type LeaveOperation} from '@/state/exit/exitFromEvent';
import {fieldSetter} from '@/state/fieldSetter';
import {fulfilled} from '@/state/outcomes';

type ScheduleView = 'grid' | 'time' | 'calendar';

/** The preferences of this installation. */
export type AppSettingsState = {
  /** Unix seconds. */
  app_open_time: number;
  showOnboaring: boolean;
  /** The width beside a permanent side menu. */
  avaialbleWindowWidth: number;
  /** Times are shown in the event's time zone, not the device's. */
  scheduleTimezoneEvent: boolean;
  scheduleHidePastSessions: boolean;
  /** Absent: the event decides. */
  scheduleview?: ScheduleView;
  /** Absent: the event decides. */
  speakerViewList?: boolean;
  floatingOptions: FloatingOption[];
  /** Names the user in the support chat: the device's id until an e-mail address is known. */
  qnaEmail: string;
  currentLanguage: string;
  languages: EventLanguageRecord[];
  version?: string;
  userInteractionGuide: InteractionGuideRecord;
  supportUnreadCount: number;
  pushPermissionAsked: boolean;
  printerSettings: PrinterSettingsRecord;
  /** Session or meeting → entry of the device's calendar. */
  savedReminders: Record<string, string>;
  appAppearance: AppAppearance;
  /**
   * Holds at most one entry for each appuserid and outlives leaving the event.
   */
  kioskCheckinUserQueue: KioskCheckinQueueRecord[];
  /** The `socialfeedid`s of posts already seen. */
  seenPulses: number[];
  muteAudio: boolean;
  profileOpenedAfterLogin: boolean;
  interactionSound: boolean;
  attendeeCheckin: AttendeeCheckinSettingsRecord;
  sessionCheckin: SessionCheckinSettingsRecord;
  auth_redirect_screen?: unknown;
};

/** The device's part of what event set-up answers. */
type SettingsInitInfo = {
  floatingOptions?: FloatingOption[];
  email?: string | null;
  currentLanguage?: string | null;
  languages?: EventLanguageRecord[];
  version?: string;
  appearance?: AppAppearance | null;
};

/**
 * The device id and the interface language are read once, when the module loads. Leaving an event
 * returns to these same values, whatever the user has chosen since.
 */
const initialState: AppSettingsState = {
  app_open_time: 0,
  showOnboaring: true,
  avaialbleWindowWidth: 0,
  scheduleTimezoneEvent: true,
  scheduleHidePastSessions: true,
  floatingOptions: [],
  qnaEmail: device.uniqueId,
  currentLanguage: getInterfaceLanguage(),
  languages: [],
  userInteractionGuide: {
    exhibitorBrowse: 0,
    gamificationInfo: 0,
    ads: [],
    overviewEventCounter: true,
    communitySuggestion: true,
    reactionsPop: false,
  },
  supportUnreadCount: 0,
  pushPermissionAsked: false,
  printerSettings: {
    type: '',
    ip: '',
    port: 9100,
    dpi: 203,
    rotation: 0,
    autoprint: false,
    rearcamera: false,
    fanfold: false,
    landscape: false,
    checkin: false,
    customroll: usualRoll,
    fanfoldreverse: false,
    singlepage: true,
    Y: '0',
    mirrorY: '0',
    disableScan: false,
  },
  savedReminders: {},
  appAppearance: 'auto',
  kioskCheckinUserQueue: [],
  seenPulses: [],
  muteAudio: false,
  profileOpenedAfterLogin: false,
  interactionSound: true,
  attendeeCheckin: {},
  sessionCheckin: {fastcheckin: false},
};

const set = fieldSetter<AppSettingsState>();

export const appSettingsSlice = createSlice({
  name: 'appSettings',
  initialState,
  reducers: {
    setAppOpened(state) {
      // Date.now() counts milliseconds, so 1700000000999 is stored as 1700000000.
      state.app_open_time = Math.floor(Date.now() / 1000);
    },
    toggleShowOnboarding: set('showOnboaring'),
    setAuthRedirectScreen: set('auth_redirect_screen'),
    setScheduleView(state, {payload}: PayloadAction<number | string>) {
      // The comparison is strict: only the numbers 0 and 1 pick the first two views, and any other
      // number or text gives the calendar.
      state.scheduleview = payload === 0 ? 'grid' : payload === 1 ? 'time' : 'calendar';
    },
    setScheduleHidePastSessions: set('scheduleHidePastSessions'),
    setSpeakerListView: set('speakerViewList'),
    setWindowWidth: set('avaialbleWindowWidth'),
    /** Notes one shown hint; of several, only the first counts. */
    updateUserInteractionGuide(
      {userInteractionGuide: guide},
      {payload}: PayloadAction<Partial<InteractionGuideRecord>>,
    ) {
      // Ads are appended and counts are added, so an exhibitorBrowse of 2 and a payload of 1 make
      // 3. Ads and counts are tested by truthiness: an empty list still ends the chain, a count of
      // 0 passes on to the next hint. The flags are tested with `in`, because false is a value
      // they must be able to take; undefined is stored as false.
      if (payload.ads) guide.ads.push(...payload.ads);
      else if (payload.exhibitorBrowse) guide.exhibitorBrowse += payload.exhibitorBrowse;
      else if (payload.gamificationInfo) guide.gamificationInfo += payload.gamificationInfo;
      else if ('overviewEventCounter' in payload) guide.overviewEventCounter = payload.overviewEventCounter ?? false;
      else if ('communitySuggestion' in payload) guide.communitySuggestion = payload.communitySuggestion ?? false;
      else if ('reactionsPop' in payload) guide.reactionsPop = payload.reactionsPop ?? false;
    },
    /** An event that says nothing about appearance, language or address leaves the user's own as they are. */
    updateSettingsInitInfo(state, {payload}: PayloadAction<SettingsInitInfo>) {
      // `in` tells a missing key from an empty answer: without the key the old options stay, with
      // an undefined value they are emptied. The same holds for the languages below.
      if ('floatingOptions' in payload) state.floatingOptions = payload.floatingOptions ?? [];
      // null, undefined and an empty text all leave the address that is already known.
      if (payload.email) state.qnaEmail = payload.email;
      if (payload.currentLanguage) state.currentLanguage = payload.currentLanguage;
      if ('languages' in payload) state.languages = payload.languages ?? [];
      // A key that is present but undefined clears the version, unlike a missing key.
      if ('version' in payload) state.version = payload.version;
      // 'auto' counts as the event having no wish of its own, so a user's 'dark' survives it; any
      // other value overrides the user's choice.
      if (payload.appearance && payload.appearance !== 'auto') state.appAppearance = payload.appearance;
    },
    setQnaEmail: set('qnaEmail'),
    setSupportUnreadCount: set('supportUnreadCount'),
    setPushPermissionAsked: set('pushPermissionAsked'),
    setScheduleTimezoneEvent: set('scheduleTimezoneEvent'),
    setPrinterSettings(state, {payload}: PayloadAction<Partial<PrinterSettingsRecord>>) {
      // Changes only the settings in the payload; a new port, for example, leaves address and
      // rotation as they are.
      Object.assign(state.printerSettings, payload);
    },
    setSettingsAttendeeCheckin(state, {payload}: PayloadAction<Partial<AttendeeCheckinSettingsRecord> | undefined>) {
      // Object.assign skips an undefined source, so a dispatch without payload changes nothing.
      // The session settings below rely on the same.
      Object.assign(state.attendeeCheckin, payload);
    },
    setSettingsSessionCheckin(state, {payload}: PayloadAction<Partial<SessionCheckinSettingsRecord> | undefined>) {
      Object.assign(state.sessionCheckin, payload);
    },
    updateCurrentLanguage: set('currentLanguage'),
    updateAppAppearance: set('appAppearance'),
    updateReminderList(state, {payload}: PayloadAction<{add?: Record<string, string>; remove?: (string | number)[]}>) {
      // Additions go first, so an id found in both `add` and `remove` ends up removed. Either part
      // may be missing. Object keys are texts, so removing the number 1 deletes the entry "1".
      Object.assign(state.savedReminders, payload.add);
      payload.remove?.forEach(id => delete state.savedReminders[id]);
    },
    updateKioskCheckinUserQueue(state, {payload}: PayloadAction<KioskCheckinQueueRecord | undefined>) {
      // Without a payload the queue loses every entry, whatever its event. With one, a person
      // already in the queue is not added again, so the time of the first check-in stands.
      const queue = state.kioskCheckinUserQueue;
      if (!payload) state.kioskCheckinUserQueue = [];
      else if (!queue.some(({appuserid}) => appuserid === payload.appuserid)) queue.push(payload);
    },
    addToSeenPulse(state, {payload}: PayloadAction<number[]>) {
      // The Set drops duplicates and keeps the order of first sight: [3, 5] with [5, 8, 8] gives
      // [3, 5, 8].
      state.seenPulses = [...new Set([...state.seenPulses, ...payload])];
    },
    toggleMute: set('muteAudio'),
    toggleInteractionSound: set('interactionSound'),
    setProfileOpenedAfterLogin: set('profileOpenedAfterLogin'),
  },
  // The reducer returns a new state built on initialState, so a field added to the state is reset
  // on leaving unless it is also named here.
  extraReducers: builder => {
    builder.addMatcher(
      fulfilled<LeaveOperation>('exitFromEvent'),
      // Check-ins that could not be sent yet wait for the next one of the event's staff.
      ({avaialbleWindowWidth, version, printerSettings, kioskCheckinUserQueue}) => ({
        ...initialState,
        avaialbleWindowWidth,
        version,
        printerSettings,
        kioskCheckinUserQueue,
      }),
    );
  },
});

export const {
  setAppOpened,
  toggleShowOnboarding,
  setAuthRedirectScreen,
  setScheduleView,
  setScheduleHidePastSessions,
  setSpeakerListView,
  setWindowWidth,
  updateUserInteractionGuide,
  updateSettingsInitInfo,
  setQnaEmail,
  setSupportUnreadCount,
  setPushPermissionAsked,
  setScheduleTimezoneEvent,
  setPrinterSettings,
  setSettingsAttendeeCheckin,
  setSettingsSessionCheckin,
  updateCurrentLanguage,
  updateAppAppearance,
  updateReminderList,
  updateKioskCheckinUserQueue,
  addToSeenPulse,
  toggleMute,
  toggleInteractionSound,
  setProfileOpenedAfterLogin,
} = appSettingsSlice.actions;
