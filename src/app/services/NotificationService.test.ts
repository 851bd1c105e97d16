/*
 * Runs the notification service with the web platform modules, the app's store and a fake back
 * end. A push is tapped by sending the window a message; the tests then look at what `seen`
 * recorded as opened or told, or at the requests in `sent`. The service keeps its state in static
 * fields, so the hooks make a new instance before each test and log out after it. The cases cover
 * where a push leads, pushes held back until the event stands, and consent, where the app's own
 * question comes before the system's.
 */
import {pause} from '@/core/common/pause';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {navigationRef} from '@/core/navigation/navigationRef';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {showAlert} from '@/core/ui/showAlert';
import {keyValueStore} from '@/platform/keyValueStore';
import {preparePlatform} from '@/platform/prepare';
import {push} from '@/platform/push';
import {pushIdentity} from '@/platform/push.web';
import {showNotice} from '@/platform/systemNotice.web';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {setShowSplash} from '@/state/appTemp/appTempSlice';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {store} from '@/state/store';
import {fakeBackEnd, type SentRequest} from '@/state/testing/fakeBackEnd';
import {NotificationService, type PushPayloadRecord} from './NotificationService';
import {
  askedQuestion,
  enterSampleEvent,
  QUEST,
  shownAlert,
  SPEAKER,
  SURVEYS,
  watchScreens,
} from './testing/sampleEvent';

/**
 * Pushes about a session name 51 and the screen gets this whole record, while polls and questions
 * pass on just the id.
 */
const SESSION = {sessionid: 51, sessiontype: 'general'};

let sent: SentRequest[];
let seen: ReturnType<typeof watchScreens>;

/** Taps a push as the system reports it. */
const tap = async (payload: PushPayloadRecord) => {
  window.dispatchEvent(
    new MessageEvent('message', {
      origin: window.location.origin,
      data: {type: 'morvella-device', action: 'push', value: payload},
    }),
  );
  // The opening is asynchronous and its promise is not handed out, so the tap waits a little for
  // it to finish.
  await pause(20);
};

beforeAll(preparePlatform);
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // The back end is faked before the sample event is entered. The service comes last, because its
  // constructor logs out when the store is not inside an event.
  sent = fakeBackEnd();
  seen = watchScreens();
  await enterSampleEvent([SESSION], {isadmin: false});
  // The constructor ends the listening of the instance before it, so a tap is not answered twice
  // although each test makes a new one.
  new NotificationService();
});
afterEach(async () => {
  // Clears shouldHandlePush and the pending push, static fields that would otherwise carry over
  // into the next test.
  NotificationService.logout();
  await store.dispatch(exitFromEvent());
  jest.restoreAllMocks();
});

describe('a tapped push', () => {
  // For comment 9 on post 5 the screen gets the parent's id, 5; a community comment without a
  // parent opens conversation 9. An organiser's message, known by its outreach type or an empty
  // postedbyusername, follows redirectto instead: 'sociallike' with redirectto 'news' and
  // redirectvalue '21' opens news 21.
  it.each<[string, PushPayloadRecord, unknown]>([
    ['a post', {type: 'sociallike', associatedid: '5'}, ['SocialPostDetails', {id: 5}]],
    ['a comment', {type: 'socialcomment', associatedid: 9, parentassociatedid: 5}, ['SocialPostDetails', {id: 5}]],
    ['a message', {type: 'chat_push', associatedid: 5}, ['Chat', {receiverid: 5}]],
    ['the support desk', {type: 'support_chat'}, ['SupportChat']],
    [
      'a photo',
      {type: 'gallerylike', associatedid: 9, parentassociatedid: '5', apptabid: '209'},
      ['SingleGallery', {id: 5, apptabid: 209}],
    ],
    ['a community’s post', {type: 'communitypost', associatedid: 5}, ['CommunityPostDetails', {id: 5}]],
    [
      'an answer to it',
      {type: 'communitycomment', associatedid: 9, parentassociatedid: 5},
      ['CommunityPostDetails', {id: 5}],
    ],
    ['a community’s conversation', {type: 'communitycomment', associatedid: 9}, ['CommunityChat', {id: 9}]],
    ['a community', {type: 'community', associatedid: 5}, ['CommunityDetails', {id: 5}]],
    ['a speaker', {type: 'speaker', associatedid: '12'}, ['SingleSpeaker', {speakerDetails: SPEAKER}]],
    ['an exhibitor', {type: 'exhibitor', associatedid: 5}, ['ExhibitorDetails', {id: 5}]],
    ['a sponsor', {type: 'sponsor', associatedid: 5}, ['SponsorDetails', {id: 5}]],
    ['a session', {type: 'session', associatedid: '51'}, ['ScheduleDetails', {session: SESSION}]],
    [
      'a comment on a session',
      {type: 'sessioncommentlike', associatedid: 9, parentassociatedid: 51},
      ['ScheduleDetails', {session: SESSION}],
    ],
    ['news', {type: 'news', associatedid: 21}, ['NewsDetail', {apptabid: '213', id: 21}]],
    [
      'a survey',
      {type: 'survey', associatedid: 31},
      ['SurveyDetails', {survey: SURVEYS[0], type: 'survey', ignoreAccess: false}],
    ],
    [
      'a session’s survey whose answers can be changed',
      {type: 'survey', associatedid: 36},
      ['SurveyDetails', {survey: SURVEYS[4], type: 'survey', ignoreAccess: true}],
    ],
    [
      'a poll, whose session stays as it came',
      {type: 'poll', associatedid: '5', parentassociatedid: '51'},
      ['PollList', {sessionid: '51', pollid: 5, title: 'Poll'}],
    ],
    [
      'a question',
      {type: 'liveqa', associatedid: '5', parentassociatedid: '51'},
      ['LiveQnADetails', {sessionid: 51, id: 5}],
    ],
    ['the agenda', {type: 'meeting', associatedid: 5}, ['Agenda']],
    ['a new meeting', {type: 'meetingcreated', associatedid: 5}, ['MeetingDetails', {id: 5}]],
    ['a page', {type: 'external', associatedid: 'https://x.org/a'}, 'https://x.org/a'],
    ['a quest', {type: 'quest', associatedid: 41}, ['GamificationQuest', {quest: QUEST}]],
    ['something unknown', {type: 'weather', associatedid: 5}, ['Notifications']],
    ['nothing that exists', {type: 'socialpost', associatedid: '5)OR(1=1'}, ['Notifications']],
    [
      'what an organiser chose',
      {type: 'sociallike', associatedid: 9, postedbyusername: '', redirectto: 'news', redirectvalue: '21'},
      ['NewsDetail', {apptabid: '213', id: 21}],
    ],
    [
      'what an organiser scheduled',
      {type: 'outreachscheduled', postedbyusername: 'Adam', redirectto: 'external', redirectvalue: 'x.org'},
      'x.org',
    ],
  ])('opens %s', async (_case, payload, screen) => {
    // No call has set shouldHandlePush yet. The push opens at once because isAmongScreens finds a
    // signed-in user inside the event with the splash gone.
    await tap(payload);
    // Comparing the whole record also shows that no second screen opened and no message was told.
    // A web page is recorded as a plain address, not as a list of screen and parameters.
    expect(seen).toEqual({opened: [screen], told: []});
  });

  it('about a person asks for the profile', async () => {
    const asked: unknown[] = [];
    // The profile is asked for through an event, so the test listens for that instead of looking
    // at `seen`.
    Events.listen(EventNames.OpenUserProfile, 'test', profile => void asked.push(profile));
    await tap({type: 'connectionrequest', postedbyuserid: 8});
    expect(asked).toEqual([{userid: 8}]);
  });

  // Read while the tests are being collected, because the table below needs the texts before any
  // hook has run.
  const {kSurveyResponded, kSurveyNotFoundText, kNewsDeleted, kAccessDeniedDesc, kChallengeNotStarted} =
    LanguageText.dynamic;
  it.each([
    ['a survey that was answered for good', 'survey', 32, kSurveyResponded],
    ['a survey that is gone', 'survey', 33, kSurveyNotFoundText],
    ['a survey for other people', 'survey', 34, kSurveyNotFoundText],
    ['a survey that is closed', 'survey', 35, 'Ropes'],
    ['another team’s quest', 'quest', 42, kAccessDeniedDesc],
    ['a quest before its start', 'quest', 43, kChallengeNotStarted],
    ['deleted news', 'news', 99, kNewsDeleted],
  ])('says why it does not open %s', async (_case, type, associatedid, told) => {
    await tap({type, associatedid});
    expect(seen).toEqual({opened: [], told: [told]});
  });

  it('takes sheets away before the screen opens, down to what must be answered', async () => {
    showAlert({title: 'Survey'}, true, true);
    showAlert({title: 'Share'});
    showAlert({title: 'More'});
    await tap({type: 'chat_push', associatedid: 5});
    expect(shownAlert()?.title).toBe('Survey');
  });

  it('leads no visitor out of a kiosk', async () => {
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    jest.spyOn(navigationRef, 'getRootState').mockReturnValue({routes: [{name: 'KioskScan'}]} as never);
    showAlert({title: 'Your badge'});
    await tap({type: 'external', associatedid: 'https://x.org/a'});
    await tap({type: 'chat_push', associatedid: 5});
    expect([seen.opened, shownAlert()?.title]).toEqual([[], 'Your badge']);
  });

  // The batch has no notificationid, so clearPendingNotification passes on its bid, whose brackets
  // stay within the quoted value of the filter. An id of 0 sends no request.
  it.each<[string, PushPayloadRecord, object | undefined]>([
    ['one notification', {notificationid: 5}, {path: 'morvella/_table/notifications/5', body: {isread: 1}}],
    [
      'a batch',
      {type: 'outreach', bid: '1)OR(1=1'},
      {body: {filter: "((eventid=1)AND(sentto=7)AND(batchno='1)OR(1=1'))"}},
    ],
    ['nothing', {notificationid: 0}, undefined],
  ])('marks %s read', async (_case, payload, request) => {
    await tap(payload);
    const read = sent.find(({path}) => path.includes('notifications'));
    if (request) expect(read).toMatchObject(request);
    else expect(read).toBeUndefined();
  });
});

it('opens only the last push that was tapped before the event stood', async () => {
  // With the splash up and shouldHandlePush false, a tap is just kept. pendingPush has room for
  // one push, so community 6 replaces 5.
  store.dispatch(setShowSplash(true));
  await tap({type: 'community', associatedid: 5});
  await tap({type: 'community', associatedid: 6});
  expect(seen.opened).toEqual([]);
  NotificationService.clearPendingNotification();
  // The second call finds pendingPush already emptied, so the screen opens once.
  NotificationService.clearPendingNotification();
  await Promise.resolve();
  expect(seen.opened).toEqual([['CommunityDetails', {id: 6}]]);
});

it('leaves nothing of a user’s pushes to the next one', async () => {
  showNotice('Erin Vale', 'Bring the small car.');
  store.dispatch(setShowSplash(true));
  await tap({type: 'chat_push', associatedid: 5});
  NotificationService.logout();
  // Plays the moment when the next user's app is ready: it would open chat 5 if logout had kept
  // the pending push.
  NotificationService.clearPendingNotification();
  await Promise.resolve();
  expect(seen.opened).toEqual([]);
  expect(document.body.textContent).not.toContain('Erin Vale');
});

describe('consent', () => {
  const linked = {userId: '7', hasConsent: true, aliases: {external_id: '7'}, tags: {EID: '1'}};
  let reported: unknown[];

  /** Waits for what follows the answer to the app's own question. */
  const answer = async (isWilling: boolean) => {
    const card = (await askedQuestion()) as {onPress?: (answer: boolean) => void} | undefined;
    card?.onPress?.(isWilling);
    ScreenOverlayManager.hide();
    // Longer than the 500 ms that the service leaves between its own question and the system's, so
    // the latter has been put by then.
    await pause(550);
  };
  const state = async () => ({
    isOptedIn: await push.isOptedIn(),
    pushOpted: NotificationService.pushOpted,
    wasAsked: store.getState().appSettings.pushPermissionAsked,
  });

  beforeEach(() => {
    reported = [];
    // logout resets this mark only if pushes were on, so after a refusal it would keep the next
    // test from being asked.
    NotificationService.askedForCurrentSession = false;
    Events.listen(EventNames.NotificationPushOptStatus, 'test', status => void reported.push(Boolean(status)));
    keyValueStore.set('answer.notifications', 'yes');
  });

  it('links the user, until someone signs out', async () => {
    // Not awaited, because the promise settles only after the question is answered, which the next
    // line does.
    void NotificationService.setUserId(7);
    await answer(true);
    expect(await state()).toEqual({isOptedIn: true, pushOpted: true, wasAsked: true});
    expect(pushIdentity).toEqual(linked);
    expect(reported.at(-1)).toBe(true);

    // The next time nothing is asked.
    await NotificationService.setUserId(7);
    // pushPermissionAsked is set by now, so setUserId checks the status and links again without a
    // question.
    expect(shownAlert()).toBeUndefined();
    expect(pushIdentity).toEqual(linked);

    NotificationService.logout();
    expect(pushIdentity).toMatchObject({userId: '', aliases: {}});
    expect(await push.isOptedIn()).toBe(false);
  });

  it('ends at the next start when the app ended outside the event without signing out', async () => {
    NotificationService.optIn(7);
    await store.dispatch(exitFromEvent());
    // The constructor finds the store outside an event and logs out synchronously, so the identity
    // can be checked right away.
    new NotificationService();
    expect(pushIdentity).toMatchObject({userId: '', aliases: {}});
    expect(await push.isOptedIn()).toBe(false);
  });

  it('that is refused is asked for again only when the user wishes', async () => {
    void NotificationService.setUserId(7);
    await answer(false);
    // wasAsked stays false because the store's mark is set after the system's question, which a
    // refusal does not reach. For the next call it is askedForCurrentSession that holds the
    // question back.
    expect(await state()).toEqual({isOptedIn: false, pushOpted: false, wasAsked: false});
    expect(reported.at(-1)).toBe(false);
    await NotificationService.setUserId(7);
    expect(shownAlert()).toBeUndefined();
    void NotificationService.setUserId(7, true);
    // With skipAsk the question does not go through askInTurn, which first waits for calm, so the
    // alert is up without a pause.
    expect(shownAlert()).toBeDefined();
    await answer(true);
    expect(await push.isOptedIn()).toBe(true);
  });

  it('is not asked for where the event sends no notifications', async () => {
    // Without tabs isOffered gives false, and setUserId logs out instead of asking, so it can be
    // awaited here.
    store.dispatch(updateEventInitInfo({tabs: []}));
    await NotificationService.setUserId(7);
    expect(shownAlert()).toBeUndefined();
    expect(NotificationService.shouldHandlePush).toBe(false);
  });
});
