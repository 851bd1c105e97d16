import {pause} from '@/core/common/pause';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {inStay} from '@/core/stay';
import {onReminderOpened} from '@/platform/localNotifications';
import {push} from '@/platform/push';
import {selHasUserFeature} from '@/state/appEvent/appEventSelectors';
import {setPushPermissionAsked} from '@/state/appSettings/appSettingsSlice';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {type RootState, store} from '@/state/store';
import {registerSessionOpener} from '@/ui/navigation/sessionOpener';
import {showPermission} from '@/ui/permissions/showPermission';
import {askInTurn} from './askInTurn';
import {openSessionWithId} from './openSessionWithId';
import {handleNotification} from './push/handleNotification';
import {openNewsWithId, openSurveyWithId} from './push/openContent';
import {alignMeetingReminders, getPrimaryCalendar, removeAllReminders} from './reminders';

/** What the back end puts into a push. */
export type PushPayloadRecord = {
  notificationid?: number | string;
  /** The batch of an organiser's message. */
  bid?: string;
  type?: string;
  postedbyuserid?: number | string;
  /** Empty in an organiser's message, which leads to `redirectto`. */
  postedbyusername?: string;
  associatedid?: number | string;
  parentassociatedid?: number | string;
  apptabid?: number | string;
  redirectto?: string;
  redirectvalue?: number | string;
};

const ALIAS = 'external_id';
/** The app's own question slides away before the system's comes. */
const QUESTION_PAUSE_MS = 500;

/** Whoever signs in within the event gets no other word that the app is ready. */
function isAmongScreens(): boolean {
  const state = store.getState();
  return state.appEvent.insideEvent && !state.appTemp.showSplash && selIsLoggedIn(state);
}

let stopListening: (() => void) | undefined;

/** Binds the device to the push service, and opens what pushes, links and lists name by id. */
export class NotificationService {
  /** The system lets the app notify, and the user wants it to. */
  static pushOpted = false;
  /** A tapped push is opened at once: the event stands, with a signed-in user. */
  static shouldHandlePush = false;
  static askedForCurrentSession = false;
  static askedCalendarForCurrentSession = false;
  static pendingPush: PushPayloadRecord | undefined;

  constructor() {
    push.start();
    stopListening?.();
    const open = (data: PushPayloadRecord) => {
      NotificationService.pendingPush = data;
      if (NotificationService.shouldHandlePush || isAmongScreens()) NotificationService.clearPendingNotification();
    };
    const endings = [push.onOpened(open), onReminderOpened(open)];
    stopListening = () => endings.forEach(end => end());
    registerSessionOpener(sessionid => void openSessionWithId(sessionid));
    // Nobody outside an event is sent pushes, also when the app ended before it had said so.
    if (!store.getState().appEvent.insideEvent) NotificationService.logout();
    void NotificationService.checkPushOptedStatus();
  }

  /** Whether users of this event can have pushes in this build. */
  static isOffered(state: RootState): boolean {
    return push.isAvailable && Boolean(selHasUserFeature(state)?.notifications);
  }

  /** Has pushes for this user sent here. Asks for consent first, once, or with `skipAsk` anew. */
  static async setUserId(userId: number, skipAsk = false): Promise<void> {
    push.clearNotices();
    const state = store.getState();
    if (!NotificationService.isOffered(state)) return NotificationService.logout();

    const wasAsked = state.appSettings.pushPermissionAsked || NotificationService.askedForCurrentSession;
    if (wasAsked && !skipAsk) {
      if (await inStay(NotificationService.checkPushOptedStatus())) NotificationService.link(userId);
      return;
    }

    NotificationService.askedForCurrentSession = true;
    const ask = () => NotificationService.askForConsent(userId);
    // Whoever wants to turn pushes on is waiting for the question.
    await (skipAsk ? ask() : askInTurn(ask));
  }

  private static async askForConsent(userId: number): Promise<void> {
    const isWilling = await inStay(showPermission('notification'));
    push.setConsent(isWilling);
    if (!isWilling) {
      push.optOut();
      return NotificationService.reportOptStatus(false);
    }
    await pause(QUESTION_PAUSE_MS);
    const isGranted = await inStay(push.requestPermission(true));
    // Not before the answer: the invitation to turn pushes on would stand behind the system's question.
    store.dispatch(setPushPermissionAsked(true));
    if (isGranted) NotificationService.optIn(userId);
  }

  /** Turns pushes on without asking, for users whom the system has asked already. */
  static optIn(userId: number): void {
    NotificationService.link(userId);
    NotificationService.reportOptStatus(true);
  }

  private static link(userId: number): void {
    push.setConsent(true);
    push.login(`${userId}`);
    push.addAlias(ALIAS, `${userId}`);
    push.addTag('EID', `${EVENT_CONSTANTS.eventid}`);
    push.optIn();
  }

  private static reportOptStatus(isOpted: boolean): void {
    NotificationService.pushOpted = isOpted;
    Events.trigger(EventNames.NotificationPushOptStatus, isOpted);
  }

  /** The next user of the device gets none of this one's pushes, and sees none that came before. */
  static logout(): void {
    NotificationService.shouldHandlePush = false;
    NotificationService.pendingPush = undefined;
    push.clearNotices();
    push.removeAlias(ALIAS);
    push.optOut();
    push.logout();
    // Whoever agreed has lost their subscription here, so the next sign-in asks again.
    if (NotificationService.pushOpted) NotificationService.askedForCurrentSession = false;
    NotificationService.pushOpted = false;
  }

  static async checkPushOptedStatus(): Promise<boolean> {
    const isOpted = (await push.hasPermission()) && (await push.isOptedIn());
    NotificationService.reportOptStatus(isOpted);
    return isOpted;
  }

  /** Opens the push that was tapped before the app was ready, and from now on each at once. */
  static clearPendingNotification(): void {
    NotificationService.shouldHandlePush = true;
    const {pendingPush} = NotificationService;
    NotificationService.pendingPush = undefined;
    if (!pendingPush) return;
    const {notificationid, bid, type, postedbyuserid, postedbyusername} = pendingPush;
    const {redirectto, redirectvalue, associatedid, parentassociatedid, apptabid} = pendingPush;
    const isRedirect = type === 'outreach' || type === 'outreachscheduled' || postedbyusername === '';
    void (isRedirect
      ? handleNotification(notificationid ?? bid, redirectto, postedbyuserid, redirectvalue, parentassociatedid)
      : handleNotification(notificationid, type, postedbyuserid, associatedid, parentassociatedid, apptabid));
  }

  static readonly handleNotification = handleNotification;
  static readonly openSurveyWithId = openSurveyWithId;
  static readonly openNewsWithId = openNewsWithId;
  static readonly openSessionWithId = openSessionWithId;

  /** Brings the reminders in line with the user's meetings, or removes every reminder of the event. */
  static configureMeetingReminders(clearAll = false): Promise<void> {
    return clearAll ? removeAllReminders() : alignMeetingReminders(NotificationService);
  }

  static readonly getPrimaryCalendar = getPrimaryCalendar;
}
