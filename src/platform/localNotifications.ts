import {type LocalNotificationsModule} from './localNotifications.types';

const CHANNEL = 'reminders';

// The package announces itself to the system when it is loaded, so that waits for the first reminder.
const service = () => require('expo-notifications') as typeof import('expo-notifications');

export const scheduleNotifications: LocalNotificationsModule['scheduleNotifications'] = async list => {
  const due = list.filter(({startDate}) => startDate * 1000 > Date.now());
  if (!due.length) return;
  const {AndroidImportance, SchedulableTriggerInputTypes, scheduleNotificationAsync, setNotificationChannelAsync} =
    service();
  await setNotificationChannelAsync(CHANNEL, {name: 'Reminders', importance: AndroidImportance.HIGH});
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
  await Promise.all(ids.map(id => service().cancelScheduledNotificationAsync(String(id))));
};
