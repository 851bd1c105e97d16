/*
 * Runs keepToLimits on times of a single day; each row gives the chosen time, the limits and the
 * time expected.
 */
import {keepToLimits} from './dateLimits';

const at = (time: string) => new Date(`2027-03-01T${time}:00`);

// In the last row 10:00 is too early and goes up to 10:05, which is past 10:04 and goes down to
// 10:00; the final clamp then gives 10:01.
it.each([
  ['a free choice', '10:07', {}, '10:07'],
  ['whole steps', '10:07', {minuteStep: 5}, '10:05'],
  ['too early', '09:00', {earliest: at('10:02')}, '10:02'],
  ['too early, up to the next step', '10:00', {earliest: at('10:02'), minuteStep: 5}, '10:05'],
  ['too late, down to the last step', '12:00', {latest: at('11:58'), minuteStep: 5}, '11:55'],
  ['no step between the limits', '10:00', {earliest: at('10:01'), latest: at('10:04'), minuteStep: 5}, '10:01'],
])('keeps a date to its limits: %s', (_case, chosen, limits, kept) =>
  expect(keepToLimits(at(chosen), limits)).toEqual(at(kept)),
);
