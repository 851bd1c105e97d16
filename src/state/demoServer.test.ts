/*
 * Runs the app's operations through the one real store against the demo server and checks what
 * they resolve to or leave in the state. The server is connected once for all tests, and store and
 * server keep their state from test to test, so each part first signs in the account it needs. The
 * last test is the exception: it leaves the event first and then goes through the ways in one
 * after another, each starting from where the one before ended.
 */
import {pause} from '@/core/common/pause';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import * as attendees from '@/state/appAttendees/appAttendeesThunks';
import * as event from '@/state/appEvent/appEventThunks';
import {selSocialPostWithId} from '@/state/appNetworking/appNetworkingSelectors';
import * as networking from '@/state/appNetworking/appNetworkingThunks';
import {isPinned} from '@/state/appNetworking/contentKinds';
import * as content from '@/state/appOther/appOtherThunks';
import * as launch from '@/state/appTemp/appTempThunks';
import * as user from '@/state/appUser/appUserThunks';
import * as entry from '@/state/appUser/signInOperations';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {fetchSSOLink, fetchSwitchingEvents} from '@/state/operations/directoryOperations';
import {pinRecord} from '@/state/operations/socialOperations';
import {store} from '@/state/store';
import {ANA, connectApp, DEMO_EVENT, PASSCODE, signIn} from '@/state/testing/demoEvent';
import {serveApp} from '../../server/serveApp';

// Whatever the state loads, and every way to sign in, as the demo server answers it. The ids are those of its event.

const PARTNER_EVENT = 2418;
/**
 * These matchers nest inside `toEqual`. The reply may carry more members and more rows than a case
 * names, so demo data can grow without breaking the table.
 */
const has = expect.objectContaining;
const some = (row: object) => expect.arrayContaining([has(row)]);
const server = serveApp({passcode: PASSCODE});

// A hook at file level runs before those inside a `describe`, so the app is connected by the time
// Ana signs in.
beforeAll(() => connectApp(server));

describe('Ana’s event', () => {
  // One sign-in serves the whole table. The rows run in the order listed and in the same session,
  // so a row meets whatever the rows above it have changed on the server.
  beforeAll(() => signIn('ana'));

  // Takes in all that these modules export at run time, which is what lets the completeness test
  // below notice an operation without a row. Of two exports with the same name, the module spread
  // later would win.
  const loads = {...attendees, ...event, ...networking, ...content, ...launch, ...user};
  type Operation = keyof typeof loads;

  // prettier-ignore
  const rows: [operation: Operation, arg: unknown, expected: unknown][] = [
    ['fetchAttendeesList', {force: true}, has({data: some({appuserid: 9152})})],
    ['fetchEventGuide', undefined, some({title: expect.any(String)})],
    ['fetchCommunities', undefined, has({res: some({communitycategoryid: 401})})],
    ['fetchChatThreads', {showHud: false}, some({chatthreadid: 5002, unreadcount: 2})],
    ['fetchCommunityPosts', {catid: 401}, has({rows: some({communitycategoryidfk: 401})})],
    ['fetchSocialPosts', undefined, has({rows: some({socialfeedid: 4002})})],
    ['followCommunity', {categoryid: 402}, {categoryid: 402, followid: expect.any(Number)}],
    ['followCommunity', {categoryid: 401, followid: 4751}, {categoryid: 401}],
    ['fetchPulse', undefined, has({groups: expect.arrayContaining([some({socialfeedid: 4051})])})],
    ['fetchGallery', {apptabid: 209},
      has({rows: some({id: 4901, comments_by_galleryid: some({comment: 'I can hear it.'})})})],
    ['fetchLiveQnA', {sessionid: 2001, onlypublished: true}, has({rows: some({qaid: 3501})})],
    ['fetchReportedContents', undefined, []],
    ['fetchAllSpeakers', 1201, has({data: [has({speakerid: 1201})]})],
    ['fetchNews', {apptabid: 213}, {213: some({newsid: 3201})}],
    ['fetchSchedules', {apptabid: 201}, {201: some({tracks: some({sessions: some({sessionid: 2001})})})}],
    ['fetchMaps', undefined, has({interactive: some({interactivemapid: 3301})})],
    ['fetchGamificationChallenges', undefined, some({id: 6020, challengetype: 'quest'})],
    ['fetchPublicMeetings', undefined, has({rooms: some({id: 7301})})],
    ['fetchAIChatLogs', undefined, []],
    ['clearAIChatLogs', undefined, []],
    ['fetchGamificationLogs', undefined, some({challengeid: 6002})],
    ['fetchBookmarks', undefined, some({type: 'speaker', typeid: 1202})],
    ['fetchUserNotes', undefined, some({id: 5501})],
    ['fetchSuggestedContacts', undefined, some({appuserid: expect.any(Number)})],
    ['fetchUserNotifications', undefined, some({notificationid: 5602})],
    ['fetchLeadForm', 3007, expect.stringContaining('leadscore')],
    ['fetchMyScans', undefined, has({scans: some({id: 5701})})],
    ['fetchMyMeetings', undefined, some({id: 5301})],
    ['fetchMyRSVPs', undefined, has({2010: {isrsvp: true}})],
    ['fetchMyActivities', undefined, some({activityid: 5901})],
  ];

  it.each(rows)('%s', async (operation, arg, expected) => {
    // The operations take different arguments, so their union can't be called with a value from
    // the table. The cast picks one signature for the type checker and changes nothing at run
    // time.
    const load = loads[operation] as typeof user.fetchMyScans;
    // `unwrap` throws when the operation was rejected, so a refused load fails with its own error
    // instead of a mismatch between action and data.
    expect(await store.dispatch(load(arg as undefined)).unwrap()).toEqual(expected);
  });

  // A new export in one of the spread modules fails here until it gets a row in the table or a
  // place in `plain`.
  it('is loaded by no other operation', () => {
    // Exports that the table leaves out. `updateLiveQnaAutoPublish` has a test of its own below,
    // with a speaker signed in.
    const plain = [
      'cfetchCommunityPosts',
      'cfetchSocialPosts',
      'fetchMorePosts',
      'findPosts',
      'refreshPosts',
      'updateLiveQnaAutoPublish',
    ];
    const known = [...rows.map(([operation]) => operation), ...plain];
    // Comparing the leftover names with an empty list, not just their number, makes the failure
    // name the operations.
    expect(Object.keys(loads).filter(operation => !known.includes(operation))).toEqual([]);
  });
});

it('takes the pin off a post that is too old for the first page', async () => {
  await signIn('adam');
  await store.dispatch(networking.fetchSocialPosts());
  // Reads the store anew at each call. A post held in a variable would stay pinned for good, and
  // the loop below would never end.
  const post = () => selSocialPostWithId(4002)(store.getState());
  expect(isPinned(post())).toBe(true);
  // `pinned` tells how the post stands now, not what is wanted: passing true takes the pin off.
  expect(await pinRecord({type: 'social', id: 4002, pinned: true})).toBe(true);
  // The state may show the change only after `pinRecord` has resolved, so this asks every 10 ms.
  // If the pin stays, Jest's time limit fails the test.
  while (isPinned(post())) await pause(10);
});

it('lets a speaker open the questions', async () => {
  await signIn('sam');
  expect(await store.dispatch(event.updateLiveQnaAutoPublish(true)).unwrap()).toBe(true);
});

it('lets people in by a new passcode, by a link, from another event and by their organisation', async () => {
  const email = 'ana@demo.test';
  const userid = () => store.getState().appUser.userInfo?.appuserid;
  await store.dispatch(exitFromEvent());
  // Must come after the exit has ended, since its reset puts the id back to 0. Nobody is inside an
  // event now, so the test names the one to sign in to.
  EVENT_CONSTANTS.eventid = DEMO_EVENT;
  const {emailToken} = (await store.dispatch(entry.resendOTP({email})).unwrap()) as {emailToken: string};
  expect(emailToken).toBeTruthy();
  // The token that signs Ana in comes from the mail in the server's outbox, not from the
  // `emailToken` in the reply.
  const mails = (await server.dev('outbox')) as {token: string}[];
  await store.dispatch(entry.loginUserWithToken({emailtoken: mails[0].token, email}));
  expect(userid()).toBe(ANA);

  // If the list doesn't come or lacks the partner event, `partnerDay` is undefined.
  const [partnerDay] = (await fetchSwitchingEvents())?.filter(({eventid}) => eventid === PARTNER_EVENT) ?? [];
  await store.dispatch(entry.switchUserToEvent({event: partnerDay, email}));
  // The same address has a different user id in each event, so 9171 in place of `ANA` proves that
  // the switch took place.
  expect(userid()).toBe(9171);

  await store.dispatch(exitFromEvent());
  EVENT_CONSTANTS.eventid = PARTNER_EVENT;
  // Plays the browser's part. The account is appended with `&`, so the link must already have a
  // query.
  const page = await (await fetch(`${fetchSSOLink(PARTNER_EVENT)}&account=9171`)).text();
  // The page hands over its result in a script call, `post({…});`. The greedy group runs to the
  // last `);` of that line, so a bracket inside the JSON doesn't cut it short. Without such a call
  // `exec` gives null and the test fails here.
  const message = JSON.parse(/post\((.*)\);/.exec(page)![1]);
  await store.dispatch(entry.loginUserWithSSO(message));
  expect(userid()).toBe(9171);
});
