/*
 * Fixes the clock at one moment of a single day and checks which session ids come out, and in what
 * order. Sessions are built from whole hours, and every array handed to the schedule helper
 * becomes a day with one track.
 */
import {type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {upcomingSessions} from './upcomingSessions';

/** A session of the day on which the test plays, from one hour to another. */
const session = (sessionid: number, from: number, till: number) => {
  // The hour is padded to two digits because the code under test compares these times as text,
  // where "9" would sort after "10".
  const time = (hour: number) => `2030-06-03 ${String(hour).padStart(2, '0')}:00:00`;
  return {sessionid, starttime_gmt: time(from), endtime_gmt: time(till)} as SessionRecord;
};

const morning = session(1, 7, 9);
const running = session(2, 9, 11);
const noon = session(3, 12, 13);
const tea = session(4, 15, 16);
const late = session(5, 20, 22);
const early = session(6, 11, 12);
const night = session(7, 22, 23);

const schedule = (...tracks: SessionRecord[][]): ScheduleDayRecord[] =>
  tracks.map((sessions, scheduletrackid) => ({
    scheduledateid: scheduletrackid,
    scheduledate: '2030-06-03',
    tracks: [{scheduletrackid, trackname: `${scheduletrackid}`, sessions}],
  }));

/**
 * Ids double as hours: session 4 lasts from 4 to 5, so all four are over by 10.
 */
const past = [1, 2, 3, 4].map(id => session(id, id, id + 1));

// Months count from 0 here, so 5 is June. At 10 o'clock session 2, from 9 to 11, is the one
// running.
beforeEach(() => jest.useFakeTimers({now: Date.UTC(2030, 5, 3, 10)}));
afterEach(() => jest.useRealTimers());

// In the last case the first track gives three sessions, too few, so the second is added: 1, 2, 3,
// 2, 3, 4 becomes 1, 2, 3, 4 without the repeats.
it.each<[string, ScheduleDayRecord[], boolean, number[]]>([
  ['what is on before what comes', schedule([morning, late, noon], [running, tea]), false, [2, 5, 3, 4]],
  ['all by time where the schedule is', schedule([late, noon], [running, early]), true, [2, 6, 3, 5]],
  ['a session of several tracks once', schedule([noon, tea], [tea, noon, late]), false, [3, 4, 5]],
  ['five at most', schedule([noon, tea, late, early, night, running]), false, [2, 3, 4, 5, 6]],
  ['the first tracks once all is over', schedule(past.slice(0, 3), past.slice(1), [morning]), false, [1, 2, 3, 4]],
])('shows %s', (_case, days, isByTime, expected) => {
  expect(upcomingSessions(days, isByTime).map(({sessionid}) => sessionid)).toEqual(expected);
});
