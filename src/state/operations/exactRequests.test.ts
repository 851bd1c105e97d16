/*
 * Holds the operations to the exact filters, rows and parameters they put in a request, and to
 * what they make of particular replies. Each table row gives a title, a call and the expected
 * content, and one shared body per table runs the call against `fakeBackEnd`. The first two tables
 * look at the first request that was recorded, the last one at the value the operation returns.
 * The expected contents count on user 2 and event 0, so the store is set up again before each
 * test.
 */
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {createMesssage, updateConnectionRequestStatus} from './chatOperations';
import {fetchCheckinAnalytics} from './checkinOperations';
import {addComment} from './commentOperations';
import {createCommunityPost, sendJoinRequestToCommunity, updateCommunityMemberStatus} from './communityOperations';
import {fetchSingleExhibitor, fetchSingleSponsor, updateExhibitorProfile} from './companyOperations';
import {fetchingMeetingSlots} from './meetingOperations';
import {deleteNotificationFromAdminTool, exportPollData} from './organiserOperations';
import {exportInformations, readNotification, removeUserInterest} from './profileOperations';
import {validateAdminSessionQR} from './sessionCheckinOperations';
import {cancelMyRSVP} from './sessionOperations';
import {updateSpeakerProfile} from './speakerOperations';
import {submitQuestResponse, submitSurvey} from './surveyOperations';

// What the demo server would take in another form too, and what it never answers.

const event = {eventid: 0};
/**
 * Goes without the outer brackets, since rows add conditions of their own: with
 * `AND(interestid=351)` it becomes `((eventid=0)AND(appuserid=2)AND(interestid=351))`. Filters are
 * compared as whole texts, so the order of the conditions counts too.
 */
const mine = '(eventid=0)AND(appuserid=2)';

beforeEach(() => {
  // The tests share one store. A plain action reaches the reducers without running the operation
  // that normally dispatches it.
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  // This id comes back in the expectations as `appuserid=2`, `sentto=2` and `blockby2: 2`; change
  // them together.
  store.dispatch(updateCurrentUserInfo({appuserid: 2, username: 'Ana', session_token: 't'}));
});

// prettier-ignore
it.each<[string, () => Promise<unknown>, object]>([
  ['changes a batch of notifications', () => readNotification(0, "17')OR(1=1"),
    {filter: "((eventid=0)AND(sentto=2)AND(batchno='17'')OR(1=1'))"}],
  ['changes all notifications', () => readNotification(0), {filter: '((eventid=0)AND(sentto=2))'}],
  ['changes a sent push', () => deleteNotificationFromAdminTool('17', 'sent'),
    {filter: "((eventid=0)AND(batchno='17'))"}],
  ['changes a planned push', () => deleteNotificationFromAdminTool('17', 'schedule'),
    {resource: [{status: 'cancelled', ...event}], filter: "((eventid=0)AND(batchno='17'))"}],
  ['changes the answers to a survey', () => submitSurvey('[]', 6, 1, 'survey', true),
    {resource: [{responses: '[]'}], filter: `(${mine}AND(formid=6)AND(formnumber=1))`}],
  ['changes a place in a session', () => cancelMyRSVP(5), {filter: '((eventid=0)AND(sessionid=5)AND(appuserid=2))'}],
  ['changes an interest', () => removeUserInterest(351), {filter: `(${mine}AND(interestid=351))`}],
  ['changes a member of a community', () => updateCommunityMemberStatus(6, 9, 'removed'),
    {filter: '((communitycategoryidfk=6)AND(useridfk=9)AND(eventid=0))', resource: [{status: 'removed', ...event}]}],
  ['takes a request back', () => sendJoinRequestToCommunity(6, 9, true),
    {resource: [{id: 9, ...event, status: 'rejected'}]}],
  ['edits a post', () => createCommunityPost({communitycategoryid: 6, type: 'job'}, {communitypostid: 5, title: 'T'}),
    {resource: [{communitypostid: 5, editedon: expect.any(String), title: 'T', ...event}]}],
])('%s, and no other row', async (_case, run, content) => {
  // The fake has to stand before the operation runs; the list is read only after the operation has
  // finished.
  const sent = fakeBackEnd();
  await run();
  // Further members of the body or of a row pass here, but a filter must be equal to the last
  // character. An extra or lost condition therefore fails, and so does a quote that isn't doubled:
  // `17')OR(1=1` has to stay one text, `'17'')OR(1=1'`.
  expect(sent[0].body).toMatchObject(content);
});

// prettier-ignore
it.each<[string, () => Promise<unknown>, object]>([
  ['which side of a thread blocks', () => updateConnectionRequestStatus(4, 'block', false),
    {resource: [{chatthreadid: 4, ...event, blockstatus: 'yes', blockby2: 2}]}],
  ['which side of a thread unblocks', () => updateConnectionRequestStatus(4, 'unblock', false),
    {resource: [{chatthreadid: 4, ...event, blockstatus: 'yes', blockby2: null}]}],
  ['no author of an anonymous answer', () => addComment({type: 'liveqna', postid: 5, comment: 'Hi', asAnonymous: true}),
    {resource: [{qaid: 5, reply: 'Hi', mediapath: '', ...event}]}],
  ['nothing that only the device knows of a message', () => createMesssage({chatid: 1, message: 'Hi', issent: 0,
    senddate: '', sendtime: '', deletedby: null}), {resource: [{chatid: 1, message: 'Hi'}]}],
  ['removed pictures of a company as empty texts', () => updateExhibitorProfile([], [{id: 'logo', value: ''}], 5),
    {profileimage: '', profilethumbimage: ''}],
  ['the first of two answers of a speaker, and lists as texts', () => updateSpeakerProfile(
    [{id: 'file1', value: ['morvella/a.pdf']}, {id: 'file2', value: []}, {id: 'position', value: 'Pilot'},
      {id: 'position', value: 'Cook'}], 5), {file1: 'morvella/a.pdf', file2: '', position: 'Pilot'}],
  ['the version of a meeting’s times', () => fetchingMeetingSlots({userid: 5}, 'Europe/Oslo'), {v: 3}],
  ['the version of a company’s details', () => fetchSingleExhibitor(5, true), {version: 4, edit: true}],
  ['the version of a check-in', () => validateAdminSessionQR(5, 'K', 0, true), {version: 1, recheckin: 1}],
  ['the version of the figures', () => fetchCheckinAnalytics(22), {version: '1', scheduledateid: '22'}],
])('sends %s', async (_case, run, content) => {
  const sent = fakeBackEnd();
  await run();
  const [{query, body}] = sent;
  // Some operations send their values in the query and others in the body, so both are laid
  // together; the body wins where a name is in both. Types count: `'1'` doesn't match `1`.
  expect({...query, ...body}).toMatchObject(content);
  // The match above lets surplus members through. This one doesn't, so a message row that still
  // had `issent` or `deletedby` would fail.
  if ('resource' in content) expect(body.resource).toEqual(content.resource);
});

/**
 * Expected as text with each cell in quotes, inner quotes doubled, null as `""`, and no line break
 * after the last row.
 */
const cells = [
  ['Name', 'Size'],
  ['The "Gull"', null],
];
const info = {others: '{}'};

// prettier-ignore
it.each<[string, () => Promise<unknown>, object, unknown]>([
  ['quotes and empty cells of a table', () => exportInformations('notes', 'export'), {resource: cells},
    '"Name","Size"\n"The ""Gull""",""'],
  ['a mail that was not sent', () => exportInformations('notes', 'email'), {success: 0}, undefined],
  ['a refused export', () => exportPollData({id: 4, actiontype: 'social'}), {success: 0, resource: {}}, undefined],
  ['a wrong answer in a quest', () => submitQuestResponse({id: 21}, 'ROPE'), {resource: {iscompleted: false}}, false],
  ['a company whose details come in one text', () => fetchSingleSponsor(5), {data: {info}}, {obj: info, res: {info}}],
])('reads %s', async (_case, run, reply, expected) => {
  // The same reply answers whatever the operation asks.
  fakeBackEnd(() => reply);
  // `undefined` and `false` are told apart here: a refused export gives the first, a wrong quest
  // answer the second.
  expect(await run()).toEqual(expected);
});
