import {NetworkAPI} from '@/core/http/NetworkAPI';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type LeadInfoRecord} from '@/core/records/userRecords';
import {findRow} from '@/core/storage/liveRows';
import {OfflineLeadModel} from '@/core/storage/schemas/OfflineLeadModel';
import {updateLead} from '@/state/appUser/appUserSlice';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {logScanned} from '@/state/gamification/logScanned';
import {scanBusinessCard} from '@/state/operations/leadOperations';
import {ownScanOf, queueLead, restoreAnswers, settleOfflineLead, tokenOfCode} from '@/state/operations/leadQueue';
import {validateQR} from '@/state/operations/qrOperations';
import {store} from '@/state/store';
import {openScanned} from './openScanned';
import {toast} from './toast';

// Another lead can be open by the time the answer comes: what is said of that one stays with it.
export const openQueuedLead = (token: string) =>
  NavigationUtil.push('LeadForm', {appuserid: 0, token, leadAddMsg: true});

/** Lets the user look through what was read of a contact. */
export function openContact(token: string, info: LeadInfoRecord): void {
  queueLead({token, additionalInfo: JSON.stringify(info)});
  NavigationUtil.push('EditExternalLead', {leadinfo: info, leadid: 0, token});
}

async function openLead(appuserid: number, token: string, answers: string | undefined): Promise<void> {
  // The form needs the scan. Of somebody scanned before, the device may not know it.
  if (!ownScanOf(appuserid)) await store.dispatch(fetchMyScans());
  const id = ownScanOf(appuserid)?.id;
  // What was answered without a network has gone along with the code.
  if (id && answers) store.dispatch(updateLead({table: 'userscans', id, response_lead: answers}));
  NavigationUtil.push('LeadForm', {appuserid, id, code: token, leadAddMsg: true});
}

/**
 * Booth staff have scanned a code. It is on the device before anything is asked, and leaves it only with the back end's
 * answer: whatever ends the app or the network on the way, the lead is there.
 */
export async function scanLead(code: string): Promise<void> {
  const token = tokenOfCode(code);
  const earlier = findRow(OfflineLeadModel, token);
  const isKept = queueLead({token});
  if (!NetworkAPI.userAccess.isConnected) return isKept ? openQueuedLead(token) : toast('kSomethingWentWrongMsg');

  // What colleagues have noted of this visitor stays beside it.
  if (earlier?.leadform) await store.dispatch(fetchMyScans());
  const unsent = (!earlier?.scanid && earlier?.leadform) || undefined;
  const result = await validateQR(code, 'nav', unsent, earlier?.addedon);
  if (!result || result.code === 'no_internet') return openQueuedLead(token);

  if (result.code === 'invalid_token') {
    const reply = await scanBusinessCard({}, {tempToken: code});
    if (!reply || reply.resource.code === 'no_internet') return openQueuedLead(token);
    const {info} = reply.resource;
    if (reply.resource.code === 'lead_scanned' && info) return openContact(token, info);
  }
  const isWhole = !earlier || (await restoreAnswers(result, earlier));
  const answers = unsent && (findRow(OfflineLeadModel, token)?.leadform ?? undefined);
  // A refusal must not take away what was answered before.
  if (isWhole) settleOfflineLead(token, 'id' in result || !earlier);
  if (!('id' in result) || result.type !== 'appuser' || result.code === 'same_qr') return openScanned(result);
  logScanned(result.type, result.id);
  await openLead(result.id, token, answers);
}
