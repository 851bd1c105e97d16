/*
 * Plays a visit through the app's real store, thunks and services: entering as a guest, signing
 * in, writing, hearing of changes and leaving. The tests share the store and the server's data, so
 * a later one can't run alone: it needs the event, the user and the session that earlier ones left
 * behind. Much of what they check arrives after the call that caused it, which is why `until`
 * polls the state between the steps.
 */
import {ExtraServices} from '@/app/services/ExtraServices';
import {decipherMe} from '@/core/common/letterShift';
import {pause} from '@/core/common/pause';
import {EVENT_CONSTANTS, NETWORK_EXTRA_HEADERS, SERVER_URLS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type EventRow} from '@/core/records/eventRecords';
import {findRows} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {recordedReports} from '@/platform/crashReports.web';
import {preparePlatform} from '@/platform/prepare';
import {selSocialPosts} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchBookmarks} from '@/state/appUser/appUserThunks';
import {loginUserWithEmail, loginUserWithPassword} from '@/state/appUser/signInOperations';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {createChatThread, createMesssage, fetchMesssages} from '@/state/operations/chatOperations';
import {addComment} from '@/state/operations/commentOperations';
import {createSocialPost} from '@/state/operations/socialOperations';
import {writeTable} from '@/state/requests';
import {store} from '@/state/store';
import {serveApp} from '../../../server/serveApp';
import {timeText} from '../../../server/times';
import {enterEvent} from './enterEvent';
import {fetchPingStatus} from './fetchPingStatus';

// One person's day with the app and the demo server, so that the two can't drift apart. Each chapter goes on where the
// one before it ended; new operations join the chapter in which the user is where they need to be.

const ANA = 'ana@demo.test';

/**
 * `dev` works the server from outside the app: it reads the mailed passcodes, marks the event as
 * changed and ends a session.
 */
const {apiKey, urls, dev} = serveApp();

/** Waits for what happens behind the screens. */
async function until(isSo: () => unknown): Promise<void> {
  // Looks every 20 ms and gives up after 251 pauses, about five seconds. The error shows the
  // source of the condition, which tells which wait failed.
  for (let tries = 0; !isSo(); tries++) {
    if (tries > 250) throw new Error(`It never came to this: ${isSo}`);
    await pause(20);
  }
}

/**
 * Functions rather than values: the store replaces its state at each change, so a kept object
 * would go on showing the old one.
 */
const event = () => store.getState().appEvent;
const user = () => store.getState().appUser;
let services: ExtraServices;

beforeAll(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'log').mockImplementation();
  // Fills the shared object instead of replacing it, so the modules that import it see the demo
  // server's addresses. This and the key must stand before the first request.
  Object.assign(SERVER_URLS, urls);
  NETWORK_EXTRA_HEADERS['X-DreamFactory-Api-Key'] = apiKey;
  // The services are created after the platform is ready, in the order that `load` and
  // `holdServices` keep in the app.
  await preparePlatform();
  services = new ExtraServices();
});
afterAll(() => services.unhook());

it('finds the event and looks around in it as a guest', async () => {
  const reply = await NetworkAPI.request<{resource: EventRow[]}>(
    kHttpMethod.GET,
    kRequestType.COMMONGET,
    {search: null},
    {searchText: 'harbour makers', type: 'event', language: 'en'},
  );
  const found = NetworkAPI.isValidResponse(reply) ? reply.resource : [];
  await enterEvent(found[0]);
  // Tabs stand for loaded content here: as long as there are none, `setUpEvent` asks for
  // everything.
  await until(() => event().appTabs.length);

  const {schedules, speakerList} = store.getState().appOther;
  // `schedules` holds its sessions in several lists, so they are joined before counting.
  expect(Object.values(schedules).flat()).not.toHaveLength(0);
  expect(speakerList).not.toHaveLength(0);
  expect(findRows(ExhibitorModel)).not.toHaveLength(0);
  expect(findRows(SponsorModel)).not.toHaveLength(0);
  expect(user().isLoggedIn).toBe(false);
});

it('signs in with the mailed passcode and gets what is hers', async () => {
  await store.dispatch(loginUserWithEmail({email: ANA, allowmultiplelogin: true}));
  const mails = (await dev('outbox')) as {to: string; passcode: string}[];
  const {passcode} = mails.find(({to}) => to === ANA)!;
  // The token is read only now, since the request for the passcode has put it into the state.
  await store.dispatch(loginUserWithPassword({email: ANA, passcode, token: user().emailToken!}));
  expect(user().isLoggedIn).toBe(true);

  // Bookmarks and attendees come on their own after the sign-in, and the lines below need both.
  await until(() => user().bookmarks.length && store.getState().appAttendees.ids.length);
  const {entities} = store.getState().appAttendees;
  const {email} = Object.values(entities).find(({appuserid}) => appuserid === user().userInfo!.appuserid)!;
  // The directory holds addresses enciphered. Reading her own back shows that the app's key and
  // method fit what the server sends.
  expect(decipherMe(email!, EVENT_CONSTANTS.ecik)).toBe(ANA);
});

it('bookmarks, posts, comments and chats', async () => {
  const {appuserid} = user().userInfo!;
  const {bookmarks} = user();
  // Takes a speaker without a bookmark, so that the list must grow by exactly one.
  const [speaker] = store
    .getState()
    .appOther.speakerList.filter(({speakerid}) => !bookmarks.some(({typeid}) => typeid === speakerid));
  const row = {eventid: EVENT_CONSTANTS.eventid, appuserid, type: 'speaker', typeid: speaker.speakerid};
  await writeTable(kHttpMethod.POST, ApiResourcesT.bookmarks, {resource: [row]}, 'none');
  // `writeTable` is called directly here, so the bookmarks are fetched again and the count comes
  // from the server's answer.
  await store.dispatch(fetchBookmarks());
  expect(user().bookmarks).toHaveLength(bookmarks.length + 1);

  const description = 'The tide is in';
  await createSocialPost({description, others: []});
  const findPost = () => selSocialPosts(store.getState()).find(post => post.description === description);
  // The comment needs the post's id, which is read from the post once it is in the state.
  await until(findPost);
  const comment = await addComment({type: 'social', postid: findPost()!.socialfeedid, comment: 'And so are we'});
  expect(comment).toMatchObject({commentbyid: appuserid, comments: 'And so are we'});

  const {chatthreads} = store.getState().appNetworking;
  // Gathers both ends of every thread. Somebody outside them has no talk with her yet, so the new
  // thread must hold the one message and nothing else.
  const known = chatthreads.flatMap(({senderid, receiverid}) => [senderid, receiverid]);
  const stranger = store.getState().appAttendees.ids.find(id => !known.includes(id) && id !== appuserid)!;
  const thread = await createChatThread(stranger);
  const message = {chatthreadid: thread!.chatthreadid, senderid: appuserid, receiverid: stranger, message: 'Ahoy'};
  await createMesssage(message);
  expect(await fetchMesssages(thread!.chatthreadid)).toMatchObject([{message: 'Ahoy'}]);
});

it('hears of changes, and goes on after the session has ended', async () => {
  const stamp = () => event().eventInfo!.settings!.cachedon;
  const before = stamp();
  const session = user().userInfo!.session_token;
  // Stamps are compared as texts. Waiting until the clock's text is past the old stamp keeps the
  // touch from producing the same stamp again, which the last wait could not tell from no change.
  await until(() => timeText() > before!);
  await dev('touch', {});
  await dev('expire', {}, {'X-DreamFactory-Session-Token': session!});
  // The refused check renews the session, and the next one goes through.
  await store.dispatch(fetchPingStatus());
  // Another token shows that the session was renewed; without this wait the second check could
  // still go out with the ended one.
  await until(() => user().userInfo!.session_token !== session);
  await store.dispatch(fetchPingStatus());
  await until(() => stamp() !== before);
  expect(user().isLoggedIn).toBe(true);
});

it('leaves, and nothing of the event stays', async () => {
  await store.dispatch(exitFromEvent());
  expect([event().insideEvent, user().isLoggedIn, findRows(ExhibitorModel).length]).toEqual([false, false, 0]);
  // Looks back over all the tests above: none of them may have left a crash report.
  expect(recordedReports).toEqual([]);
});
