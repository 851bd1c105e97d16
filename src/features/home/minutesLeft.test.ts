/*
 * Checks the countdown's arithmetic against a fixed clock, since its result depends on the present
 * moment.
 */
import {minutesLeft, splitMinutes} from './minutesLeft';

// `Date.UTC` counts months from 0, so 5 is the `06` of the texts below.
beforeEach(() => jest.useFakeTimers({now: Date.UTC(2030, 5, 3, 10)}));
afterEach(() => jest.useRealTimers());

// 1441 is a day of 1440 minutes and one more, with the 30 seconds dropped. A day without a time
// depends on the machine's time zone, so its expectation is computed.
it.each([
  ['counts whole minutes to a time in UTC', undefined, '2030-06-04 10:01:30', 1441],
  [
    'counts to the beginning of a day here',
    undefined,
    '2030-06-05',
    (Date.parse('2030-06-05T00:00') - Date.UTC(2030, 5, 3, 10)) / 60_000,
  ],
  ['is over in the last minute', undefined, '2030-06-03 10:00:59', 0],
  ['waits for its first day', '2030-06-04 00:00:00', '2030-06-05 00:00:00', 0],
  ['has begun', '2030-06-03 09:00:00', '2030-06-03 11:00:00', 60],
  ['makes nothing of what is no date', undefined, 'soon', 0],
])('%s', (_case, from, till, expected) => expect(minutesLeft(from, till)).toBe(expected));

it('splits minutes', () =>
  expect([1441, 59, 144_000].map(splitMinutes)).toEqual([
    [1, 0, 1],
    [0, 0, 59],
    [100, 0, 0],
  ]));
