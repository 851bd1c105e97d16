import {APP_CONFIGS} from '@/core/constants/appConstants';
import {allOf} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type ApiErrorRecord, type ApiResponseRecord, type HudMode} from '@/core/records/apiRecords';
import {ofEvent, ofUser} from '@/state/requests';

// The back end keeps for each user of an event the device with which they are signed in.

const DEVICES = {[ApiResourcesT.appuserdevices]: null};

/** A network that hangs must not hold up whoever comes or goes. */
const TIME_LIMIT = {limitMs: 10_000};

async function writeDevice(row: {appuserid?: number; email?: string; logout?: true}): Promise<void> {
  const device = {...row, logindeviceid: APP_CONFIGS.fingerprint};
  await NetworkAPI.request(kHttpMethod.POST, kRequestType.COMMONPOST, DEVICES, device, 'full', TIME_LIMIT);
}

export async function registerDevice(appuserid: number | undefined, email: string | undefined): Promise<void> {
  if (appuserid && email) await writeDevice({appuserid, email});
}

export const signDeviceOut = () => writeDevice({appuserid: NetworkAPI.userAccess.userId, logout: true});

export type DeviceRows = {resource?: {logindeviceid?: string | null}[]};

type DeviceReply = ApiResponseRecord<DeviceRows> | ApiErrorRecord;

/** `user` is the part of the filter that names the user. */
export function findDevice(user: string, hud: HudMode): Promise<DeviceReply> {
  const query = {filter: allOf(ofEvent(), user), fields: 'logindeviceid'};
  return NetworkAPI.request<DeviceRows>(kHttpMethod.GET, kRequestType.TABLE, DEVICES, query, hud, TIME_LIMIT);
}

/** Asks which device the signed-in user is registered with. */
export function checkSingleDeviceAccess(): Promise<DeviceReply> {
  return findDevice(ofUser(), 'none');
}
