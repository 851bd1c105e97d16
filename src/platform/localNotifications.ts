/*
 * Plans, cancels and lists reminders through expo-notifications. A reminder's id travels as the
 * text identifier of its request and becomes a number again when the planned ones are listed. Its
 * userInfo travels as the content's data and reaches the listener when the user touches the
 * notice.
 */
import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  cancelScheduledNotificationAsync,
  clearLastNotificationResponse,
  getAllScheduledNotificationsAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type NotificationResponse,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';

import {type LocalNotification, type LocalNotificationsModule} from './localNotifications.types';

const CHANNEL = 'reminders';

/** Without it the system keeps silent when the time comes. A user who refused twice is not asked any more. */
async function askForPermission(): Promise<void> {
  const {granted, canAskAgain} = await getPermissionsAsync();
  if (!granted && canAskAgain) await requestPermissionsAsync();
}

export const scheduleNotifications: LocalNotificationsModule['scheduleNotifications'] = async list => {
  // startDate counts seconds and Date.now() milliseconds: 1700000000 becomes 1700000000000 before
  // the two are compared.
  const due = list.filter(({startDate}) => startDate * 1000 > Date.now());
  // With nothing left to plan, the user is not asked for permission.
  if (!due.length) return;
  // Comes before the question: since Android 13 the system asks for permission only once the app
  // has a channel.
  await setNotificationChannelAsync(CHANNEL, {name: 'Reminders', importance: AndroidImportance.HIGH});
  // The answer isn't looked at, so the reminders are planned even after a refusal.
  await askForPermission();
  await Promise.all(
    due.map(({id, title, desc, startDate, userInfo}) =>
      scheduleNotificationAsync({
        identifier: String(id),
        content: {title, body: desc, data: userInfo},
        trigger: {type: SchedulableTriggerInputTypes.DATE, date: startDate * 1000, channelId: CHANNEL},
      }),
    ),
  );
};

export const removeNotifications: LocalNotificationsModule['removeNotifications'] = async ids => {
  await Promise.all(ids.map(id => cancelScheduledNotificationAsync(String(id))));
};

export const plannedNotifications: LocalNotificationsModule['plannedNotifications'] = async () => {
  const requests = await getAllScheduledNotificationsAsync();
  return requests.map(({identifier, content}) => ({
    id: Number(identifier),
    userInfo: (content.data ?? undefined) as LocalNotification['userInfo'],
  }));
};

export const onReminderOpened: LocalNotificationsModule['onReminderOpened'] = listener => {
  const open = ({notification}: NotificationResponse) => {
    const {trigger, content} = notification.request;
    // The push service tells of its own notices.
    const isPush = trigger !== null && 'type' in trigger && trigger.type === 'push';
    if (!isPush && content.data) listener(content.data as Record<string, string>);
    // Otherwise the next call of onReminderOpened would find the same response again and report it
    // twice.
    clearLastNotificationResponse();
  };
  // The touch that started the app came before there was a listener. It is reported at once,
  // before this function returns.
  const first = getLastNotificationResponse();
  if (first) open(first);
  const subscription = addNotificationResponseReceivedListener(open);
  return () => subscription.remove();
};
