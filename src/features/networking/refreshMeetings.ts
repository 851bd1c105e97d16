import {type MeetingRecord} from '@/core/records/userRecords';
import {changeMeeting} from '@/state/appUser/appUserSlice';
import {fetchMyMeetings} from '@/state/appUser/appUserThunks';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';

/** Fetches the user's meetings after a change. When no answer comes, that change shows all the same. */
export async function refreshMeetings(changed?: MeetingRecord): Promise<boolean> {
  const stay = currentStay();
  const answer = await store.dispatch(fetchMyMeetings());
  if (fetchMyMeetings.fulfilled.match(answer)) return true;
  if (changed && isCurrentStay(stay)) store.dispatch(changeMeeting(changed));
  return Boolean(changed);
}
