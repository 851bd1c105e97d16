import {createAction, type UnknownAction} from '@reduxjs/toolkit';

import {Common} from '@/core/common/Common';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {type fetchAttendeesList} from '@/state/appAttendees/appAttendeesThunks';
import {type LeaveOperation} from '@/state/exit/exitFromEvent';
import {fulfilled, pending, rejected} from '@/state/outcomes';

export type AppAttendeesState = {
  /** The order of the directory. */
  ids: number[];
  entities: Record<string, AttendeeRecord>;
  /** Later syncs ask for what has changed since. UTC, "YYYY-MM-DD HH:mm:ss". */
  updatedon: string;
  loading: boolean;
};

export type AttendeesSync = {
  data: AttendeeRecord[];
  /** The rows are the whole directory. */
  force: boolean;
  /** When the request was sent, by the server's clock. */
  updatedon?: string;
};

/** The watermark of a directory that was never fetched. */
export const NEVER_SYNCED = '2010-01-01 00:00:00';

const initialState: AppAttendeesState = {ids: [], entities: {}, updatedon: NEVER_SYNCED, loading: false};

const PROFILE_FIELDS = [
  'appuserid',
  'username',
  'firstname',
  'lastname',
  'isnetworking',
  'jobtitle',
  'profileurl',
  'coverimage',
  'institution',
  'usercategory',
  'frameurl',
  'videourl',
  'audiourl',
  'ismeetingavailable',
  'email',
  'isinvisible',
] as const satisfies (keyof AttendeeRecord)[];

type AttendeeInfo = Partial<Record<(typeof PROFILE_FIELDS)[number], unknown>>;

const setAttendeeLoading = createAction<boolean>('appAttendees/setAttendeeLoading');
/** Without `info` the attendee leaves the directory. */
const updateAttendee = createAction<{appuserid: number; info?: AttendeeInfo | null}>('appAttendees/updateAttendee');
/** The directory of the last run. */
const restoreDirectory = createAction<AppAttendeesState>('appAttendees/restoreDirectory');

const hasLeft = fulfilled<LeaveOperation>('exitFromEvent');
const syncStarts = pending<typeof fetchAttendeesList>('appAttendees/fetchAttendeesList');
const syncAnswers = fulfilled<typeof fetchAttendeesList>('appAttendees/fetchAttendeesList');
const syncFails = rejected<typeof fetchAttendeesList>('appAttendees/fetchAttendeesList');

type Directory = Pick<AppAttendeesState, 'ids' | 'entities'>;

function withAttendees({ids, entities}: Directory, rows: AttendeeRecord[]): Directory {
  if (!rows.length) return {ids, entities};
  const next = {...entities};
  const added: number[] = [];
  for (const row of rows) {
    if (!next[row.appuserid]) added.push(row.appuserid);
    next[row.appuserid] = row;
  }
  // The list of ids stays the same object while nobody is new: lists are then not drawn again.
  return {ids: added.length ? [...ids, ...added] : ids, entities: next};
}

function withProfile(state: AppAttendeesState, appuserid: number, info: AttendeeInfo): AppAttendeesState {
  const known = state.entities[appuserid];
  const fields = PROFILE_FIELDS.filter(field => field in info && !(known && field === 'isinvisible'));
  if (known && fields.every(field => known[field] === info[field])) return state;
  const profile = Object.fromEntries(fields.map(field => [field, info[field]]));
  return {...state, ...withAttendees(state, [{...known, ...profile, appuserid} as AttendeeRecord])};
}

function withoutAttendee(state: AppAttendeesState, appuserid: number): AppAttendeesState {
  if (!state.entities[appuserid]) return state;
  const {[appuserid]: _removed, ...entities} = state.entities;
  return {...state, ids: state.ids.filter(id => id !== appuserid), entities};
}

/**
 * Written by hand: the toolkit's reducers would wrap and freeze each of ten thousand rows, which takes longer
 * than fetching them.
 */
function reducer(state: AppAttendeesState = initialState, action: UnknownAction): AppAttendeesState {
  if (hasLeft(action)) return initialState;
  if (setAttendeeLoading.match(action)) return {...state, loading: action.payload};
  if (restoreDirectory.match(action)) {
    // Who was asked for meanwhile is known better by now, and a sync since then has brought everybody.
    if (state.updatedon !== NEVER_SYNCED) return state;
    const known = state.ids.map(id => state.entities[id]);
    return {...action.payload, ...withAttendees(action.payload, known), loading: state.loading};
  }
  if (syncStarts(action)) return {...state, loading: true};
  if (syncFails(action)) return {...state, loading: false};
  if (syncAnswers(action)) {
    const {data, force, updatedon = Common.toMySqlDateTime()} = action.payload;
    return {...withAttendees(force ? initialState : state, data), updatedon, loading: false};
  }
  if (updateAttendee.match(action)) {
    const {appuserid, info} = action.payload;
    return info ? withProfile(state, appuserid, info) : withoutAttendee(state, appuserid);
  }
  return state;
}

export const appAttendeesSlice = {
  name: 'appAttendees',
  reducer,
  getInitialState: () => initialState,
  actions: {setAttendeeLoading, updateAttendee},
};

export {restoreDirectory, setAttendeeLoading, updateAttendee};
