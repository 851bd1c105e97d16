import {EVENT_CONSTANTS, NETWORK_EXTRA_HEADERS, SERVER_URLS} from '@/core/constants/appConstants';
import {preparePlatform} from '@/platform/prepare';
import {loginUserWithEmail} from '@/state/appUser/signInOperations';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {store} from '@/state/store';

/** The demo server's main event. */
export const DEMO_EVENT = 2417;

/** Everybody's, when the server is started with it. */
export const PASSCODE = '482913';

export const ANA = 9151;

/** Makes the app speak to a demo server that runs in the test. */
export async function connectApp({apiKey, urls}: {apiKey: string; urls: Partial<typeof SERVER_URLS>}): Promise<void> {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  Object.assign(SERVER_URLS, urls);
  NETWORK_EXTRA_HEADERS['X-DreamFactory-Api-Key'] = apiKey;
  await preparePlatform();
}

/** Leaves the event, comes back and signs in with one of the demo accounts. */
export async function signIn(name: string): Promise<void> {
  await store.dispatch(exitFromEvent());
  EVENT_CONSTANTS.eventid = DEMO_EVENT;
  const email = `${name}@demo.test`;
  await store.dispatch(loginUserWithEmail({email, apcode: PASSCODE, allowmultiplelogin: true}));
  expect(store.getState().appUser.isLoggedIn).toBe(true);
}
