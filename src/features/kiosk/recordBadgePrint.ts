import {attendeeCheckinStatusUpdate, insertBadgePrintLog} from '@/state/operations/checkinOperations';
import {store} from '@/state/store';

/** Books a printed badge to the attendee whose it is. */
export async function recordBadgePrint(appuserid: number): Promise<void> {
  const {appOther, appSettings} = store.getState();
  const checksIn = appOther.kiosksettings?.allow_checkin || appSettings.printerSettings.checkin;
  if (checksIn) await attendeeCheckinStatusUpdate(appuserid);
  await insertBadgePrintLog(appuserid);
}
