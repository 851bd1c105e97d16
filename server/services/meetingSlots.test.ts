/*
 * Checks how slotsOfDay cuts opening hours, on ordinary days and on days when the clocks change.
 * The hours are given in the zone of each case, and the starts are read back in Lisbon time.
 */
import {localTime} from '../times';
import {slotsOfDay} from './meetingSlots';

const minutes = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3));

it.each([
  ['an ordinary day', '2027-03-27', 'Europe/Lisbon', '09:00-10:10', '09:00 09:40'],
  ['a day elsewhere', '2027-03-27', 'America/New_York', '09:00-10:10', '13:00 13:40'],
  // The clocks of New York change two weeks before those of Lisbon.
  ['a day elsewhere in winter', '2027-02-27', 'America/New_York', '09:00-10:10', '14:00 14:40'],
  ['the morning without an hour in spring', '2027-03-28', 'Europe/Lisbon', '00:20-03:10', '00:20 02:00 02:40'],
  [
    'the morning with one hour twice in autumn',
    '2027-10-31',
    'Europe/Lisbon',
    '00:20-01:50',
    '00:20 01:00 01:40 01:20',
  ],
])('on %s there are half hours with ten minutes between them', (_case, date, zone, hours, expected) => {
  const [from, till] = hours.split('-').map(minutes);
  // The same hours on all weekdays, so no date misses its window.
  const windows = [1, 2, 3, 4, 5, 6, 7].map(day => ({day, from, till}));
  const slots = slotsOfDay(date, {duration: 30, breaktime: 10, windows, zone});
  // In the autumn case 01:20 follows 01:40, because the clocks go back from 02:00 to 01:00 in
  // between.
  expect(slots.map(({starttime}) => localTime(starttime * 1000, 'Europe/Lisbon').slice(11, 16)).join(' ')).toBe(
    expected,
  );
  // slice(1) shifts the places by one, so slots[place] is the slot before; the break must last 600
  // real seconds.
  expect(slots.slice(1).filter(({starttime}, place) => starttime - slots[place].endtime !== 600)).toEqual([]);
});
