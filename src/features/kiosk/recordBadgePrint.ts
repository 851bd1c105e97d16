import {attendeeCheckinStatusUpdate, insertBadgePrintLog} from '@/state/operations/checkinOperations';
import {store} from '@/state/store';

/** Books a printed badge to the attendee whose it is. */
export async function recordBadgePrint(appuserid: number): Promise<void> {
  if (store.getState().appOther.kiosksettings?.allow_checkin) await attendeeCheckinStatusUpdate(appuserid);
  await insertBadgePrintLog(appuserid);
}
