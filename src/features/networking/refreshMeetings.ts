import {type MeetingRecord} from '@/core/records/userRecords';
import {changeMeeting} from '@/state/appUser/appUserSlice';
import {fetchMyMeetings} from '@/state/appUser/appUserThunks';
import {hasLoaded} from '@/state/createOperation';
import {store} from '@/state/store';

/** Fetches the user's meetings after a change. When no answer comes, that change shows all the same. */
export async function refreshMeetings(changed?: MeetingRecord): Promise<boolean> {
  if (hasLoaded(await store.dispatch(fetchMyMeetings()))) return true;
  if (changed) store.dispatch(changeMeeting(changed));
  return Boolean(changed);
}

/** Whether a meeting still stands as the user has read it: the other side can have moved or cancelled it since. */
export async function isAsRead({id, starttime, endtime, location}: MeetingRecord): Promise<boolean> {
  await refreshMeetings();
  const now = store.getState().appUser.meetings.find(meeting => meeting.id === id);
  return now?.starttime === starttime && now.endtime === endtime && now.location === location;
}
