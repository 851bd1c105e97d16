import {type MeetingBookingRecord, type MeetingRequestOptionsRecord} from '@/core/records/meetingRecords';
import {fetchMyMeetings} from '@/state/appUser/appUserThunks';
import {setMyMeeting} from '@/state/operations/meetingOperations';
import {store} from '@/state/store';

const heldMeetings = () => store.getState().appUser.meetings;
const timeOf = (meetingid: number | undefined) => heldMeetings().find(({id}) => id === meetingid)?.starttime;

/** Moves a meeting. When the answer gets lost, its new time tells that it was moved. */
async function moveMeeting(meeting: MeetingBookingRecord, other?: MeetingRequestOptionsRecord) {
  const before = timeOf(meeting.id);
  const result = await setMyMeeting(meeting, other);
  if (result !== '' || before === meeting.starttime) return result;
  await store.dispatch(fetchMyMeetings());
  return timeOf(meeting.id) === meeting.starttime ? (meeting.id ?? result) : result;
}

/**
 * Books one meeting, however often it is asked to: when an answer gets lost, the meeting may stand all the same. It is
 * looked for before the next try, which moves it if the user has chosen another time meanwhile. Gives the meeting's id,
 * or the reason against it as `setMyMeeting` does.
 */
export function createBooking() {
  /** The meetings that stood before a request that got no answer. */
  let before: Set<number> | undefined;

  return async (meeting: MeetingBookingRecord, other?: MeetingRequestOptionsRecord): Promise<number | string> => {
    if (meeting.id !== undefined) return moveMeeting(meeting, other);
    const findLost = async (known: Set<number>) => {
      await store.dispatch(fetchMyMeetings());
      return heldMeetings().find(
        ({id, createdby, user2}) =>
          !known.has(id) &&
          createdby === meeting.createdby &&
          // The back end chooses who comes for a company.
          (other?.public || user2 === meeting.user2),
      );
    };
    const lost = before && (await findLost(before));
    if (lost?.starttime === meeting.starttime) return lost.id;

    const known = before ?? new Set(heldMeetings().map(({id}) => id));
    const result = await setMyMeeting(lost ? {...meeting, id: lost.id} : meeting, other);
    const isUnsure = result === '';
    before = isUnsure ? known : undefined;
    const found = isUnsure ? await findLost(known) : undefined;
    return found?.starttime === meeting.starttime ? found.id : result;
  };
}
