import {Common} from '@/core/common/Common';
import {API_ERROR_CODES} from '@/core/constants/appConstants';
import {allOf, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {
  type CheckinSessionRecord,
  type SessionCheckinRow,
  type SessionCheckinUsersRecord,
  type SessionScanReplyRecord,
} from '@/core/records/checkinRecords';
import {showError} from '@/state/operations/showError';
import {getCommon, ofEvent, readRows, readTable, rowsOf, runScript, writeRow, writeTable} from '@/state/requests';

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
  const row = {checkinbyid: userid, sessionid};
  const filter = allOf(ofEvent(), is('checkinbyid', userid), is('sessionid', sessionid));
  const table = ApiResourcesT.session_checkin;
  if (reset) return writeTable<SessionCheckinRow>(kHttpMethod.DELETE, table, {filter}, 'nav');
  if (!checkout) return writeRow<SessionCheckinRow>(kHttpMethod.POST, table, row, 'nav');
  const change = {...row, checkouton: Common.toMySqlDateTime()};
  return writeRow<SessionCheckinRow>(kHttpMethod.PATCH, table, change, 'nav', {filter});
}

/** An organiser checks somebody in, by the scanned code or by id. */
export async function validateAdminSessionQR(
  sessionid: number,
  qrtoken?: string,
  userid?: number,
  recheckin = false,
): Promise<SessionScanReplyRecord | undefined> {
  const reply = await runScript<SessionScanReplyRecord | {success: null}>(
    kRequestType.EVENTQR,
    null,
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
  if (failure && typeof failure === 'object') showError(failure.message);
  // Staff that isn't told about the network takes the code for a false one, and sends people away.
  else if (failure) showError(failure === API_ERROR_CODES.NO_INTERNET ? LanguageText.dynamic.kNoInternet : undefined);
  return undefined;
}

/** Who is in the session and who still has a place there. */
export async function fetchSessionCheckinUsers(sessionid: number): Promise<SessionCheckinUsersRecord | undefined> {
  const reply = await getCommon<SessionCheckinUsersRecord>(ApiResourcesT.sessionCheckins, {sessionid}, 'none');
  return rowsOf(reply) && (reply as SessionCheckinUsersRecord);
}

/** The sessions that the organiser checks people in to; nothing when the back end gave no answer. */
export const fetchCheckinSessions = () =>
  readRows<CheckinSessionRecord>(kRequestType.COMMONGET, ApiResourcesT.checkinSessions, {}, 'full');

/** Takes the places of all who have not come. Gives "success", or the code of the reason against it. */
export async function clearUncheckedUsersFromRSVP(sessionid: number): Promise<string | []> {
  const reply = await runScript<{success: number; code: string}>(
    kRequestType.EVENTQR,
    ApiResourcesT.cancelconfirmedrsvp,
    {sessionid},
  );
  return NetworkAPI.isValidResponse(reply, 'success') && reply.code ? reply.code : [];
}

/** Every check-in to a session of the event. */
export const attendeeWithSession = () =>
  readTable<SessionCheckinRow>(ApiResourcesT.session_checkin, {filter: ofEvent()});
