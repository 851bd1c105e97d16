import {type MeetingBookingRecord, type MeetingRequestOptionsRecord} from '@/core/records/meetingRecords';
import {type MeetingRecord} from '@/core/records/userRecords';
import {createOnce, findTaken, type NewThing, type Tries} from '@/state/appDrafts/createOnce';
import {fetchMyMeetings} from '@/state/appUser/appUserThunks';
import {hasLoaded} from '@/state/createOperation';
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
  opened: MeetingBookingRecord,
  meeting: MeetingBookingRecord,
  other?: MeetingRequestOptionsRecord,
) {
  const answer = await store.dispatch(fetchMyMeetings());
  const newest = heldMeetings().find(({id}) => id === meeting.id);
  if (!newest && hasLoaded(answer)) return 'cancelled';
  const [from, now] = [opened, newest].map(held => ({...meeting, ...held}));
  const changed = {...now, ...changesOf(from, meeting, now)};
  const before = timeOf(meeting.id);
  const result = await setMyMeeting(changed, other);
  if (result !== '' || before === meeting.starttime) return result;
  await store.dispatch(fetchMyMeetings());
  return timeOf(meeting.id) === meeting.starttime ? (meeting.id ?? result) : result;
}

export type Booking = {meeting: MeetingBookingRecord; other?: MeetingRequestOptionsRecord};

export const newMeeting: NewThing<Booking, MeetingRecord, number | string> = {
  async create(booking) {
    const result = await setMyMeeting(booking.meeting, booking.other);
    // The meeting may stand although the answer got lost.
    return result === '' ? (await findTaken(newMeeting, booking, ''))?.id : result;
  },
  async fetchSince() {
    return hasLoaded(await store.dispatch(fetchMyMeetings())) ? heldMeetings() : undefined;
  },
  isSame: ({createdby, user2, starttime}, {meeting, other}) =>
    starttime === meeting.starttime &&
    createdby === meeting.createdby &&
    // The back end chooses who comes for a company.
    (!!other?.public || user2 === meeting.user2),
};

/**
 * Books a meeting, or moves one that was as `opened`. Gives its id, or the reason against it as `setMyMeeting` does.
 */
export async function bookMeeting(
  {meeting, other}: Booking,
  opened: MeetingBookingRecord,
  former?: Tries,
): Promise<number | string> {
  if (meeting.id !== undefined) return moveMeeting(opened, meeting, other);
  const booked = await createOnce(newMeeting, {meeting, other}, former);
  return typeof booked === 'object' ? booked.id : (booked ?? '');
}
