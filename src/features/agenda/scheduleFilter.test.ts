/*
 * Builds a two-day schedule, derives the filter groups from it once, and checks which sessions
 * remain for various choices. The helpers choose and left turn option names into a filter and its
 * result into short texts.
 */
import {type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {filterSchedule, scheduleFilterGroups} from './scheduleFilter';

/**
 * Two interests share the name Rope, and id 2 is also a digit of 12, so matching by name or by
 * part of the text would show.
 */
const interests = [
  {interestid: 2, interest: 'Rope'},
  {interestid: 12, interest: 'Tar'},
  {interestid: 40, interest: 'Rope'},
];

const session = (sessionid: number, more: Partial<SessionRecord> = {}) => ({sessionid, ...more}) as SessionRecord;

/**
 * Tracks keep the order in which they are written, and their index becomes their id.
 */
const day = (scheduledate: string, tracks: Record<string, SessionRecord[]>): ScheduleDayRecord => ({
  scheduledateid: 1,
  scheduledate,
  tracks: Object.entries(tracks).map(([trackname, sessions], scheduletrackid) => ({
    scheduletrackid,
    trackname,
    sessions,
  })),
});

const days = [
  day('2030-05-14', {
    All: [session(1, {location: 'Attic', tags: '40'})],
    Hall: [session(2, {tags: '12,40'}), session(3, {location: 'Quay'})],
    Shed: [session(4, {location: 'Quay', tags: '2'}), session(5)],
    '##NOTRACK##': [session(6, {location: 'Gate', tags: ''})],
  }),
  day('2030-05-15', {Hall: [session(7)]}),
];
const groups = scheduleFilterGroups(days, interests, false);

/** The filter with these options chosen. */
const choose = (...names: string[]) =>
  groups.map(group => ({
    ...group,
    data: group.data.map(option => ({...option, selected: names.includes(option.key)})),
  }));

/**
 * The count comes first, then one array per day. A track kept without sessions reads "All ", with
 * nothing after the space.
 */
const left = (names: string[]) => {
  const filtered = filterSchedule(days, choose(...names), interests);
  const texts = filtered.days.map(({tracks}) =>
    tracks.map(({trackname, sessions}) => `${trackname} ${sessions.map(({sessionid}) => sessionid).join()}`),
  );
  return [filtered.count, ...texts];
};

// Attic is missing from the venues because only a session of All is held there.
it('offers what the sessions carry, but neither the joined track nor the missing one', () => {
  expect(groups.map(({title, data}) => [title, ...data.map(({key}) => key)])).toEqual([
    ['Tracks', 'Hall', 'Shed'],
    ['Tags', 'Tar', 'Rope'],
    ['Venue', 'Quay', 'Gate'],
  ]);
  expect(scheduleFilterGroups(days, interests, true)[0].title).toBe('Rooms');
});

// Rope stands for id 2: session 4 stays, while session 2 with "12,40" and session 1 with "40" go.
// Hall with Quay keeps all of Hall and adds session 4 from Shed.
it.each([
  ['a track whole, without the others', ['Shed'], [1, ['All ', 'Shed 4,5'], []]],
  ['a track and what is held at a venue elsewhere', ['Hall', 'Quay'], [2, ['All ', 'Hall 2,3', 'Shed 4'], ['Hall 7']]],
  ['a tag by its whole id, and by the first of two of that name', ['Rope'], [1, ['All ', 'Shed 4'], []]],
  ['one of several tags', ['Tar'], [1, ['All ', 'Hall 2'], []]],
])('leaves %s', (_case, names, expected) => expect(left(names)).toEqual(expected));

// With undefined groups the very same array comes back, not a copy, which toBe checks.
it('hands the schedule itself on while nothing is chosen', () => {
  expect(filterSchedule(days, choose(), interests)).toEqual({days, count: 0});
  expect(filterSchedule(days, undefined, interests).days).toBe(days);
});
