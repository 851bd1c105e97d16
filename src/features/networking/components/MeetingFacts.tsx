/*
 * Shows the title, date, times, place and time zone of a meeting, for both kinds that the type
 * allows. Start and end come from helpers as numbers and are written in the schedule's time zone
 * when one is set. The last line names the zone that was used, or the device's own when none is
 * set.
 */
import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {timeZone} from '@/platform/locale';
import {selScheduleTimezone} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {type AnyMeeting, endsAt, isTable, startsAt} from '../meetingDays';
import {MeetingFact} from './MeetingFact';
import {MeetingLink} from './MeetingLink';

/** What a meeting is called, when it is, and where. */
export function MeetingFacts({meeting}: {meeting: AnyMeeting}) {
  const zone = useAppSelector(selScheduleTimezone);
  const {KDateAndTime, kLocation, KTimeZoneText} = LanguageText.dynamic;
  const clock = (time: number) => Common.dateInTimezone(time, zone);
  // The day has to be the one of the clock beside it.
  const begins = startsAt(meeting);
  // Shifts the instant by the zone's offset and formats it as UTC, which yields the calendar day
  // in that zone. A start at 23:30 UTC on 1 March in a zone two hours ahead becomes 01:30 on 2
  // March, so 2 March is shown. The offset is taken at the start itself, because it can change
  // with daylight saving.
  const day = zone ? dayjs.utc(begins + Common.getTimezoneOffset(zone, begins)) : dayjs(begins);
  const isSession = isTable(meeting);
  // A session keeps its place in trackname, other meetings in location. Missing ones become an
  // empty text, which drops the whole fact and keeps startsWith from failing.
  const place = (isSession ? meeting.trackname : meeting.location) ?? '';
  // Only a meeting that is no session turns a place beginning with http into a link to join; a
  // session's place stays text. The day shown is that of the start, even if the end falls on the
  // next.
  return (
    <>
      <SKTextLabel text={meeting.title} shouldParse={isSession} fontType="medium" fontSize={SKFontSize.size20} />
      <MeetingFact icon={SKIconType.clock20} label={KDateAndTime}>
        <SKTextLabel text={day.format('dddd, DD MMMM YYYY')} fontType="medium" />
        <SKTextLabel text={`${clock(begins)} - ${clock(endsAt(meeting))}`} fontType="medium" />
      </MeetingFact>
      {Common.isHavingContent(place) && (
        <MeetingFact icon={SKIconType.location} label={kLocation}>
          {!isSession && place.startsWith('http') ? (
            <MeetingLink text="kJoinMeeting" address={place} />
          ) : (
            <SKTextLabel
              text={place}
              shouldParse={isSession}
              fontSize={SKFontSize.size12}
              color={SKColors.grey500}
              numberOfLines={1}
            />
          )}
        </MeetingFact>
      )}
      <SKTextLabel text={`${KTimeZoneText} (${zone ?? timeZone()})`} fontSize={SKFontSize.size12} />
    </>
  );
}
