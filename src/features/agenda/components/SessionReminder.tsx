import {Common} from '@/core/common/Common';
import {type SessionRecord} from '@/core/records/contentRecords';
import {getBookmarkInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {ReminderRow} from './ReminderRow';

/** Reminds the user of a session on the own agenda, until it begins. */
export function SessionReminder({session}: {session: SessionRecord}) {
  const isOnAgenda = useAppSelector(state => Boolean(getBookmarkInfo(session.sessionid, 'schedule')(state)));
  return isOnAgenda && Common.isDateInFuture(session.starttime_gmt) ? <ReminderRow session={session} /> : null;
}
