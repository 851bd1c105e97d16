/*
 * Checks the rows that the models' `generate` methods make on the device, for chats, support
 * messages and kiosk attendees. The clock, the event id and the signed-in user are shared state
 * that the models read for themselves, so they are set anew before each test.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {userAccess} from '@/core/http/userAccess';
import {ChatModel} from './ChatModel';
import {CommunityChatModel} from './CommunityChatModel';
import {KioskUserModel} from './KioskUserModel';
import {SuppportChatModel} from './SuppportChatModel';

beforeEach(() => {
  // Months count from 0, so 4 is May. The date is built in local time, which keeps the expected
  // date and time texts right in any time zone.
  jest.useFakeTimers({now: new Date(2030, 4, 3, 14, 5)});
  EVENT_CONSTANTS.eventid = 7;
  // Without this, the user signed in by one test would still be there in the next.
  Object.assign(userAccess, {userId: undefined, userIsAdmin: undefined});
});
afterEach(() => jest.useRealTimers());

/**
 * Worked out from a fixed date while the file loads, before the fake clock runs, and so equal to
 * what the models compute later.
 */
const localId = new Date(2030, 4, 3, 14, 5).getTime() * 10000;
const unsent = {eventid: 7, issent: 0, senddate: '03 May, 2030', sendtime: '02:05 pm'};

it('makes unsent messages that stand above all of the back end', () => {
  // Nobody is signed in yet, hence the sender id 0.
  expect(ChatModel.generate({chatthreadid: 1, receiverid: 2, message: 'x'})).toMatchObject({
    ...{...unsent, chatid: localId, localchatid: localId, senderid: 0, isread: 0, chattype: 'text', mediacaption: ''},
  });
  userAccess.userId = 42;
  // A community comment carries the full local id as its `unixtimestamp`, whereas a support
  // message carries plain milliseconds.
  expect(CommunityChatModel.generate({communitycategoryidfk: 1})).toMatchObject({
    ...{...unsent, communitypostcommentid: localId, unixtimestamp: localId, commentedby: 42, comments: '', media: ''},
  });
});

it.each([
  ['a user', {userId: 42}, {}, {isadminsent: 0, adminuserid: undefined}],
  ['an organiser', {userId: 42, userIsAdmin: true}, {}, {isadminsent: 1, adminuserid: 42}],
  ['a guest in the name of the organisers', {}, {fromAdmin: true}, {isadminsent: 1, adminuserid: undefined}],
])('signs a support message by %s', (_case, user, options, expected) => {
  Object.assign(userAccess, user);
  const {isadminsent, adminuserid, unixtimestamp} = SuppportChatModel.generate({
    useremail: 'a',
    message: 'x',
    ...options,
  });
  expect({isadminsent, adminuserid}).toEqual(expected);
  // The fake clock stands still, so `Date.now()` is the very moment at which the row was made.
  expect(unixtimestamp).toBe(Date.now());
});

it('keeps an attendee without e-mail or code for the kiosk', () => {
  // The e-mail is null and the code is absent altogether; both must become empty texts.
  const attendee = {appuserid: 1, eventid: 7, username: 'Ana', email: null, isadmin: true, jobtitle: 'Rigger'};
  const row = KioskUserModel.generate(attendee);
  expect(row).toMatchObject({email: '', userqrstring: '', username: 'Ana', isadmin: 1});
  expect(JSON.parse(row.metadata)).toEqual(attendee);
});
