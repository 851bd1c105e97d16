import {type Remove} from './shared.types';

export interface LocalNotification {
  id: number;
  title: string;
  desc: string;
  /** Unix time in seconds. An entry whose time has passed is left out. */
  startDate: number;
  userInfo?: Record<string, string>;
}

export interface LocalNotificationsModule {
  scheduleNotifications(list: LocalNotification[]): Promise<void>;
  removeNotifications(ids: number[]): Promise<void>;
  /** What still waits for its time. */
  plannedNotifications(): Promise<Pick<LocalNotification, 'id' | 'userInfo'>[]>;
  /** Reports what belongs to a touched reminder, also to the one that started the app. */
  onReminderOpened(listener: (userInfo: Record<string, string>) => void): Remove;
}
