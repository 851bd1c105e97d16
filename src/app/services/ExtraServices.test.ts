/*
 * Checks the background work of an entered event with a fake clock and a fake back end. A test
 * chooses the tabs, the user and any special replies, creates the services, moves the clock and
 * then reads the recorded requests in `sent`. The profile group at the end creates no services: it
 * fills the store and asks `profileToComplete` what is still to be done.
 */
import {profileToComplete} from '@/app/navigation/profileToComplete';
import {SERVER_URLS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {showAlert} from '@/core/ui/showAlert';
import {preparePlatform} from '@/platform/prepare';
import {setProfileOpenedAfterLogin} from '@/state/appSettings/appSettingsSlice';
import {setShowSplash} from '@/state/appTemp/appTempSlice';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {updateEventInfo} from '@/state/appUser/signInOperations';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal, type SentRequest} from '@/state/testing/fakeBackEnd';
import {ExtraServices} from './ExtraServices';

const ANA = {appuserid: 7, email: 'ana@x.org', isactive: 1};
/**
 * The default 'none' keeps the profile out of the way; the profile group passes other modes.
 */
const eventRow = (custom_settings = {open_profile_after_login: 'none'}) => ({
  eventid: 1,
  seocode: 'demo',
  eventsettings_by_eventid: [{cachedon: '1', custom_settings}],
});

let sent: SentRequest[];
/**
 * Asked first for each request; undefined leaves the request to the standard replies. It is looked
 * up anew each time, so a test can replace it while the services run.
 */
let special: (request: SentRequest) => unknown;
let tabs: object[];
let services: ExtraServices;

const countOf = (part: string) => sent.filter(({path}) => path.includes(part)).length;
/**
 * Puts the user straight into the store, so no sign-in request shows up in the counts.
 */
const signIn = (more: Partial<UserRecord> = {}) =>
  store.dispatch(updateCurrentUserInfo({appuserid: 7, session_token: 's', ...more}));

beforeAll(preparePlatform);
beforeEach(async () => {
  // With `advanceTimers` the fake clock also moves along with real time, so awaited steps that
  // depend on a timer can finish without being pushed.
  jest.useFakeTimers({advanceTimers: true});
  jest.spyOn(console, 'warn').mockImplementation();
  Object.assign(SERVER_URLS, {api: 'http://back.end/', file: 'http://back.end/files/'});
  tabs = [{apptabid: 1, displaytabname: '', tabslected: 'message', taborder: 1}];
  special = () => undefined;
  sent = fakeBackEnd(request => {
    const own = special(request);
    if (own !== undefined) return own;
    const {path} = request;
    if (path.endsWith('mycontent')) return {resource: {valid: 1, eventinfo: eventRow(), user_info: ANA}};
    // `tabs` is read when the request comes, so a test may still set it before it creates the
    // services.
    if (path.includes('preview')) return {eventinfo: {}, tabs};
    if (path.endsWith('ping_status')) return {resource: {}};
    return {resource: []};
  });
  await store.dispatch(updateEventInfo(eventRow()));
  store.dispatch(setShowSplash(false));
});
afterEach(async () => {
  // The event is left while the fake clock and back end are still in place; real timers come back
  // last.
  await store.dispatch(exitFromEvent());
  // The profile tests create no services, so if they run alone there is nothing to unhook.
  services?.unhook();
  while (ScreenOverlayManager.shared.arrPopupIds.length) ScreenOverlayManager.hide();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// The last column holds the requests expected within 60.9 seconds. A guest asks for the support
// chat and an attendee for the chat threads; an attendee without a message tab asks for neither.
it.each<[string, () => void, string[], {chatthread: number; supportchat: number}]>([
  ['a guest', () => {}, ['message'], {chatthread: 0, supportchat: 4}],
  ['an attendee', () => signIn(), ['message'], {chatthread: 6, supportchat: 0}],
  ['an attendee of an event without messages', () => signIn(), ['news'], {chatthread: 0, supportchat: 0}],
])('keeps the event of %s up to date until it is left', async (_case, enter, types, expected) => {
  tabs = types.map((tabslected, index) => ({apptabid: index + 1, tabslected, taborder: 1}));
  // The user is set before the services exist, so their first load already runs for the right one.
  enter();
  services = new ExtraServices();
  await jest.advanceTimersByTimeAsync(60_900);
  expect([countOf('mycontent'), countOf('ping_status')]).toEqual([1, 3]);
  expect({chatthread: countOf('chatthread'), supportchat: countOf('supportchat')}).toEqual(expected);
  await store.dispatch(exitFromEvent());
  // Counted after leaving, so that requests made by the exit itself do not matter. Neither a
  // changed user nor newly registered intervals may add one from here on.
  const before = sent.length;
  Events.trigger(EventNames.UserStateChanged, true);
  services.registerIntervals();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(sent).toHaveLength(before);
});

it('reloads everything after a renewal of the session, also one that fails at first', async () => {
  signIn();
  services = new ExtraServices();
  // Lets the first load pass before the replies change.
  await jest.advanceTimersByTimeAsync(200);
  let isBroken = true;
  special = ({path}) => {
    if (!path.endsWith('user/session')) return undefined;
    return isBroken ? new Refusal(500, {}) : {session_token: 'renewed'};
  };
  Events.trigger(EventNames.RefreshToken, true);
  Events.trigger(EventNames.UserStateChanged, true);
  Events.trigger(EventNames.UserStateChanged, false);
  // Moves the date by five days without firing timers, so code that compares times sees an old
  // session while pending timers keep their remaining time.
  jest.setSystemTime(Date.now() + 5 * 86400_000);
  await jest.advanceTimersByTimeAsync(200);
  isBroken = false;
  // A failed renewal is tried again after a growing pause. The back end works by now, and four
  // seconds are enough for that second attempt.
  await jest.advanceTimersByTimeAsync(4000);
  const reloads = sent.filter(({path, body}) => path.endsWith('mycontent') && body.cachedon === '');
  expect(reloads).toHaveLength(2);
  // Only the repaired reply carries this token, so it proves that the retry went through.
  expect(store.getState().appUser.userInfo?.session_token).toBe('renewed');
});

it('opens a profile over what can be closed, and the user’s own by its id as a text', async () => {
  const opened = jest.spyOn(NavigationUtil, 'navigate').mockImplementation();
  const pushed = jest.spyOn(NavigationUtil, 'pushOrNavigate').mockImplementation();
  signIn({isnetworking: true});
  services = new ExtraServices();
  // The two alerts differ in whether they may be closed. Opening a profile removes the second one
  // and leaves this one, hence the single popup at the end.
  showAlert({title: 'must be answered'}, false, true);
  showAlert({title: 'can be closed'});
  // The signed-in user has the number 7, so the text '7' must still be recognised as the own
  // profile. The text '8' belongs to somebody else and is passed on as a number.
  Events.trigger(EventNames.OpenUserProfile, {userid: '7'});
  Events.trigger(EventNames.OpenUserProfile, {userid: '8', skipNetworking: true});
  expect(opened).toHaveBeenCalledWith('MyProfile');
  expect(pushed).toHaveBeenCalledWith('UserProfile', {appuserid: 8}, 'appuserid');
  expect(ScreenOverlayManager.shared.arrPopupIds).toHaveLength(1);
});

describe('the profile', () => {
  // Required and without a value, this field makes a form incomplete; `named` is the same field
  // with its answer.
  const name: FormFieldRecord = {key: 'textinput', name: 'name', id: 'name', required: true};
  const named = {...name, value: 'Ana'};
  const section = {key: 'section', name: 'step'};
  // Choosing 'a' puts the section called 'step' on show through `displayfields`. Without a value
  // that section stays hidden.
  const choice = (value?: string): FormFieldRecord => ({
    key: 'dropdown',
    name: 'choice',
    value,
    options: [{text: '', value: 'a', displayfields: 'step'}],
  });

  // The last column is the expected `disableBack`: undefined means that no profile is to be
  // opened, false that it is offered and may be left, true that it must be completed. In the
  // sectionwise cases the same unanswered `name` counts only once the choice shows its section.
  // The interest field has no value of its own and is satisfied by the user's separate list of
  // interests.
  it.each<[string, string, Partial<UserRecord>, boolean | undefined]>([
    ['is left alone', 'none', {form_responses: [name]}, undefined],
    ['without a form is left alone', 'required', {}, undefined],
    ['is offered', '', {form_responses: [named]}, false],
    ['that is complete is left alone', 'required', {form_responses: [named]}, undefined],
    ['that lacks an answer must be completed', 'required', {form_responses: [name]}, true],
    [
      'that lacks its picture must be completed',
      'required',
      {form_responses: [named], formsettings: {profileimage_visibility: 'mandatory'}},
      true,
    ],
    [
      'may lack the answers of a step that is not on show',
      'required',
      {form_responses: [choice(), section, name], formsettings: {formlayout: 'sectionwise'}},
      undefined,
    ],
    [
      'may not lack those of a step that is',
      'required',
      {form_responses: [choice('a'), section, name], formsettings: {formlayout: 'sectionwise'}},
      true,
    ],
    [
      'has its interests beside the form',
      'required',
      {form_responses: [{...name, id: 'interest'}], userinterests_by_appuserid: [{interestid: 1}]},
      undefined,
    ],
  ])('%s', async (_case, mode, user, expected) => {
    // Enters the event again to replace the mode 'none' from `beforeEach`.
    await store.dispatch(updateEventInfo(eventRow({open_profile_after_login: mode})));
    signIn(user);
    expect(profileToComplete(store.getState())?.disableBack).toBe(expected);
    store.dispatch(setProfileOpenedAfterLogin(true));
    // Once the profile has been opened, an offer is not repeated, so false turns into undefined. A
    // required profile that is incomplete still gives true.
    expect(profileToComplete(store.getState())?.disableBack).toBe(expected || undefined);
  });
});
