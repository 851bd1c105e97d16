import {EVENT_CONSTANTS, getKioskDeviceInfo} from '@/core/constants/appConstants';
import {allOf, is} from '@/core/http/filter';
import {NetworkAPI, type UploadFiles} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {timeLimit} from '@/core/http/timeLimit';
import {LanguageText} from '@/core/language/LanguageText';
import type {HudMode} from '@/core/records/apiRecords';
import type {AIReplyRecord} from '@/core/records/deviceRecords';
import type {AdminNotificationsRecord, PollResultsRecord} from '@/core/records/organiserRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {parseJson} from '@/state/parseJson';
import {ofEvent, rowsOf, writeTable} from '@/state/requests';

/** People wait in line behind a badge. */
const KIOSK_LIMIT_MS = 5000;

/** Marks one notification read; with id 0 all of a batch, or without a batch all that the user has. */
export async function readNotification(id: number, batchno?: string): Promise<boolean> {
  const mine = is('sentto', NetworkAPI.userAccess.userId ?? 0);
  const body = id
    ? {isread: 1}
    : {
        resource: [{isread: 1, eventid: EVENT_CONSTANTS.eventid}],
        filter: allOf(ofEvent(), mine, batchno ? is('batchno', batchno) : undefined),
      };
  const reply = await writeTable(kHttpMethod.PATCH, ApiResourcesT.notifications, body, 'nav', id || null);
  return NetworkAPI.isValidResponse(reply, null);
}

/** The pushes that organisers have sent and scheduled, ten at a time. */
export async function fetchAdminNotifications(offset = 0): Promise<AdminNotificationsRecord | undefined> {
  const reply = await NetworkAPI.request<AdminNotificationsRecord | string>(
    kHttpMethod.POST,
    kRequestType.MORVELLASCRIPT_SUPPORT,
    {},
    {limit: 10, offset, type: 'fetchNotification'},
    'nav',
  );
  // The service may write the record as a text of its own.
  const page = typeof reply === 'string' ? parseJson<AdminNotificationsRecord>(reply) : reply;
  return NetworkAPI.isValidResponse(page, 'response') ? page : undefined;
}

/** Cancels a scheduled push, or takes a sent one back from everybody. */
export async function deleteNotificationFromAdminTool(batchno: string, kind: string): Promise<boolean> {
  if (!batchno) return false;
  const filter = allOf(ofEvent(), is('batchno', batchno));
  const cancelled = [{status: 'cancelled', eventid: EVENT_CONSTANTS.eventid}];
  const reply =
    kind === 'schedule'
      ? await writeTable(kHttpMethod.PATCH, ApiResourcesT.notification_scheduled, {resource: cancelled, filter}, 'full')
      : await writeTable(kHttpMethod.DELETE, ApiResourcesT.notifications, {filter}, 'full');
  return NetworkAPI.isValidResponse(reply, null);
}

/** Gives a poll's results, or with `export` the path of a file that holds them. */
export async function exportPollData(body: {
  id: number;
  actiontype: 'social' | 'poll';
  export?: boolean;
}): Promise<string | PollResultsRecord | undefined> {
  const reply = await NetworkAPI.request<{success: number; path?: string; resource?: PollResultsRecord}>(
    kHttpMethod.POST,
    kRequestType.COMMONPOST,
    {[ApiResourcesT.social_poll_export]: null},
    body,
    'full',
  );
  if (!NetworkAPI.isValidResponse(reply, 'success') || reply.success !== 1) return undefined;
  return body.export ? reply.path : reply.resource;
}

/** Sends somebody the mail with which attendees first sign in. */
export async function sendAttendeeEmailComfirmation(email: string): Promise<object | undefined> {
  const reply = await NetworkAPI.request(kHttpMethod.POST, kRequestType.MAGICEMAIL, {}, {email}, 'full');
  if (!NetworkAPI.isValidResponse(reply, null)) return undefined;
  SKToastMsg.showToast({title: LanguageText.dynamic.kWelcomeMailSent, type: 'success'});
  return reply;
}

/** Whether the badge was printed as often as it may be. A check that fails lets the print go on. */
export async function checkBadgePrintLog(appuserid: number, allowedReprints: number | string = 0): Promise<boolean> {
  const reply = await NetworkAPI.request<{resource: object[]}>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    {[ApiResourcesT.badgeprint_history]: null},
    {filter: allOf(ofEvent(), is('appuserid', appuserid))},
    'none',
    {signal: timeLimit(KIOSK_LIMIT_MS)},
  );
  return (rowsOf(reply)?.length ?? 0) >= Number(allowedReprints) + 1;
}

export async function insertBadgePrintLog(appuserid: number): Promise<boolean> {
  const row = {appuserid, eventid: EVENT_CONSTANTS.eventid, kioskinfo: getKioskDeviceInfo()};
  const reply = await NetworkAPI.request(
    kHttpMethod.POST,
    kRequestType.TABLE,
    {[ApiResourcesT.badgeprint_history]: null},
    {resource: [row]},
    'none',
    {signal: timeLimit(KIOSK_LIMIT_MS)},
  );
  return NetworkAPI.isValidResponse(reply);
}

export type BusinessCardReply = {resource: {code?: string; info?: Record<string, unknown>; [member: string]: unknown}};

/** Has a business card read, or stores a typed lead. False when the service refuses. */
export async function scanBusinessCard(
  files: UploadFiles = {},
  fields: {tempToken?: string; leadInfo?: string; leadForm?: string; createdOn?: number | string} = {},
  hud: HudMode = 'full',
): Promise<BusinessCardReply | false> {
  const reply = await NetworkAPI.requestAsFormData<BusinessCardReply>(
    kHttpMethod.POST,
    kRequestType.SCANBUSINESSCARD,
    {},
    fields,
    files,
    hud,
  );
  if (NetworkAPI.isValidResponse(reply)) return reply;
  const isOffline = NetworkAPI.getErrorFromResponse(reply) === 'no_internet';
  return isOffline && {resource: {code: 'no_internet'}};
}

/** `openedAt` is when the user opened the companion, a UTC text. */
export async function sendPromptToAI(prompt: string, openedAt: string): Promise<AIReplyRecord | undefined> {
  const reply = await NetworkAPI.request<AIReplyRecord>(
    kHttpMethod.POST,
    kRequestType.TAVISKAI,
    {[ApiResourcesT.aiprompt]: null},
    {prompt, opened_at: openedAt},
    'none',
  );
  return NetworkAPI.isValidResponse(reply, 'result') ? reply : undefined;
}
