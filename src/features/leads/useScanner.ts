/*
 * Passes a scanned text to `scanLead` while the store holds volunteer info; otherwise `validateQR`
 * is asked first and its answer goes to `openScanned`.
 */
import {selVolunteerInfo} from '@/state/appUser/appUserSelectors';
import {validateQR} from '@/state/operations/qrOperations';
import {store} from '@/state/store';
import {useCodeGate} from '@/ui/scanner/useCodeGate';
import {openScanned} from './openScanned';
import {scanLead} from './scanLead';

async function handle(text: string): Promise<void> {
  if (selVolunteerInfo(store.getState())) return scanLead(text);
  openScanned(await validateQR(text));
}

/** Opens what codes stand for, one at a time. */
export const useScanner = (isOnTop: boolean) => useCodeGate(handle, isOnTop);
