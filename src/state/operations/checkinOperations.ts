import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS, getKioskDeviceInfo} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {allOf, is} from '@/core/http/filter';
import {NetworkAPI, type RequestOptions} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {type HudMode} from '@/core/records/apiRecords';
import {
  type CheckinActionType,
  type CheckinDatesRecord,
  type CheckinDayRecord,
  type CheckinStatisticsRecord,
  type CheckinUserRecord,
  type EventCheckinType,
  type LiveUserCountRecord,
} from '@/core/records/checkinRecords';
import {type KioskCheckinQueueRecord} from '@/core/records/deviceRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selWaitingCheckins} from '@/state/appSettings/appSettingsSelectors';
import {updateKioskCheckinUserQueue} from '@/state/appSettings/appSettingsSlice';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {getCommon, ofEvent, postCommon, readRows, readTable, rowsOf, runScript, writeRow} from '@/state/requests';
import {store} from '@/state/store';

/** People wait in line behind a check-in and a badge. */
const TIME_LIMIT = {limitMs: 5000};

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

async function sendCheckin(checkin: EventCheckin, hud: HudMode, options?: RequestOptions): Promise<CheckinOutcome> {
  const {day, reset, ...rest} = checkin;
  const reply = await postCommon<{success?: number; errorcode?: number}>(
    ApiResourcesT.updateusercheckinDates,
    {...rest, eventscheduledateid: day?.scheduledateid, id: day?.id, reset: reset ? 1 : 0, version: 1},
    hud,
    options,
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
  const checkintime = Common.toMySqlDateTime();
  const actiontype = checkin ? 'checkin' : 'checkout';
  const outcome = await sendCheckin({appuserid, type: 'whole', actiontype}, 'none', TIME_LIMIT);
  // Everything in the queue is sent as a check-in.
  if (outcome === 'unanswered' && queueOffline && checkin) {
    store.dispatch(updateKioskCheckinUserQueue({appuserid, checkintime, eventid: EVENT_CONSTANTS.eventid}));
  }
  if (outcome === 'done' && notify) announceCheckin(actiontype);
}

/** Sends check-ins that were made without a connection. Those queued meanwhile stay in the queue. */
export async function attendeeCheckinStatusBatchUpdate(
  rows: (KioskCheckinQueueRecord & {checkedin: 1})[],
): Promise<boolean> {
  // The queue holds them until then, and outlives the stay as well.
  const options = {outlivesStay: true};
  const body = {resource: rows};
  const reply = await postCommon<{success: number}>(ApiResourcesT.offlinecheckinupdate, body, 'none', options);
  if (!NetworkAPI.isValidResponse(reply, 'success') || !reply.success) return false;
  const sent = new Set(rows.map(({appuserid}) => appuserid));
  const waiting = store.getState().appSettings.kioskCheckinUserQueue.filter(({appuserid}) => !sent.has(appuserid));
  store.dispatch(updateKioskCheckinUserQueue());
  waiting.forEach(entry => store.dispatch(updateKioskCheckinUserQueue(entry)));
  return true;
}

/** Sends the check-ins of this event that wait on the device. False when there are none, or no answer came. */
export async function executeAttendeeCheckinQueue(): Promise<boolean> {
  const waiting = selWaitingCheckins(store.getState());
  if (!waiting.length || !NetworkAPI.userAccess.isConnected) return false;
  return attendeeCheckinStatusBatchUpdate(waiting.map(entry => ({...entry, checkedin: 1})));
}

/** Looks up the person behind a scanned code. `fields` is a piece of the query: columns and related rows. */
export async function fetchUserCheckinDeatilsByQR(
  token: string,
  fields?: string,
  silent = false,
): Promise<CheckinUserRecord | undefined> {
  const reply = await runScript<{success: number; userdetails?: CheckinUserRecord; message?: string}>(
    kRequestType.QRUSERDETAILS,
    null,
    {token, userid: NetworkAPI.userAccess.userId ?? 0, fields},
    'full',
    TIME_LIMIT,
  );
  const answer = NetworkAPI.isValidResponse(reply, null) ? reply : undefined;
  if (answer?.success) return answer.userdetails;
  if (!silent && answer) showError(answer.message);
  else if (!silent) showNoAnswer();
  return undefined;
}

/** On which days the user may come, and came. */
export async function fetchUserCheckinDates(appuserid: number): Promise<CheckinDatesRecord | undefined> {
  const reply = await getCommon<CheckinDatesRecord>(ApiResourcesT.getcheckindates, {appuserid});
  return rowsOf(reply) && (reply as CheckinDatesRecord);
}

/** The figures of one day; without a day those of today. */
export async function fetchCheckinAnalytics(
  scheduledateid?: number | string,
): Promise<CheckinStatisticsRecord | undefined> {
  const rows = await readRows<CheckinStatisticsRecord>(kRequestType.COMMONGET, ApiResourcesT.checkin_statistics, {
    version: 1,
    scheduledateid,
  });
  return rows?.[0];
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

// Printed badges

/** Whether the badge was printed as often as it may be. A check that fails lets the print go on. */
export async function checkBadgePrintLog(appuserid: number, allowedReprints: number | string = 0): Promise<boolean> {
  const rows = await readTable<object>(
    ApiResourcesT.badgeprint_history,
    {filter: allOf(ofEvent(), is('appuserid', appuserid))},
    'none',
    TIME_LIMIT,
  );
  return (rows?.length ?? 0) >= Number(allowedReprints) + 1;
}

export async function insertBadgePrintLog(appuserid: number): Promise<boolean> {
  const row = {appuserid, kioskinfo: getKioskDeviceInfo()};
  const table = ApiResourcesT.badgeprint_history;
  return NetworkAPI.isValidResponse(await writeRow(kHttpMethod.POST, table, row, 'none', {}, TIME_LIMIT));
}
