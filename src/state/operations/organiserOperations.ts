import {parseJson} from '@/core/common/parseJson';
import {allOf, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {
  type AdminNotificationsRecord,
  type AdminPushRecord,
  type PollVotersRecord,
} from '@/core/records/organiserRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {ofEvent, postCommon, runScript, writeRow, writeTable} from '@/state/requests';
import {isTaken, showError} from './showError';

/** The pushes that organisers have sent and scheduled, ten at a time. */
export async function fetchAdminNotifications(offset = 0): Promise<AdminNotificationsRecord | undefined> {
  const body = {limit: 10, offset, type: 'fetchNotification'};
  const reply = await runScript<AdminNotificationsRecord | string>(kRequestType.MORVELLASCRIPT_SUPPORT, null, body);
  // The service may write the record as a text of its own.
  const page = typeof reply === 'string' ? parseJson<AdminNotificationsRecord>(reply) : reply;
  return NetworkAPI.isValidResponse(page, 'response') ? page : undefined;
}

/** Cancels a scheduled push, or takes a sent one back from everybody. The user hears of a refusal. */
export async function deleteNotificationFromAdminTool(batchno: string, kind: string): Promise<boolean> {
  if (!batchno) return false;
  const filter = allOf(ofEvent(), is('batchno', batchno));
  const cancelled = {status: 'cancelled'};
  const reply =
    kind === 'schedule'
      ? await writeRow(kHttpMethod.PATCH, ApiResourcesT.notification_scheduled, cancelled, 'full', {filter})
      : await writeTable(kHttpMethod.DELETE, ApiResourcesT.notifications, {filter}, 'full');
  // Whoever believes that a push is cancelled doesn't look again before it goes out.
  return isTaken(reply);
}

/** Gives a poll's results, or with `export` the path of a file that holds them. */
export async function exportPollData(body: {
  id: number;
  actiontype: 'social' | 'poll';
  export?: boolean;
}): Promise<string | Record<string, PollVotersRecord> | undefined> {
  const reply = await postCommon<{success: number; path?: string; resource?: Record<string, PollVotersRecord>}>(
    ApiResourcesT.social_poll_export,
    body,
    'full',
  );
  if (!NetworkAPI.isValidResponse(reply, 'success') || reply.success !== 1) return undefined;
  return body.export ? reply.path : reply.resource;
}

/** Sends somebody the mail with which attendees first sign in. */
export async function sendAttendeeEmailComfirmation(email: string): Promise<boolean> {
  const isSent = isTaken(await runScript(kRequestType.MAGICEMAIL, null, {email}, 'full'));
  if (isSent) SKToastMsg.showToast({title: LanguageText.dynamic.kWelcomeMailSent, type: 'success'});
  return isSent;
}

/** Sends a push to attendees, or plans it, and gives the back end's word on that. The user hears of a refusal. */
export async function sendAdminPush(push: AdminPushRecord): Promise<string | undefined> {
  const reply = await runScript<{code: string; message?: string}>(kRequestType.SENDADMINPUSH, null, push, 'full');
  if (!isTaken(reply)) return undefined;
  if (NetworkAPI.isValidResponse(reply, 'code') && reply.code === 'success') return reply.message ?? '';
  const {kSomethingWentWrongMsg, kTryAgain} = LanguageText.dynamic;
  showError(`${kSomethingWentWrongMsg} ${kTryAgain}`);
  return undefined;
}

/** Where a push can lead: a kind of content with what was found of it. */
export type TargetSection = {title: string; data: TargetRow[]};
export type TargetRow = Record<string, string | number | undefined>;

export async function searchPushTargets(searchkey: string): Promise<TargetSection[] | undefined> {
  const reply = await runScript<{result: Record<string, TargetRow[]>}>(
    kRequestType.MORVELLASCRIPT,
    ApiResourcesT.outreachAssociateSearch,
    {searchkey},
  );
  if (!NetworkAPI.isValidResponse(reply, 'result')) return undefined;
  const found = Object.entries(reply.result ?? {}).filter(([, data]) => data.length > 0);
  return found.map(([title, data]) => ({title, data}));
}

/** Tells whether the event's announcement was changed. The user hears of a refusal. */
export async function saveAnnouncement(announcement: string): Promise<boolean> {
  return isTaken(await writeRow(kHttpMethod.PATCH, ApiResourcesT.event, {announcement}, 'full'));
}
