/*
 * Holds everything known about the user: the session, the record, and lists such as bookmarks,
 * notes, meetings and scans. Data arrives in three ways: actions for single changes,
 * updateUserInitInfo for the bundle from event set-up or a status check, and matchers for finished
 * sign-ins and fetches. User records all pass through applyUserInfo, which also decides whether
 * somebody is signed in. Logging out removes only the user, while leaving the event resets the
 * whole slice.
 */
import {createSlice, isAnyOf, type PayloadAction} from '@reduxjs/toolkit';

import {parseJson} from '@/core/common/parseJson';
import {type GamificationLogRecord} from '@/core/records/contentRecords';
import {type UserAccessRecord} from '@/core/records/eventRecords';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {
  type ActivityRecord,
  type BookmarkRecord,
  type ItineraryItemRecord,
  type MeetingRecord,
  type NoteContent,
  type NoteRecord,
  type NotificationRecord,
  type RsvpStatusRecord,
  type ScanDataRecord,
  type SuggestedContactRecord,
  type UserQRSetRecord,
  type UserRecord,
  type UserScanRecord,
} from '@/core/records/userRecords';
import type * as thunks from '@/state/appUser/appUserThunks';
import {
  type loginUserWithEmail,
  type loginUserWithPassword,
  type loginUserWithSSO,
  type loginUserWithToken,
  type refreshToken,
  type switchUserToEvent,
} from '@/state/appUser/signInOperations';
import {withKinds} from '@/state/appUser/withKinds';
import {type LeaveOperation} from '@/state/exit/exitFromEvent';
import {fieldSetter} from '@/state/fieldSetter';
import {fulfilled, pending, rejected} from '@/state/outcomes';
import {type SetUpPart, takeOver} from '@/state/takeOver';

export type AppUserState = {
  isLoggedIn: boolean;
  refreshingToken: boolean;
  /** Unix seconds of the last successful renewal of the session. */
  refreshTokenTimestamp: number;
  /**
   * Can be present while nobody is signed in, since a record without a session token is kept as
   * well.
   */
  userInfo?: UserRecord;
  /** Present while sign-in waits for the passcode. */
  emailToken?: string;
  /** Absent: the user may do everything. */
  userAccess?: UserAccessRecord;
  bookmarks: BookmarkRecord[];
  notes: NoteRecord[];
  suggestedContacts: SuggestedContactRecord[];
  notifications: NotificationRecord[];
  gamificationLogs: GamificationLogRecord[];
  eventCount: number;
  scanData: ScanDataRecord;
  meetings: MeetingRecord[];
  /** By session id. */
  myRsvps: Record<string, RsvpStatusRecord>;
  activities: ActivityRecord[];
  itinerary: ItineraryItemRecord[];
  volunteerLeadForm?: FormFieldRecord[];
  allQrs?: UserQRSetRecord;
};

/** What a sign-in ends with: the token of the passcode step, or the signed-in user. */
export type SignInResult = {emailToken: string} | UserRecord;

/**
 * Whole seconds, rounded down: 1999 milliseconds give 1.
 */
const unixTime = () => Math.floor(Date.now() / 1000);

/**
 * `table` tells which list the lead is in and what `id` means: the scan's own `id` for
 * 'userscans', the `leadid` for 'external_leads'.
 */
type LeadChange = {
  table: 'userscans' | 'external_leads';
  id: number;
  response_lead?: string | null;
  leadinfo?: string;
};

/**
 * The timestamp is taken once, when the module loads, so a reset brings back that moment and not
 * the time of the reset.
 */
const initialState: AppUserState = {
  isLoggedIn: false,
  refreshingToken: false,
  refreshTokenTimestamp: unixTime(),
  bookmarks: [],
  notes: [],
  suggestedContacts: [],
  notifications: [],
  gamificationLogs: [],
  eventCount: 0,
  scanData: {scans: [], volunteers: [], externalleads: []},
  meetings: [],
  myRsvps: {},
  activities: [],
  itinerary: [],
};

/**
 * From the back end's names to the fields here. Two names lead to myRsvps, and the one with the
 * status has to win when both arrive, which a test checks. `satisfies` rejects a target that is
 * not a field of the state, while `as const` keeps the exact names for UserInitInfo.
 */
const INIT_FIELDS = {
  bookmarks: 'bookmarks',
  notes: 'notes',
  notifications: 'notifications',
  gamification_log: 'gamificationLogs',
  event_count: 'eventCount',
  my_rsvps: 'myRsvps',
  my_rsvps_with_status: 'myRsvps',
  user_access: 'userAccess',
} as const satisfies Record<string, keyof AppUserState>;

/** The user's part of what event set-up and the status check answer. */
export type UserInitInfo = SetUpPart<AppUserState, typeof INIT_FIELDS> & {
  myscans?: UserScanRecord[];
  user_info?: Partial<UserRecord>;
};

/** Somebody was signed in, or has still to enter the passcode. */
export const signInAnswers = isAnyOf(
  fulfilled<typeof loginUserWithEmail>('appUser/loginUserWithEmail'),
  fulfilled<typeof loginUserWithPassword>('appUser/loginUserWithPassword'),
  fulfilled<typeof loginUserWithToken>('appUser/loginUserWithToken'),
  fulfilled<typeof loginUserWithSSO>('appUser/loginUserWithSSO'),
  fulfilled<typeof switchUserToEvent>('appUser/switchUserToEvent'),
);

type Thunks = typeof thunks;

/**
 * Relies on each thunk being exported under the last part of its action name: fetchBookmarks has
 * to be created as 'appUser/fetchBookmarks'. A name that the thunks module does not export fails
 * to compile.
 */
const fetched = <Name extends keyof Thunks>(name: Name) => fulfilled<Thunks[Name]>(`appUser/${name}`);

/**
 * Merges the payload into the record, so fields it does not name stay. Without a payload the
 * record is kept, but the user no longer counts as signed in.
 */
function applyUserInfo(state: AppUserState, payload?: Partial<UserRecord> | null): void {
  if (payload) {
    Object.assign((state.userInfo ??= {} as UserRecord), payload);
  }
  const {userInfo} = state;
  // The token is read from the merged record, not from the payload, so an update that leaves it
  // out does not end the session.
  state.isLoggedIn = Boolean(payload && userInfo?.session_token);
  // Only a missing first name is filled in; an empty text is left alone. 'Ada King Lovelace' gives
  // Ada and King, and a single word leaves the last name undefined.
  if (state.isLoggedIn && userInfo && userInfo.firstname == null && userInfo.username) {
    [userInfo.firstname, userInfo.lastname] = userInfo.username.split(' ');
  }
}

function finishSignIn(state: AppUserState, result: SignInResult): void {
  // The passcode step brings only a token, so the user and the sign-in state stay untouched until
  // the passcode is accepted.
  if ('emailToken' in result) {
    state.emailToken = result.emailToken;
    return;
  }
  // Sign-in is complete, and a token left here would still say that a passcode is awaited.
  delete state.emailToken;
  applyUserInfo(state, result);
}

const set = fieldSetter<AppUserState>();

export const appUserSlice = createSlice({
  name: 'appUser',
  initialState,
  reducers: {
    updateCurrentUserInfo(state, {payload}: PayloadAction<Partial<UserRecord> | undefined>) {
      applyUserInfo(state, payload);
    },
    updateUserInitInfo(state, {payload}: PayloadAction<UserInitInfo>) {
      takeOver<AppUserState>(state, payload, INIT_FIELDS, initialState);
      // Has to follow takeOver, which handles `notifications` too: the list with kinds must be the
      // one that stays.
      if (payload.notifications) state.notifications = withKinds(payload.notifications);
      // Asks whether the key is there, not whether it has a value: a named but empty `myscans`
      // clears the scans, a missing one leaves them. Volunteers and external leads are kept either
      // way.
      if ('myscans' in payload) {
        state.scanData = {...initialState.scanData, ...state.scanData, scans: payload.myscans ?? []};
      }
      // Runs even when `user_info` is missing, and the user then counts as signed out.
      applyUserInfo(state, payload.user_info);
    },
    updateUserShowQR(state, {payload}: PayloadAction<0 | 1>) {
      if (state.userInfo) state.userInfo.show_qr = payload;
    },
    clearEmailToken(state) {
      delete state.emailToken;
    },
    updateGamificationLogs(state, {payload}: PayloadAction<GamificationLogRecord>) {
      // Keeps one log per challenge. A newer one takes the old one's place in the list, and
      // nothing is added up: 9 points followed by 5 leave 5.
      const index = state.gamificationLogs.findIndex(({challengeid}) => challengeid === payload.challengeid);
      if (index < 0) state.gamificationLogs.push(payload);
      else state.gamificationLogs[index] = payload;
    },
    addToMyScans(state, {payload}: PayloadAction<UserScanRecord | undefined>) {
      // The scan goes to the end, and selScannedEntry takes the first match, so an earlier scan of
      // the same person is still the one it returns.
      if (payload) state.scanData.scans.push(payload);
    },
    /** Takes over what the back end has of a lead since the last loading. */
    updateLead(state, {payload}: PayloadAction<LeadChange>) {
      // `table` and `id` are split off because they only address the lead and must not be written
      // into it. A `response_lead` of null is copied like any other value.
      const {table, id, ...changes} = payload;
      const {scans, externalleads} = state.scanData;
      const lead =
        table === 'userscans' ? scans.find(scan => scan.id === id) : externalleads.find(({leadid}) => leadid === id);
      // `lead` is part of the draft state, so assigning to it is the update. An id that is not in
      // the list changes nothing.
      if (lead) Object.assign(lead, changes);
    },
    /** Takes over what was saved of a note. */
    changeNote(state, {payload}: PayloadAction<Partial<NoteContent> & {id: number}>) {
      const note = state.notes.find(({id}) => id === payload.id);
      if (note) Object.assign(note, payload);
    },
    updateMyRsvps: set('myRsvps'),
    updateMyItinerary: set('itinerary'),
    updateAllQrs: set('allQrs'),
    /** Takes over what became of a meeting. */
    changeMeeting(state, {payload}: PayloadAction<MeetingRecord>) {
      // A changed meeting moves to the end: after a change of 2, the ids 1, 2, 3 become 1, 3, 2. A
      // cancelled one disappears, and an unknown one is added unless it is cancelled.
      const others = state.meetings.filter(({id}) => id !== payload.id);
      state.meetings = payload.status === 'cancelled' ? others : [...others, payload];
    },
    // Bookmarks, notes, scans and the other lists stay; they go when the event is left.
    logout(state) {
      state.isLoggedIn = false;
      delete state.userInfo;
      delete state.emailToken;
    },
  },
  extraReducers: builder => {
    builder
      .addMatcher(fulfilled<LeaveOperation>('exitFromEvent'), () => initialState)
      .addMatcher(pending<typeof refreshToken>('appUser/refreshToken'), state => {
        // Set here and cleared on both outcomes below; if either were missed, the state would show
        // a renewal that never ends.
        state.refreshingToken = true;
      })
      .addMatcher(fulfilled<typeof refreshToken>('appUser/refreshToken'), (state, {payload}) => {
        state.refreshingToken = false;
        state.refreshTokenTimestamp = unixTime();
        // The payload is the new token itself. The user may have logged out while the request ran,
        // and then there is no record to write it to.
        if (state.userInfo) state.userInfo.session_token = payload;
      })
      .addMatcher(rejected<typeof refreshToken>('appUser/refreshToken'), state => {
        state.refreshingToken = false;
      })
      .addMatcher(signInAnswers, (state, {payload}) => finishSignIn(state, payload))
      .addMatcher(fetched('fetchLeadForm'), (state, {payload}) => {
        // The form arrives as JSON text. If it cannot be read the result is undefined, which also
        // removes the form loaded before.
        state.volunteerLeadForm = parseJson<FormFieldRecord[]>(payload);
      })
      .addMatcher(fetched('fetchBookmarks'), set('bookmarks'))
      .addMatcher(fetched('fetchUserNotes'), set('notes'))
      .addMatcher(fetched('fetchSuggestedContacts'), set('suggestedContacts'))
      .addMatcher(fetched('fetchUserNotifications'), set('notifications'))
      .addMatcher(fetched('fetchMyMeetings'), set('meetings'))
      .addMatcher(fetched('fetchMyActivities'), set('activities'))
      .addMatcher(fetched('fetchMyRSVPs'), set('myRsvps'))
      .addMatcher(fetched('fetchGamificationLogs'), set('gamificationLogs'))
      .addMatcher(fetched('fetchMyScans'), set('scanData'));
  },
});

export const {
  updateCurrentUserInfo,
  updateUserInitInfo,
  updateUserShowQR,
  clearEmailToken,
  updateGamificationLogs,
  addToMyScans,
  updateLead,
  changeNote,
  updateMyRsvps,
  updateMyItinerary,
  updateAllQrs,
  changeMeeting,
  logout,
} = appUserSlice.actions;
