/*
 * Ties the app's background work to the events, connection reports and app states that set it off,
 * and holds the timers that poll while the user is inside an event. A connection report sets the
 * shared online flag and, when online, triggers UserStateChanged, which 100 ms later leads to the
 * profile check and a run of the refresher. The refresher can start the timers through the
 * callback it was given. Leaving an event stops the refresher and the timers, while the
 * subscriptions last until unhook.
 */
import {profileToComplete} from '@/app/navigation/profileToComplete';
import {fetchPingStatus} from '@/app/setup/fetchPingStatus';
import {dayjs} from '@/core/common/dayjs';
import {EVENT_CONSTANTS, IS_DEV} from '@/core/constants/appConstants';
import {EventNames, type EventPayloads} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {serverNow} from '@/core/http/serverTime';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type HudMode} from '@/core/records/apiRecords';
import {later} from '@/core/stay';
import {Hud} from '@/core/ui/Hud';
import {currentAppState, onAppStateChange} from '@/platform/appState';
import {type AppStateName} from '@/platform/appState.types';
import {onConnectivityChange} from '@/platform/connectivity';
import {type Connectivity} from '@/platform/connectivity.types';
import {clearCookies} from '@/platform/cookies';
import {crashReports} from '@/platform/crashReports';
import {lockPortrait} from '@/platform/orientation';
import {setAttendeeLoading} from '@/state/appAttendees/appAttendeesSlice';
import {fetchAttendeesList} from '@/state/appAttendees/appAttendeesThunks';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {fetchChatThreads} from '@/state/appNetworking/appNetworkingThunks';
import {setProfileOpenedAfterLogin, setSupportUnreadCount} from '@/state/appSettings/appSettingsSlice';
import {setNavShimmer} from '@/state/appTemp/appTempSlice';
import {selIsAdmin, selIsLoggedIn, selUserId} from '@/state/appUser/appUserSelectors';
import {finishLeaving} from '@/state/appUser/signInOperations';
import {isLeaving} from '@/state/exit/exitFromEvent';
import {fetchSupportUnreadCount} from '@/state/operations/chatOperations';
import {store} from '@/state/store';
import {celebrateChallenge} from '@/ui/gamification/celebrateChallenge';
import {returnLateMedia} from '@/ui/media/lateMedia';
import {AnalyticsService} from './AnalyticsService';
import {DeeplinkService} from './DeeplinkService';
import {EventRefresher} from './EventRefresher';
import {loadExtras} from './loadExtras';
import {NotificationService} from './NotificationService';
import {openUserProfile} from './openUserProfile';
import {alignSessionReminders} from './sessionReminders';

const DIRECTORY_FRESH_MS = 30_000;
const BUSY_LIMIT_MS = 30_000;

type Timer = ReturnType<typeof setTimeout> | 0;

/**
 * Leaving counts as outside even while the store's flag is still set, so no timer or profile
 * editor starts on the way out.
 */
const isInsideEvent = () => store.getState().appEvent.insideEvent && !isLeaving();

/**
 * Shared by all calls, so a later request that shows the indicator replaces the limit of the one
 * before: shown at 0 s and again at 20 s, the limit falls at 50 s.
 */
let busyLimit: Timer = 0;

/** Requests are not counted: the first to end takes the indicator away. One that hangs must not block the app for good. */
function toggleHud(show: boolean, mode: HudMode): void {
  requestAnimationFrame(() => {
    store.dispatch(setNavShimmer(show && mode === 'nav'));
    if (mode !== 'nav' && !show) return;
    clearTimeout(busyLimit);
    if (mode === 'nav') {
      // Whoever leaves the event sees that it is being left until they are out.
      if (!isLeaving()) Hud.hideHud();
      return;
    }
    Hud.showHud();
    busyLimit = setTimeout(() => Hud.hideHud(), BUSY_LIMIT_MS);
  });
}

/**
 * `force` skips the check of age but not the conditions before it: offline, without a session
 * token or during a running fetch the request is dropped, not queued.
 */
function refreshAttendees(force: boolean): void {
  const {loading, updatedon} = store.getState().appAttendees;
  const {isConnected, sessionToken} = NetworkAPI.userAccess;
  // Every name that the directory lacks asks for it, also in the lists that guests see.
  if (!isConnected || !sessionToken || loading) return;
  // Data from 31 seconds ago is fetched again, data from exactly 30 seconds ago is not. The stamp
  // is read as UTC, so the device's time zone does not shift the age.
  const isStale = serverNow() - dayjs.utc(updatedon).valueOf() > DIRECTORY_FRESH_MS;
  if (force || isStale) void store.dispatch(fetchAttendeesList({force}));
}

async function countUnreadSupport(): Promise<void> {
  const count = await fetchSupportUnreadCount(store.getState().appSettings.qnaEmail);
  store.dispatch(setSupportUnreadCount(count));
}

/** What runs behind the screens for as long as the app does. The root component makes the one instance. */
export class ExtraServices {
  readonly analyticService = new AnalyticsService();
  intervalChatThreads: Timer = 0;
  intervalSupportUnreadCount: Timer = 0;
  intervalPingChanges: Timer = 0;
  timeoutLeadForm: Timer = 0;
  /** What the intervals ask. */
  private questions: (() => void)[] = [];
  /** The user was sent to the profile editor since the last time outside an event. */
  profileOpened = false;
  readonly internetListener: () => void;
  readonly appStateListener: () => void;
  readonly deeplinkService: DeeplinkService;
  readonly notificationService: NotificationService;

  private readonly refresher = new EventRefresher(() => this.registerIntervals());
  private readonly stopListening: (() => void)[];

  constructor() {
    this.internetListener = onConnectivityChange(this.connectionChanged);
    this.appStateListener = onAppStateChange(this._appStateChanged);
    NetworkAPI.userAccess.toggleHud = toggleHud;
    // A loading mark left over in the store would make refreshAttendees drop its requests, forced
    // ones too.
    store.dispatch(setAttendeeLoading(false));
    this.deeplinkService = new DeeplinkService();
    this.notificationService = new NotificationService();
    void lockPortrait();
    void store.dispatch(finishLeaving());
    this.stopListening = this.answerEvents();
    // A sign-in that ended with the app must not leave a guest in an event that asks for one.
    if (isInsideEvent() && !selIsLoggedIn(store.getState())) void this.refresher.renewSession();
  }

  private answerEvents(): (() => void)[] {
    // Ties the payload type of an answer to the event's name. The subscriber name is the one that
    // _appStateChanged aims at with triggerSpecific.
    const on = <Name extends keyof EventPayloads>(name: Name, answer: (payload: EventPayloads[Name]) => void) =>
      Events.subscribe(name, 'ExtraServices', answer);
    return [
      on(EventNames.RefreshToken, force => void this.refresher.renewSession(force)),
      on(EventNames.UserStateChanged, refresh => {
        if (refresh) this.refresher.askForRefresh();
        later(100, () => this.userStateChanged());
      }),
      on(EventNames.RefreshAttendees, force => refreshAttendees(Boolean(force))),
      on(EventNames.OpenUserProfile, openUserProfile),
      on(EventNames.OpenExhibitorProfile, exhibitorid => {
        // Ids may come as text: '5' becomes 5, while an empty, zero or non-numeric id ends here
        // without navigation.
        const id = Number(exhibitorid);
        if (id) NavigationUtil.pushOrNavigate('ExhibitorDetails', {id}, 'id');
      }),
      on(EventNames.OnGoToMap, target => {
        if (target.redirectid) NavigationUtil.navigate('InteractiveMap', target);
      }),
      on(EventNames.MeetingsListFetched, () => {
        later(2000, () => void NotificationService.configureMeetingReminders());
      }),
      on(EventNames.SchedulesChanged, () => {
        later(2000, () => void alignSessionReminders());
      }),
      on(EventNames.ChallengeCompleted, celebrateChallenge),
      on(EventNames.RefreshExtraCalls, () => this.extraCalls()),
      on(EventNames.ExitingFromEvent, () => {
        void clearCookies();
        NotificationService.logout();
        this.refresher.stop();
        this.clearIntervals();
      }),
      on(EventNames.AppIsReady, () => this.appIsReady()),
    ];
  }

  /** The first report comes at the start, and begins the first set-up. */
  private readonly connectionChanged = ({isConnected, isInternetReachable}: Connectivity): void => {
    // Outside development a connection without reachable internet counts as offline. While
    // reachability is null or undefined, isConnected decides: true with null gives online, true
    // with false gives offline.
    const isOnline = IS_DEV ? isConnected : (isInternetReachable ?? isConnected);
    // Set before the events go out, because answers such as userStateChanged read it.
    NetworkAPI.userAccess.isConnected = isOnline;
    Events.trigger(EventNames.InternetChange, isOnline);
    if (isOnline) Events.trigger(EventNames.UserStateChanged, false);
  };

  private userStateChanged(): void {
    // Checked here, 100 ms after the event, because the connection may have gone or the user may
    // have begun to leave in between.
    if (!NetworkAPI.userAccess.isConnected || isLeaving()) return;
    crashReports.setUser(String(selUserId(store.getState())));
    crashReports.setAttribute('EID', String(EVENT_CONSTANTS.eventid));
    this.completeUserProfileCheck();
    void this.refresher.run();
  }

  private appIsReady(): void {
    if (!isInsideEvent()) {
      this.profileOpened = false;
    } else if (selIsLoggedIn(store.getState())) {
      NotificationService.clearPendingNotification();
      void returnLateMedia();
      later(500, () => this.completeUserProfileCheck());
    }
  }

  /** Starts the event's timers anew. Outside an event there is nothing to ask for. */
  registerIntervals(): void {
    // A repeated call replaces the timers; without this the earlier intervals would run on with no
    // handle left to clear them.
    this.clearIntervals();
    if (!isInsideEvent()) return;
    // Keeps the question in two places: in an interval, and in `questions` for the moment the app
    // comes back to the front.
    const every = (milliseconds: number, ask: () => void) => {
      this.questions.push(ask);
      // Nobody sees the answers while the app is hidden.
      return setInterval(() => currentAppState() !== 'background' && ask(), milliseconds);
    };
    // Not made with `every`, so it runs once and is not repeated when the app returns. It stands
    // above the exit for development, where the extras are loaded but nothing is polled.
    this.timeoutLeadForm = setTimeout(() => this.extraCalls(), 1000);
    if (IS_DEV) return;

    const state = store.getState();
    // Read once, so the choice of timers holds until registerIntervals runs again, even if the
    // user's access changes. A signed-in admin with access to messages gets all three intervals, a
    // guest gets support and ping.
    const isLoggedIn = selIsLoggedIn(state);
    if (isLoggedIn && selMenuUserAccess(state, {menu: 'message'})) {
      this.intervalChatThreads = every(10_000, () => void store.dispatch(fetchChatThreads({showHud: false})));
    }
    if (!isLoggedIn || selIsAdmin(state)) {
      this.intervalSupportUnreadCount = every(15_000, () => void countUnreadSupport());
    }
    this.intervalPingChanges = every(20_000, () => void store.dispatch(fetchPingStatus()));
  }

  clearIntervals(): void {
    clearTimeout(this.timeoutLeadForm);
    clearInterval(this.intervalChatThreads);
    clearInterval(this.intervalSupportUnreadCount);
    clearInterval(this.intervalPingChanges);
    this.timeoutLeadForm = 0;
    this.intervalChatThreads = 0;
    this.intervalSupportUnreadCount = 0;
    this.intervalPingChanges = 0;
    // Emptied with the timers, or the app's return to the front would still ask on behalf of an
    // event that was left.
    this.questions = [];
  }

  extraCalls(): void {
    loadExtras();
  }

  readonly _appStateChanged = (appState: AppStateName): void => {
    if (appState === 'background') {
      // Logged before dispatchLogs is called, so that the entry can go out with the others.
      this.analyticService.logEvent({screen: 'background'});
      void this.analyticService.dispatchLogs();
    } else if (appState === 'active') {
      this.analyticService.logEvent({screen: 'open_app'});
      Events.triggerSpecific(EventNames.RefreshToken, 'ExtraServices');
      // The intervals skipped their turns in the background, and the next one could be up to 20
      // seconds away.
      this.questions.forEach(ask => ask());
    }
  };

  /** Opens the profile editor when the event wants the user's profile completed: once in a stay. */
  completeUserProfileCheck(): void {
    const state = store.getState();
    // Stopping for the splash leaves profileOpened false, so a later call can still open the
    // editor.
    if (this.profileOpened || state.appTemp.showSplash || !isInsideEvent()) return;
    const wish = profileToComplete(state);
    if (!wish) return;
    if (!wish.disableBack) store.dispatch(setProfileOpenedAfterLogin(true));
    // Set before the wait, so that a second call within the 500 ms, say from appIsReady after
    // userStateChanged, does not navigate again.
    this.profileOpened = true;
    later(500, () => NavigationUtil.navigate('EditProfile', wish));
  }

  unhook(): void {
    this.clearIntervals();
    this.refresher.stop();
    this.analyticService.logEvent({screen: 'close_app'});
    this.analyticService.unhook();
    this.internetListener();
    this.appStateListener();
    this.stopListening.forEach(stop => stop());
  }
}
