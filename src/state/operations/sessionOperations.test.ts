import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {updateKioskCheckinUserQueue} from '@/state/appSettings/appSettingsSlice';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import * as activity from '@/state/operations/activityOperations';
import * as checkin from '@/state/operations/checkinOperations';
import {fetchKioskSettings} from '@/state/operations/kioskOperations';
import * as sessionCheckins from '@/state/operations/sessionCheckinOperations';
import * as session from '@/state/operations/sessionOperations';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {type OperationRow, testOperations} from '@/state/testing/operationTable';

jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));

const ME = 2;
const NOW = '2030-05-13 08:00:00';
const event = {eventid: 0};
const offline = new Refusal(500, {});

const texts = () => LanguageText.dynamic;
const queue = () => store.getState().appSettings.kioskCheckinUserQueue;

let toasts: jest.SpyInstance;
const shownToasts = () => toasts.mock.calls.map(([{title, type}]) => `${type}: ${title}`);

beforeEach(() => {
  jest.useFakeTimers({
    now: new Date('2030-05-13T08:00:00Z'),
    doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'],
  });
  toasts = jest.spyOn(SKToastMsg, 'showToast').mockImplementation();
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, session_token: 't'}));
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const row = {id: 7};
const rows = {resource: [row]};
const mine = `((eventid=0)AND(sessionid=5)AND(appuserid=${ME}))`;
const checkinFilter = '((eventid=0)AND(checkinbyid=9)AND(sessionid=5))';
const checkinRow = {...event, checkinbyid: 9, sessionid: 5};
const status = {results: {5: {isrsvp: true}}, count: 3, waitlistmode: true};
const day = {scheduledateid: 22, id: 74};

// prettier-ignore
const table: OperationRow[] = [
  ['cancelMyRSVP', () => session.cancelMyRSVP(5),
    'DELETE morvella/_table/session_rsvp', {filter: mine},
    {}, true, false],
  ['checkRSVPstatus', () => session.checkRSVPstatus(5),
    'GET get_common/session_rsvp', {sessionid: '5'},
    {resource: status}, status, undefined],
  ['fetchTicketCodes', () => session.fetchTicketCodes('6202,6203'),
    'GET insights/_table/tickets', {fields: 'tickecode', filter: '((eventid=0)AND(id IN (6202,6203)))'},
    {resource: [{tickecode: 'K'}]}, [{tickecode: 'K'}], []],
  ['saveActivity, new', () => activity.saveActivity({title: 'Swim'}), 'POST morvella/_table/appuser_activity',
    {resource: [{...event, appuserid: ME, title: 'Swim'}]}, rows, true, false],
  ['saveActivity, changed', () => activity.saveActivity({activityid: 3, title: 'Swim'}),
    'PATCH morvella/_table/appuser_activity', {resource: [{...event, activityid: 3, title: 'Swim'}]}, rows, true, false],
  ['deleteActivity', () => activity.deleteActivity(3), 'DELETE morvella/_table/appuser_activity/3', {}, {}, true, false],
  ['downloadMyAgenda', () => session.downloadMyAgenda(),
    'POST custom_script', {type: 'downloadschedules'},
    {success: 1, resource: {pdfname: 'morvella/a.pdf'}}, 'morvella/a.pdf', undefined],
  ['validateAdminSessionQR, by code', () => sessionCheckins.validateAdminSessionQR(5, 'HMF-U', 0, true),
    'POST eventqr', {sessionid: 5, qrtoken: 'HMF-U', service: 'validateqr', version: 1, recheckin: 1},
    {success: 2}, {success: 2}, undefined],
  ['fetchSessionCheckinUsers', () => sessionCheckins.fetchSessionCheckinUsers(5),
    'POST get_common/sessionCheckins', {sessionid: 5},
    {...rows, meta: {checkin_count: 1}}, {...rows, meta: {checkin_count: 1}}, undefined],
  ['fetchCheckinSessions', () => sessionCheckins.fetchCheckinSessions(),
    'GET get_common/checkinSessions', {},
    rows, [row], []],
  ['clearUncheckedUsersFromRSVP', () => sessionCheckins.clearUncheckedUsersFromRSVP(5),
    'POST eventqr/cancelconfirmedrsvp', {sessionid: 5},
    {code: 'success', success: 1}, 'success', []],
  ['attendeeWithSession', () => sessionCheckins.attendeeWithSession(),
    'GET insights/_table/session_checkin', {filter: '(eventid=0)'},
    rows, [row], []],
  ['fetchUserCheckinDeatilsByQR', () => checkin.fetchUserCheckinDeatilsByQR('K', '*', true),
    'POST userqr', {token: 'K', userid: ME, fields: '*'},
    {success: 1, userdetails: row}, row, undefined],
  ['fetchUserCheckinDates', () => checkin.fetchUserCheckinDates(9),
    'POST get_common/checkindates', {appuserid: 9},
    {appuserdata: {checkedin: '1'}, resource: [{id: 7, checkedin: '0'}], ticketinfo: []},
    {appuserdata: {checkedin: 1}, resource: [{id: 7, checkedin: 0}], ticketinfo: []}, undefined],
  ['fetchKioskSettings', () => fetchKioskSettings(),
    'GET insights/_table/badge_kiosksettings', {filter: '(eventid=0)'},
    {resource: [{passcode: '1', checkin_only: '0'}]}, {passcode: '1', checkin_only: 0}, undefined],
  ['fetchCheckinAnalytics', () => checkin.fetchCheckinAnalytics(22),
    'GET get_common/checkin_statistics', {version: '1', scheduledateid: '22'},
    rows, row, undefined],
  ['fetchLiveUserCount', () => checkin.fetchLiveUserCount(),
    'GET get_common/liveUserCount', {},
    {data: {checkedin: 3}, resource: {}}, {checkedin: 3}, undefined],
];

testOperations(table);

it('finds out what became of a place whose answer got lost', async () => {
  let places = [{id: 7, isrsvp: true}];
  fakeBackEnd(({method}) => (method === 'GET' ? {resource: places} : offline));
  expect(await session.rsvpToSession(5)).toEqual({id: 7, isrsvp: true});
  expect(await session.cancelMyRSVP(5)).toBe(false);
  places = [];
  expect(await session.cancelMyRSVP(5)).toBe(true);
});

describe('rsvpToSession', () => {
  const refuse = (code: string, resource = {}) =>
    new Refusal(400, {error: {message: JSON.stringify({code, resource}).replaceAll('"', '&quot;')}});
  const localTime = (utcTime: string) => Common.toLocalDateTime(utcTime, 'lll');
  const [from, till] = ['2030-05-14 08:00:00', '2030-05-14 18:00:00'];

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
    expect(await session.rsvpToSession(5)).toEqual({isrsvp: false, ...result});
    expect(sent[0]).toMatchObject({
      path: 'morvella/_table/session_rsvp/',
      query: {fields: 'id,isrsvp'},
      body: {resource: [{...event, appuserid: ME, sessionid: 5, isrsvp: 1}]},
    });
    expect(shownToasts()).toEqual(message ? [`error: ${message()}`] : []);
  });
});

it('keeps the itinerary when the new one does not come', async () => {
  const itinerary = [{id: 1}];
  for (const reply of [{resource: itinerary}, offline, {resource: null}]) {
    fakeBackEnd(() => reply);
    expect(await session.fetchMyItinerary()).toBe(true);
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
  expect(sent).toEqual([{method, path: 'morvella/_table/session_checkin', query: {}, body: {...event, ...body}}]);
});

describe('a check-in to the event', () => {
  let refreshes: number;
  beforeEach(() => {
    refreshes = 0;
    Events.listen(EventNames.RefreshCheckinDetails, 'test', () => (refreshes += 1));
  });

  it.each([
    ['made', {success: 1}, false, true, 1, () => [`success: ${texts().kAttendeeCheckin}`]],
    ['undone', {success: 1}, true, true, 1, () => []],
    ['refused to the staff', {errorcode: 401}, false, true, 0, () => [`error: ${texts().kActionNotAllowed}`]],
    ['of a disabled person', {errorcode: 404}, false, true, 0, () => [`error: ${texts().kInActiveUser}`]],
    ['refused for another reason', {errorcode: 9}, false, true, 0, () => [`error: ${texts().kSomethingWentWrongMsg}`]],
    ['without an answer', offline, false, false, 0, () => []],
  ])('%s', async (_case, reply, reset, isAnswered, refreshed, toast) => {
    const sent = fakeBackEnd(() => reply);
    expect(await checkin.updateUserCheckinDate(9, 'daily', 'checkin', day, undefined, reset)).toBe(isAnswered);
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
    expect(refreshes).toBe(refreshed);
  });

  it('at the kiosk is queued once when no answer comes, and never after a refusal or as a check-out', async () => {
    fakeBackEnd(() => ({errorcode: 404}));
    await checkin.attendeeCheckinStatusUpdate(9, true, true, true);
    expect(shownToasts()).toEqual([`error: ${texts().kInActiveUser}`]);
    fakeBackEnd(() => offline);
    await checkin.attendeeCheckinStatusUpdate(9, false, true, true);
    expect(queue()).toEqual([]);
    await checkin.attendeeCheckinStatusUpdate(9, true, true, true);
    await checkin.attendeeCheckinStatusUpdate(9, true, true, true);
    expect(queue()).toEqual([{appuserid: 9, checkintime: NOW, eventid: 0}]);
  });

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
