/*
 * Follows links through the running service: a window message brings the link, `DeeplinkService`
 * acts on it or keeps it, and `seen` collects what was opened or told. A link still in
 * `pendingDeeplink` afterwards is waiting; an empty field means that it is done with. Tests
 * trigger AppIsReady by hand, because that is what makes the service try a waiting link again.
 */
import {pause} from '@/core/common/pause';
import {SERVER_URLS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {navigationRef} from '@/core/navigation/navigationRef';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {preparePlatform} from '@/platform/prepare';
import {setShowSplash} from '@/state/appTemp/appTempSlice';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {DeeplinkService} from './DeeplinkService';
import {enterSampleEvent, shownAlert, SPEAKER, SURVEYS, watchScreens} from './testing/sampleEvent';

const SESSION = {sessionid: 51, sessiontype: 'general'};
const USER = {isadmin: false};

let seen: ReturnType<typeof watchScreens>;

const settle = () => pause(20);
/** Somebody opens a link outside the app. */
async function follow(value: string) {
  // Sending a message instead of calling `getDeepLink` covers the listener that the constructor
  // registers as well.
  const data = {type: 'morvella-device', action: 'link', value};
  window.dispatchEvent(new MessageEvent('message', {origin: window.location.origin, data}));
  await settle();
}
async function appIsReady() {
  Events.trigger(EventNames.AppIsReady);
  await settle();
}
const pending = () => DeeplinkService.pendingDeeplink;
/**
 * `credentials` stays undefined for a link with neither email nor passcode, as the service builds
 * the object only if one of them is there.
 */
const signInTo = (eventid: number, credentials?: object) => [
  'Common',
  {screen: 'SignIn', params: {event: expect.objectContaining({eventid}), credentials, disableBack: false}},
];

beforeAll(preparePlatform);
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  // The route name follows the store, so a test moves the app to the splash and back by
  // dispatching `setShowSplash`. The service keeps a link without acting on it while the name is
  // 'Splash'.
  jest
    .spyOn(navigationRef, 'getCurrentRoute')
    .mockImplementation(() => ({key: '', name: store.getState().appTemp.showSplash ? 'Splash' : 'Home'}));
  // The guest cases depend on this domain: a page counts as the platform's own if its host equals
  // this one or ends with a dot and this one.
  SERVER_URLS.domain = 'https://x.org/';
  seen = watchScreens();
  // The search answers with the very id it was asked for, so a link to event 2 finds a row with
  // `eventid` 2.
  fakeBackEnd(({path, query}) => ({
    resource: path === 'get_common/search' ? [{eventid: Number(query.searchText), seocode: 'demo'}] : [],
  }));
  // A new service ends the link listener of the one before, which is held outside the class, so a
  // link does not reach two of them.
  new DeeplinkService();
  await settle();
  // The field is static and outlives the service. It is cleared after the pause because the
  // constructor may fill it late, when the promise of the launch link resolves.
  DeeplinkService.pendingDeeplink = undefined;
});
afterEach(async () => {
  // The store and the popups are shared between tests: an event left open or a question still
  // showing would change how the next link is handled.
  await store.dispatch(exitFromEvent());
  while (ScreenOverlayManager.shared.arrPopupIds.length) ScreenOverlayManager.hide();
  jest.restoreAllMocks();
});

// A link is done once `openItem` returns true, even if nothing opens, as with the unknown type
// 'weather'. It waits if the event is another one, the id is not a plain number, or the path lacks
// its four parts. In the case with `back`, the scheme is cut at the last '://', so the inner
// sponsor link is the one that is read.
it.each<[string, unknown, 'done' | 'waits']>([
  ['demo://x.org/open/1/session?id=51', ['ScheduleDetails', {session: SESSION}], 'done'],
  ['https://x.org/open/1/speaker-keynote?id=12', ['SingleSpeaker', {speakerDetails: SPEAKER}], 'done'],
  ['demo://x.org/open/1/exhibitor?a=b&id=5', ['ExhibitorDetails', {id: 5}], 'done'],
  ['demo://x.org/open/1/sponsor?id=5', ['SponsorDetails', {id: 5}], 'done'],
  ['demo://x.org/open/1/news?id=21', ['NewsDetail', {apptabid: '213', id: 21}], 'done'],
  [
    'demo://x.org/open/1/survey?id=31',
    ['SurveyDetails', {survey: SURVEYS[0], type: 'survey', ignoreAccess: false}],
    'done',
  ],
  ['demo://x.org/open/1/community?id=5', ['CommunityDetails', {id: 5}], 'done'],
  ['demo://x.org/open/1/message?id=5&sid=8', ['Chat', {receiverid: 8}], 'done'],
  ['demo://x.org/open/1/meeting?id=5', ['MeetingDetails', {id: 5}], 'done'],
  ['demo://x.org/open/1/liveqa?sid=51', ['LiveQAList', {sessionid: 51, title: ''}], 'done'],
  ['demo://x.org/open/1/livepoll?sid=51', ['PollList', {sessionid: 51, title: ''}], 'done'],
  ['demo://x.org/open/1/exhibitor?back=https://x.org/open/1/sponsor?id=5', ['SponsorDetails', {id: 5}], 'done'],
  ['demo://x.org/open/1/weather?id=5', undefined, 'done'],
  ['demo://x.org/open/2/exhibitor?id=5', undefined, 'waits'],
  ['demo://x.org/open/1/exhibitor?id=5%20OR%201', undefined, 'waits'],
  ['demo://x.org/open/1/exhibitor?id=%E0%A4%A', undefined, 'waits'],
  ['demo://x.org/1/exhibitor?id=5', undefined, 'waits'],
])('the link %s opens %j', async (link, screen, outcome) => {
  await enterSampleEvent([SESSION], USER);
  await follow(link);
  expect(seen).toEqual({opened: screen ? [screen] : [], told: []});
  expect(pending() ? 'waits' : 'done').toBe(outcome);
});

// Questions and polls open in the browser for a guest, with https in place of the link's scheme,
// but only on an own host. The third host merely begins with the own name. The next two contain a
// backslash or an @, which the host pattern does not accept, so no host is found. An exhibitor has
// no such page and waits for a sign-in.
it.each([
  ['demo://x.org/open/1/liveqa?sid=51', 'https://x.org/open/1/liveqa?sid=51'],
  ['demo://demo.x.org/open/1/livepoll?sid=51', 'https://demo.x.org/open/1/livepoll?sid=51'],
  ['demo://x.org.evil.net/open/1/liveqa?sid=51', undefined],
  ['demo://evil.net\\.x.org/open/1/liveqa?sid=51', undefined],
  ['tel:1@evil.net/open/1/liveqa?sid=51', undefined],
  ['demo://x.org/open/1/exhibitor?id=5', undefined],
])('for a guest the link %s opens %s', async (link, address) => {
  await enterSampleEvent();
  await follow(link);
  expect(seen.opened).toEqual(address ? [address] : []);
});

it('acts once on a link that comes before the event stands', async () => {
  await enterSampleEvent([], USER);
  store.dispatch(setShowSplash(true));
  await follow('demo://x.org/open/1/community?id=5');
  expect(seen.opened).toEqual([]);
  store.dispatch(setShowSplash(false));
  await appIsReady();
  // The second signal finds nothing pending, since the first one cleared the link after opening
  // it.
  await appIsReady();
  expect(seen.opened).toEqual([['CommunityDetails', {id: 5}]]);
});

describe('a link that signs in', () => {
  // The link names event 2, while the sample event is number 1. Its `%40` must arrive as '@' in
  // the credentials.
  const link = 'demo://demo/open/2/autologin?email=ana%40x.org&passcode=123456';
  const credentials = {email: 'ana@x.org', passcode: '123456'};

  it('opens the sign-in of its event', async () => {
    store.dispatch(setShowSplash(false));
    await follow(link);
    // `signIn` clears the pending link before it looks up the event, so this signal must not open
    // the sign-in a second time.
    await appIsReady();
    expect(seen.opened).toEqual([signInTo(2, credentials)]);
  });

  it('says so when its event could not be looked up', async () => {
    // Replaces the back end of `beforeEach`. A failed lookup is told to the user, unlike one that
    // finds no event, which ends silently.
    fakeBackEnd(() => new Refusal(500, {}));
    await follow(link);
    await appIsReady();
    expect(seen).toEqual({opened: [], told: [LanguageText.dynamic.kSomethingWentWrongMsg]});
  });

  it('leads no visitor out of a kiosk', async () => {
    await enterSampleEvent([], USER);
    // The kiosk is recognised by its route. The link is dropped there rather than kept, or it
    // would act as soon as the kiosk is left.
    jest.spyOn(navigationRef, 'getRootState').mockReturnValue({routes: [{name: 'KioskScan'}]} as never);
    await follow(link);
    expect([seen.opened, shownAlert(), pending()]).toEqual([[], undefined, undefined]);
  });

  it('leaves whoever is signed in there alone', async () => {
    await enterSampleEvent([], USER);
    // Here the link names the event that the user is signed in to, so neither branch of `signIn`
    // applies.
    await follow('demo://demo/open/1/autologin?email=ana%40x.org');
    expect([seen.opened, shownAlert(), pending()]).toEqual([[], undefined, undefined]);
  });

  it.each([
    ['a user', USER],
    ['a guest', undefined],
  ])('asks %s of another event before it takes them out of it', async (_case, user) => {
    await enterSampleEvent([], user);
    await follow(link);
    // The second tap takes the first question away before it asks again, which is why one popup is
    // counted below and not two.
    await follow(link);
    expect(shownAlert()?.title).toBe(LanguageText.dynamic.kSwitchEventConfirm);
    // Calling `onPress` directly leaves the alert on the stack, so the same question can be
    // answered again with 'primary' further down.
    shownAlert()?.onPress?.('secondary');
    await appIsReady();
    expect([seen.opened, ScreenOverlayManager.shared.arrPopupIds.length]).toEqual([[], 1]);

    shownAlert()?.onPress?.('primary');
    // The dashboard had just opened.
    await appIsReady();
    // The signal just before came while the event was still being left, and `isLeaving` held the
    // link back. Only the next one, outside the event, opens the sign-in.
    expect(store.getState().appEvent.insideEvent).toBe(false);
    await appIsReady();
    expect(seen.opened).toEqual([signInTo(2, credentials)]);
  });
});
