/*
 * Checks splitByDate with days counted from today, so the expected sections do not depend on the
 * date of the run.
 */
import {dayjs} from '@/core/common/dayjs';
import {splitByDate} from './eventSections';

it('counts an event as past once its last day is over, and keeps the order', () => {
  const day = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');
  // The index becomes the eventid: 2 ends today and 3 has no end date, which dayjs reads as now,
  // so both are upcoming.
  const events = [day(3), day(-1), day(0), undefined, day(-9)].map((eventenddate, eventid) => ({
    eventid,
    eventenddate,
  }));
  const ids = (rows: typeof events) => splitByDate(rows).map(({title, data}) => [title, data.map(row => row.eventid)]);
  expect(ids(events)).toEqual([
    ['Upcoming Events', [0, 2, 3]],
    ['Past Events', [1, 4]],
  ]);
  // A section without events is left out, title included.
  expect(ids([events[1]])).toEqual([['Past Events', [1]]]);
});
