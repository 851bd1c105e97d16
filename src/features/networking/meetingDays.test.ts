/*
 * Checks the grouping of meetings by day and the naming of a day in another zone. Times are built
 * on the device's own clock, so the expected days hold in whichever zone the tests run.
 */
import {dayjs} from '@/core/common/dayjs';
import {type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {type MeetingRecord} from '@/core/records/userRecords';
import {groupByDay, isTable, otherDayIn} from './meetingDays';

/** A time on the device's clocks. */
const at = (time: string) => dayjs(`2030-05-${time}`);
/**
 * Personal meetings count in unix seconds, and these last 15 minutes.
 */
const meeting = (id: number, time: string) =>
  ({id, starttime: at(time).unix(), endtime: at(time).unix() + 900}) as MeetingRecord;
/**
 * Tables carry their begin as UTC text, hence the conversion.
 */
const table = (sessionid: number, time: string) =>
  ({sessionid, starttime_gmt: at(time).utc().format('YYYY-MM-DD HH:mm:ss')}) as SessionRecord;
const day = (...tracks: SessionRecord[][]) =>
  ({tracks: tracks.map(sessions => ({sessions}))}) as unknown as ScheduleDayRecord;

it('puts meetings and tables under the day of the device, by their begin and each once', () => {
  const late = table(7, '03 23:30');
  // `late` stands in two days but may come out once. Table 8 begins together with meeting 1 and
  // follows it, since personal meetings go in first and the sort is stable.
  const tables = [day([], [table(8, '04 09:00'), late], [late])];
  const days = groupByDay([meeting(1, '04 09:00'), meeting(2, '03 12:00'), meeting(3, '04 08:00')], tables, 'en');
  expect(
    days.map(({day: {date}, meetings}) => [date, ...meetings.map(each => (isTable(each) ? each.sessionid : each.id))]),
  ).toEqual([
    ['2030-05-03', 2, 7],
    ['2030-05-04', 3, 1, 8],
  ]);
});

it('names the day on other clocks where it is another one', () => {
  const late = at('03 23:30');
  // One hour ahead, 23:30 is already 00:30 on 4 May.
  const anHourAhead = late.utcOffset(late.utcOffset() + 60).format('Z');
  expect([undefined, late.format('Z'), anHourAhead].map(zone => otherDayIn(zone, meeting(1, '03 23:30')))).toEqual([
    undefined,
    undefined,
    '04 May',
  ]);
});
