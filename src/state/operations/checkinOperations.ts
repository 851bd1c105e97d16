import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {allOf, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {timeLimit} from '@/core/http/timeLimit';
import {LanguageText} from '@/core/language/LanguageText';
import type {HudMode} from '@/core/records/apiRecords';
import type {
  CheckinActionType,
  CheckinDayRecord,
  CheckinDaysRecord,
  CheckinStatisticsRecord,
  CheckinUserRecord,
  EventCheckinType,
  LiveUserCountRecord,
  SessionCheckinReplyRecord,
  SessionCheckinRow,
  SessionCheckinUsersRecord,
} from '@/core/records/checkinRecords';
import type {SessionRecord} from '@/core/records/contentRecords';
import type {KioskCheckinQueueRecord} from '@/core/records/deviceRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {updateKioskCheckinUserQueue} from '@/state/appSettings/appSettingsSlice';
import {ofEvent, rowsOf, writeTable} from '@/state/requests';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';

/** People wait in line behind a check-in. */
const TIME_LIMIT_MS = 5000;

const showError = (title: string | undefined) =>
  SKToastMsg.showToast({title: title || LanguageText.dynamic.kSomethingWentWrongMsg, type: 'error'});

// Check-in to a session

/** Checks a user in to a session, or with a flag out of it or back to the start. Gives the reply as it came. */
export function updateUserSessionCheckinStatus({
  userid,
  sessionid,
  checkout = false,
  reset = false,
}: {
  userid: number;
  sessionid: number;
  checkout?: boolean;
  reset?: boolean;
}) {
  const row = {eventid: EVENT_CONSTANTS.eventid, checkinbyid: userid, sessionid};
  const filter = allOf(ofEvent(), is('checkinbyid', userid), is('sessionid', sessionid));
  const write = (method: 'POST' | 'PATCH' | 'DELETE', body: object) =>
    writeTable<SessionCheckinRow>(method, ApiResourcesT.session_checkin, body, 'nav');
  if (reset) return write(kHttpMethod.DELETE, {filter});
  if (checkout) return write(kHttpMethod.PATCH, {resource: [{...row, checkouton: Common.toMySqlDateTime()}], filter});
  return write(kHttpMethod.POST, {resource: [row]});
}

/** An organiser checks somebody in, by the scanned code or by id. */
export async function validateAdminSessionQR(
  sessionid: number,
  qrtoken?: string,
  userid?: number,
  recheckin = false,
): Promise<SessionCheckinReplyRecord | undefined> {
  const reply = await NetworkAPI.request<SessionCheckinReplyRecord | {success: null}>(
    kHttpMethod.POST,
    kRequestType.EVENTQR,
    {},
    {
      sessionid,
      qrtoken: qrtoken || undefined,
      userid: userid || undefined,
      service: ApiResourcesT.checkin_user_to_session,
      version: 1,
      recheckin: recheckin ? 1 : undefined,
    },
    'full',
  );
  if (NetworkAPI.isValidResponse(reply, 'success') && reply.success !== null) return reply;
  const failure = NetworkAPI.getErrorFromResponse(reply);
  if (failure) showError(typeof failure === 'object' ? failure.message : failure);
  return undefined;
}

/** Who is in the session and who still has a place there. */
export async function fetchSessionCheckinUsers(sessionid: number): Promise<SessionCheckinUsersRecord | undefined> {
  const reply = await NetworkAPI.request<SessionCheckinUsersRecord>(
    kHttpMethod.POST,
    kRequestType.COMMONGET,
    {[ApiResourcesT.sessionCheckins]: null},
    {sessionid},
    'none',
  );
  return rowsOf(reply) && (reply as SessionCheckinUsersRecord);
}

/** The sessions that the organiser checks people in to. */
export async function fetchCheckinSessions(
  fullHud = false,
): Promise<Pick<SessionRecord, 'sessionid' | 'title' | 'capacity'>[]> {
  const reply = await NetworkAPI.request<{resource: SessionRecord[]}>(
    kHttpMethod.GET,
    kRequestType.COMMONGET,
    {[ApiResourcesT.checkinSessions]: null},
    {},
    fullHud ? 'full' : 'none',
  );
  return rowsOf(reply) ?? [];
}

/** Takes the places of all who have not come. Gives "success", or the code of the reason against it. */
export async function clearUncheckedUsersFromRSVP(sessionid: number): Promise<string | []> {
  const reply = await NetworkAPI.request<{success: number; code: string}>(
    kHttpMethod.POST,
    kRequestType.EVENTQR,
    {[ApiResourcesT.cancelconfirmedrsvp]: null},
    {sessionid},
    'nav',
  );
  return NetworkAPI.isValidResponse(reply, 'success') && reply.code ? reply.code : [];
}

/** Every check-in to a session of the event. */
export async function attendeeWithSession(): Promise<SessionCheckinRow[]> {
  const reply = await NetworkAPI.request<{resource: SessionCheckinRow[]}>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    {[ApiResourcesT.session_checkin]: null},
    {filter: ofEvent()},
    'nav',
  );
  return rowsOf(reply) ?? [];
}

// Check-in to the event

type EventCheckin = {
  appuserid: number;
  type: EventCheckinType;
  actiontype: CheckinActionType;
  day?: Pick<CheckinDayRecord, 'scheduledateid' | 'id'>;
  datetime?: string;
  reset?: boolean;
  instantdate?: string;
  qrtoken?: string;
};

/** A request without an answer may or may not have reached the back end. */
type CheckinOutcome = 'done' | 'refused' | 'unanswered';

const refusals: Partial<
  Record<number, 'kActionNotAllowed' | 'kAccessNotAvailable' | 'kInActiveUser' | 'kNotCheckedInYet'>
> = {401: 'kActionNotAllowed', 403: 'kAccessNotAvailable', 404: 'kInActiveUser', 405: 'kNotCheckedInYet'};

function announceCheckin(actiontype: CheckinActionType, reset = false): void {
  Events.trigger(EventNames.RefreshCheckinDetails);
  if (reset) return;
  const {kAttendeeCheckin, kAttendeeCheckout} = LanguageText.dynamic;
  SKToastMsg.showToast({title: actiontype === 'checkin' ? kAttendeeCheckin : kAttendeeCheckout, type: 'success'});
}

async function sendCheckin(checkin: EventCheckin, hud: HudMode, signal?: AbortSignal): Promise<CheckinOutcome> {
  const {day, reset, ...rest} = checkin;
  const reply = await NetworkAPI.request<{success?: number; errorcode?: number}>(
    kHttpMethod.POST,
    kRequestType.COMMONPOST,
    {[ApiResourcesT.updateusercheckinDates]: null},
    {...rest, eventscheduledateid: day?.scheduledateid, id: day?.id, reset: reset ? 1 : 0, version: 1},
    hud,
    {signal},
  );
  if (!NetworkAPI.isValidResponse(reply, null)) return 'unanswered';
  if (reply.success) {
    announceCheckin(checkin.actiontype, reset);
    return 'done';
  }
  if (!reply.errorcode) return 'unanswered';
  showError(LanguageText.dynamic[refusals[reply.errorcode] ?? 'kSomethingWentWrongMsg']);
  return 'refused';
}

/**
 * Checks somebody in to the event or out of it, and tells the user what came of it. True means that the back end
 * answered, also when it refused.
 */
export async function updateUserCheckinDate(
  appuserid: number,
  type: EventCheckinType,
  actiontype: CheckinActionType,
  day?: EventCheckin['day'],
  datetime?: string,
  reset = false,
  instantdate?: string,
  qrtoken?: string,
  hud: HudMode = 'full',
): Promise<boolean> {
  const checkin = {appuserid, type, actiontype, day, datetime, reset, instantdate, qrtoken};
  return (await sendCheckin(checkin, hud)) !== 'unanswered';
}

/** The kiosk's check-in to the whole event. With `queueOffline` one that got no answer is kept and sent later. */
export async function attendeeCheckinStatusUpdate(
  appuserid: number,
  checkin: boolean,
  queueOffline: boolean,
  notify: boolean,
): Promise<void> {
  const stay = currentStay();
  const checkintime = Common.toMySqlDateTime();
  const actiontype = checkin ? 'checkin' : 'checkout';
  const outcome = await sendCheckin({appuserid, type: 'whole', actiontype}, 'none', timeLimit(TIME_LIMIT_MS));
  // Everything in the queue is sent as a check-in.
  if (outcome === 'unanswered' && queueOffline && checkin && isCurrentStay(stay)) {
    store.dispatch(updateKioskCheckinUserQueue({appuserid, checkintime}));
  }
  if (outcome === 'done' && notify) announceCheckin(actiontype);
}

/** Sends check-ins that were made without a connection. Those queued meanwhile stay in the queue. */
export async function attendeeCheckinStatusBatchUpdate(
  rows: (KioskCheckinQueueRecord & {checkedin: 1; eventid: number})[],
): Promise<boolean> {
  const stay = currentStay();
  const reply = await NetworkAPI.request<{success: number}>(
    kHttpMethod.POST,
    kRequestType.COMMONPOST,
    {[ApiResourcesT.offlinecheckinupdate]: null},
    {resource: rows},
    'none',
  );
  if (!NetworkAPI.isValidResponse(reply, 'success') || !reply.success) return false;
  if (!isCurrentStay(stay)) return true;
  const sent = new Set(rows.map(({appuserid}) => appuserid));
  const waiting = store.getState().appSettings.kioskCheckinUserQueue.filter(({appuserid}) => !sent.has(appuserid));
  store.dispatch(updateKioskCheckinUserQueue());
  waiting.forEach(entry => store.dispatch(updateKioskCheckinUserQueue(entry)));
  return true;
}

/** Looks up the person behind a scanned code. `fields` is a piece of the query: columns and related rows. */
export async function fetchUserCheckinDeatilsByQR(
  token: string,
  fields?: string,
  silent = false,
): Promise<CheckinUserRecord | undefined> {
  const reply = await NetworkAPI.request<{success: number; userdetails?: CheckinUserRecord; message?: string}>(
    kHttpMethod.POST,
    kRequestType.QRUSERDETAILS,
    {},
    {token, userid: NetworkAPI.userAccess.userId ?? 0, fields},
    'full',
    {signal: timeLimit(TIME_LIMIT_MS)},
  );
  const answer = NetworkAPI.isValidResponse(reply, null) ? reply : undefined;
  if (answer?.success) return answer.userdetails;
  if (!silent) showError(answer?.message);
  return undefined;
}

/** On which days the user may come, and came. */
export async function fetchUserCheckinDates(appuserid: number): Promise<CheckinDaysRecord | undefined> {
  const reply = await NetworkAPI.request<CheckinDaysRecord>(
    kHttpMethod.POST,
    kRequestType.COMMONGET,
    {[ApiResourcesT.getcheckindates]: null},
    {appuserid},
    'nav',
  );
  return rowsOf(reply) && (reply as CheckinDaysRecord);
}

/** The figures of one day; without a day those of today. */
export async function fetchCheckinAnalytics(
  scheduledateid?: number | string,
): Promise<CheckinStatisticsRecord | undefined> {
  const reply = await NetworkAPI.request<{resource: CheckinStatisticsRecord[]}>(
    kHttpMethod.GET,
    kRequestType.COMMONGET,
    {[ApiResourcesT.checkin_statistics]: null},
    {version: 1, scheduledateid},
    'nav',
  );
  return rowsOf(reply)?.[0];
}

/** How many people are in today. */
export async function fetchLiveUserCount(): Promise<LiveUserCountRecord | undefined> {
  const reply = await NetworkAPI.request<{resource: object; data?: LiveUserCountRecord}>(
    kHttpMethod.GET,
    kRequestType.COMMONGET,
    {[ApiResourcesT.liveUserCount]: null},
    {},
    'none',
  );
  return NetworkAPI.isValidResponse(reply) ? (reply.data ?? undefined) : undefined;
}
