import {createSelector} from '@reduxjs/toolkit';

import {Common} from '@/core/common/Common';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {storedFold} from '@/core/storage/folded';
import {keyedSelector, sameEmptyList} from '@/state/keyedSelector';
import {type RootState} from '@/state/store';

const selIds = (state: RootState) => state.appAttendees.ids;
const selEntities = (state: RootState) => state.appAttendees.entities;

export const selAllAttendees = createSelector([selIds, selEntities], (ids, entities) => ids.map(id => entities[id]));

/** Those who take part in networking and don't hide. */
export const selAllVisibleAttendees = createSelector([selAllAttendees], attendees =>
  sameEmptyList(attendees.filter(({isnetworking, isinvisible}) => isnetworking && !isinvisible)),
);

export const selAllVisibleAttendeeIds = createSelector([selAllVisibleAttendees], attendees =>
  sameEmptyList(attendees.map(({appuserid}) => appuserid)),
);

export const selAttendeeById = (appuserid: number | null | undefined) => (state: RootState) =>
  appuserid ? (selEntities(state)[appuserid] as AttendeeRecord | undefined) : undefined;

/** In the order of the directory. */
export const selAttendeesWithIds = keyedSelector(
  (state, _args: {ids: number[]}) => [selAllAttendees(state)],
  ([attendees], {ids}): AttendeeRecord[] => {
    const wanted = new Set(ids);
    return attendees.filter(({appuserid}) => wanted.has(appuserid));
  },
);

type TextField = {
  [Field in keyof AttendeeRecord]-?: AttendeeRecord[Field] extends string | undefined ? Field : never;
}[keyof AttendeeRecord];

type AttendeeSearch = {
  /** A text is read as the source of a pattern. */
  text: RegExp | string;
  keys: readonly TextField[];
  /** Tried on the stored address, whose letters are shifted. */
  email?: RegExp | ((stored: string) => boolean);
  /** Where to search; by default among all visible attendees. */
  ids?: number[];
  /** These are left out. Every match is added, so that several searches can fill one set. */
  excludeIds?: Set<number>;
  limit?: number;
};

/** A test of its own: a pattern that finds every match would go on where its last match ended. */
function tester(pattern: RegExp | string): (text: string) => boolean {
  if (typeof pattern !== 'string') {
    const once = new RegExp(pattern.source, pattern.flags.replace(/[gy]/g, ''));
    return text => once.test(text);
  }
  try {
    return tester(new RegExp(pattern));
  } catch {
    return text => text.includes(pattern);
  }
}

export function selFilteredAttendeeIds(state: RootState, search: AttendeeSearch): number[] {
  const {text, keys, email, ids = selAllVisibleAttendeeIds(state), excludeIds, limit = Infinity} = search;
  if (text === '') return ids;
  const entities = selEntities(state);
  const isTextMatch = tester(text);
  // A name is also found as it is written without accents.
  const isNameMatch = (name: string) => {
    const plain = storedFold(name);
    return isTextMatch(name) || (plain !== null && isTextMatch(plain));
  };
  const isEmailMatch = email && (typeof email === 'function' ? email : tester(email));
  const matches: number[] = [];
  for (const id of ids) {
    if (matches.length >= limit) break;
    const attendee = entities[id] as AttendeeRecord | undefined;
    if (!attendee || excludeIds?.has(id)) continue;
    const isMatch =
      keys.some(key => attendee[key] && isNameMatch(attendee[key])) ||
      (isEmailMatch && attendee.email && isEmailMatch(attendee.email));
    if (!isMatch) continue;
    matches.push(id);
    excludeIds?.add(id);
  }
  return matches;
}

const NEARBY_LIMIT = 100;

/** The nearest hundred of these attendees, and the distance in metres of each that has told a position. */
export function selNearbyAttendees(
  state: RootState,
  {ids, latitude, longitude}: {ids: number[]; latitude: number; longitude: number},
): {ids: number[]; values: Record<string, number>} {
  const entities = selEntities(state);
  const values: Record<string, number> = {};
  for (const id of ids) {
    const location = entities[id]?.location;
    const distance = location ? Common.haversineDistance(latitude, longitude, location) : NaN;
    if (!Number.isNaN(distance)) values[id] = distance;
  }
  const nearest = Object.keys(values)
    .map(Number)
    .sort((a, b) => values[a] - values[b] || a - b);
  return {ids: nearest.slice(0, NEARBY_LIMIT), values};
}
