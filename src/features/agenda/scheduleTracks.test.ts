/*
 * Checks how a day's tracks turn into the rows, headings and titles of a pager, and how a track
 * index carries over between views. The two builders below make records with just the fields that
 * these functions read; a day takes its track order and track ids from the key order of the object
 * passed in.
 */
import {type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {pageRows, trackAfterChange, tracksInView, trackTitle} from './scheduleTracks';

/**
 * A session lasts 30 seconds here, so '09:00' runs from 09:00:00 to 09:00:30.
 */
const session = (sessionid: number, clock: string) =>
  ({sessionid, starttime: `2030-05-14 ${clock}:00`, endtime_gmt: `2030-05-14 ${clock}:30`}) as SessionRecord;

const day = (tracks: Record<string, SessionRecord[]>): ScheduleDayRecord => ({
  scheduledateid: 1,
  scheduledate: '2030-05-14',
  tracks: Object.entries(tracks).map(([trackname, sessions], index) => ({
    scheduletrackid: index + 1,
    trackname,
    sessions,
  })),
});

const withAll = day({All: [], Hall: [session(1, '11:00'), session(2, '09:00')], Shed: [session(3, '09:00')]});
const rowsOf = (record: ScheduleDayRecord, page: number) =>
  pageRows(record.tracks, page).map(row => (row.kind === 'heading' ? row.trackname : row.session.sessionid));

it('joins all tracks on the first of several pages, each under its name', () => {
  // The empty 'All' entry gets no heading on the joined page, and pages 1 and 2 show a single
  // track without one.
  expect([0, 1, 2].map(page => rowsOf(withAll, page))).toEqual([['Hall', 1, 2, 'Shed', 3], [1, 2], [3]]);
  expect(rowsOf(day({All: [session(4, '08:00')], Hall: [session(5, '09:00')]}), 0)).toEqual(['All', 4, 'Hall', 5]);
  // A lone track is not joined, so it has no heading either.
  expect(rowsOf(day({Hall: [session(6, '09:00')]}), 0)).toEqual([6]);
});

it('names also the tracks that have no name', () => {
  expect(['Hall', 'All', '##NOTRACK##', null].map(trackTitle)).toEqual(['Hall', 'All', 'Sessions', 'Sessions']);
});

it('gives a session in two tracks two rows of its own', () => {
  const twice = day({Hall: [session(1, '09:00')], Shed: [session(1, '09:00')]});
  // Two headings and the rows 1/0 and 1/1 make four keys; a key from the session id alone would
  // leave three.
  expect(new Set(pageRows(twice.tracks, 0).map(({key}) => key)).size).toBe(4);
});

it('merges the tracks by time, without what has ended', () => {
  const ids = (since?: number) => tracksInView(withAll, 'time', since)[0].sessions.map(({sessionid}) => sessionid);
  // Sessions 2 and 3 start together and keep the order of their tracks.
  expect(ids()).toEqual([2, 3, 1]);
  // Months count from 0, so 4 is May. This moment is the very end of sessions 2 and 3, which
  // already counts as ended.
  expect(ids(Date.UTC(2030, 4, 14, 9, 0, 30))).toEqual([1]);
  expect(tracksInView(undefined, 'time')).toEqual([]);
});

it('stays on the same track when the calendar comes and goes', () => {
  const tracks = tracksInView(withAll, 'calendar').map(({trackname}) => trackname);
  expect(tracks).toEqual(['Hall', 'Shed']);
  // Shed is at index 2 behind 'All' and 'Hall', and at 1 once 'All' is gone.
  expect(trackAfterChange(2, withAll, 'grid', 'calendar')).toBe(1);
  expect(trackAfterChange(1, withAll, 'calendar', 'grid')).toBe(2);
  // The list by time, which joins all tracks, may come in between.
  for (const from of ['grid', 'time'] as const) {
    expect(trackAfterChange(1, day({Hall: [], Shed: []}), from, 'calendar')).toBe(1);
  }
  expect(trackAfterChange(0, withAll, 'calendar', 'time')).toBe(0);
});
