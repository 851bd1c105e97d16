/*
 * Checks that an approval hides its button immediately, survives a reload that still brings the
 * unapproved row, and is undone once the server refuses it. The fake back end answers a PATCH with
 * a promise that the test settles by hand and everything else with the same pending row, so the
 * test alone decides the order of events.
 */
import {act} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {fetchLiveQnA} from '@/state/appNetworking/appNetworkingThunks';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {draw} from '@/ui/testing/draw';
import {LiveQACell} from './LiveQACell';

const {kApproveText} = LanguageText.dynamic;
const pending = {qaid: 5, sessionid: 8, question: 'Why?', ispublished: false, createdon: '2030-05-13 08:00:00'};
/**
 * Waits 20 ms inside act, so that the refusal can run through its promise chain and React can draw
 * again before the next expectation.
 */
const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 20)));

it('shows an approval at once, whatever a load says that was under way, and takes it back when it is refused', async () => {
  const toast = jest.spyOn(SKToastMsg, 'showToast');
  store.dispatch(updateCurrentUserInfo({appuserid: 2, username: 'Sam', session_token: 't'}));
  let refuse = () => {};
  // The executor runs synchronously, so `refuse` already holds the real resolver when the PATCH is
  // sent.
  const refusal = new Promise(resolve => (refuse = () => resolve(new Refusal(400, {error: {code: 400}}))));
  const sent = fakeBackEnd(({method}) => (method === 'PATCH' ? refusal : {resource: [pending]}));
  const load = () => store.dispatch(fetchLiveQnA({sessionid: 8, onlypublished: false}));
  await load();
  const page = draw(<LiveQACell id={5} isAdmin />);
  // Searches the page anew at each call, since the button leaves and comes back between the
  // expectations.
  const approve = () =>
    [...page.querySelectorAll<HTMLElement>('[role=button]')].find(each => each.textContent === kApproveText);

  act(() => approve()?.click());
  expect(approve()).toBeUndefined();
  await act(load);
  expect(approve()).toBeUndefined();
  refuse();
  await settle();
  expect(approve()).toBeDefined();
  expect(toast).toHaveBeenCalledTimes(1);
  expect(sent.filter(({method}) => method === 'PATCH')).toMatchObject([{body: {ispublished: true}}]);
});
