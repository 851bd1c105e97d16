import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type KioskUser} from '@/core/records/kioskRecords';
import {fetchKioskAttendeeByCode} from '@/state/operations/kioskOperations';
import {findByCode, findKioskUserById, storeKioskUsers} from './kioskUsers';

/** Whom a code belongs to: somebody on the device, else whoever the back end knows, who is then kept as well. */
export async function findScannedAttendee(code: string): Promise<KioskUser | undefined> {
  const known = findByCode(code);
  const token = Common.getTokenFromCode(code).trim();
  if (known || !token || !NetworkAPI.userAccess.isConnected) return known;
  const record = await fetchKioskAttendeeByCode(token);
  if (!record?.appuserid) return undefined;
  storeKioskUsers([record]);
  return findKioskUserById(record.appuserid);
}
