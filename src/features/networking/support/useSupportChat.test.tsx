/*
 * Plays a guest's talk with the organisers on fake timers, from an unnamed first message to one
 * sent under an address. Writing goes through the hook's first result throughout, while what is
 * shown is read from its latest.
 */
import {act} from 'react';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {openRealmInstance} from '@/core/storage/database';
import {findRows} from '@/core/storage/liveRows';
import {SuppportChatModel} from '@/core/storage/schemas/SuppportChatModel';
import {preparePlatform} from '@/platform/prepare';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {draw} from '@/ui/testing/draw';
import {useSupportChat} from './useSupportChat';

jest.mock('@/state/native/MRVCustomModule', () => ({MRVCustomModule: {playLikeSound: jest.fn()}}));

beforeAll(preparePlatform);

it('sends what a guest wrote once, as soon as it is known who writes', async () => {
  openRealmInstance().deleteAll();
  jest.useFakeTimers();
  const sent: unknown[] = [];
  fakeBackEnd(({method, body}) => {
    if (method !== 'POST') return {resource: []};
    const [{useremail, message}] = body.resource as {useremail: string; message: string}[];
    sent.push([useremail, message]);
    return {resource: [{id: sent.length, senton: Common.toMySqlDateTime()}]};
  });
  let chat: ReturnType<typeof useSupportChat> | undefined;
  function Talk() {
    chat = useSupportChat();
    return null;
  }
  draw(<Talk />);
  // An open picker of photos holds on to this one.
  const former = chat;
  // The pause runs the clock on, and with it the delayed question for an address.
  const write = async (text: string, pause: number) => {
    await act(async () => {
      await former?.sendText(text);
      await jest.advanceTimersByTimeAsync(pause);
    });
  };
  // 2100 ms is just past the delay of 2000, so the app has asked by now, but nothing may go out
  // yet.
  await write('My boat is too long.', 2100);
  expect(sent).toEqual([]);
  await write('ana@demo.test', 500);
  // Written 500 ms after the address, before that is taken over. It waits with the others and goes
  // out with them.
  await write('Thanks', 2000);
  await write('It is blue.', 2000);

  const texts = ['My boat is too long.', 'ana@demo.test', 'Thanks', 'It is blue.'];
  expect(sent).toEqual(texts.map(text => ['ana@demo.test', text]));
  expect(chat?.chats.map(({message}) => message).reverse()).toEqual([
    texts[0],
    LanguageText.dynamic.kSupportMessageEmail,
    ...texts.slice(1),
  ]);
  // What stays unsent is the app's own question, which lives on the device only.
  expect(findRows(SuppportChatModel, {where: {issent: 0}})).toHaveLength(1);
});
