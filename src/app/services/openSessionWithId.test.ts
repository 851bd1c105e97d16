/*
 * Runs openSessionWithId against the store and a fake back end, and checks what the user meets:
 * screens opened, toasts told, the alert shown, the request to sign in. A test first sets the back
 * end's replies with answer, then calls open, which enters an event with one session and asks for
 * it, and may press a button of the alert. The order matters, as the places are asked for while
 * open runs. Leaving the event and hiding the overlays after each test keeps one case out of the
 * next.
 */
import {pause} from '@/core/common/pause';
import {SERVER_URLS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {preparePlatform} from '@/platform/prepare';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {openSessionWithId} from './openSessionWithId';
import {enterSampleEvent, shownAlert, watchScreens} from './testing/sampleEvent';

const LIMITED = {rsvp: 1, capacity: 50};
const PAID = {sessiontype: 'additional', ticketassociated: '61,62'};
const ATTENDEE = {isadmin: false};
/**
 * A place in another session, there to show that changes to session 51 leave the rest of the
 * user's places as they were.
 */
const OTHERS = {9: {isrsvp: true}};

let seen: ReturnType<typeof watchScreens>;
let asksForSignIn: boolean;
const texts = () => LanguageText.dynamic;

/**
 * By default the session is general and asks for no place, so anyone may enter; `more` adds the
 * limits or the price. The id goes in as a text, and the session comes back for comparison with
 * the opened screen.
 */
async function open(more: Partial<SessionRecord>, user?: Partial<UserRecord>) {
  const session = {sessionid: 51, title: '<en>Knots</en><fr>Noeuds</fr>', sessiontype: 'general', ...more};
  await enterSampleEvent([session], user);
  await openSessionWithId('51');
  return session;
}
const screenOf = (session: object) => ['ScheduleDetails', {session}];
/**
 * The pause gives the requests behind the button time to end before the test looks at the outcome.
 */
const press = async (button: 'primary' | 'secondary') => {
  shownAlert()?.onPress?.(button);
  await pause(20);
};

/** The user's places in all sessions and how full this one is; then how a request for a place ends. */
function answer(status: object, rsvp: unknown = new Refusal(500, {})) {
  // A `results` in the status replaces OTHERS, since it is spread last. Unless a test says
  // otherwise, asking for a place is refused.
  return fakeBackEnd(({method, path}) => {
    if (path.startsWith('get_common/session_rsvp')) return {resource: {results: OTHERS, ...status}};
    // The blank in the second code shows whether codes are encoded for the address.
    if (path.includes('tickets')) return {resource: [{tickecode: 'K1'}, {tickecode: 'K 2'}]};
    return method === 'POST' && path.includes('session_rsvp') ? rsvp : {resource: []};
  });
}

beforeAll(preparePlatform);
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  SERVER_URLS.ticket = 'https://###SEOCODE###.x.org/buy/';
  seen = watchScreens();
  asksForSignIn = false;
  Events.listen(EventNames.OpenSignIn, 'test', () => (asksForSignIn = true));
  answer({});
});
afterEach(async () => {
  await store.dispatch(exitFromEvent());
  while (ScreenOverlayManager.shared.arrPopupIds.length) ScreenOverlayManager.hide();
  jest.restoreAllMocks();
});

it.each<[string, Partial<SessionRecord>, Partial<UserRecord> | undefined, 'opens' | 'asks for sign-in']>([
  ['a free session for a guest', {}, undefined, 'opens'],
  ['a limited session for a guest', LIMITED, undefined, 'asks for sign-in'],
  ['another kind of session for a guest', {sessiontype: 'workshop'}, undefined, 'asks for sign-in'],
  ['a paid session for an organiser', PAID, {isadmin: true}, 'opens'],
  ['a paid session for its buyer', {...PAID, ispurchased: 1}, ATTENDEE, 'opens'],
])('%s: %s', async (_case, more, user, outcome) => {
  const session = await open(more, user);
  expect(seen.opened).toEqual(outcome === 'opens' ? [screenOf(session)] : []);
  expect(asksForSignIn).toBe(outcome !== 'opens');
});

// Expected texts are functions because the table is built before beforeAll runs; this way they are
// read during the test. With 50 places, 9 taken reads "9/50" and none taken just "50". All 50
// taken gives either a toast or, with a waiting list, an offer that reads "50/50".
it.each<[string, object, Partial<SessionRecord>, () => string | undefined, () => string[]]>([
  [
    'a free place',
    {count: '9', waitlistmode: '0'},
    {...LIMITED, capacity: '50' as never},
    () => `${texts().kSessionConfirm}\nCapacity: 9/50`,
    () => [],
  ],
  ['the first place', {count: 0}, LIMITED, () => `${texts().kSessionConfirm}\nCapacity: 50`, () => []],
  ['any number of places', {count: 3}, {rsvp: 1}, () => texts().kSessionConfirm, () => []],
  ['nothing without the places', {results: null}, LIMITED, () => undefined, () => [texts().kSomethingWentWrongMsg]],
  ['no place', {count: 50, waitlistmode: '0'}, LIMITED, () => undefined, () => [texts().kSessionFull]],
  [
    'the waiting list',
    {count: 50, waitlistmode: true},
    LIMITED,
    () => `${texts().kSessionConfirm}\nCapacity: 50/50`,
    () => [],
  ],
])('offers %s', async (_case, status, more, subtitle, told) => {
  answer(status);
  await open(more, ATTENDEE);
  expect(shownAlert()?.subtitle).toBe(subtitle());
  // Undefined where no alert is expected; otherwise the English part of the title.
  expect(shownAlert()?.title).toBe(subtitle() && 'Knots');
  expect(seen).toEqual({opened: [], told: told()});
});

it.each<[string, object, boolean, () => string[]]>([
  ['confirmed', {id: 5, isrsvp: 1}, true, () => []],
  ['on the waiting list', {id: 5, isrsvp: 0}, false, () => [texts().kRSVPWaitingList]],
])('opens the session once the place is confirmed: %s', async (_case, row, isrsvp, told) => {
  answer({count: 3, waitlistmode: true}, {resource: [row]});
  const session = await open(LIMITED, ATTENDEE);
  await press('primary');
  expect(store.getState().appUser.myRsvps).toEqual({...OTHERS, 51: {isrsvp}});
  expect(seen).toEqual({opened: isrsvp ? [screenOf(session)] : [], told: told()});
});

it('offers who waits for a place to leave the list, and nothing else', async () => {
  // All 50 places are taken and there is no waiting list mode, so this also shows that the user's
  // own entry counts before the session is called full.
  const sent = answer({results: {...OTHERS, 51: {isrsvp: false}}, count: 50});
  await open(LIMITED, ATTENDEE);
  expect(shownAlert()?.subtitle).toBe(texts().kRSVPWaitingListCancel);
  await press('primary');
  expect(sent.at(-1)).toMatchObject({method: 'DELETE'});
  expect(store.getState().appUser.myRsvps).toEqual(OTHERS);
  expect(seen.opened).toEqual([]);
});

it('leads to the ticket shop for a paid session, and when the user’s ticket has no places left', async () => {
  // Each code is encoded by itself and the commas between them stay, so "K 2" becomes "K%202"; the
  // "&" of the token becomes "%26".
  const shop = 'https://demo.x.org/buy/K1,K%202?session_token=s%26t';
  await open(PAID, ATTENDEE);
  expect(shownAlert()?.subtitle).toBe(texts().kUpgradePremiumDesc);
  await press('primary');
  expect(seen.opened).toEqual([shop]);

  // The reason for the refusal comes as JSON whose quotes are written as HTML entities.
  const message = '{&quot;code&quot;:&quot;max_ticket_rsvp_limit_reached&quot;}';
  answer({count: 3}, new Refusal(400, {error: {message}}));
  await open({...LIMITED, ticketassociated: '61'}, ATTENDEE);
  await press('primary');
  // The first press asks for the place and is refused, which brings up the offer to buy; this one
  // accepts that offer. The shop is expected twice below because `seen` still holds the visit from
  // the first half.
  await press('primary');
  expect(seen).toEqual({opened: [shop, shop], told: [texts().kRSVPTicketMaxLimitReached]});
});

it('opens nothing for a session without a ticket to buy, without an answer, or after the event was left', async () => {
  await open({...PAID, ticketassociated: null}, ATTENDEE);
  expect(seen.told).toEqual([texts().kUpgradePremium]);
  fakeBackEnd(() => new Refusal(500, {}));
  await open(LIMITED, ATTENDEE);
  // The event is left while the question about places is under way. The reply grants a place, so
  // the page would open if it were still heeded.
  fakeBackEnd(({path}) => {
    if (path.startsWith('get_common/session_rsvp')) void store.dispatch(exitFromEvent());
    return {resource: {results: {51: {isrsvp: true}}}};
  });
  void open(LIMITED, ATTENDEE);
  await jest.advanceTimersByTimeAsync(1000);
  expect(seen.opened).toEqual([]);
  expect(shownAlert()).toBeUndefined();
  expect(store.getState().appUser.myRsvps).toEqual({});
});
