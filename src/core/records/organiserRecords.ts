/** A push that an organiser has sent or scheduled. */
export type AdminNotificationRecord = {
  /** The key of a sent push. */
  notificationid?: number;
  /** The key of a scheduled push. */
  id?: number;
  batchno: string;
  title?: string;
  notificationtext?: string;
  image?: string | null;
  createdon?: string;
  /** In the event's time zone. */
  schedule_time?: string;
  status?: string;
  redirectto?: string | null;
  count?: number;
  totalread?: number;
  /** JSON text of the delivery's figures. */
  notification_details?: string;
};

export type AdminNotificationsRecord = {
  response: AdminNotificationRecord[];
  responseschedule: AdminNotificationRecord[];
  count: number;
  countSchedule: number;
};

/** Who chose an option of a poll, whose results name them "option1", "option2" and so on. */
export type PollVotersRecord = {users: number[]; nickname?: string[]};

/** How the delivery of a push went; `failed` counts those who take no pushes. */
export type PushDeliveryStatsRecord = {
  successful?: number;
  failed?: number;
  errored?: number;
  remaining?: number;
  platform_delivery_stats?: {ios?: {successful?: number}; android?: {successful?: number}};
};

/** A push as an organiser composes it. */
export type AdminPushRecord = {
  notificationtype: 'push' | 'pushemail';
  title: string;
  description: string;
  /** "all", "specific" or the id of a user category. */
  targetgroup: string | number;
  specificusers?: string;
  redirecttype: 'none' | 'internal' | 'external';
  redirectto?: string;
  redirectvalue?: string | number;
  sendmethod: 'now' | 'scheduled';
  scheduledate: string;
  imagepath?: string;
};
