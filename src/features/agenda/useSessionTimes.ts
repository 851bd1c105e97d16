import {Common} from '@/core/common/Common';
import {type SessionRecord} from '@/core/records/contentRecords';
import {selScheduleTimezone} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';

/** When a session is, in the time zone that the user reads the schedule in. */
export function useSessionTimes(
  {starttime_gmt, endtime_gmt}: Pick<SessionRecord, 'starttime_gmt' | 'endtime_gmt'>,
  /** Under which the session is listed. */
  day: string,
) {
  const zone = useAppSelector(selScheduleTimezone);
  const clock = (time: string) => Common.toLocalDateTime(time, 'LT', 0, zone);
  return {
    hours: [clock(starttime_gmt), clock(endtime_gmt)].filter(Boolean).join(' - '),
    /** Set when the session falls on another day where the user is. */
    otherDay: zone ? undefined : Common.dayOfSessionIfNotSame(starttime_gmt, day),
  };
}
