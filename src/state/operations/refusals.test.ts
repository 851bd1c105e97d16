/*
 * Checks which message the user sees when the back end refuses a write. Each case names the write,
 * the error code, the rows that a read then finds and the expected title. The fake back end
 * refuses everything but GET, so an operation can still look up whether its target exists. The
 * toast is replaced by a spy, whose last call is compared.
 */
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {createMesssage} from './chatOperations';
import {addComment, updateComment} from './commentOperations';
import {updateExhibitorProfile} from './companyOperations';
import {updateExternalLead} from './leadOperations';
import {moderateQuestion} from './sessionOperations';

/**
 * The table below is built while the file loads, so its titles come from the texts in place at
 * that moment.
 */
const texts = LanguageText.dynamic;
const comment = {postid: 5, comment: 'Well said'};
const refuse = (code: number) => new Refusal(code, {error: {code, message: 'No.'}});

// The code alone does not settle the message. A social comment refused with 500 tells of a deleted
// post when the read gives `[]`, but of a general failure when it gives `[{}]`. An empty read does
// not mean deletion everywhere either: for the exhibitor and the moderated question the title is
// still `kAccessDenied`.
it.each<[string, () => Promise<unknown>, number, object[], string]>([
  ['a deleted post', () => addComment({type: 'social', ...comment}), 500, [], texts.kPostDeletedByAdminMsg],
  [
    'a deleted question',
    () => addComment({type: 'liveqna', ...comment}),
    400,
    [],
    Common.composeNotFoundText(texts.kQuestion).title,
  ],
  ['a post that is there', () => addComment({type: 'social', ...comment}), 500, [{}], texts.kSomethingWentWrongMsg],
  ['a community that was left', () => addComment({type: 'community', ...comment}), 400, [{}], texts.kAccessDenied],
  [
    'a deleted comment',
    () => updateComment({type: 'social', id: 5, comment: ''}),
    404,
    [],
    texts.kCommentDeletedByAdminMsg,
  ],
  [
    'a stand for which one no longer works',
    () => updateExhibitorProfile([], [{id: 'name', value: 'Tar'}], 5),
    400,
    [],
    texts.kAccessDenied,
  ],
  [
    'somebody who has blocked the user',
    () => createMesssage({chatthreadid: 5, message: 'Hello'}),
    400,
    [],
    texts.kUserNotAvailableForNetworking,
  ],
  [
    'a lead that was removed',
    () => updateExternalLead(5, {}),
    404,
    [],
    Common.composeNotFoundText(texts.kLeadDetails).title,
  ],
  ['a right that was withdrawn', () => moderateQuestion(5, {ispublished: true}), 400, [], texts.kAccessDenied],
])('says what is the matter with %s', async (_case, write, code, stored, title) => {
  // Access is set directly on the shared object, without a sign-in through the store, so that the
  // writes run as signed in and online.
  Object.assign(NetworkAPI.userAccess, {isConnected: true, sessionToken: 'signed in'});
  const toast = jest.spyOn(SKToastMsg, 'showToast').mockImplementation();
  fakeBackEnd(({method}) => (method === 'GET' ? {resource: stored} : refuse(code)));
  await write();
  // Just the title of the last toast is compared, so its other properties may change freely.
  expect(toast.mock.lastCall?.[0]).toMatchObject({title});
});
