import {openEventSignIn} from '@/app/setup/openEventSignIn';
import {Common} from '@/core/common/Common';
import {SERVER_URLS} from '@/core/constants/appConstants';
import {devLog} from '@/core/devLog';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {isAtKiosk} from '@/core/navigation/isAtKiosk';
import {navigationRef} from '@/core/navigation/navigationRef';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {askFirst} from '@/core/ui/askFirst';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {buildValue} from '@/platform/buildConfig';
import {launchLink, onLink} from '@/platform/deepLinks';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {exitFromEvent, isLeaving} from '@/state/exit/exitFromEvent';
import {searchEvents} from '@/state/operations/searchEvents';
import {showNoAnswer} from '@/state/operations/showError';
import {store} from '@/state/store';
import {idOf} from './push/idOf';
import {isContentKind, openContent} from './push/openContent';

export type DeepLinkRecord = {eventid?: string; type?: string; subtype?: string; urlparam?: string};

/** The busy layer covers the whole app while the event of a link is looked up. */
const BUSY_LIMIT_MS = 20_000;

type LinkQuery = Partial<Record<string, string>>;

const withoutScheme = (url: string) => url.split('://').at(-1) ?? '';

/** Links can come from anybody: only those to the platform's own pages are opened outside the app. */
function isOwnPage(link: string): boolean {
  const hostIn = (address: string) => /^[\w.:-]+(?=\/|$)/.exec(withoutScheme(address))?.[0].toLowerCase() ?? '';
  const [host, own] = [hostIn(link), hostIn(SERVER_URLS.domain)];
  return own !== '' && (host === own || host.endsWith(`.${own}`));
}

function isInEvent(eventid: number): boolean {
  const {insideEvent, eventInfo} = store.getState().appEvent;
  return insideEvent && eventInfo?.eventid === eventid;
}

let stopListening: (() => void) | undefined;

/** Opens what a link from outside the app names: the sign-in of an event, or something of the present event. */
export class DeeplinkService {
  /** The last link that has not led anywhere yet, without its scheme. It may wait for its event. */
  static pendingDeeplink: string | undefined;
  /** The question whether to switch the event. */
  private questionId: string | undefined;

  /** Such a link holds a passcode, so it is never stored, and a restart of the app would lose it. */
  static isSignInPending(): boolean {
    return /^[^?]*\/autologin\b/.test(DeeplinkService.pendingDeeplink ?? '');
  }

  constructor() {
    void launchLink().then(url => {
      if (url) DeeplinkService.pendingDeeplink ??= withoutScheme(url);
    });
    stopListening?.();
    stopListening = onLink(this.getDeepLink);
    Events.listen(EventNames.AppIsReady, 'DeeplinkService', () => {
      if (DeeplinkService.pendingDeeplink) this.handleDeeplink(DeeplinkService.pendingDeeplink);
    });
  }

  readonly getDeepLink = ({url}: {url: string}): void => {
    if (!url) return;
    const link = withoutScheme(url);
    DeeplinkService.pendingDeeplink = link;
    // The splash gives way to other screens, and then the app says that it is ready.
    if (navigationRef.isReady() && navigationRef.getCurrentRoute()?.name !== 'Splash') this.handleDeeplink(link);
  };

  /** Reads "host/segment/event/type-subtype?query". */
  extractValuesFromURL(link: string): DeepLinkRecord {
    const [path, urlparam] = link.split('?');
    const parts = path.split('/');
    if (parts.length !== 4) return {urlparam};
    const [type, subtype] = parts[3].split('-');
    return {eventid: parts[2], type, subtype, urlparam};
  }

  async openLoginWithEventId(eventid: number, query: LinkQuery): Promise<void> {
    const events = await searchEvents({searchText: eventid, id: true}, 'full', {limitMs: BUSY_LIMIT_MS});
    // A link that seems to do nothing sends people to the help desk, although a second tap would do.
    if (!events) return showNoAnswer();
    if (!events.length) return;
    const {email = '', passcode = ''} = query;
    const credentials = email || passcode ? {email, passcode} : undefined;
    openEventSignIn(events[0], {credentials, disableBack: Boolean(buildValue('MR_EVENT_ID'))});
  }

  handleDeeplink(link: string): void {
    // The finder says that the app is ready once the event is left. The dashboard can still say it before.
    if (isLeaving()) return;
    const {eventid, type, urlparam} = this.extractValuesFromURL(link);
    const event = idOf(eventid);
    if (!event || !type) return;
    // Visitors stand there, and none of them may lead the app out.
    if (isAtKiosk()) {
      DeeplinkService.pendingDeeplink = undefined;
      return;
    }
    const query = urlparam ? Common.queryToJson(urlparam) : {};
    if (type === 'autologin') this.signIn(link, event, query);
    // A link to another event waits until the user is there.
    else if (isInEvent(event) && this.openItem(link, type, query)) DeeplinkService.pendingDeeplink = undefined;
  }

  private signIn(link: string, eventid: number, query: LinkQuery): void {
    DeeplinkService.pendingDeeplink = undefined;
    const state = store.getState();
    if (!state.appEvent.insideEvent || (isInEvent(eventid) && !selIsLoggedIn(state))) {
      void this.openLoginWithEventId(eventid, query);
    } else if (!isInEvent(eventid)) {
      this.askToSwitchEvent(link);
    }
  }

  private askToSwitchEvent(link: string): void {
    const {kSwitchEventConfirm, kYesText, kNoText} = LanguageText.dynamic;
    // A link that is tapped again asks anew, not twice.
    if (this.questionId) ScreenOverlayManager.hide(this.questionId);
    askFirst({title: kSwitchEventConfirm, primary: kYesText, secondary: kNoText}, () => {
      // Outside the event it is acted on again.
      DeeplinkService.pendingDeeplink = link;
      void store.dispatch(exitFromEvent());
    });
    this.questionId = ScreenOverlayManager.shared.arrPopupIds.at(-1);
  }

  /** Says whether the link is done with; otherwise it waits. */
  private openItem(link: string, type: string, query: LinkQuery): boolean {
    if (!navigationRef.isReady()) return false;
    const isLoggedIn = selIsLoggedIn(store.getState());
    const [id, sid] = [idOf(query.id), idOf(query.sid)];

    if (type === 'liveqa' || type === 'livepoll') {
      if (!isLoggedIn || !sid) {
        if (isOwnPage(link)) void NavigationUtil.openURL(`https://${link}`);
        return true;
      }
      const screen = type === 'liveqa' ? 'LiveQAList' : 'PollList';
      ScreenOverlayManager.uncover();
      NavigationUtil.push(screen, {sessionid: sid, title: ''});
      return true;
    }
    if (type === 'message') {
      if (!isLoggedIn || !query.id || !sid) return false;
      ScreenOverlayManager.uncover();
      NavigationUtil.push('Chat', {receiverid: sid});
      return true;
    }
    if (!isContentKind(type) || type === 'quest') {
      devLog('Unsupported type');
      return true;
    }
    if (!isLoggedIn || !id) return false;
    ScreenOverlayManager.uncover();
    void openContent(type, id);
    return true;
  }
}
