import {getKioskDeviceInfo} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {files} from '@/platform/files';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import * as checkins from '@/state/operations/checkinOperations';
import * as leads from '@/state/operations/leadOperations';
import * as desk from '@/state/operations/organiserOperations';
import * as profiles from '@/state/operations/profileOperations';
import {sendPromptToAI} from '@/state/operations/sendPromptToAI';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {type OperationRow, refusal, testOperations} from '@/state/testing/operationTable';

jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));

const ME = 2;
const event = {eventid: 0};
const card = `${files.cachesPath}/card.jpg`;

beforeEach(async () => {
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, username: 'Ana', session_token: 't'}));
  await files.writeText(card, 'content');
});

const page = {response: [], responseschedule: [], count: 0, countSchedule: 0};
const voters = {option1: {users: [5], nickname: []}};
const lead = {resource: {code: 'success'}};
const prints = (count: number) => ({resource: Array.from({length: count}, () => ({}))});

// Each row in three steps: the call, the request that it makes, the reply with what comes of it.
// prettier-ignore
const table: OperationRow[] = [
  ['readNotification', () => profiles.readNotification(4),
    'PATCH morvella/_table/notifications/4', {isread: 1},
    {}, true, false],
  ['readNotification, a batch', () => profiles.readNotification(0, "17')OR(1=1"),
    'PATCH morvella/_table/notifications',
    {resource: [{isread: 1, ...event}], filter: "((eventid=0)AND(sentto=2)AND(batchno='17'')OR(1=1'))"},
    {}, true, false],
  ['readNotification, all', () => profiles.readNotification(0),
    'PATCH morvella/_table/notifications', {filter: '((eventid=0)AND(sentto=2))'},
    {}, true, false],
  ['fetchAdminNotifications', () => desk.fetchAdminNotifications(10),
    'POST morvellascript_support', {limit: 10, offset: 10, type: 'fetchNotification'},
    page, page, undefined],
  ['deleteNotificationFromAdminTool', () => desk.deleteNotificationFromAdminTool('17', 'sent'),
    'DELETE morvella/_table/notifications', {filter: "((eventid=0)AND(batchno='17'))"},
    {}, true, false],
  ['deleteNotificationFromAdminTool, not sent yet', () => desk.deleteNotificationFromAdminTool('17', 'schedule'),
    'PATCH morvella/_table/notification_scheduled',
    {resource: [{status: 'cancelled', ...event}], filter: "((eventid=0)AND(batchno='17'))"},
    {}, true, false],
  ['exportPollData', () => desk.exportPollData({id: 4, actiontype: 'poll'}),
    'POST post_common/social_poll_export', {id: 4, actiontype: 'poll'},
    {success: 1, resource: voters}, voters, undefined],
  ['exportPollData as a file', () => desk.exportPollData({id: 4, actiontype: 'social', export: true}),
    'POST post_common/social_poll_export', {export: true},
    {success: 1, path: 'morvella/a.csv'}, 'morvella/a.csv', undefined],
  ['exportPollData, refused', () => desk.exportPollData({id: 4, actiontype: 'social'}),
    'POST post_common/social_poll_export', {},
    {success: 0, resource: voters}, undefined, undefined],
  ['sendAttendeeEmailComfirmation', () => desk.sendAttendeeEmailComfirmation('a@x.y'),
    'POST magicemail', {email: 'a@x.y'},
    {token: 't'}, {token: 't'}, undefined],
  ['checkBadgePrintLog', () => checkins.checkBadgePrintLog(5),
    'GET insights/_table/badgeprinthistory', {filter: '((eventid=0)AND(appuserid=5))'},
    prints(1), true, false],
  ['checkBadgePrintLog, one more is allowed', () => checkins.checkBadgePrintLog(5, '2'),
    'GET insights/_table/badgeprinthistory', {},
    prints(2), false, false],
  ['insertBadgePrintLog', () => checkins.insertBadgePrintLog(5),
    'POST morvella/_table/badgeprinthistory',
    {resource: [{appuserid: 5, ...event, kioskinfo: getKioskDeviceInfo()}]},
    prints(1), true, false],
  ['scanBusinessCard', () => leads.scanBusinessCard({}, {leadInfo: '{}', createdOn: 5}),
    'POST scan_business_card', {leadInfo: '{}', createdOn: '5'},
    lead, lead, false],
  ['sendPromptToAI', () => sendPromptToAI('Who sells rope?', '2030-05-13 08:00:00'),
    'POST taviskai/aiprompt', {prompt: 'Who sells rope?', opened_at: '2030-05-13 08:00:00'},
    {result: []}, {result: []}, undefined],
];

testOperations(table);

it('reads a page of pushes that comes as a text', async () => {
  fakeBackEnd(() => JSON.stringify(page));
  expect(await desk.fetchAdminNotifications()).toEqual(page);
  fakeBackEnd(() => 'no page');
  expect(await desk.fetchAdminNotifications()).toBeUndefined();
});

it('deletes nothing without a batch', async () => {
  const sent = fakeBackEnd();
  expect(await desk.deleteNotificationFromAdminTool('', 'sent')).toBe(false);
  expect(sent).toEqual([]);
});

it('sends the photo of a card, and tells a missing network from a refusal', async () => {
  const photo = {image: [{uri: card, type: 'image/jpeg', filename: 'card.jpg'}]};
  const sent = fakeBackEnd(() => refusal);
  expect(await leads.scanBusinessCard(photo)).toBe(false);
  expect(sent[0].body.image).toMatchObject({name: 'card.jpg', type: 'image/jpeg'});
  NetworkAPI.userAccess.isConnected = false;
  expect(await leads.scanBusinessCard(photo)).toEqual({resource: {code: 'no_internet'}});
  NetworkAPI.userAccess.isConnected = true;
});
