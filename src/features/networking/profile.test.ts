/*
 * Puts `connectionStep` through the states of a contact request and checks which step it names for
 * each.
 */
import {type ChatThreadRecord} from '@/core/records/socialRecords';
import {connectionStep} from './connection';

const SAM = 7;
const ME = 1;
const thread = (newrequesterstatus: ChatThreadRecord['newrequesterstatus'], newrequesterid: number) => ({
  newrequesterstatus,
  newrequesterid,
});

// The status alone does not settle the step: 'requested' means 'wait' when the requester is 1 and
// 'answer' when it is 7.
it.each([
  ['nobody has asked yet', {}, 'ask'],
  ['the event asks for no approval', {needsApproval: false}, 'talk'],
  ['the user has asked', {thread: thread('requested', ME)}, 'wait'],
  ['the other one has asked', {thread: thread('requested', SAM)}, 'answer'],
  ['both agreed', {thread: thread('accepted', SAM)}, 'talk'],
  ['one refused, and may be asked again', {thread: thread('denied', SAM)}, 'ask'],
  ['the user has no messages', {hasMessages: false, thread: thread('accepted', SAM)}, 'none'],
])('tells what comes next when %s', (_case, given, expected) => {
  // `given` is spread last, so a case names just what differs from a person who takes messages at
  // an event that asks for approval.
  expect(connectionStep({userid: SAM, hasMessages: true, needsApproval: true, ...given})).toBe(expected);
});
