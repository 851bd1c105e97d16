import {type NotificationRecord} from '@/core/records/userRecords';

/** What a notification is about decides how it reads. One whose kind is empty counts as a plain message. */
export const withKinds = (rows: readonly NotificationRecord[]): NotificationRecord[] =>
  rows.map(row => (row.type ? row : {...row, type: ''}));
