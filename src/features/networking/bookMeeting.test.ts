/*
 * Tests booking and moving meetings against a back end whose answers can get lost, and the
 * refreshing of the stored list afterwards. bookingDesk plays the back end and returns its
 * meetings as a live array, which tests read and change directly. createBooking stands for one
 * open screen: calls to the same function share what an earlier attempt left behind. A booking
 * gives the meeting's id, '' when it is not known to be booked, or 'cancelled'.
 */
import {type MeetingBookingRecord} from '@/core/records/meetingRecords';
import {type MeetingRecord} from '@/core/records/userRecords';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {fetchMyMeetings} from '@/state/appUser/appUserThunks';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {openSender} from '@/state/testing/openSender';
import {type Booking, bookMeeting} from './bookMeeting';
import {refreshMeetings} from './refreshMeetings';

const ME = 2;
const wish = {
  starttime: 900,
  endtime: 1800,
  title: 'Rope',
  user1: ME,
  user2: 5,
  createdby: ME,
  isavailable: true,
  d: '',
};

/** Books from a screen that opened with this meeting. */
function createBooking(opened: MeetingBookingRecord = wish) {
  // former comes from the sender and carries the earlier attempt on to bookMeeting. A repeated
  // booking therefore has to use the same function and not a new one from createBooking.
  const send = openSender((booking: Booking, former) => bookMeeting(booking, opened, former));
  return (meeting: MeetingBookingRecord) => send({meeting});
}

/** A back end that books what it is asked to, and whose first answers get lost. */
function bookingDesk(lostAnswers: number, isBooked = true): MeetingRecord[] {
  const stored: MeetingRecord[] = [];
  let lost = lostAnswers;
  fakeBackEnd(({path, body}) => {
    // Loading the list is answered at once and does not use up a lost answer.
    if (path.endsWith('meeting_new')) return {resource: stored};
    const data = body.data as MeetingRecord;
    // A known id means a move, and the sent fields are laid over the stored meeting. Fields that
    // are not sent stay as they were.
    const meeting = stored.find(({id}) => id === data.id);
    // New ids count from 70 by the number of meetings held: the first gets 70, or 71 if one was
    // there already. With isBooked false, nothing new is stored as long as answers are being lost.
    if (meeting) Object.assign(meeting, data);
    else if (isBooked || lost <= 0) stored.push({...data, id: 70 + stored.length});
    // Counted down after storing, so a lost answer can belong to a booking that was made. With
    // lostAnswers at 1 the first request leaves 0 and is refused, and the second leaves -1 and is
    // answered.
    lost -= 1;
    return lost >= 0 ? new Refusal(504, {}) : {resource: [{id: meeting?.id ?? stored.at(-1)?.id}]};
  });
  return stored;
}

beforeEach(() => {
  // All tests share one store, so the event is left and the user set anew before each of them.
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, username: 'Ana', session_token: 't'}));
});

// The single call returns 70 in spite of the 504, so the meeting has been found in the list loaded
// afterwards, and no second one was stored.
it('finds a meeting that was booked although the answer got lost', async () => {
  const stored = bookingDesk(1);
  expect(await createBooking()(wish)).toBe(70);
  expect(stored).toHaveLength(1);
});

// The first attempt stores nothing and gives ''. The second, from the same screen, is free to
// book.
it('books anew what was not booked', async () => {
  const stored = bookingDesk(1, false);
  const book = createBooking();
  expect([await book(wish), await book(wish)]).toEqual(['', 70]);
  expect(stored).toHaveLength(1);
});

it('leaves the meeting that nobody knew of when another time is chosen', async () => {
  const stored = bookingDesk(1);
  const book = createBooking();
  const answer = globalThis.fetch;
  // The network is gone for good after the request.
  let requests = 0;
  // The first request still reaches the desk and books meeting 70, but its answer is lost. Later
  // ones fail, so the list cannot show the booking either.
  globalThis.fetch = (...request) =>
    requests++ === 0 ? answer(...request) : Promise.reject(new TypeError('Network request failed'));
  expect(await book(wish)).toBe('');
  globalThis.fetch = answer;
  // Another time is another wish: it becomes meeting 71 and does not move 70, which stays at 900.
  expect(await book({...wish, starttime: 2700, endtime: 3600})).toBe(71);
  expect(stored.map(({starttime}) => starttime)).toEqual([900, 2700]);
});

// Person 5 is the one being booked and person 6 somebody else. In both cases meeting 60 has
// another time, so the first attempt has to give '' and not 60.
it.each([5, 6])('never takes an earlier meeting with person %i for the lost one', async user2 => {
  const stored = bookingDesk(1, false);
  // The device has not loaded the meetings yet.
  stored.push({...wish, id: 60, user2, starttime: 100, endtime: 200, status: 'accepted'});
  const book = createBooking();
  expect([await book(wish), await book(wish)]).toEqual(['', 71]);
  expect(stored.map(({id, user2, starttime}) => [id, user2, starttime])).toEqual([
    [60, user2, 100],
    [71, 5, 900],
  ]);
});

// The desk applies the move before it loses the answer. Getting 60 shows that the new time was
// recognised in the list.
it('knows that a meeting was moved although the answer got lost', async () => {
  const stored = bookingDesk(1);
  stored.push({...wish, id: 60, status: 'accepted'});
  await store.dispatch(fetchMyMeetings());
  expect(await createBooking({...wish, id: 60})({...wish, id: 60, starttime: 2700, endtime: 3600})).toBe(60);
});

describe('The list after a change', () => {
  const meeting: MeetingRecord = {...wish, id: 60, status: 'scheduled'};
  const held = () => store.getState().appUser.meetings.map(({id, status}) => [id, status]);

  // Without a meeting to put in, a failed load gives false. With one it gives true, as the list is
  // changed on the device: the same id is replaced, and a cancelled meeting is taken out.
  it('shows it also when it can’t be loaded anew', async () => {
    fakeBackEnd(() => new Refusal(504, {}));
    expect(await refreshMeetings()).toBe(false);
    expect(await refreshMeetings(meeting)).toBe(true);
    await refreshMeetings({...meeting, status: 'accepted'});
    expect(held()).toEqual([[60, 'accepted']]);
    await refreshMeetings({...meeting, status: 'cancelled'});
    expect(held()).toEqual([]);
  });

  it('is not undone by an answer from before it', async () => {
    // Holds the answers back so that the test can give them in the wrong order: the later request
    // first, the earlier one last.
    const answers: ((meetings: MeetingRecord[]) => void)[] = [];
    fakeBackEnd(() => new Promise(resolve => answers.push(resource => resolve({resource}))));
    const [before, after] = [refreshMeetings(), store.dispatch(fetchMyMeetings())];
    // Requests start asynchronously. Each turn gives way to waiting work until both have arrived.
    while (answers.length < 2) await new Promise(resolve => setTimeout(resolve));
    answers[1]([meeting]);
    await after;
    // This empty list was asked for first and is outdated by now. Taking it over would remove
    // meeting 60 again.
    answers[0]([]);
    // Who waits for it has an answer all the same.
    expect(await before).toBe(true);
    expect(held()).toEqual([[60, 'scheduled']]);
  });
});

it('moves a meeting without undoing what the other side has changed, and none that was cancelled', async () => {
  const stored = bookingDesk(0);
  stored.push({...wish, id: 60, status: 'accepted'});
  await store.dispatch(fetchMyMeetings());
  const [opened] = store.getState().appUser.meetings;
  const book = createBooking({...wish, ...opened});
  // Changed at the back end after the screen opened, so the device still holds the title 'Rope'.
  // Sending the whole meeting would write the old title back.
  stored[0].title = 'Rope and tar';
  const moved = {...wish, ...opened, starttime: 2700, endtime: 3600};
  expect(await book(moved)).toBe(60);
  expect(stored[0]).toMatchObject({title: 'Rope and tar', starttime: 2700});
  // Now the meeting is gone from the back end. The desk would store an unknown id as a new
  // meeting, so 'cancelled' has to be found out before anything is sent.
  stored.pop();
  expect(await book(moved)).toBe('cancelled');
});
