/*
 * Asks the user first, then checks the calendar permission and writes the event, with a toast for
 * each outcome. The save runs as the callback given to askFirst, not directly on the call.
 */
import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {askFirst} from '@/core/ui/askFirst';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {calendar} from '@/platform/calendar';
import {showPermission} from '@/ui/permissions/showPermission';

async function save({title, starttime_gmt, endtime_gmt}: SessionRecord): Promise<void> {
  const texts = LanguageText.dynamic;
  // Without the permission nothing is written, and the toast points to the settings.
  if (!(await showPermission('calendar', true))) {
    return SKToastMsg.showToast({title: texts.kNeedPermissionGrandFromSettings, type: 'error'});
  }
  try {
    // The title is reduced to the current language, and the GMT times are read as UTC; read as
    // local they would shift by the zone's offset.
    await calendar.saveEvent({
      title: Common.parseCurrentLanguageContent(title),
      startDate: dayjs.utc(starttime_gmt).toISOString(),
      endDate: dayjs.utc(endtime_gmt).toISOString(),
    });
  } catch {
    // Some devices have no calendar that can be written.
    return SKToastMsg.showToast({title: texts.kSomethingWentWrongMsg, type: 'error'});
  }
  // Reached only when the write did not throw.
  return SKToastMsg.showToast({title: texts.kEventAdded, type: 'success'});
}

/** Offers to write a session into the device's calendar. */
export function saveSessionToCalendar(session: SessionRecord): void {
  const {kSaveSession, kAddToCalendar, kSaveToCalendar} = LanguageText.dynamic;
  askFirst({title: kSaveSession, subtitle: kAddToCalendar, primary: kSaveToCalendar}, () => save(session));
}
