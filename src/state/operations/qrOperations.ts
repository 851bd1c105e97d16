import {API_ERROR_CODES} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI, type RequestOptions} from '@/core/http/NetworkAPI';
import {kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type HudMode} from '@/core/records/apiRecords';
import {type Declared} from '@/core/records/columns';
import {type QRScanResultRecord, type UserQRSetRecord, type UserScanRecord} from '@/core/records/userRecords';
import {addToMyScans, updateAllQrs} from '@/state/appUser/appUserSlice';
import {runScript} from '@/state/requests';
import {store} from '@/state/store';

const ask = <Body extends Declared<Body>>(service: string, params: object, hud: HudMode, options?: RequestOptions) =>
  runScript<Body>(kRequestType.EVENTQR, null, {userid: NetworkAPI.userAccess.userId, service, ...params}, hud, options);

/** Nobody stands before a scanner for longer. */
const SCAN_LIMIT_MS = 10_000;

/** Loads the user's own codes. Nothing when no answer came, which leaves those that are stored. */
export async function fetchMyQrs(): Promise<true | undefined> {
  const reply = await ask<{resource: UserQRSetRecord}>(ApiResourcesT.myqr, {}, 'nav');
  if (!NetworkAPI.isValidResponse(reply)) return undefined;
  store.dispatch(updateAllQrs(reply.resource));
  return true;
}

type ScanReply = {
  success: unknown;
  resource?: {id?: number; name?: string; type?: string; code?: string; record?: UserScanRecord};
};

/**
 * Asks what a scanned code stands for. A new scan is among the user's scans when the answer is given. Gives nothing when
 * there is no answer.
 *
 * @param leadform the answers that were given when the code was scanned without a network, at the time `createdon`
 */
export async function validateQR(
  token: string,
  hud: HudMode = 'nav',
  leadform?: string,
  createdon?: number,
): Promise<QRScanResultRecord | undefined> {
  if (!token) return undefined;
  const reply = await ask<ScanReply>(ApiResourcesT.validateqrcode, {token, leadform, createdon}, hud, {
    limitMs: SCAN_LIMIT_MS,
  });
  if (!NetworkAPI.isValidResponse(reply, 'success')) {
    const isOffline = NetworkAPI.getErrorFromResponse(reply) === API_ERROR_CODES.NO_INTERNET;
    return isOffline ? {code: 'no_internet'} : undefined;
  }
  const {id = 0, name, type, code, record} = reply.resource ?? {};
  if (reply.success !== 1) return {failed_id: id, type, code};
  if (record) {
    // The directory may not know the new contact yet.
    Events.trigger(EventNames.RefreshAttendees);
    store.dispatch(addToMyScans(record));
  }
  return {id, name, type, code};
}
