import {type MeetingBookingRecord, type MeetingRequestOptionsRecord} from '@/core/records/meetingRecords';
import {type MeetingRecord} from '@/core/records/userRecords';
import {fetchMyMeetings} from '@/state/appUser/appUserThunks';
import {changesOf} from '@/state/forms/ownChanges';
import {setMyMeeting} from '@/state/operations/meetingOperations';
import {store} from '@/state/store';

const heldMeetings = () => store.getState().appUser.meetings;
const timeOf = (meetingid: number | undefined) => heldMeetings().find(({id}) => id === meetingid)?.starttime;

/**
 * Moves a meeting, of which both sides can change something at the same time. When the answer gets lost, its new time
 * tells that it was moved.
 */
async function moveMeeting(
  opened: MeetingRecord | undefined,
  meeting: MeetingBookingRecord,
  other?: MeetingRequestOptionsRecord,
) {
  const answer = await store.dispatch(fetchMyMeetings());
  const newest = heldMeetings().find(({id}) => id === meeting.id);
  if (!newest && fetchMyMeetings.fulfilled.match(answer)) return 'cancelled';
  const [from, now] = [opened, newest].map(held => ({...meeting, ...held}));
  const changed = opened ? {...now, ...changesOf(from, meeting, now)} : meeting;
  const before = timeOf(meeting.id);
  const result = await setMyMeeting(changed, other);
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
  const opened = new Map(heldMeetings().map(meeting => [meeting.id, meeting]));
  /** What could have been booked without an answer: a meeting beside the known ones, at one of the times asked for. */
  let unsure: {known: Set<number>; times: Set<number>} | undefined;

  return async (meeting: MeetingBookingRecord, other?: MeetingRequestOptionsRecord): Promise<number | string> => {
    if (meeting.id !== undefined) return moveMeeting(opened.get(meeting.id), meeting, other);
    const findLost = ({known, times}: NonNullable<typeof unsure>) =>
      heldMeetings().find(
        ({id, createdby, user2, starttime}) =>
          !known.has(id) &&
          times.has(starttime) &&
          createdby === meeting.createdby &&
          // The back end chooses who comes for a company.
          (other?.public || user2 === meeting.user2),
      );
    // Without a look at what stands, another try could make two of them.
    if (unsure && !fetchMyMeetings.fulfilled.match(await store.dispatch(fetchMyMeetings()))) return '';
    const lost = unsure && findLost(unsure);
    if (lost?.starttime === meeting.starttime) return lost.id;

    const asked = unsure ?? {known: new Set(heldMeetings().map(({id}) => id)), times: new Set()};
    asked.times.add(meeting.starttime);
    const result = await setMyMeeting(lost ? {...meeting, id: lost.id} : meeting, other);
    if (result !== '') {
      if (typeof result === 'number') unsure = undefined;
      return result;
    }
    unsure = asked;
    await store.dispatch(fetchMyMeetings());
    const found = findLost(asked);
    return found?.starttime === meeting.starttime ? found.id : result;
  };
}
