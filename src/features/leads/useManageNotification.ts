/*
 * Keeps the sent and the scheduled notifications of an organiser in step with the back end, page
 * by page, and saves the announcement. A fetch without an offset starts both lists anew, while one
 * with an offset appends to them. The counter `reloads` ties each page to the list it was asked
 * for, so a late answer can't mix into a newer one.
 */
import {useCallback, useRef, useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {type AdminNotificationRecord} from '@/core/records/organiserRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {fetchAdminNotifications, saveAnnouncement} from '@/state/operations/organiserOperations';

type Pushes = {
  notifications: AdminNotificationRecord[];
  scheduledNotifications: AdminNotificationRecord[];
  totalNotification: number;
  totalScheduledNotification: number;
};

const none: Pushes = {
  notifications: [],
  scheduledNotifications: [],
  totalNotification: 0,
  totalScheduledNotification: 0,
};

type Key = 'notificationid' | 'id';

/**
 * Pages can overlap when something was sent between two requests. With 5 and 4 held, a page of 4
 * and 3 adds only 3. Rows are compared with those held, not with each other.
 */
function withNew(held: AdminNotificationRecord[], rows: AdminNotificationRecord[] | null | undefined, key: Key) {
  const known = new Set(held.map(row => row[key]));
  return [...held, ...(rows ?? []).filter(row => !known.has(row[key]))];
}

/** What organisers have sent to attendees and will send, and the event's announcement. */
export function useManageNotification() {
  const [pushes, setPushes] = useState(none);
  const [outcome, setOutcome] = useState<'none' | 'failed' | 'known'>('none');
  const [announcement, setAnnouncement] = useState<string>();
  const reloads = useRef(0);

  const fetchNotifications = useCallback(async (offset = 0): Promise<void> => {
    // Only a reload raises the counter. A page asked for in run 1 is dropped if a reload made it 2
    // meanwhile.
    const run = offset ? reloads.current : ++reloads.current;
    const page = await fetchAdminNotifications(offset);
    // A page that was asked for before the list was loaded anew has no place in it.
    if (run !== reloads.current) return;
    // Once known, the lists stay known: a later failure leaves them on show, and `failed` appears
    // only if nothing has ever come.
    setOutcome(held => (page ? 'known' : held === 'known' ? held : 'failed'));
    if (!page) return;
    const {response, responseschedule, count, countSchedule} = page;
    setPushes(held => ({
      notifications: withNew(offset ? held.notifications : [], response, 'notificationid'),
      scheduledNotifications: withNew(offset ? held.scheduledNotifications : [], responseschedule, 'id'),
      totalNotification: count || held.totalNotification,
      totalScheduledNotification: countSchedule || held.totalScheduledNotification,
    }));
  }, []);

  const updateAnnouncement = useCallback(async (text: string): Promise<boolean> => {
    if (!(await saveAnnouncement(text))) return false;
    setAnnouncement(text);
    SKToastMsg.showToast({title: LanguageText.dynamic.kUpdatedSuccessfully, type: 'success'});
    return true;
  }, []);

  return {
    ...pushes,
    /** Whether the lists have come at least once. */
    outcome,
    /** As it was saved here. The event's record follows later. */
    announcement,
    fetchNotifications,
    updateAnnouncement,
  };
}
