/*
 * Leaves the event while a profile change still waits for its answer, then lets the answer come
 * and checks that it changes neither the store nor the access data in `NetworkAPI`.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {preparePlatform} from '@/platform/prepare';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {updateEventInfo} from '@/state/appUser/signInOperations';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {updateUserProfileInfo} from '@/state/operations/profileOperations';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {updateUserInfo} from './updateUserInfo';

beforeAll(preparePlatform);

it.each([
  ['the availability for meetings', {ismeetingavailable: 0}],
  ['networking', {isnetworking: 0}],
  ['a photo frame', {frameurl: 'morvella/frame.png'}],
])('brings nobody back who changed %s and has left since', async (_case, change) => {
  await store.dispatch(updateEventInfo({eventid: 1, eventsettings_by_eventid: []}));
  store.dispatch(updateCurrentUserInfo({appuserid: 7, session_token: 'a'}));
  let answer = (_reply: unknown) => {};
  // Holds every PATCH open and hands its resolver to `answer`; other requests get an empty reply
  // at once.
  fakeBackEnd(({method}) => (method === 'PATCH' ? new Promise(resolve => (answer = resolve)) : {}));
  // As the screens do it.
  const save = async () => {
    const user = await updateUserProfileInfo(change);
    if (user) await store.dispatch(updateUserInfo(user));
  };
  void save();
  // Gives the request time to go out, so that `answer` is its resolver and no longer the empty
  // function.
  await new Promise(resolve => setTimeout(resolve, 10));
  await store.dispatch(exitFromEvent());
  const left = store.getState();
  answer({appuserid: 7, isadmin: 1, isnetworking: 1, ...change});
  await new Promise(resolve => setTimeout(resolve, 50));
  // Compares identity, so even a change that writes equal values into a new state would fail.
  expect(store.getState()).toBe(left);
  expect(NetworkAPI.userAccess).toMatchObject({userId: undefined, userIsAdmin: undefined});
});
