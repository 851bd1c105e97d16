/*
 * Runs the life of a queued lead against a fake back end: a code, card or photo is stored as a
 * row, sent, and then settled or kept, depending on the answer. The cases vary the connection flag
 * and the fake's replies, and then check the rows left over, the requests made or the screen
 * pushed. The store, the lead table and `NetworkAPI.userAccess` are shared by all tests and
 * therefore reset before each one. Inside a test the order of steps matters, as later ones build
 * on earlier rows and lists.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {openRealmInstance} from '@/core/storage/database';
import {findRow, findRows} from '@/core/storage/liveRows';
import {OfflineLeadModel} from '@/core/storage/schemas/OfflineLeadModel';
import {files} from '@/platform/files';
import {preparePlatform} from '@/platform/prepare';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {queueLead, sendQueuedLead, settleOfflineLead} from '@/state/operations/leadQueue';
import {store} from '@/state/store';
import {fakeBackEnd, refusal} from '@/state/testing/fakeBackEnd';
import {scanLead} from './scanLead';
import {updateExternalLeadForm, updateLeadForm} from './updateLeadForm';

const ME = 7;
const record = {id: 31, userid: ME, scanneduserid: 42};
const person = {success: 1, resource: {id: 42, type: 'appuser', code: 'scanned', record}};
const unknown = {success: 0, resource: {code: 'invalid_token'}};
const info = {firstName: 'Mia', email: 'mia@example.test'};
/**
 * Rejects as `fetch` does when the network is gone, whereas `refusal` is an answer. The photo test
 * below shows the difference: the first gives 'offline', the second 'failed'.
 */
const lost = () => Promise.reject(new TypeError('Failed to fetch'));
/** What the user's scan of the code "tok" is kept under. */
const KEPT = `0/${ME}/tok`;
const tokens = () => findRows(OfflineLeadModel).map(({token}) => token);
const opened = jest.spyOn(NavigationUtil, 'push').mockImplementation();

beforeAll(preparePlatform);
beforeEach(() => {
  opened.mockClear();
  openRealmInstance().deleteAll();
  // Sent as a plain action, so only the reducers run and none of the requests of a real exit go
  // out.
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, session_token: 't'}));
  // The owner noted on a queued row follows this field, which is why the test of the shared device
  // changes it alone.
  NetworkAPI.userAccess.userId = ME;
  NetworkAPI.userAccess.isConnected = true;
});

/**
 * Nobody is known yet, so the user id is 0 and the token leads the form to the queued row.
 */
const waiting = ['LeadForm', {appuserid: 0, token: KEPT, leadAddMsg: true}];

// Each row gives the case, the reply by path, the tokens left and the screen pushed. A path with
// 'card' is the second question, asked only after the first reply was `invalid_token`. A contact
// that was read keeps its row, because the user has yet to look through it.
it.each<[string, (path: string) => unknown, string[], unknown[] | undefined]>([
  ['a person', () => person, [], ['LeadForm', {appuserid: 42, id: 31, code: KEPT, leadAddMsg: true}]],
  ['nobody, as the answer is lost', lost, [KEPT], waiting],
  ['nobody, as the server fails', () => refusal, [KEPT], waiting],
  ['nothing', path => (path.includes('card') ? {resource: {code: 'invalid_card'}} : unknown), [], undefined],
  [
    'a contact',
    path => (path.includes('card') ? {resource: {code: 'lead_scanned', info}} : unknown),
    [KEPT],
    ['EditExternalLead', {leadinfo: info, leadid: 0, token: KEPT}],
  ],
  ['a contact that could not be read', path => (path.includes('card') ? lost() : unknown), [KEPT], waiting],
  ['a contact that the server fails to read', path => (path.includes('card') ? refusal : unknown), [KEPT], waiting],
])('holds the code of %s on the device until it is answered', async (_case, answer, left, screen) => {
  // Takes a copy of the queue at each request, so that `held[0]` proves the row was there before
  // the first request went out.
  const held: string[][] = [];
  fakeBackEnd(({path}) => {
    held.push(tokens());
    return answer(path);
  });
  await scanLead('tok');
  expect(held[0]).toEqual([KEPT]);
  expect(tokens()).toEqual(left);
  expect(opened.mock.calls).toEqual(screen ? [screen] : []);
});

it('takes what was answered without a network along when the person is scanned again', async () => {
  NetworkAPI.userAccess.isConnected = false;
  await scanLead('tok');
  // The same token again adds the answers to the row that the scan made, and no second row comes
  // of it.
  queueLead({token: KEPT, leadform: '[{"id":"remark"}]'});
  NetworkAPI.userAccess.isConnected = true;
  const sent = fakeBackEnd(({path}) => (path.includes('myscans') ? {resource: {scans: [record]}} : person));
  await scanLead('tok');
  // The lists are fetched first because the earlier row has answers, so the code is the second
  // request, at index 1.
  expect(sent[1].body).toMatchObject({token: 'tok', leadform: '[{"id":"remark"}]', createdon: expect.any(Number)});
  expect(tokens()).toEqual([]);
  // The scan in the fake's list has no answers, so these can only have been put there from the
  // queued row.
  expect(store.getState().appUser.scanData.scans[0]?.response_lead).toBe('[{"id":"remark"}]');
});

// A new score replaces the old one, 'warm' becoming 'hot', while remarks add up: an empty one
// leaves 'Wants a hammock' alone, and 'Cooks for 80' goes on a line below it.
it.each([
  ['nothing', 'hot', '', ['hot', 'Wants a hammock']],
  ['something new', 'hot', 'Cooks for 80', ['hot', 'Wants a hammock\nCooks for 80']],
])('keeps what was known of a visitor who came back while there was no network and said %s', async (...row) => {
  const [, score, remark, expected] = row;
  const options = [{value: 'hot'}, {value: 'warm'}];
  const answers = (...[leadscore, text]: string[]) =>
    JSON.stringify([
      {id: 'leadscore', key: 'radiobuttons', options, value: leadscore},
      {id: 'remark', key: 'textarea', value: text},
    ]);
  const scans = [{...record, response_lead: answers('warm', 'Wants a hammock')}];
  store.dispatch({type: 'appUser/fetchMyScans/fulfilled', payload: {scans, volunteers: [], externalleads: []}});
  queueLead({token: KEPT, leadform: answers(score, remark)});
  const again = {success: 1, resource: {id: 42, type: 'appuser', code: 'already_scanned'}};
  const send = () => sendQueuedLead(findRow(OfflineLeadModel, KEPT)!, 'none');
  // The code arrives with the new answers, and what was known is gone there until the next try.
  fakeBackEnd(({method}) => (method === 'PATCH' ? refusal : again));
  expect(await send()).toEqual({outcome: 'failed'});
  const sent = fakeBackEnd(() => again);
  expect(await send()).toMatchObject({outcome: 'sent'});
  // The second try starts with the answers, not with the code. They must already be merged in the
  // row, as the first try got the code through and failed only at the PATCH.
  const whole = JSON.parse((sent[0].body as {response_lead: string}).response_lead) as {value: string}[];
  expect(whole.map(({value}) => value)).toEqual(expected);
});

it('puts no old answers back that could not be sent before newer ones were', async () => {
  // The two rows differ in their scan id, 31 and 32, so that saving for scan 31 may drop the first
  // and must leave the second.
  queueLead({token: 'tok', leadform: '[{"id":"old"}]', scanid: record.id});
  queueLead({token: 'other', leadform: '[{"id":"old"}]', scanid: 32});
  fakeBackEnd(() => refusal);
  // A refused save returns before the older answers are dropped, so both rows outlive it.
  expect(await updateLeadForm('[{"id":"new"}]', record.id)).toBe(false);
  expect(tokens()).toEqual(['tok', 'other']);
  const externalleads = [{leadid: 1, userid: ME, leadinfo: JSON.stringify(info)}];
  store.dispatch({type: 'appUser/fetchMyScans/fulfilled', payload: {scans: [record], volunteers: [], externalleads}});
  fakeBackEnd();
  expect(await updateLeadForm('[{"id":"new"}]', record.id)).toBe(true);
  expect(tokens()).toEqual(['other']);

  // Apart from its owner, this row shares only the contact's info with external lead 1, so it has
  // to be matched by that.
  queueLead({token: 'card', additionalInfo: JSON.stringify(info), leadform: '[{"id":"old"}]'});
  expect(await updateExternalLeadForm('[{"id":"new"}]', 1)).toBe(true);
  expect(tokens()).toEqual(['other']);
});

it('sends the contact behind a code that nobody could read, and none twice', async () => {
  queueLead({token: 'card'});
  const lead = findRow(OfflineLeadModel, 'card')!;
  const externalleads = [{leadid: 1, userid: ME, leadinfo: JSON.stringify(info)}];
  // Three requests are expected: the code, which nobody knows, the card behind it, asked with
  // `tempToken`, and the storing of the contact that was read.
  const sent = fakeBackEnd(({path, body}) => {
    if (!path.includes('card')) return unknown;
    return {resource: body && 'tempToken' in body ? {code: 'lead_scanned', info} : {code: 'success', id: 1}};
  });
  expect(await sendQueuedLead(lead, 'none')).toEqual({outcome: 'sent'});
  expect(sent).toHaveLength(3);

  store.dispatch({type: 'appUser/fetchMyScans/fulfilled', payload: {scans: [], volunteers: [], externalleads}});
  const contact = {...lead, additionalInfo: JSON.stringify(info)};
  // The contact is on the list by now, so sending it again counts as sent without a request, and
  // the total stays at 3.
  expect(await sendQueuedLead(contact, 'none')).toEqual({outcome: 'sent'});
  expect(sent).toHaveLength(3);

  // What was said after the contact had arrived still has to follow.
  const qualified = {...contact, leadform: '[{"id":"remark"}]'};
  expect(await sendQueuedLead(qualified, 'none')).toEqual({outcome: 'sent'});
  expect(sent[3]).toMatchObject({method: 'PATCH', body: {response_lead: '[{"id":"remark"}]'}});
  expect(sent[3].path).toMatch(/external_leads\/1$/);
  fakeBackEnd(() => refusal);
  const more = {...qualified, leadform: '[{"id":"remark","value":"Keen"}]'};
  expect(await sendQueuedLead(more, 'none')).toEqual({outcome: 'failed'});

  // Of an attendee's card the back end has made a scan.
  const scans = [record];
  store.dispatch({type: 'appUser/fetchMyScans/fulfilled', payload: {scans, volunteers: [], externalleads: []}});
  // The id 42 in this reply is the attendee's, not the scan's. The answers have to go to scan 31,
  // whose `scanneduserid` is 42.
  const known = fakeBackEnd(({path}) =>
    path.includes('card') ? {resource: {code: 'already_scanned', id: 42, external: 0}} : {},
  );
  expect(await sendQueuedLead(qualified, 'none')).toEqual({outcome: 'sent'});
  expect(known[1].path).toMatch(/userscans\/31$/);
  store.dispatch({type: 'appUser/fetchMyScans/fulfilled', payload: {scans: [], volunteers: [], externalleads: []}});
  // With empty lists there is no scan of attendee 42 to take the answers, and the lead ends as
  // refused.
  expect(await sendQueuedLead(qualified, 'none')).toEqual({outcome: 'refused'});
});

it('keeps the scans of two people who share the device apart', async () => {
  NetworkAPI.userAccess.isConnected = false;
  await scanLead('tok');
  // The kept token contains the user's id, as `KEPT` shows, so the same code gives a second row
  // and leaves the first owner's alone.
  NetworkAPI.userAccess.userId = ME + 1;
  await scanLead('tok');
  expect(findRows(OfflineLeadModel).map(({appuserid}) => appuserid)).toEqual([ME, ME + 1]);
});

it('has the photo of a card read once there is a network, and only once', async () => {
  const photo = `${files.documentsPath}/card.png`;
  await files.writeText(photo, 'picture');
  queueLead({token: 'photo', photo, leadform: '[{"id":"remark"}]'});
  const send = () => sendQueuedLead(findRow(OfflineLeadModel, 'photo')!, 'none');
  fakeBackEnd(lost);
  expect(await send()).toEqual({outcome: 'offline'});
  const read = {resource: {code: 'lead_scanned', info}};
  // Reading works and storing is refused. What was read must stay on the row, since the next try
  // sends one request, with the info and without the image.
  fakeBackEnd(({body}) => ('image' in body ? read : refusal));
  expect(await send()).toEqual({outcome: 'failed'});
  const sent = fakeBackEnd(() => ({resource: {code: 'success', id: 1}}));
  expect(await send()).toEqual({outcome: 'sent'});
  expect(sent.map(({body}) => body)).toEqual([
    {leadInfo: JSON.stringify(info), leadForm: '[{"id":"remark"}]', createdOn: expect.any(String)},
  ]);
  settleOfflineLead('photo', true);
  expect(await files.exists(photo)).toBe(false);
});

it('sends what waits before the user leaves the event, and keeps what could not be sent', async () => {
  fakeBackEnd(() => refusal);
  await scanLead('tok');
  await store.dispatch(exitFromEvent({isRefused: true}));
  store.dispatch(updateCurrentUserInfo({appuserid: ME, session_token: 't'}));
  await store.dispatch(exitFromEvent());
  // A refused try on leaving does not count as a failure of the lead: `failed` is still 0, and the
  // row stays with its owner.
  expect(findRows(OfflineLeadModel)).toMatchObject([{appuserid: ME, failed: 0}]);

  // Whoever signs in next sends no lead of others.
  store.dispatch(updateCurrentUserInfo({appuserid: ME + 1, session_token: 't'}));
  const others = fakeBackEnd(() => person);
  await store.dispatch(exitFromEvent());
  expect(others.map(({path}) => path)).toEqual(['post_common/appuser_devices']);

  store.dispatch(updateCurrentUserInfo({appuserid: ME, session_token: 't'}));
  const sent = fakeBackEnd(() => person);
  await store.dispatch(exitFromEvent());
  // Names each request by its token or its logout flag. The lead has to go before the sign-out, so
  // 'tok' comes ahead of `true`.
  expect(sent.map(({body}) => body.token ?? body.logout)).toEqual([undefined, 'tok', true]);
  expect(tokens()).toEqual([]);
});
