/*
 * Works out whether a change to a meeting is allowed and which columns it writes. changeMeeting
 * first settles the times, then takes one path: move, cancel, accept, or a plain edit of texts and
 * room. It returns the changes without storing them, while the notice to the other side is written
 * at once. The refusals therefore have to come before the notice.
 */
import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {type Row} from '../tables/schema';
import {notify} from './notify';

type Meeting = Row<'meeting_new'>;

interface Times {
  starttime: number;
  endtime: number;
}

/**
 * Only accepted meetings make somebody busy. Times that merely touch do not clash: with 600 to 660
 * taken, a wish for 660 to 720 fails the last test, as 660 < 660 is false. A meeting that is being
 * changed is passed as except, or it would clash with itself.
 */
export function isBusy({db}: Call, person: number, {starttime, endtime}: Times, except = 0): boolean {
  return db.meeting_new
    .all()
    .some(
      row =>
        row.id !== except &&
        row.status === 'accepted' &&
        [row.user1, row.user2].includes(person) &&
        row.starttime < endtime &&
        starttime < row.endtime,
    );
}

/** Whether a room has another meeting then. Those without a room never are in each other's way. */
export function isRoomTaken({db}: Call, room: number | null, times: Times, except = 0): boolean {
  // Unlike isBusy, this also counts meetings that nobody has accepted yet, so a request holds its
  // room until it is cancelled.
  return db.meeting_new
    .all()
    .some(
      row =>
        Boolean(room) &&
        row.id !== except &&
        row.linked_track === room &&
        row.status !== 'cancelled' &&
        row.starttime < times.endtime &&
        times.starttime < row.endtime,
    );
}

export function tellOfMeeting(
  call: Call,
  meeting: Meeting,
  kind: 'created' | 'accepted' | 'cancelled' | 'rescheduled',
): void {
  notify(call, meeting.user1 === call.me ? meeting.user2 : meeting.user1, {
    type: `meeting${kind}`,
    associatedid: meeting.id,
  });
}

/**
 * What becomes of a meeting that one side changes. Only the invited person accepts; a meeting that the asking person
 * moves must be accepted anew.
 */
export function changeMeeting(call: Call, meeting: Meeting, wished: Partial<Meeting>): Partial<Meeting> {
  // A cancelled meeting stays cancelled. Cancelling it again passes, but sends no second notice.
  if (meeting.status === 'cancelled' && wished.status !== 'cancelled') throw new Refusal('meeting_cancelled');
  const isAsker = meeting.createdby === call.me;
  const {title, description, location, linked_track} = wished;
  // Just these fields are copied from wished, so the two people and the creator cannot be changed
  // this way.
  const changes: Partial<Meeting> = {title, description, location, linked_track, updatedby: call.me};
  const times = {starttime: wished.starttime ?? meeting.starttime, endtime: wished.endtime ?? meeting.endtime};
  const isMoved = times.starttime !== meeting.starttime && wished.status !== 'cancelled';
  const other = meeting.user1 === call.me ? meeting.user2 : meeting.user1;
  if (isMoved) {
    if (times.endtime <= times.starttime) throw new Refusal('A meeting must end after it begins.');
    if (isBusy(call, other, times, meeting.id)) throw new Refusal('user_not_available');
    if (isRoomTaken(call, linked_track ?? null, times, meeting.id)) throw new Refusal('no_capacity');
    tellOfMeeting(call, meeting, 'rescheduled');
    // The invited person agrees to a time by choosing it, so their move needs no further
    // acceptance.
    return {...changes, ...times, status: isAsker ? 'scheduled' : 'accepted'};
  }
  if (wished.status === 'cancelled') {
    if (meeting.status !== 'cancelled') tellOfMeeting(call, meeting, 'cancelled');
    return {...changes, status: 'cancelled'};
  }
  if (wished.status === 'accepted' && meeting.status !== 'accepted') {
    if (isAsker) call.refuse();
    // Of two people who asked for the same time only one gets it.
    if ([call.me, other].some(person => isBusy(call, person, times, meeting.id)))
      throw new Refusal('user_not_available');
    tellOfMeeting(call, meeting, 'accepted');
    return {...changes, status: 'accepted'};
  }
  return changes;
}
