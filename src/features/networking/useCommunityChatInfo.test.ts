/*
 * Tests how community messages written on the device are matched with what the back end holds:
 * after lost answers, in the read count, and when an answer names a question that has no back end
 * id yet. The fake back end adds each sent row to a list and gives that list back on GET.
 * Database, list and failure switch start afresh for each test, while the local ids keep rising.
 */
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {openRealmInstance} from '@/core/storage/database';
import {findRows} from '@/core/storage/liveRows';
import {CommunityChatModel} from '@/core/storage/schemas/CommunityChatModel';
import {preparePlatform} from '@/platform/prepare';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {fetchNewMessages, knownUntil, sendMessage, storeMessage} from './messageStore';
import {communityChatTable} from './useCommunityChatInfo';

jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));
jest.mock('@/state/native/MRVCustomModule', () => ({MRVCustomModule: {playLikeSound: jest.fn()}}));

const [ME, COMMUNITY] = [1, 405];

type Saved = {communitypostcommentid: number; comments: string; parentid?: number};

/** What the back end has taken. It keeps no ids of devices. */
let saved: Saved[];
let losesAnswers: boolean;

beforeAll(preparePlatform);
beforeEach(() => {
  openRealmInstance().deleteAll();
  Object.assign(NetworkAPI.userAccess, {userId: ME, sessionToken: 'a'});
  saved = [];
  losesAnswers = false;
  fakeBackEnd(({method, body}) => {
    // The copy keeps reverse from turning the stored list around. The count pretends 40 older
    // messages, so three saved ones give 43.
    if (method === 'GET') return {resource: [...saved].reverse(), meta: {totalcount: 40 + saved.length}};
    const [row] = body.resource as object[];
    const createdon = Common.toMySqlDateTime();
    // Ids count up from 1, far below the 1e13 above which communityChatTable takes an id for a
    // local one.
    const more = {communitypostcommentid: saved.length + 1, createdon, unixtimestamp: Date.parse(createdon) / 1000};
    saved.push({...row, ...more} as unknown as Saved);
    // The row is already saved when the error goes out, which is what a lost answer looks like to
    // the device.
    return losesAnswers ? {error: {code: 500}} : {resource: saved.slice(-1)};
  });
});

let lastId = 0;
function write(comments: string, parentid?: number): number {
  const message = CommunityChatModel.generate({communitycategoryidfk: COMMUNITY, comments, parentid});
  // Nobody writes two messages in one millisecond.
  lastId = Math.max(lastId + 10_000, message.unixtimestamp);
  // One number goes into both columns: parentOf looks a question up by unixtimestamp, while the
  // list below is ordered by communitypostcommentid.
  Object.assign(message, {communitypostcommentid: lastId, unixtimestamp: lastId});
  storeMessage(communityChatTable, message);
  return lastId;
}

const poll = () => fetchNewMessages(communityChatTable, COMMUNITY, knownUntil(communityChatTable, COMMUNITY));
const shown = () =>
  findRows(CommunityChatModel, {order: ['communitypostcommentid']}).map(
    ({comments, issent}) => `${comments}${issent ? '' : '…'}`,
  );

it('knows messages again whose answers got lost, also two with the same words', async () => {
  losesAnswers = true;
  for (const text of ['Yes', 'Yes', 'No']) await sendMessage(communityChatTable, write(text));
  write('Never sent');
  expect(shown()).toEqual(['Yes…', 'Yes…', 'No…', 'Never sent…']);
  await poll();
  // Asking again must not double what the first poll has matched.
  await poll();
  expect(shown()).toEqual(['Yes', 'Yes', 'No', 'Never sent…']);
  expect(store.getState().appNetworking.communityReadCounts).toEqual({[COMMUNITY]: 43});
});

it('counts what the user has just written as seen', async () => {
  await poll();
  await sendMessage(communityChatTable, write('Hello'));
  // The poll reported 40 with nothing saved, and create added 1 without another poll.
  expect(store.getState().appNetworking.communityReadCounts).toEqual({[COMMUNITY]: 41});
});

it('answers a message that is still on its way under the id that everybody knows', async () => {
  const question = write('Who comes?');
  // Not awaited, so that the first answer starts while parentOf still has to wait for the
  // question's id.
  const sending = sendMessage(communityChatTable, question);
  await Promise.all([sending, sendMessage(communityChatTable, write('I do', question))]);
  await sendMessage(communityChatTable, write('Me too', question));
  const refused = write('Never sent');
  // The question was stored but not sent. parentOf finds it neither under way nor sent, so the
  // answer goes out without a parentid.
  await sendMessage(communityChatTable, write('Hello?', refused));
  const [{communitypostcommentid: id}] = saved;
  expect(saved.map(({comments, parentid}) => [comments, parentid])).toEqual([
    ['Who comes?', null],
    ['I do', id],
    ['Me too', id],
    ['Hello?', undefined],
  ]);
});
