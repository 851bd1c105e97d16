import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS, getKioskDeviceInfo} from '@/core/constants/appConstants';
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

const refusals: Partial<
  Record<number, 'kActionNotAllowed' | 'kAccessNotAvailable' | 'kInActiveUser' | 'kNotCheckedInYet'>
> = {401: 'kActionNotAllowed', 403: 'kAccessNotAvailable', 404: 'kInActiveUser', 405: 'kNotCheckedInYet'};

/**
 * Checks somebody in to the event or out of it, and tells the user what came of it. True means that the back end
 * answered, also when it refused; without an answer it may or may not have heard.
 */
export async function updateUserCheckinDate(
  {day, reset, ...checkin}: EventCheckin,
  hud: HudMode = 'full',
  options?: RequestOptions,
): Promise<boolean> {
  const reply = await postCommon<{success?: number; errorcode?: number}>(
    ApiResourcesT.updateusercheckinDates,
    {...checkin, eventscheduledateid: day?.scheduledateid, id: day?.id, reset: reset ? 1 : 0, version: 1},
    hud,
    options,
  );
  const {success, errorcode} = NetworkAPI.isValidResponse(reply, null) ? reply : {};
  const {kAttendeeCheckin, kAttendeeCheckout} = LanguageText.dynamic;
  if (!success && errorcode) showError(LanguageText.dynamic[refusals[errorcode] ?? 'kSomethingWentWrongMsg']);
  else if (success && !reset) {
    SKToastMsg.showToast({
      title: checkin.actiontype === 'checkin' ? kAttendeeCheckin : kAttendeeCheckout,
      type: 'success',
    });
  }
  return Boolean(success || errorcode);
}

/** The kiosk's check-in to the whole event. One that got no answer is kept and sent later, and gives false. */
export async function attendeeCheckinStatusUpdate(appuserid: number): Promise<boolean> {
  const checkintime = Common.toMySqlDateTime();
  const checkin = {appuserid, type: 'whole', actiontype: 'checkin'} as const;
  const isAnswered = await updateUserCheckinDate(checkin, 'none', TIME_LIMIT);
  if (!isAnswered) {
    store.dispatch(updateKioskCheckinUserQueue({appuserid, checkintime, eventid: EVENT_CONSTANTS.eventid}));
  }
  return isAnswered;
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
