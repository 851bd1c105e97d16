/*
 * Runs the sign-in, renewal and exit operations against a real store, with a fake back end that
 * answers requests and records them in `sent`. The tests check three things together: what was
 * sent, what the store holds afterwards and what the user was shown. Each test gets a new store,
 * but `NetworkAPI`, the overlay manager and the event listeners are shared by the whole run, so
 * they are reset or released by hand. Operations often start work that they do not wait for;
 * `settle` lets it finish before the state is read.
 */
import {createElement} from 'react';

import {APP_CONFIGS, EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {createRealmObjects} from '@/core/storage/database';
import {findRows} from '@/core/storage/liveRows';
import {RemovedSuggestedUserModel} from '@/core/storage/schemas/RemovedSuggestedUserModel';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {files} from '@/platform/files';
import {preparePlatform} from '@/platform/prepare';
import {setPrinterSettings, setWindowWidth, toggleMute} from '@/state/appSettings/appSettingsSlice';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {createStore} from '@/state/store';
import {fakeBackEnd, Refusal, type SentRequest} from '@/state/testing/fakeBackEnd';
import {updateCurrentUserInfo} from './appUserSlice';
import * as session from './signInOperations';

const DAY = 86400_000;
const texts = LanguageText.dynamic;
/**
 * The row has no `imgpaths`, so `updateEventInfo` takes it for a row of the back end and converts
 * it with `eventDictionary`.
 */
const row = (eventid: number, settings = {}) => ({eventid, eventsettings_by_eventid: [{cachedon: '', ...settings}]});

let store: ReturnType<typeof createStore>['store'];
let toasts: string[];

beforeAll(preparePlatform);
// Storage is emptied before the store is made; otherwise the new store could start with the state
// that an earlier test saved.
beforeEach(() => {
  localStorage.clear();
  ({store} = createStore());
  toasts = [];
  jest.spyOn(SKToastMsg, 'showToast').mockImplementation(({title}) => void toasts.push(title));
  NetworkAPI.userAccess.isConnected = true;
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
  // Overlays outlive the store. One left open would be the first in the list, and `shownAlert` in
  // the next test would read it.
  while (ScreenOverlayManager.shared.arrPopupIds.length) ScreenOverlayManager.hide();
});

async function signedIn(settings = {}) {
  await store.dispatch(session.updateEventInfo(row(1, settings)));
  store.dispatch(updateCurrentUserInfo({appuserid: 7, email: 'ada@x.org', session_token: 'old'}));
}

/** The text and the buttons of the alert on screen. */
const shownAlert = () => {
  // Takes the props straight from the element inside the first overlay, so nothing has to be
  // rendered and a button can be pressed by calling `onPress`.
  const [overlay] = ScreenOverlayManager.shared.arrOverlays;
  const {children} = overlay?.props as {children?: {props: Record<string, unknown>}};
  return children?.props as {title?: string; subtitle?: string; onPress: (button: string) => void} | undefined;
};

describe('renewing the session', () => {
  // Gives the payload on success and the error message on failure, so one column of the table
  // covers both. A bare `new Error()` shows up as an empty string.
  const outcome = async (arg: {force?: boolean}) => {
    const result = await store.dispatch(session.refreshToken(arg));
    return result.meta.requestStatus === 'fulfilled'
      ? result.payload
      : (result as {error: {message: string}}).error.message;
  };

  // After the name come the age in days, the argument, the reply, the expected outcome, the token
  // left behind and the number of requests. Ages are rounded down to whole days: 95 hours give 3,
  // which is not yet due, and 96 hours give 4, which is. A refused session costs a second request,
  // sent by the exit that it starts.
  test.each<[string, number, {force?: boolean}, unknown, string, string | undefined, number]>([
    ['is not due after 95 hours', 95 / 24, {}, {}, 'CONTINUE', 'old', 0],
    ['is due after 96 hours', 4, {}, {session_token: 'new'}, 'new', 'new', 1],
    ['is done at once on demand', 0, {force: true}, {session_token: 'new'}, 'new', 'new', 1],
    ['keeps the session when the server fails', 4, {}, new Refusal(500, {error: {code: 500}}), '', 'old', 1],
    ['leaves the event when the session is refused', 4, {}, new Refusal(401, {error: {code: 401}}), '', undefined, 2],
  ])('%s', async (_case, days, arg, reply, expected, token, requests) => {
    await signedIn();
    const now = Date.now();
    // The clock moves only after signing in, so the session keeps its real starting time. The 2
    // extra seconds keep 96 hours clear of the day boundary, yet are too few to lift 95 hours over
    // it.
    jest.spyOn(Date, 'now').mockReturnValue(now + days * DAY + 2000);
    const sent = fakeBackEnd(({path}) => (path === 'user/session' ? reply : {}));

    expect(await outcome(arg)).toBe(expected);
    await settle();
    expect(sent).toHaveLength(requests);
    expect(store.getState().appUser.userInfo?.session_token).toBe(token);
    expect(NetworkAPI.userAccess.sessionToken).toBe(token);
    expect(toasts).toEqual(token ? [] : [texts.kSessionExpired]);
  });

  test('a second renewal does not run beside the first', async () => {
    await signedIn();
    const sent = fakeBackEnd(() => ({session_token: 'new'}));
    const first = store.dispatch(session.refreshToken({force: true}));
    // The first renewal is still running, so the condition of `refreshToken` turns this one away.
    // The outcome must differ from "CONTINUE", which would claim that no renewal was needed.
    expect(await outcome({force: true})).not.toBe('CONTINUE');
    await first;
    expect(sent).toHaveLength(1);
    expect(store.getState().appUser.refreshingToken).toBe(false);
  });

  // Nobody is signed in here. Only an event with a mandatory login ends the guest's stay;
  // elsewhere there is simply nothing to renew.
  test.each([
    [{isloginmandatory: true}, false],
    [{}, true],
  ])('a guest in an event with %j may stay: %s', async (settings, stays) => {
    await store.dispatch(session.updateEventInfo(row(1, settings)));
    fakeBackEnd();
    expect(await outcome({})).toBe(stays ? 'CONTINUE' : '');
    await settle();
    expect(store.getState().appEvent.insideEvent).toBe(stays);
  });
});

/** Lets what an operation has started come to its end. */
async function settle() {
  // Each timer turn lets the promise callbacks that are waiting run first. Twenty turns are a
  // fixed allowance, not a check that the work is done, and they need real timers.
  for (let turn = 0; turn < 20; turn++) await new Promise(resolve => setTimeout(resolve));
}

describe('signing in', () => {
  const verified = {
    token: {session_token: 'new'},
    isverified: true,
    user: {appuserid: '7', username: 'Ada Lovelace'},
    eventdetails: [row(5)],
  };
  // The method matters, because registering a device posts to the same resource that the lookup
  // reads.
  const isDevices = ({method, path}: SentRequest) => method === 'GET' && path.endsWith('appuser_devices');
  // The spaces are deliberate: the address must be trimmed before it is checked and sent.
  const email = ' ada@x.org ';

  // The last column counts requests. Missing terms or a malformed address are refused before
  // anything is sent; the other cases need two requests, the device lookup and the sign-in itself.
  test.each<[string, Omit<session.EmailSignIn, 'email'> & {email?: string}, unknown, string, number]>([
    ['without the terms', {istermchecked: false}, {}, texts.kErrorTerms, 0],
    ['without an address', {email: 'ada'}, {}, texts.kInvalidEmail, 0],
    ['with a phone number that the event does not take', {email: '+1 555 123 4567'}, {}, texts.kInvalidEmail, 0],
    ['with an unknown address', {}, {}, texts.kEmailNotRegistered, 2],
    ['from the waiting list', {}, {errorcode: 2}, texts.kWaitListMode, 2],
    ['by a server that fails', {}, new Refusal(500, {error: {code: 500}}), texts.kSomethingWentWrongMsg, 2],
  ])('%s is refused', async (_case, options, reply, message, requests) => {
    const sent = fakeBackEnd(request => (isDevices(request) ? {resource: []} : reply));
    const {type} = await store.dispatch(session.loginUserWithEmail({email, ...options}));
    expect(type).toBe('appUser/loginUserWithEmail/rejected');
    expect(shownAlert()?.title).toBe(message);
    expect(sent).toHaveLength(requests);
  });

  test('a phone number is taken again and again where the event allows it', async () => {
    fakeBackEnd(request => (isDevices(request) ? {resource: []} : {token: 'code'}));
    // Two rounds are needed because a regular expression with the global flag remembers its
    // position between calls of `test`, and could then refuse the same number the second time.
    for (const round of [1, 2]) {
      await store.dispatch(session.loginUserWithEmail({email: '+1 555 123 4567', allow_phone: true}));
      expect(store.getState().appUser.emailToken && round).toBe(round);
    }
  });

  test('another device can be signed out; the passcode then leads into the event', async () => {
    const sent = fakeBackEnd(request => {
      if (isDevices(request)) return {resource: [{logindeviceid: 'android.other'}]};
      // Inside without a user, an event that asks for a sign-in would throw her out.
      expect(store.getState().appEvent.insideEvent).toBe(false);
      return request.path === 'verifytoken' ? verified : {token: 'code'};
    });
    await store.dispatch(session.loginUserWithEmail({email}));
    expect(shownAlert()?.subtitle).toBe(texts.kLogoutOther);
    // Agreeing repeats the sign-in with `allowmultiplelogin` set, which skips the device lookup.
    // The second request recorded is therefore already the sign-in.
    shownAlert()?.onPress('primary');
    await settle();
    expect(sent[1]).toMatchObject({path: 'magicemail', body: {email: 'ada@x.org', source: 'peer'}});
    expect(store.getState().appUser).toMatchObject({emailToken: 'code', isLoggedIn: false});

    const changed = jest.fn();
    Events.listen(EventNames.UserStateChanged, 'test', changed);
    await store.dispatch(session.loginUserWithPassword({email: 'ada@x.org', passcode: '1234', token: 'code'}));
    expect(sent.at(-1)).toMatchObject({
      path: 'post_common/appuser_devices',
      body: {appuserid: 7, email: 'ada@x.org', logindeviceid: APP_CONFIGS.fingerprint},
    });
    const {appUser, appEvent} = store.getState();
    expect(appUser).toMatchObject({isLoggedIn: true, userInfo: {session_token: 'new', firstname: 'Ada'}});
    expect(appUser.emailToken).toBeUndefined();
    expect(appEvent).toMatchObject({insideEvent: true, eventInfo: {eventid: 5}});
    expect(changed).toHaveBeenCalledWith(true);
  });

  // The reply would pass as verified, so only the operation's condition keeps the old token in
  // place.
  test('a page cannot replace the session of a signed-in user', async () => {
    await signedIn();
    await store.dispatch(session.loginUserWithSSO({value: {token: verified as never}}));
    expect(store.getState().appUser.userInfo?.session_token).toBe('old');
  });
});

describe('leaving', () => {
  test('keeps what belongs to the device, and nothing else', async () => {
    await signedIn();
    // Every request fails, since leaving must succeed without the help of the server.
    fakeBackEnd(() => new Refusal(500, {}));
    createRealmObjects(RemovedSuggestedUserModel, [{appuserid: 9}]);
    expect(findRows(RemovedSuggestedUserModel)).toHaveLength(1);
    await files.writeText(`${APP_CONFIGS.mainPath}1.jpg`, '');
    await files.writeText(`${APP_CONFIGS.mainPath}ticket.pass`, '');
    store.dispatch(setWindowWidth(500));
    store.dispatch(setPrinterSettings({ip: '10.0.0.9'}));
    store.dispatch(toggleMute(true));
    for (const title of ['one', 'two', 'three'])
      ScreenOverlayManager.showCustomView(createElement('div'), true, {label: title});

    const exit = store.dispatch(exitFromEvent());
    // Checked before the exit is awaited: all three overlays must close at once. A second call
    // during the exit gets the same promise instead of starting another.
    expect(ScreenOverlayManager.shared.arrPopupIds).toEqual([]);
    expect(store.dispatch(exitFromEvent())).toBe(exit);
    await exit;

    expect(findRows(RemovedSuggestedUserModel)).toEqual([]);
    const {appUser, appEvent, appTemp, appSettings} = store.getState();
    expect(appSettings).toMatchObject({avaialbleWindowWidth: 500, muteAudio: false, printerSettings: {ip: '10.0.0.9'}});
    expect([appUser.userInfo, appEvent.insideEvent, appTemp.showSplash]).toEqual([undefined, false, true]);
    expect([NetworkAPI.userAccess.userId, EVENT_CONSTANTS.eventid]).toEqual([undefined, 0]);
    expect(await files.list(APP_CONFIGS.mainPath)).toEqual([`${APP_CONFIGS.mainPath}ticket.pass`]);
  });

  test('counts from its beginning, also when the app ends before it does', async () => {
    const app = createStore();
    ({store} = app);
    await signedIn();
    // Writes the signed-in state to storage, so that the store made further down would restore it
    // if the exit had not already been recorded.
    app.persistor.flush();
    let answer = (_reply: unknown) => {};
    // The reply is held back until `answer` is called, which keeps the exit waiting at its first
    // request.
    const sent = fakeBackEnd(() => new Promise(resolve => (answer = resolve)));
    // A listener that throws must not stop the exit.
    const stopListening = Events.subscribe(EventNames.ExitingFromEvent, 'test', () => {
      throw new Error();
    });
    const exit = store.dispatch(exitFromEvent());
    // A late refusal of the session that is being given up.
    await store.dispatch(session.refreshToken({force: true}));
    await settle();
    expect(sent.map(({path}) => path)).toEqual(['post_common/appuser_devices']);
    // A second store on the same storage stands for a restart of the app in the middle of the
    // exit.
    const {appEvent, appUser} = createStore().store.getState();
    expect([appEvent.insideEvent, appUser.isLoggedIn]).toEqual([false, false]);
    answer({});
    await exit;
    expect([store.getState().appEvent.insideEvent, toasts]).toEqual([false, []]);
    stopListening();
  });

  test('a link that is checked too late takes nobody in', async () => {
    await store.dispatch(session.updateEventInfo(row(1)));
    let answer = (_reply: unknown) => {};
    fakeBackEnd(({path}) => (path === 'verifytoken' ? new Promise(resolve => (answer = resolve)) : {}));
    void store.dispatch(session.loginUserWithToken({emailtoken: 'link', email: 'ada@x.org'}));
    // Lets the request go out, so that `answer` holds its resolver before the exit begins.
    await settle();
    await store.dispatch(exitFromEvent());
    answer({token: {session_token: 'new'}, isverified: true, user: {appuserid: 7}, eventdetails: [row(5)]});
    await settle();
    expect(store.getState()).toMatchObject({appEvent: {insideEvent: false}, appUser: {isLoggedIn: false}});
  });

  test('switching registers the device with the new event, and stays when that event is closed to the user', async () => {
    await signedIn();
    const user = {appuserid: 8, email: 'ada@x.org', session_token: 'new'};
    // The fake back end reads this variable at each request. While it is empty the switch fails
    // before the exit starts, so event 1 stays.
    let rows: unknown[] = [];
    const sent = fakeBackEnd(({method}) => (method === 'GET' ? {resource: rows} : {}));
    const {eventInfo} = store.getState().appEvent;
    const event = {...eventInfo, eventid: 2} as never;
    await store.dispatch(session.switchUserToEvent({event, email: 'ada@x.org'}));
    expect(store.getState().appEvent.eventInfo?.eventid).toBe(1);

    rows = [user];
    await store.dispatch(session.switchUserToEvent({event, email: 'ada@x.org'}));
    // The order counts: user 7 is signed out of event 1 before user 8 is registered with event 2.
    expect(sent.slice(-2).map(({body}) => [body.eventid, body.appuserid, body.logout])).toEqual([
      [1, 7, true],
      [2, 8, undefined],
    ]);
    expect(store.getState()).toMatchObject({
      appUser: {isLoggedIn: true, userInfo: user},
      appEvent: {eventInfo: {eventid: 2, settings: {custom_settings: {}}}},
      appTemp: {showSplash: true},
    });
  });
});
