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
}
