import {Common} from '@/core/common/Common';
import {type SessionRecord} from '@/core/records/contentRecords';
import {currentStay, isCurrentStay} from '@/core/stay';
import {calendar} from '@/platform/calendar';
import {plannedNotifications} from '@/platform/localNotifications';
import {selScheduleList, selSessionById} from '@/state/appOther/appOtherSelectors';
import {store} from '@/state/store';
import {contentOf, placeReminder, type Reminder, removeReminder} from './reminders';

/** What reminds of a session. */
export function sessionReminder({sessionid, title, location, starttime_gmt, endtime_gmt}: SessionRecord): Reminder {
  return {
    kind: 'session',
    id: sessionid,
    title,
    location: Common.parseCurrentLanguageContent(location),
    startDate: Common.dateToUnix(starttime_gmt),
    endDate: Common.dateToUnix(endtime_gmt),
  };
}

/** Has the reminders of sessions follow the schedule: to another time, room or title, or away with a dropped session. */
export async function alignSessionReminders(): Promise<void> {
  const stay = currentStay();
  const planned = (await plannedNotifications()).filter(({userInfo}) => userInfo?.type === 'session');
  if (!planned.length || (await calendar.checkPermission()) !== 'authorized') return;
  for (const {id, userInfo} of planned) {
    const state = store.getState();
    // A schedule without any sessions is only being loaded.
    if (!isCurrentStay(stay) || selScheduleList(state, {}).length === 0) return;
    const session = selSessionById(state, {id});
    const startDate = Number(userInfo?.begins);
    if (!session) {
      await removeReminder({kind: 'session', id, title: '', startDate, endDate: startDate});
      continue;
    }
    const reminder = sessionReminder(session);
    if (contentOf(reminder) !== userInfo?.content) await placeReminder(reminder, Number(userInfo?.minutesBefore));
  }
}
