import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {type DateTabItemRecord, type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {type MeetingRecord} from '@/core/records/userRecords';

/** A meeting between two people, or a table with several, which is a session. */
export type AnyMeeting = MeetingRecord | SessionRecord;

export const isTable = (meeting: AnyMeeting): meeting is SessionRecord => 'sessionid' in meeting;

/** Milliseconds, also of `endsAt`. */
export const startsAt = (meeting: AnyMeeting): number =>
  isTable(meeting) ? dayjs.utc(meeting.starttime_gmt).valueOf() : meeting.starttime * 1000;

export const endsAt = (meeting: AnyMeeting): number =>
  isTable(meeting) ? dayjs.utc(meeting.endtime_gmt).valueOf() : meeting.endtime * 1000;

/** The day on the clocks of the zone, unless it is the one under which the device lists the meeting. */
export function otherDayIn(zone: string | undefined, meeting: AnyMeeting): string | undefined {
  if (!zone) return undefined;
  const start = startsAt(meeting);
  const day = dayjs.utc(start + Common.getTimezoneOffset(zone, start)).format('DD MMM');
  return day === dayjs(start).format('DD MMM') ? undefined : day;
}

/** Who holds the table or has a place at it. */
export const isSeated = ({ispurchased, meeting_status}: SessionRecord) =>
  Boolean(ispurchased) || Boolean(meeting_status?.status);

export const isConfirmed = (meeting: AnyMeeting): boolean =>
  isTable(meeting) ? isSeated(meeting) : meeting.status === 'accepted';

export const participantsOf = ({other_users}: SessionRecord): number[] =>
  (other_users ?? '')
    .split(',')
    .map(Number)
    .filter(id => id > 0);

type MeetingDay = {day: DateTabItemRecord; meetings: AnyMeeting[]};

/** All meetings by the day on which they begin where the device is, and the names of the days in this language. */
export function groupByDay(
  personal: readonly MeetingRecord[],
  tables: readonly ScheduleDayRecord[],
  locale: string,
): MeetingDay[] {
  // A day can name its sessions a second time, under the heading of all tracks.
  const sessions = new Map(
    tables.flatMap(({tracks}) => tracks.flatMap(track => track.sessions.map(table => [table.sessionid, table]))),
  );
  const days = new Map<string, AnyMeeting[]>();
  for (const meeting of [...personal, ...sessions.values()]) {
    const day = dayjs(startsAt(meeting)).format('YYYY-MM-DD');
    days.set(day, [...(days.get(day) ?? []), meeting]);
  }
  return [...days]
    .sort(([left], [right]) => (left < right ? -1 : 1))
    .map(([date, meetings]) => {
      const day = dayjs.utc(date).locale(locale);
      return {
        day: {date, D: day.format('DD'), dd: day.format('dd'), mm: day.format('MMM')},
        meetings: meetings.sort((left, right) => startsAt(left) - startsAt(right)),
      };
    });
}
