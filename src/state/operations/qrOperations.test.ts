/*
 * Checks how `validateQR` turns answers of the back end into scan results, and what it and
 * `fetchMyQrs` leave in the store. Each test starts signed out and in again as user 2, so the list
 * of scans is empty and requests carry that id. Scans are read from the store after the call,
 * since a new one must be there once the result is given.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd, refusal} from '@/state/testing/fakeBackEnd';
import {fetchMyQrs, validateQR} from './qrOperations';

const record = {id: 3, scanneduserid: 42};
const scans = () => store.getState().appUser.scanData.scans;

beforeEach(() => {
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: 2, session_token: 't'}));
});

// Ids may come as text and are expected as numbers: '42' gives 42. A success other than the number
// 1 is a refusal, whose id moves to `failed_id`, or 0 when there is none. Without any `success`
// the answer counts as none.
it.each([
  [
    'a known person',
    {success: 1, resource: {id: '42', name: 'Ana', type: 'appuser', code: 'already_scanned'}},
    {id: 42, name: 'Ana', type: 'appuser', code: 'already_scanned'},
  ],
  [
    'a refusal',
    {success: 0, resource: {id: '7', type: 'session', code: 'private_session'}},
    {failed_id: 7, type: 'session', code: 'private_session'},
  ],
  ['a refusal without an id', {success: '0', resource: {code: 'invalid_token'}}, {failed_id: 0, code: 'invalid_token'}],
  ['an answer without a verdict', {resource: {}}, undefined],
  ['an error of the server', refusal, undefined],
])('reads %s', async (_case, reply, expected) => {
  const sent = fakeBackEnd(() => reply);
  expect(await validateQR('tok')).toEqual(expected);
  expect(sent[0]).toMatchObject({
    path: 'eventqr',
    body: {userid: 2, eventid: 0, token: 'tok', service: 'validateqrcode'},
  });
  // None of these answers has a `record`, so even the successful one adds no scan.
  expect(scans()).toEqual([]);
});

it('keeps a new scan, and asks nothing without a code or a network', async () => {
  const onRefresh = jest.fn();
  Events.subscribe(EventNames.RefreshAttendees, 'test', onRefresh);
  fakeBackEnd(() => ({success: 1, resource: {id: 42, type: 'appuser', code: 'scanned', record}}));
  await validateQR('tok', 'none', '[]', 5);
  expect(scans()).toEqual([record]);
  // A new scan also asks once for a refresh of the attendees, as the contact may not be known yet.
  expect(onRefresh).toHaveBeenCalledTimes(1);

  // A rejected fetch plays the missing network. The empty code comes first, because the list must
  // still be empty when it is checked; the second call does try to send.
  const sent = fakeBackEnd(() => Promise.reject(new TypeError('Failed to fetch')));
  expect(await validateQR('')).toBeUndefined();
  expect(sent).toEqual([]);
  expect(await validateQR('tok')).toEqual({code: 'no_internet'});
});

it('keeps the own codes when new ones can not be had', async () => {
  const codes = {personal: {qr: 'a', name: 'Ana'}};
  fakeBackEnd(() => ({resource: codes}));
  await fetchMyQrs();
  // The second load is refused and must return before it dispatches, or the codes of the first
  // would be lost.
  fakeBackEnd(() => refusal);
  await fetchMyQrs();
  expect(store.getState().appUser.allQrs).toEqual(codes);
});
