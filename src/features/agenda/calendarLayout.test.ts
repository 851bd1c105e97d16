/*
 * Checks how calendarLayout turns session times into columns, point sizes and the choice of a
 * day's sessions. Spans such as "09:00/10:00" become records whose ids are their positions, so the
 * tests can name a session by its index. The expected numbers follow from 12 seconds a point,
 * half-hour steps and columns 250 points wide.
 */
import {type SessionRecord} from '@/core/records/contentRecords';
import {calendarGrid, getPositionOfSessions, sessionsOfDay} from './calendarLayout';

/**
 * Up to five characters count as a clock on the test day, so "soon" becomes "2030-05-14 soon:00",
 * still no time.
 */
const time = (clock: string) => (clock.length > 5 ? clock : `2030-05-14 ${clock}:00`);

/** "9:00-10:00" */
const sessions = (...spans: string[]) =>
  spans.map((span, sessionid) => {
    const [start, end] = span.split('/').map(time);
    return {sessionid, starttime_gmt: start, endtime_gmt: end} as SessionRecord;
  });

// Order matters: 09:35/10:00 placed last finds columns 0 and 1 taken and goes to 2, but placed
// before 09:45/10:15 it gets 0.
it.each([
  ['a session from column to column', ['09:00/10:00', '09:30/10:30', '10:00/11:00'], [0, 1, 0]],
  ['three at once', ['09:00/10:00', '09:15/09:45', '09:30/10:30'], [0, 1, 2]],
  ['by their order', ['09:00/09:30', '09:15/09:45', '09:45/10:15', '09:35/10:00'], [0, 1, 0, 2]],
  ['the same in another order', ['09:00/09:30', '09:15/09:45', '09:35/10:00', '09:45/10:15'], [0, 1, 0, 1]],
  ['a long one beside those before it', ['09:00/09:30', '09:30/10:00', '09:00/10:00'], [0, 0, 1]],
  ['a moment beside what ends then', ['09:00/10:00', '10:00/10:00'], [0, 1]],
])('places %s', (_case, spans, columns) => {
  const placed = getPositionOfSessions(sessions(...spans), 0);
  expect(placed.map(({layout}) => layout.left / 250)).toEqual(columns);
});

// 09:10 to 09:50 widens to 09:00 to 10:00: 3600 / 12 = 300 high, with the session 600 / 12 = 50
// down.
it('begins and ends the grid on half hours', () => {
  const grid = calendarGrid(sessions('09:10/09:50'));
  expect(grid).toMatchObject({height: 300, width: 320, placed: [{layout: {top: 50, height: 200}}]});
  expect(grid.lines).toHaveLength(3);
  expect(calendarGrid(sessions('09:30/10:00', '10:00/11:00'))).toMatchObject({height: 450});
});

it('leaves out what no day can hold', () => {
  const odd = sessions(
    '09:00/10:00',
    'soon/10:00',
    '09:00/2130-05-14 10:00:00',
    '11:00/10:00',
    '23:30/2030-05-15 01:00:00',
  );
  expect(sessionsOfDay(odd, '2030-05-14').map(({sessionid}) => sessionid)).toEqual([0, 4]);
});
