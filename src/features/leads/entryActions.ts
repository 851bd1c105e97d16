import {type SessionCheckinEntryRecord} from '@/core/records/checkinRecords';
import {type CheckinAccessMode} from '@/core/records/eventRecords';

export type EntryAction = 'checkin' | 'checkout' | 'reset';

/** What the staff can do for somebody on a session's list, the usual step first. */
export function entryActions(
  {id, type, createdon, checkouton}: SessionCheckinEntryRecord,
  accessMode: CheckinAccessMode,
): EntryAction[] {
  const isOut = type === 'sessioncheckin' && Boolean(checkouton);
  if (accessMode === 'checkin') return createdon ? [] : ['checkin'];
  if (accessMode === 'checkout') return id && createdon && !isOut ? ['checkout'] : [];
  if (isOut) return ['reset'];
  return createdon ? ['checkout', 'reset'] : ['checkin'];
}
