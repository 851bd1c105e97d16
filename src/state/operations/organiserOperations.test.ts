/*
 * Checks operations for organisers and the scan of a business card against a fake back end that
 * answers as each test tells it. Every test starts with the event left, user 2 signed in and a
 * small file in the cache that stands for the photo.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {files} from '@/platform/files';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import * as leads from '@/state/operations/leadOperations';
import * as desk from '@/state/operations/organiserOperations';
import {store} from '@/state/store';
import {fakeBackEnd, refusal} from '@/state/testing/fakeBackEnd';

jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));

const ME = 2;
const card = `${files.cachesPath}/card.jpg`;

beforeEach(async () => {
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, username: 'Ana', session_token: 't'}));
  await files.writeText(card, 'content');
});

/**
 * An empty page is still a valid one: what counts is that `response` is there, not that it holds
 * anything.
 */
const page = {response: [], responseschedule: [], count: 0, countSchedule: 0};

it('reads a page of pushes that comes as a text', async () => {
  fakeBackEnd(() => JSON.stringify(page));
  expect(await desk.fetchAdminNotifications()).toEqual(page);
  // A text that isn't JSON gives undefined, not an empty page.
  fakeBackEnd(() => 'no page');
  expect(await desk.fetchAdminNotifications()).toBeUndefined();
});

it('deletes nothing without a batch', async () => {
  const sent = fakeBackEnd();
  expect(await desk.deleteNotificationFromAdminTool('', 'sent')).toBe(false);
  // The empty batch number is turned down before any request is made.
  expect(sent).toEqual([]);
});

it('sends the photo of a card, and tells a missing network from a refusal', async () => {
  const photo = {image: [{uri: card, type: 'image/jpeg', filename: 'card.jpg'}]};
  const sent = fakeBackEnd(() => refusal);
  expect(await leads.scanBusinessCard(photo)).toBe(false);
  expect(sent[0].body.image).toMatchObject({name: 'card.jpg', type: 'image/jpeg'});
  // This flag is shared by everything that uses the network layer, so it is set back at the end.
  // The back end would still refuse here; only the flag makes the result an object with a code
  // instead of false.
  NetworkAPI.userAccess.isConnected = false;
  expect(await leads.scanBusinessCard(photo)).toEqual({resource: {code: 'no_internet'}});
  NetworkAPI.userAccess.isConnected = true;
});
