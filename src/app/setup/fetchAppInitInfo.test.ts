/*
 * Runs the set-up and the status check through the app's real store against a fake back end, and
 * reads the outcome from the store, the local database, the overlays and the list of sent
 * requests. The fake looks at the shared answers at the moment of each request, so a test may swap
 * them between two steps. Every test begins inside event 1 as a guest. The clean-up leaves the
 * event and closes the overlays, since store and overlay manager are shared by all the tests.
 */
import {APP_CONFIGS, SERVER_URLS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {getAppLanguage, LanguageText} from '@/core/language/LanguageText';
import {type EventRow, type UserAccessRecord} from '@/core/records/eventRecords';
import {createRealmObjects} from '@/core/storage/database';
import {findRows} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {files} from '@/platform/files';
import * as layoutDirection from '@/platform/layoutDirection';
import {preparePlatform} from '@/platform/prepare';
import {selMaps} from '@/state/appOther/appOtherSelectors';
import {updateCurrentLanguage} from '@/state/appSettings/appSettingsSlice';
import {setShowSplash} from '@/state/appTemp/appTempSlice';
import {addToMyScans, updateCurrentUserInfo, updateUserInitInfo} from '@/state/appUser/appUserSlice';
import {updateEventInfo} from '@/state/appUser/signInOperations';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {persistor, store} from '@/state/store';
import {fakeBackEnd, Refusal, type SentRequest} from '@/state/testing/fakeBackEnd';
import {fetchAppInitInfo} from './fetchAppInitInfo';
import {fetchPingStatus} from './fetchPingStatus';

/**
 * fetchPreview moves to its next source only for a code 404 or an empty list. Any other failure
 * makes it ask the same address again after a pause.
 */
const MISSING = new Refusal(404, {error: {code: 404}});
const TABS = [{apptabid: 1, displaytabname: 'Agenda', tabslected: 'schedule', taborder: 1}];
const USER = {appuserid: 7, email: 'ada@x.org', isactive: 1};

/**
 * The stamp is what later requests send back as their cachedon. Another eventid makes the row of a
 * different event, which must not be stored.
 */
const eventRow = (cachedon: string, eventid = 1): EventRow => ({
  eventid,
  seocode: 'demo',
  eventsettings_by_eventid: [{cachedon}],
});

/** What the back end answers; each test changes what it is about. */
let content: Record<string, unknown>;
let file: Record<string, unknown>;
let ping: Record<string, unknown>;
/** The content files that exist. */
let paths: string[];
/** Answers one request in its own way. */
let special: (request: SentRequest) => unknown;
let sent: SentRequest[];

const state = () => store.getState();
const sentTo = (part: string) => sent.filter(({path}) => path.includes(part));
/**
 * Gives 1 when this call ran the set-up and 0 when it did not. A 1 does not mean that the content
 * could be loaded.
 */
const setUp = async (wish = {}) => (await store.dispatch(fetchAppInitInfo(wish))).payload;
const shownTitles = () =>
  ScreenOverlayManager.shared.arrOverlays.map(overlay => (overlay.props as {label?: string}).label);

/** A reply that comes when the test says so. */
function held() {
  let release = (_reply: unknown) => {};
  // The promise runs its function at once, so release already holds the real resolve when it is
  // returned below.
  const reply = new Promise(resolve => (release = resolve));
  return {reply, release};
}

beforeAll(preparePlatform);
beforeEach(async () => {
  // The fake clock also moves along with real time, so short waits end by themselves while the
  // long pauses are jumped over by hand.
  jest.useFakeTimers({advanceTimers: true});
  jest.spyOn(console, 'warn').mockImplementation();
  Object.assign(SERVER_URLS, {api: 'http://back.end/', file: 'http://back.end/files/'});
  content = {valid: true, version: '0/0', eventinfo: eventRow('new'), user_info: USER};
  // The eventinfo member marks a stored file as whole for fetchPreview, so it must be there even
  // though it is empty.
  file = {
    'tr-lang': 'en',
    eventinfo: {},
    tabs: TABS,
    exhibitors: [{exhibitorid: 3, name: 'B', displayorder: 1, featured: 0}, {exhibitorid: 8}],
  };
  ping = {valid: true};
  paths = ['files/preview/demo.json'];
  special = () => undefined;
  sent = fakeBackEnd(request => {
    // Undefined means no answer of its own and falls through to the defaults, so a special handler
    // can also merely act when a request arrives.
    const own = special(request);
    if (own !== undefined) return own;
    if (request.path.endsWith('mycontent')) return {resource: content};
    if (request.path.endsWith('ping_status')) return {resource: ping};
    // This has to stand before the test for stored files, which would match the service's address
    // as well.
    if (request.path.endsWith('get_common/preview')) return {resource: file};
    if (request.path.includes('preview')) return paths.includes(request.path) ? file : MISSING;
    return {resource: []};
  });
  // Outside an event a set-up gives 0 without asking anything, so the event is entered first.
  await store.dispatch(updateEventInfo(eventRow('new')));
});
afterEach(async () => {
  // The exit can then send its own requests without meeting the broken or held answers of the
  // test.
  special = () => undefined;
  await store.dispatch(exitFromEvent());
  while (ScreenOverlayManager.shared.arrPopupIds.length) ScreenOverlayManager.hide();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/**
 * The changed user id also makes every set-up begun as a guest outdated, because noteVisit
 * compares it.
 */
const signIn = () => store.dispatch(updateCurrentUserInfo({appuserid: 7, session_token: 's'}));

describe('a set-up', () => {
  it('loads everything once, and later only what is the user’s own', async () => {
    // A row that the content file does not have must be gone afterwards: the set-up replaces the
    // stored exhibitors instead of adding to them.
    createRealmObjects(ExhibitorModel, [{exhibitorid: 9, name: 'Gone', displayorder: 1, featured: false}]);
    expect(await setUp()).toBe(1);
    expect(state().appEvent.appTabs).toMatchObject([{tabid: 1, name: 'Agenda', type: 'schedule'}]);
    expect(state().appSettings.floatingOptions).toEqual(['agenda']);
    expect(findRows(ExhibitorModel)).toMatchObject([{exhibitorid: 3, featured: false}]);
    signIn();
    expect(await setUp()).toBe(1);
    // The first request has an empty stamp although the event was entered with 'new', as nothing
    // had been loaded yet. The second sends 'new', gets the same stamp back and leaves the content
    // file alone.
    expect(sentTo('mycontent').map(({body}) => body.cachedon)).toEqual(['', 'new']);
    expect(sentTo('preview/demo.json')).toHaveLength(1);
    expect(state().appUser.userInfo?.email).toBe(USER.email);
  });

  it('takes over what is there though other columns are empty, and flags and counts that are texts', async () => {
    signIn();
    const notifications = [{notificationid: 4, type: null}];
    content = {...content, social: null, gallery: {9: null}, bookmarks: null, notifications, users_count: 12};
    // A flag left as the text '0' would count as set, since only an empty text is false in
    // JavaScript. The expected values are therefore numbers.
    Object.assign(content, {usercategories: [{id: 1, isinternal: '0'}], chatthreads: [{unreadcount: '2'}]});
    Object.assign(content, {surveys: [{surveytaken: '0'}], communities: [{isprivate: '0', postcount: '1'}]});
    Object.assign(file, {news: {5: null, 6: []}, maps: {location: null, interactive: []}});
    expect(await setUp()).toBe(1);
    expect(state().appUser.notifications).toEqual([{notificationid: 4, type: ''}]);
    expect(state().appOther.newsList).toEqual({5: [], 6: []});
    expect(selMaps(state())).toEqual([]);
    expect(state().appEvent.userCategories).toEqual([{id: 1, isinternal: 0}]);
    expect(state().appOther.surveys).toEqual([{surveytaken: 0}]);
    expect(state().appNetworking).toMatchObject({
      usersCount: 12,
      chatthreads: [{unreadcount: 2}],
      communities: [{isprivate: 0, postcount: 1}],
    });
  });

  it('runs once more for those who asked meanwhile, and reloads everything when one of them wants it', async () => {
    await setUp();
    // The first call runs. The other two leave their wishes with it and give 0 at once; joined,
    // {refresh: true} and {} become a single further run with refresh.
    const runs = await Promise.all([setUp(), setUp({refresh: true}), setUp()]);
    expect(runs).toEqual([1, 0, 0]);
    // Three requests for four calls: the first load, the run with the known stamp, and the joined
    // one, whose empty stamp asks for everything.
    expect(sentTo('mycontent').map(({body}) => body.cachedon)).toEqual(['', 'new', '']);
  });

  it('stores nothing of an event or a user that is gone, and holds up nobody else', async () => {
    const {reply, release} = held();
    special = ({path}) => (path.endsWith('mycontent') ? reply : undefined);
    const guest = setUp();
    // From here on the guest's run is no longer current, so the next set-up starts at once instead
    // of being queued behind the held reply.
    signIn();
    special = () => undefined;
    expect(await setUp()).toBe(1);
    // The late answer belongs to a visit that is over. It even names event 2, so storing it would
    // show in the event id.
    release({resource: {...content, eventinfo: eventRow('late', 2)}});
    expect(await guest).toBe(0);
    expect(state().appEvent.eventInfo?.eventid).toBe(1);
  });

  it.each<[string, unknown]>([
    ['a refusal', new Refusal(500, {error: {code: 500}})],
    ['an empty list', {resource: []}],
    ['an empty record', {resource: {}}],
    ['a text', {resource: 'down'}],
    ['an answer for another event', {resource: {valid: true, eventinfo: eventRow('new', 2)}}],
  ])('asks again for all that was wanted after %s, and stops when the user leaves', async (_case, broken) => {
    await setUp();
    special = ({path}) => (path.endsWith('mycontent') ? broken : undefined);
    expect(await setUp({refresh: true})).toBe(1);
    await jest.advanceTimersByTimeAsync(3100);
    // The first load, the refresh that failed, and the try that followed by itself within 3.1
    // seconds.
    expect(sentTo('mycontent')).toHaveLength(3);
    special = () => undefined;
    // This call wishes for nothing, but takes over the unfinished refresh, hence the empty stamp
    // in the fourth request.
    expect(await setUp()).toBe(1);
    expect(sentTo('mycontent').at(-1)?.body.cachedon).toBe('');

    special = ({path}) => (path.endsWith('mycontent') ? broken : undefined);
    await setUp();
    await store.dispatch(exitFromEvent());
    // The pending timer may still fire, but finds its visit over. A sixth request would mean that
    // a retry had outlived the stay.
    await jest.advanceTimersByTimeAsync(120_000);
    expect(sentTo('mycontent')).toHaveLength(5);
  });

  it('keeps a scan that is made meanwhile, and lifts the limits that are gone', async () => {
    signIn();
    const limits = {menu: {isread: true}} as unknown as UserAccessRecord;
    store.dispatch(updateUserInitInfo({user_access: limits, user_info: {appuserid: 7}, myscans: [{id: 1}, {id: 2}]}));
    content = {...content, myscans: [{id: 2}]};
    special = ({path}) => {
      // The scan is added after the request went out and before its reply is stored, the moment at
      // which a plain overwrite would lose it.
      if (path.endsWith('mycontent')) store.dispatch(addToMyScans({id: 3}));
      return undefined;
    };
    await setUp();
    // Scan 1 is dropped because the back end no longer lists it, and 3 stays because it is newer
    // than the request.
    expect(state().appUser.scanData.scans.map(({id}) => id)).toEqual([2, 3]);
    // The reply has no access map, and getModifiedTabs takes a missing map as leave to do
    // everything, so old limits must not linger.
    expect(state().appUser.userAccess).toBeUndefined();
  });

  it('counts the content as old from a sign-in on until it is loaded for that user', async () => {
    await setUp();
    const stamp = () => state().appEvent.eventInfo?.settings?.cachedon;
    expect(stamp()).toBe('new');
    await store.dispatch(updateEventInfo(eventRow('newer')));
    // The row brings 'newer', but its content is not loaded yet. Keeping that stamp would make the
    // next set-up believe that it had nothing to fetch.
    expect(stamp()).toBe('');
    await setUp();
    expect([stamp(), sentTo('preview/demo.json').length]).toEqual(['new', 2]);
  });

  it('asks for the content again as soon as the connection is back', async () => {
    special = ({path}) => (path.includes('preview') ? new Refusal(500, {}) : undefined);
    const run = setUp();
    // A 500 does not count as a missing file, so one source is asked over and over with growing
    // pauses: four tries in these 30 seconds.
    await jest.advanceTimersByTimeAsync(30_000);
    const tries = sentTo('preview').length;
    expect(tries).toBe(4);
    special = () => undefined;
    // Ends the current pause at once, so the run finishes without the clock being moved any
    // further.
    Events.trigger(EventNames.InternetChange, true);
    expect(await run).toBe(1);
    expect(state().appEvent.appTabs).toHaveLength(1);
  });

  // The columns are the language, the files that exist, the answer for the others, whether the
  // user is an admin, and the sources asked in order. For 'fr' without files these are demo-fr,
  // demo, then the service with the language.
  it.each<[string, string, string[], unknown, boolean, string[]]>([
    ['in the language', 'fr', ['demo-fr', 'demo'], MISSING, false, ['demo-fr']],
    ['without the language', 'fr', ['demo'], MISSING, false, ['demo-fr', 'demo']],
    ['without the language, after an empty reply', 'fr', ['demo'], [], false, ['demo-fr', 'demo']],
    ['made anew, when there is no file', 'fr', [], MISSING, false, ['demo-fr', 'demo', 'fr']],
    ['made anew for admins', 'fr', ['demo-fr'], MISSING, true, ['fr']],
  ])('takes the content %s', async (_case, language, names, missing, isadmin, asked) => {
    paths = names.map(name => `files/preview/${name}.json`);
    special = ({path}) => (path.includes('files/preview') && !paths.includes(path) ? missing : undefined);
    store.dispatch(updateCurrentLanguage(language));
    if (isadmin) store.dispatch(updateCurrentUserInfo({appuserid: 7, session_token: 's', isadmin}));
    await setUp();
    // A request to the service is shown by its language and one for a file by its name, so 'fr'
    // and 'demo-fr' tell the two apart.
    const requests = sentTo('preview').map(({path, query}) => query.language ?? /([\w-]+)\.json/.exec(path)?.[1]);
    expect(requests).toEqual(asked);
    expect(state().appEvent.appTabs).toHaveLength(1);
  });

  it('restarts for a right-to-left language when all is stored', async () => {
    const texts = {kOk: 'حسنا'};
    file = {...file, 'tr-lang': 'ar', translations: texts};
    const flush = jest.spyOn(persistor, 'flush');
    const restart = jest.spyOn(layoutDirection, 'restartApp').mockImplementation(() => {
      expect([getAppLanguage(), LanguageText.dynamic.kOk]).toEqual(['ar', texts.kOk]);
      expect(state().appEvent.appTabs).toHaveLength(1);
      expect(flush).toHaveBeenCalled();
    });
    await setUp();
    expect(restart).toHaveBeenCalledTimes(1);
    expect(JSON.parse(await files.readText(`${APP_CONFIGS.mainPath}ar.json`))).toEqual(texts);
    // The stamp is unchanged, so no new content is loaded, and only new content can lead to a
    // restart.
    await setUp();
    expect(restart).toHaveBeenCalledTimes(1);

    // Somebody who uses the app by then is asked, and not again after a refusal.
    store.dispatch(setShowSplash(false));
    await setUp({refresh: true});
    expect([shownTitles(), restart.mock.calls.length]).toEqual([[LanguageText.dynamic.kInformationText], 1]);
    // Closing the question counts as a refusal. It is remembered in a module variable that is not
    // reset, so it also holds for the tests that follow.
    ScreenOverlayManager.hide();
    // Lets the pending answer arrive, so that the refusal is noted before the next set-up looks
    // for it.
    await jest.advanceTimersByTimeAsync(0);
    await setUp({refresh: true});
    expect(shownTitles()).toEqual([]);
  });
});

describe('the end of a stay', () => {
  const {kValidityExpireTitle, kInformationText} = LanguageText.dynamic;

  // The last column says whether the user is still inside while the message is shown. The waitlist
  // case leaves only after it is confirmed, the others by themselves shortly after.
  it.each<[string, object, string, boolean]>([
    ['a closed event', {valid: 0}, kValidityExpireTitle, false],
    ['a closed event of which nothing is left', {valid: false, eventinfo: undefined}, kValidityExpireTitle, false],
    ['a sign-in on another device', {auth_status: 'multiple'}, kInformationText, false],
    ['a login that was switched off, once confirmed', {auth_status: 'waitlist'}, kInformationText, true],
  ])('comes with %s, whoever tells', async (_case, change, title, staysInside) => {
    // The same change goes into both replies, so either way of learning it must end alike. Each
    // round enters the event anew, because the former one left it.
    for (const tells of ['set-up', 'status check']) {
      await store.dispatch(updateEventInfo(eventRow('new')));
      signIn();
      content = {...content, ...change};
      ping = {...ping, ...change};
      if (tells === 'set-up') await setUp();
      else await store.dispatch(fetchPingStatus());
      expect(shownTitles()).toEqual([title]);
      if (!staysInside) await jest.advanceTimersByTimeAsync(200);
      expect(state().appEvent.insideEvent).toBe(staysInside);
      await store.dispatch(exitFromEvent());
      ScreenOverlayManager.hide();
    }
  });
});

describe('the status check', () => {
  beforeEach(() => setUp());

  it('changes nothing when there is no news', async () => {
    const before = state();
    await store.dispatch(fetchPingStatus());
    // Compares the object itself, not its contents: even an equal copy would make the screens
    // redraw.
    expect(state()).toBe(before);
  });

  it('asks for changes since the last answered check was sent', async () => {
    // The timestamp carries no time zone, so the Z has it read as UTC.
    const stamps = () => sentTo('ping_status').map(({body}) => Date.parse(`${body.timestamp}Z`));
    await store.dispatch(fetchPingStatus());
    const sentAt = Date.now();
    special = ({path}) => (path.endsWith('ping_status') ? new Refusal(500, {}) : undefined);
    await jest.advanceTimersByTimeAsync(20_000);
    await store.dispatch(fetchPingStatus());
    await jest.advanceTimersByTimeAsync(20_000);
    await store.dispatch(fetchPingStatus());
    // The first stamp is skipped, as it depends on earlier tests: the time of the last answered
    // check outlives them. The refused second check must not move it, or the third stamp would be
    // 20 seconds later.
    const [, second, third] = stamps();
    expect(second).toBe(third);
    expect(Math.abs(third - sentAt)).toBeLessThan(2000);
  });

  it('takes over what changed, and with a new content asks for a set-up alone', async () => {
    ping = {exhibitors: [{exhibitorid: 4, name: 'C', displayorder: 2, featured: 1}], schedules: {5: []}};
    await store.dispatch(fetchPingStatus());
    // Exhibitor 3 stays beside the new 4, because a status check adds to the rows where a set-up
    // replaces them.
    expect(findRows(ExhibitorModel).map(({exhibitorid}) => exhibitorid)).toEqual([3, 4]);
    expect(Object.keys(state().appOther.schedules)).toEqual(['5']);
    ping = {...ping, init: 1, purge: 1, schedules: {6: []}};
    await store.dispatch(fetchPingStatus());
    // The check starts the set-up without waiting for it, so it needs this time to finish.
    await jest.advanceTimersByTimeAsync(100);
    expect(sentTo('mycontent').at(-1)?.body.cachedon).toBe('');
    // Schedule 6 came along with init and was not taken over, and the set-up cleared 5, since the
    // content file has no schedules.
    expect(Object.keys(state().appOther.schedules)).toEqual([]);
  });
});
