import {useCallback, useEffect, useState} from 'react';

import {findReminderEvent, removeReminder, saveReminder} from '@/app/services/reminders';
import {sessionReminder} from '@/app/services/sessionReminders';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {calendar} from '@/platform/calendar';
import {type CalendarEvent} from '@/platform/calendar.types';
import {showPermission} from '@/ui/permissions/showPermission';

/** How long before a session the user is reminded of it, and the way to change that. */
export function useSessionReminder(session: SessionRecord) {
  const [event, setEvent] = useState<CalendarEvent>();

  const find = useCallback(async () => {
    const found = await findReminderEvent(sessionReminder(session));
    if (found) setEvent(found);
  }, [session]);
  useEffect(() => {
    void calendar.checkPermission().then(permission => (permission === 'authorized' ? find() : undefined));
  }, [find]);

  // Not until the session begins: when that is moved under the open page, its event only follows.
  const alarm = event?.alarmDates[0];
  const minutes = alarm ? Math.abs(dayjs(event.startDate).diff(alarm, 'minute')) : 0;

  /** 0 takes the reminder away. */
  const remind = async (minutesBefore: number) => {
    if (!(await showPermission('calendar'))) {
      return SKToastMsg.showToast({title: LanguageText.dynamic.kNeedPermissionGrandFromSettings, type: 'error'});
    }
    if (minutesBefore) {
      await saveReminder(sessionReminder(session), minutesBefore);
      return find();
    }
    await removeReminder(sessionReminder(session));
    return setEvent(undefined);
  };
  return {minutes, remind};
}
