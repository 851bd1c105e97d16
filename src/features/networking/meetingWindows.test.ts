/*
 * Checks the rules for editing meeting windows and the choices offered for lengths and weekdays.
 * The cases are tables of input and expected result, with windows written as short texts.
 */
import {intervalInfo, meetingLengths, refusedTime, weekdaysOf} from './meetingWindows';

/**
 * '1 10 12' is weekday 1 from 600 to 720 minutes; an hour of 0 stands for an end not yet set.
 */
const windows = (...times: string[]) =>
  times.map(time => {
    const [day, from, till] = time.split(' ').map(Number);
    return {day, from: from * 60, till: till * 60};
  });

// The edited window is the first one. In the last case 8 to 12 encloses 9 to 10, so neither new
// end lies inside the other window, yet it is refused.
it.each([
  ['midnight as the begin of a new window', ['1 0 0'], 'from', 0, 'KSameTimeError'],
  ['an end before the begin', ['1 10 0'], 'till', 9, 'kMeetingEndTimeCondition'],
  ['a begin after the end', ['1 0 9'], 'from', 10, 'kMeetingEndTimeCondition'],
  ['an end where another window begins', ['1 9 0', '1 10 11'], 'till', 10, 'kMeetingSlotOverlap'],
  ['an end inside another window, without a begin', ['1 0 0', '1 10 12'], 'till', 11, 'kMeetingSlotOverlap'],
  ['a begin where another window ends', ['1 0 0', '1 9 10'], 'from', 10, undefined],
  ['the time of another weekday', ['1 9 0', '2 9 11'], 'till', 11, undefined],
  ['the time around another window', ['1 8 0', '1 9 10'], 'till', 12, 'kMeetingSlotOverlap'],
] as const)('judges %s', (_case, times, end, hour, expected) =>
  expect(refusedTime(windows(...times), 0, end, hour * 60)).toBe(expected),
);

// These lists need a configured step of 15 minutes: 60 holds four steps, 14 none.
it.each([
  [undefined, [5]],
  [9, [5]],
  [14, [5, 10]],
  [60, [5, 10, 15, 30, 45, 60]],
])('with a maximum of %s minutes offers %j', (longest, expected) => expect(meetingLengths(longest)).toEqual(expected));

it.each([
  [0, ''],
  [1, '1 minute'],
  [60, '1 hour '],
  [90, '1 hour 30 minutes'],
  [125, '2 hours 5 minutes'],
])('writes %i minutes as "%s"', (minutes, title) => expect(intervalInfo(minutes)).toEqual({id: minutes, title}));

// 12 and 19 May 2030 are both Sundays, so one entry stands for two dates and the titles lose
// theirs. Sunday counts as 7 but still comes first, as the order is by date.
it.each([
  [
    ['2030-05-14', '2030-05-13'],
    ['1 Monday (13-05-2030)', '2 Tuesday (14-05-2030)'],
  ],
  [
    ['2030-05-12', '2030-05-13', '2030-05-19'],
    ['7 Sunday', '1 Monday'],
  ],
])('of the days %j offers %j', (dates, expected) =>
  expect(weekdaysOf(dates).map(({id, title}) => `${id} ${title}`)).toEqual(expected),
);
