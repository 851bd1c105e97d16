/*
 * Checks that two messages to the same person share one thread, though the second is sent through
 * a callback from before the thread existed. The fake back end counts the threads it is asked to
 * begin, and the rows on the device show which one each message went to.
 */
import {act} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {openRealmInstance} from '@/core/storage/database';
import {findRows} from '@/core/storage/liveRows';
import {ChatModel} from '@/core/storage/schemas/ChatModel';
import {preparePlatform} from '@/platform/prepare';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {draw} from '@/ui/testing/draw';
import {useChat} from './useChat';

jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));
jest.mock('@/state/native/MRVCustomModule', () => ({MRVCustomModule: {playLikeSound: jest.fn()}}));

const [ME, BEN] = [1, 2];

beforeAll(preparePlatform);

it.each([
  ['with what was begun before it stood', false],
  ['when the answer gets lost', true],
])('begins one conversation, also %s', async (_case, losesAnswer) => {
  openRealmInstance().deleteAll();
  Object.assign(NetworkAPI.userAccess, {userId: ME, sessionToken: 'a'});
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  let threads = 0;
  fakeBackEnd(({method, path}) => {
    if (!path.endsWith('chatthread')) return {resource: []};
    const thread = {chatthreadid: 71, senderid: ME, receiverid: BEN, newrequesterstatus: 'accepted'};
    // In the case of a lost answer the list shows the thread once it has been begun, which is the
    // only way for the app to learn its id.
    if (method === 'GET') return {resource: losesAnswer && threads ? [thread] : []};
    threads++;
    // A second thread would get id 72 and show up in the rows below.
    return losesAnswer ? new Refusal(504, {}) : {resource: [{...thread, chatthreadid: 70 + threads}]};
  });
  let chat: ReturnType<typeof useChat> | undefined;
  function Talk() {
    chat = useChat(BEN);
    return null;
  }
  draw(<Talk />);
  // An open picker of photos holds on to this one.
  const former = chat;
  await act(async () => void (await chat?.sendText('Hi')));
  // This callback knows no thread from its own render. With a plain answer it finds the one
  // already created through the shared ref, as the list stays empty; after a lost answer it finds
  // it in the store.
  await act(async () => void (await former?.sendText('And this')));
  expect(findRows(ChatModel, {}).map(({chatthreadid, message}) => [chatthreadid, message])).toEqual([
    [71, 'Hi'],
    [71, 'And this'],
  ]);
  expect(threads).toBe(1);
});
