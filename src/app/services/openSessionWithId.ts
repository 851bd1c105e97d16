/*
 * Decides what a request for a session leads to: its page, a sign-in, the ticket shop, or a
 * question about a place or the waiting list. Checks that need only the store come first, and the
 * back end is asked only when a signed-in user has no confirmed place in a session that requires
 * one. Its reply goes into myRsvps before decide chooses a branch. The questions then lead on to
 * takePlace, leaveSession or openTicketShop, and whoever may enter ends up in show.
 */
import {Common} from '@/core/common/Common';
import {SERVER_URLS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {routeInFront} from '@/core/navigation/navigationRef';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {admit, type RootScreens} from '@/core/navigation/routes';
import {onePerKey} from '@/core/onePerKey';
import {type SessionRecord} from '@/core/records/contentRecords';
import {askFirst} from '@/core/ui/askFirst';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selSessionById} from '@/state/appOther/appOtherSelectors';
import {selIsAdmin, selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {updateMyRsvps} from '@/state/appUser/appUserSlice';
import {
  checkRSVPstatus,
  fetchTicketCodes,
  leaveSession,
  rsvpToSession,
  type SessionRsvpStatus,
} from '@/state/operations/sessionOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {store} from '@/state/store';

/**
 * A function rather than a value, as the places can change while a request is awaited.
 */
const myRsvps = () => store.getState().appUser.myRsvps;

/** A session's texts can be written in several languages. */
const readable = (text: string | undefined) => Common.parseCurrentLanguageContent(text);

function show(session: SessionRecord): void {
  const {name, params} = routeInFront() ?? {};
  const open = name === 'ScheduleDetails' ? (params as RootScreens['ScheduleDetails']).session : undefined;
  // The open page follows what changes in its session, and needs no other over it.
  if (open?.sessionid !== session.sessionid) NavigationUtil.push('ScheduleDetails', admit({session}));
}

/** The shop knows the user by the session's token in its address. */
async function openTicketShop(ticketids: string): Promise<void> {
  const tickets = await fetchTicketCodes(ticketids);
  if (!tickets) return showNoAnswer();
  // Read after the request, so that an event left in the meantime has no eventInfo and no shop
  // opens.
  const {appEvent, appUser} = store.getState();
  if (!appEvent.eventInfo) return;
  const shop = Common.replaceSEOCODEinURL(SERVER_URLS.ticket, appEvent.eventInfo.seocode ?? '');
  // Encoding each code before joining keeps the commas as separators: "K1" and "K 2" give
  // "K1,K%202".
  const codes = tickets.map(({tickecode}) => encodeURIComponent(tickecode)).join(',');
  const token = encodeURIComponent(appUser.userInfo?.session_token ?? '');
  await NavigationUtil.openURL(`${shop}${codes}?session_token=${token}`);
}

function buypopup({title, description, ticketassociated}: SessionRecord): void {
  const texts = LanguageText.dynamic;
  if (!ticketassociated) return SKToastMsg.showToast({title: texts.kUpgradePremium, type: 'warning'});
  askFirst(
    {
      title: readable(title),
      subtitle: texts.kUpgradePremiumDesc,
      desc: readable(description),
      primary: texts.kContinueText,
    },
    () => openTicketShop(ticketassociated),
    false,
  );
}

function offerToLeaveWaitingList({title, sessionid}: SessionRecord): void {
  const {kRSVPWaitingListCancel, kYesText, kNoText} = LanguageText.dynamic;
  askFirst(
    {title: readable(title), subtitle: kRSVPWaitingListCancel, primary: kYesText, secondary: kNoText},
    () => leaveSession(sessionid),
    false,
  );
}

async function takePlace(session: SessionRecord): Promise<void> {
  const {id, isrsvp} = await rsvpToSession(session.sessionid);
  // The id tells how the request ended: below zero the user is offered a ticket, at zero or
  // without one nothing more happens here, and above zero there is a place or a spot on the
  // waiting list.
  if (id < 0) return buypopup(session);
  if (!id) return;
  // Spreads the places as they are now, after the request, so that changes made during it aren't
  // lost.
  store.dispatch(updateMyRsvps({...myRsvps(), [session.sessionid]: {isrsvp}}));
  if (isrsvp) show(session);
  else SKToastMsg.showToast({title: LanguageText.dynamic.kRSVPWaitingList});
}

function offerPlace(session: SessionRecord, taken: number): void {
  const {title, description, capacity = 0} = session;
  const {kSessionConfirm, kCapacityText, kYesIConfirm} = LanguageText.dynamic;
  // With 9 of 50 taken this reads "9/50", with none taken "50". A capacity of 0 stands for no
  // limit, and the subtitle then leaves the line out.
  const places = taken > 0 ? `${taken}/${capacity}` : capacity;
  askFirst(
    {
      title: readable(title),
      subtitle: capacity > 0 ? `${kSessionConfirm}\n${kCapacityText}: ${places}` : kSessionConfirm,
      desc: readable(description),
      primary: kYesIConfirm,
    },
    () => takePlace(session),
    false,
  );
}

/** The user has no confirmed place as far as the device knows. */
function decide(session: SessionRecord, {results, count, waitlistmode}: SessionRsvpStatus): void {
  const {sessionid, capacity = 0} = session;
  const mine = results[sessionid];
  // The user's own entry comes first: someone who already has a place gets in although the session
  // is full, and someone waiting is asked about leaving the list. Only then does the count matter:
  // 50 of 50 ends in a toast, unless a waiting list lets the offer go ahead.
  if (mine?.isrsvp) show(session);
  else if (mine) offerToLeaveWaitingList(session);
  else if (capacity > 0 && count >= capacity && !waitlistmode) {
    SKToastMsg.showToast({title: LanguageText.dynamic.kSessionFull});
  } else offerPlace(session, count);
}

/** The second tap of a double tap would bring up the same question again. */
const runAlone = onePerKey<number>();

/**
 * The one way to a session's page. Sessions with limited places or a price ask for them first; organisers enter all.
 */
export async function openSessionWithId(id: number | string): Promise<void> {
  const state = store.getState();
  const session = selSessionById(state, {id: Number(id)});
  if (!session) return;
  // Any type but 'general' is gated even without limited places, so a guest has to sign in for a
  // workshop too.
  const isGated = session.rsvp || session.sessiontype !== 'general';
  if (selIsAdmin(state) || !isGated) return show(session);
  if (!selIsLoggedIn(state)) return Events.trigger(EventNames.OpenSignIn);
  // The price comes before the places: until the session is bought, no place in it is asked for.
  if (session.sessiontype === 'additional' && !session.ispurchased) return buypopup(session);
  if (!session.rsvp || myRsvps()[session.sessionid]?.isrsvp) return show(session);

  await runAlone(session.sessionid, async () => {
    const status = await checkRSVPstatus(session.sessionid);
    if (!status) return showNoAnswer();
    // The reply covers the user's places in all sessions and replaces the stored ones; takePlace
    // later adds to these.
    store.dispatch(updateMyRsvps(status.results));
    decide(session, status);
  });
}
