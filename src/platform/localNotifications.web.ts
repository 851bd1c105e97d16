import {onDemoAction} from './demoControls';
import {type LocalNotification, type LocalNotificationsModule} from './localNotifications.types';
import {showNotice} from './systemNotice';

const LONGEST_TIMER = 2 ** 31 - 1;

/** The reminders that wait for their time, for tests to look at. */
export const planned = new Map<number, LocalNotification>();
const listeners = new Set<(userInfo: Record<string, string>) => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

function firstPlanned(): LocalNotification | undefined {
  return [...planned.values()].sort((one, other) => one.startDate - other.startDate)[0];
}

function showFirst() {
  const first = firstPlanned();
  if (!first) return;
  planned.delete(first.id);
  showNotice(first.title, first.desc, () => listeners.forEach(tell => tell(first.userInfo ?? {})));
}

/** One timer for the earliest reminder: a timer of its own for each would count in vain for days. */
function waitForFirst() {
  clearTimeout(timer);
  const first = firstPlanned();
  if (!first) return;
  const delay = first.startDate * 1000 - Date.now();
  timer = setTimeout(
    () => {
      if (delay <= LONGEST_TIMER) showFirst();
      waitForFirst();
    },
    Math.min(Math.max(delay, 0), LONGEST_TIMER),
  );
}

// Without a notice of its own, the demonstration brings the next reminder forward.
onDemoAction('notify', value => {
  const {title, desc} = (value ?? {}) as {title?: string; desc?: string};
  if (title) showNotice(title, desc ?? '');
  else showFirst();
});

export const scheduleNotifications: LocalNotificationsModule['scheduleNotifications'] = async list => {
  for (const entry of list) if (entry.startDate * 1000 > Date.now()) planned.set(entry.id, entry);
  waitForFirst();
};

export const removeNotifications: LocalNotificationsModule['removeNotifications'] = async ids => {
  ids.forEach(id => planned.delete(id));
  waitForFirst();
};

export const plannedNotifications: LocalNotificationsModule['plannedNotifications'] = async () => [...planned.values()];

export const onReminderOpened: LocalNotificationsModule['onReminderOpened'] = listener => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};
