/*
 * Checks reading and writing of times against a clock that stands still. Results that depend on
 * the zone or clock format of the device are compared with what dayjs or dateInTimezone gives
 * there, or matched by a pattern for both clocks. The language is shared state, so a test that
 * changes it has to set English again.
 */
import {setLanguageContent} from '@/core/language/LanguageText';
import {
  convertCustomMinutesIntoTime,
  convertTimeIntoCustomMinutes,
  dateInTimezone,
  dayOfSessionIfNotSame,
  getTimeInWords,
  getTimezoneOffset,
  getTimezoneShortName,
  isSessionLive,
  timeInAgo,
  toLocalDateTime,
  toMySqlDateTime,
} from './dates';
import {dayjs} from './dayjs';

/**
 * Months count from 0, so 4 is May.
 */
const now = Date.UTC(2030, 4, 14, 9, 30);
const HOUR = 3600;

beforeEach(() => jest.useFakeTimers({now}));
afterEach(() => jest.useRealTimers());

// The limits lie in hours before minutes: exactly one hour isn't more than one, so it still reads
// "60 minutes ago". Counts are rounded, so 90 seconds make 1.5 and read as 2 minutes. Times ahead
// fall under the five seconds of "just now".
it.each([
  [-60, 'just now'],
  [3, 'just now'],
  [30, '30 seconds ago'],
  [61, '1 minute ago'],
  [90, '2 minutes ago'],
  [HOUR, '60 minutes ago'],
  [1.4 * HOUR, '1 hour ago'],
  [1.6 * HOUR, '2 hours ago'],
  [3 * HOUR, '3 hours ago'],
  [30 * HOUR, 'Yesterday'],
  [50 * HOUR, dayjs(now - 50 * HOUR * 1000).format('MMM D, YYYY h:mm A')],
])('tells the age of %d seconds', (age, expected) => expect(timeInAgo(dayjs(now - age * 1000))).toBe(expected));

// The blank belongs to the hours, so it stays even when no minutes follow.
it.each([
  [0, ''],
  [45, '45 minutes'],
  [60, '1 hour '],
  [65, '1 hour 5 minutes'],
  [120, '2 hours '],
  [125, '2 hours 5 minutes'],
])('puts %d minutes into words', (minutes, expected) => expect(getTimeInWords(minutes)).toBe(expected));

// "ago" wins over a zone, and a zone or "LT" wins over any other format.
it('writes times for the user in the order of the wishes', () => {
  const instant = '2030-05-14 09:30:00';
  expect(toLocalDateTime(instant, 'ago', 0, 'Asia/Tokyo')).toBe('just now');
  expect(toLocalDateTime(instant, 'LT', 0, 'Asia/Tokyo')).toBe(dateInTimezone(now, 'Asia/Tokyo'));
  expect(toLocalDateTime(instant, 'LT')).toBe(dateInTimezone(now));
  expect(toLocalDateTime(instant, 'DD HH:mm', 1)).toBe(dayjs(now).add(1, 'day').format('DD HH:mm'));
  // A text read as local time comes back unchanged in whatever zone the test runs.
  expect(toLocalDateTime('2030-05-14 09:00:00', 'HH:mm', 0, undefined, true)).toBe('09:00');
});

// French has no words for the two halves of the day, so its own 24-hour form replaces the "hh:mm
// a" that was asked for.
it.each([
  ['en', ['11:59 am', '12:05 pm', '02:05 pm']],
  ['fr', ['11:59', '12:05', '14:05']],
  ['ar', ['11:59 ص', '12:05 م', '02:05 م']],
])('writes the time of day in %s as people do there', (language, expected) => {
  setLanguageContent(language);
  const times = ['11:59', '12:05', '14:05'];
  expect(times.map(time => toLocalDateTime(`2030-05-14 ${time}:00`, 'hh:mm a', 0, undefined, true))).toEqual(expected);
  // The month name "14 May" expected further down needs English.
  setLanguageContent('en');
});

it('survives zones and dates that nobody knows', () => {
  expect(dateInTimezone(now, 'Asia/Tokyo')).toMatch(/^(06:30 PM|18:30)$/);
  expect(dateInTimezone(now, 'Mars/Crater')).toBe(dateInTimezone(now));
  // Subtracting from 0 avoids -0 on a device in UTC, which toBe tells apart from 0.
  expect(getTimezoneOffset('Mars/Crater')).toBe(0 - new Date(now).getTimezoneOffset() * 60000);
  expect(getTimezoneShortName('Mars/Crater')).toMatch(/GMT|UTC/);
  // An undefined that is passed on counts as a missing date, while a call without arguments means
  // now.
  for (const date of [null, undefined, '', '0000-00-00 00:00:00', '0000-00-00', '-0001-11-30 00:00:00', 'soon']) {
    for (const format of ['ago', 'LT', 'lll', 'HH:mm']) expect(toLocalDateTime(date, format)).toBe('');
    expect([dayjs(date).format('MMM'), dayjs.utc(date).toISOString(), dayOfSessionIfNotSame(date, now)]).toEqual([
      '',
      '',
      undefined,
    ]);
  }
});

// Each instant is midnight in its zone, where an hour written as 24 would put the offset a whole
// day out. New York has two rows for winter and summer time.
it.each([
  ['Asia/Kolkata', '2030-01-10 18:30:00', 5.5],
  ['America/New_York', '2030-01-10 05:00:00', -5],
  ['America/New_York', '2030-07-10 04:00:00', -4],
  ['UTC', '2030-01-10 00:00:00', 0],
  ['+05:30', '2030-01-10 18:30:00', 5.5],
  ['GMT-3', '2030-01-10 03:00:00', -3],
])('knows the offset of %s at its midnight', (zone, instant, hours) => {
  expect(getTimezoneOffset(zone, instant)).toBe(hours * HOUR * 1000);
});

it.each(['Asia/Kolkata', '+05:30'])('names the zone %s by its offset, and reads its time', zone => {
  expect(getTimezoneShortName(zone)).toMatch(/^\D+\+5:30$/);
  expect(dateInTimezone('2030-05-14 09:30:00', zone)).toMatch(/^(03:00 PM|15:00)$/);
});

it('writes times for the back end', () => {
  const local = dayjs(now + 59000);
  expect(toMySqlDateTime()).toBe('2030-05-14 09:30:00');
  expect(toMySqlDateTime(local, true, true)).toBe('2030-05-14 09:30:00');
  // Digits aren't format tokens, so the 59 stands in the result as it is.
  expect(toMySqlDateTime(local, false)).toBe(local.format('YYYY-MM-DD HH:mm:59'));
});

// Both ends are exclusive: a session that starts or ends at this very moment isn't live.
it.each([
  ['2030-05-14 09:29:59', '2030-05-14 09:30:01', true],
  ['2030-05-14 09:30:00', '2030-05-14 10:00:00', false],
  ['2030-05-14 09:00:00', '2030-05-14 09:30:00', false],
])('calls a session from %s to %s live: %s', (starttime_gmt, endtime_gmt, expected) => {
  expect(isSessionLive({starttime_gmt, endtime_gmt})).toBe(expected);
});

it('names the day of a session only when it is another one here', () => {
  // Starting from 23:30 on the device keeps the day at 14 May in every zone.
  const start = dayjs('2030-05-14 23:30:00').utc().format('YYYY-MM-DD HH:mm:ss');
  expect(dayOfSessionIfNotSame(start, '2030-05-14')).toBeUndefined();
  expect(dayOfSessionIfNotSame(start, '2030-05-15')).toBe('14 May');
});

// Missing minutes count as 0, and hours don't wrap at 24.
it('counts the minutes of a day', () => {
  expect(['9', '09:05', '24:00'].map(convertTimeIntoCustomMinutes)).toEqual([540, 545, 1440]);
  expect([5, 545, 1500].map(convertCustomMinutesIntoTime)).toEqual(['00:05', '09:05', '25:00']);
});
