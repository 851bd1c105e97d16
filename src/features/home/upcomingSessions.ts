import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {MOST_CARDS} from './components/stripSizes';

const byStart = (a: SessionRecord, b: SessionRecord) =>
  a.starttime_gmt < b.starttime_gmt ? -1 : Number(a.starttime_gmt > b.starttime_gmt);

/** What is over gives way to what comes. Once everything is over, the first tracks stand for the programme. */
function candidates(days: readonly ScheduleDayRecord[], now: string): SessionRecord[] {
  const tracks = days.flatMap(day => day.tracks.map(({sessions}) => sessions));
  const coming = tracks.flat().filter(({endtime_gmt}) => endtime_gmt > now);
  if (coming.length) return coming;
  const first: SessionRecord[] = [];
  for (const sessions of tracks) {
    first.push(...sessions);
    if (first.length >= MOST_CARDS) break;
  }
  return first;
}

/** The sessions that the dashboard shows of a schedule. What runs now comes first, unless they go by time. */
export function upcomingSessions(days: readonly ScheduleDayRecord[], isByTime: boolean): SessionRecord[] {
  const now = Common.toMySqlDateTime(dayjs());
  const found = candidates(days, now);
  const unique = [...new Map(found.map(session => [session.sessionid, session])).values()];
  if (isByTime) return unique.sort(byStart).slice(0, MOST_CARDS);
  const isLive = ({starttime_gmt, endtime_gmt}: SessionRecord) => starttime_gmt < now && endtime_gmt > now;
  return [...unique.filter(isLive), ...unique.filter(session => !isLive(session))].slice(0, MOST_CARDS);
}

/** The milliseconds until one of the sessions begins or ends; nothing once all are over. */
export function untilNextChange(sessions: readonly SessionRecord[]): number | undefined {
  const times = sessions
    .flatMap(({starttime_gmt, endtime_gmt}) => [starttime_gmt, endtime_gmt])
    .map(time => dayjs.utc(time).valueOf() - Date.now())
    .filter(time => time > 0);
  return times.length ? Math.min(...times) : undefined;
}
