/*
 * Checks the opening time for each kind of setting against a session from 09:00 to 10:00 UTC.
 */
import {ratingOpensAt} from './rateSession';

const session = {starttime_gmt: '2030-05-14 09:00:00', endtime_gmt: '2030-05-14 10:00:00'};

// A bare "20" counts as minutes; text without a leading number gives undefined.
it.each([
  ['anytime', '1970-01-01 00:00'],
  ['begin', '2030-05-14 09:00'],
  ['after_session', '2030-05-14 10:00'],
  ['15_minutes', '2030-05-14 09:45'],
  ['20', '2030-05-14 09:40'],
  ['soon_after', undefined],
  ['', undefined],
  [undefined, undefined],
])('with the setting %s sessions can be rated from %s on', (setting, expected) =>
  expect(ratingOpensAt(setting, session)?.format('YYYY-MM-DD HH:mm')).toBe(expected),
);
