/*
 * Runs the operations for session places, check-ins, the itinerary and activities against a fake
 * back end. Each test gives `fakeBackEnd` a function that makes the reply, calls an operation, and
 * then compares its result with the requests in `sent`, the toasts or the store. The store is
 * shared by all tests, so `beforeEach` leaves the event and signs user 2 in again before each of
 * them. Much of it is about lost answers: the operations must then look up what the back end
 * holds, keep what they had, or queue the change.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {updateKioskCheckinUserQueue} from '@/state/appSettings/appSettingsSlice';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import * as activity from '@/state/operations/activityOperations';
import * as checkin from '@/state/operations/checkinOperations';
import * as sessionCheckins from '@/state/operations/sessionCheckinOperations';
import * as session from '@/state/operations/sessionOperations';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';

// With an empty function here, logging can add no requests to the lists that the tests compare.
jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));

const ME = 2;
/**
 * The same instant as the frozen clock in `beforeEach`, as the back end writes it. Times that the
 * operations stamp can therefore be compared exactly.
 */
const NOW = '2030-05-13 08:00:00';
const event = {eventid: 0};
/**
 * It carries no code and no message, so the operations can't take it for a reasoned refusal and
 * treat the outcome as unknown.
 */
const offline = new Refusal(500, {});

const texts = () => LanguageText.dynamic;
const queue = () => store.getState().appSettings.kioskCheckinUserQueue;

let toasts: jest.SpyInstance;
/**
 * One text for each toast, such as "error: ...", so that an empty list proves that the user was
 * told nothing.
 */
const shownToasts = () => toasts.mock.calls.map(([{title, type}]) => `${type}: ${title}`);

// The clock stands still, but the listed functions stay real: awaited replies need them to get
// through.
beforeEach(() => {
  jest.useFakeTimers({
    now: new Date('2030-05-13T08:00:00Z'),
    doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'],
  });
  toasts = jest.spyOn(SKToastMsg, 'showToast').mockImplementation();
  // The bare action reaches the reducers without running the thunk. The user is set after it, so
  // that no reset can take away the id that the expected rows contain.
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, session_token: 't'}));
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/**
 * The conditions stand in the order in which the operation passes them to `allOf`; another order
 * there changes this text.
 */
const checkinFilter = '((eventid=0)AND(checkinbyid=9)AND(sessionid=5))';
const checkinRow = {...event, checkinbyid: 9, sessionid: 5};
const day = {scheduledateid: 22, id: 74};

// Writes fail here and reads succeed. The lost POST is settled by finding row 7. The lost DELETE
// counts as failed while that row is still listed, and as done once the list is empty. The reply
// function reads `places` at each request, so the later assignment takes effect.
it('finds out what became of a place whose answer got lost', async () => {
  let places = [{id: 7, isrsvp: true}];
  fakeBackEnd(({method}) => (method === 'GET' ? {resource: places} : offline));
  expect(await session.rsvpToSession(5)).toEqual({id: 7, isrsvp: true});
  expect(await session.cancelMyRSVP(5)).toBe(false);
  places = [];
  expect(await session.cancelMyRSVP(5)).toBe(true);
});

describe('rsvpToSession', () => {
  // Builds a refusal as the back end writes it: JSON inside the message, its quotation marks
  // turned into entities. `refusalIn` has to undo both to get at the code.
  const refuse = (code: string, resource = {}) =>
    new Refusal(400, {error: {message: JSON.stringify({code, resource}).replaceAll('"', '&quot;')}});
  // Formats as the operation does, so the expected text holds in whatever time zone the tests run.
  const localTime = (utcTime: string) => Common.toLocalDateTime(utcTime, 'lll');
  const [from, till] = ['2030-05-14 08:00:00', '2030-05-14 18:00:00'];

  // Messages are functions because the table is built before the tests run, and the texts are
  // looked up within the test. A code that the switch doesn't know gives `kAlreadyRSVPd`, while no
  // code at all gives the general error. In the last two cases the operation also reads the places
  // back, gets the same failure and so finds none.
  it.each([
    ['a place', {resource: [{id: 7, isrsvp: 1}]}, {id: 7, isrsvp: true}, undefined],
    ['the waiting list', {resource: [{id: 7, isrsvp: 0}]}, {id: 7, isrsvp: false}, undefined],
    ['an overlap', refuse('rsvp_not_allowed'), {id: 0}, () => texts().kRSVPOverlaping],
    ['a full session', refuse('session_seat_full'), {id: 0}, () => texts().kRSVPFull],
    ['a session without places', refuse('not_rsvp_session'), {id: 0}, () => texts().kErrorWhileUpdating],
    ['a second one of the track', refuse('single_rsvp_per_track'), {id: 0}, () => texts().kRSVPRestrictedTrack],
    [
      'a closed window',
      refuse('session_rsvp_window_unavailable', {starttime: from, endtime: till}),
      {id: 0},
      () => `RSVP to this session is limited to ${localTime(from)} - ${localTime(till)}`,
    ],
    ['a used-up ticket', refuse('max_ticket_rsvp_limit_reached'), {id: -1}, () => texts().kRSVPTicketMaxLimitReached],
    ['an unknown code', refuse('session_moved'), {id: 0}, () => texts().kAlreadyRSVPd],
    ['no code at all', new Refusal(500, {error: {message: 'Oops'}}), {id: 0}, () => texts().kSomethingWentWrongMsg],
    ['no answer', offline, {id: 0}, () => texts().kSomethingWentWrongMsg],
  ])('makes of %s the row and the message', async (_case, reply, result, message) => {
    const sent = fakeBackEnd(() => reply);
    // The table gives `isrsvp` just where there is a place; for refusals the false in front
    // remains. The id tells a used-up ticket, -1, from other refusals, 0.
    expect(await session.rsvpToSession(5)).toEqual({isrsvp: false, ...result});
    // The first request is the write; after a reply without a code, a read follows it.
    expect(sent[0]).toMatchObject({
      path: 'morvella/_table/session_rsvp/',
      query: {fields: 'id,isrsvp'},
      body: {resource: [{...event, appuserid: ME, sessionid: 5, isrsvp: 1}]},
    });
    expect(shownToasts()).toEqual(message ? [`error: ${message()}`] : []);
  });
});

// The good reply has to come first, as it fills the state that the two bad ones must leave alone.
// For those `isAnswer` is left out, which matches the undefined that the operation gives.
it('keeps the itinerary when the new one does not come', async () => {
  const itinerary = [{id: 1}];
  for (const [reply, isAnswer] of [[{resource: itinerary}, true], [offline], [{resource: null}]]) {
    fakeBackEnd(() => reply);
    expect(await session.fetchMyItinerary()).toBe(isAnswer);
    expect(store.getState().appUser.itinerary).toEqual(itinerary);
  }
});

it.each([
  ['in', {}, 'POST', {resource: [checkinRow]}],
  ['out', {checkout: true}, 'PATCH', {resource: [{...checkinRow, checkouton: NOW}], filter: checkinFilter}],
  ['back to the start', {reset: true}, 'DELETE', {filter: checkinFilter}],
])('checks a user %s of a session', async (_case, flags, method, body) => {
  const sent = fakeBackEnd();
  await sessionCheckins.updateUserSessionCheckinStatus({userid: 9, sessionid: 5, ...flags});
  // Comparing the whole list also proves that there was one request. The event's id is in the body
  // even of the DELETE, next to the filter.
  expect(sent).toEqual([{method, path: 'morvella/_table/session_checkin', query: {}, body: {...event, ...body}}]);
});

// `isAnswered` is false just for the lost answer. A refusal with an error code counts as answered:
// the user hears of it, and trying again would not help the caller.
describe('a check-in to the event', () => {
  it.each([
    ['made', {success: 1}, false, true, () => [`success: ${texts().kAttendeeCheckin}`]],
    ['undone', {success: 1}, true, true, () => []],
    ['refused to the staff', {errorcode: 401}, false, true, () => [`error: ${texts().kActionNotAllowed}`]],
    ['of a disabled person', {errorcode: 404}, false, true, () => [`error: ${texts().kInActiveUser}`]],
    ['refused for another reason', {errorcode: 9}, false, true, () => [`error: ${texts().kSomethingWentWrongMsg}`]],
    ['without an answer', offline, false, false, () => []],
  ])('%s', async (_case, reply, reset, isAnswered, toast) => {
    const sent = fakeBackEnd(() => reply);
    expect(await checkin.updateUserCheckinDate({appuserid: 9, type: 'daily', actiontype: 'checkin', day, reset})).toBe(
      isAnswered,
    );
    // An exact comparison: `scheduledateid` 22 has to go out under the name `eventscheduledateid`,
    // and the flag `reset` as 0 or 1.
    expect(sent[0].body).toEqual({
      ...event,
      type: 'daily',
      actiontype: 'checkin',
      appuserid: 9,
      eventscheduledateid: 22,
      id: 74,
      reset: Number(reset),
      version: 1,
    });
    expect(shownToasts()).toEqual(toast());
  });

  // A refusal is final and leaves the queue empty. Without an answer the check-in is kept with its
  // time, and the second try for user 9 adds no second entry.
  it('at the kiosk is queued once when no answer comes, and never after a refusal', async () => {
    fakeBackEnd(() => ({errorcode: 404}));
    await checkin.attendeeCheckinStatusUpdate(9);
    expect(shownToasts()).toEqual([`error: ${texts().kInActiveUser}`]);
    expect(queue()).toEqual([]);
    fakeBackEnd(() => offline);
    await checkin.attendeeCheckinStatusUpdate(9);
    await checkin.attendeeCheckinStatusUpdate(9);
    expect(queue()).toEqual([{appuserid: 9, checkintime: NOW, eventid: 0}]);
  });

  // A failed batch leaves the queue as it was. In the successful one the reply function adds user
  // 10 while the request is under way, so emptying the whole queue afterwards would lose that
  // person; just the sent entry, user 9, may go.
  it('stays queued when it was added while the queue was sent', async () => {
    const [first, second] = [9, 10].map(appuserid => ({appuserid, checkintime: NOW, eventid: 0}));
    store.dispatch(updateKioskCheckinUserQueue(first));
    const batch = [{...first, checkedin: 1 as const}];
    fakeBackEnd(() => offline);
    expect(await checkin.attendeeCheckinStatusBatchUpdate(batch)).toBe(false);
    expect(queue()).toEqual([first]);
    fakeBackEnd(() => {
      store.dispatch(updateKioskCheckinUserQueue(second));
      return {success: 1};
    });
    expect(await checkin.attendeeCheckinStatusBatchUpdate(batch)).toBe(true);
    expect(queue()).toEqual([second]);
  });
});

// `former` tells what was tried before and since when. The same title is looked up first and
// found, so nothing is posted. "Swim far" was not tried before and is posted without a lookup.
// When no answer comes at all, the result is false.
it('makes no second activity when only the answer to the first was lost', async () => {
  const former = {since: NOW, contents: [{title: 'Swim'}]};
  const sent = fakeBackEnd(({method}) => ({resource: method === 'GET' ? [{activityid: 3, title: 'Swim'}] : [{}]}));
  expect(await activity.saveActivity({title: 'Swim'}, former)).toBe(true);
  expect(sent.map(({method}) => method)).toEqual(['GET']);
  expect(await activity.saveActivity({title: 'Swim far'}, former)).toBe(true);
  expect(sent[1]).toMatchObject({method: 'POST', body: {resource: [{title: 'Swim far'}]}});
  fakeBackEnd(() => offline);
  expect(await activity.saveActivity({title: 'Swim'}, former)).toBe(false);
});
