/*
 * Turns the result of a scan into what the user sees. A result with an id goes to openFound, which
 * opens the matching screen or shows a message; one with a failed_id may still open a session or a
 * company; the rest ends in a toast that gives the reason.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type TextKey} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type QRScanResultRecord} from '@/core/records/userRecords';
import {selSpeakerById} from '@/state/appOther/appOtherSelectors';
import {logGamification} from '@/state/gamification/logGamification';
import {logScanned} from '@/state/gamification/logScanned';
import {store} from '@/state/store';
import {enterSession} from '@/ui/navigation/sessionOpener';
import {toast} from './toast';

/** Opens the company or the speaker that a code stands for. */
export function openScannedHost(type: string | undefined, id: number): void {
  if (type === 'exhibitor') Events.trigger(EventNames.OpenExhibitorProfile, id);
  else if (type === 'sponsor') NavigationUtil.navigate('SponsorDetails', {id});
  else if (type === 'speaker') {
    // The screen takes the whole speaker record, so nothing opens when the store doesn't hold it.
    const speakerDetails = selSpeakerById(store.getState(), {id});
    if (speakerDetails) NavigationUtil.navigate('SingleSpeaker', {speakerDetails});
  }
}

function openFound({id, name: title = '', type, code}: Extract<QRScanResultRecord, {id: number}>): void {
  if (type === 'liveqa') NavigationUtil.navigate('LiveQAList', {sessionid: id, title});
  else if (type === 'poll') NavigationUtil.navigate('PollList', {sessionid: id, title});
  else if (type === 'session') {
    logGamification('scansessionqr', id);
    enterSession(id);
    toast('kMsgCheckedInSession', 'success');
  } else if (type === 'appuser' && code === 'same_qr') toast('kErrorScanningOwnQR');
  else {
    // One's own code has been dealt with above and so doesn't get here; a person scanned before
    // still goes through logScanned and is opened like a new one.
    logScanned(type, id);
    if (type !== 'appuser') return openScannedHost(type, id);
    if (code === 'already_scanned') toast('kUserAlreadyScanned', 'warning');
    else toast('kUserScannedSuccess', 'success');
    Events.trigger(EventNames.OpenUserProfile, {userid: id, skipNetworking: true});
  }
}

const refusals: Partial<Record<string, TextKey>> = {
  already_scanned: 'kUserAlreadyScanned',
  private_session: 'kSessionAccessDenied',
  no_internet: 'kNoInternet',
};

/** Shows what a scanned code stands for, or why it was refused. */
export function openScanned(result: QRScanResultRecord | undefined): void {
  // An id of 0 counts as none and falls through to the refusals.
  if (result && 'id' in result && result.id) return openFound(result);
  const code = result?.code ?? '';
  if (result && 'failed_id' in result && result.failed_id) {
    const {failed_id, type} = result;
    // Only people become contacts: whoever scans a door or a booth once more wants to see it.
    const isKnown = code === 'already_scanned';
    // These two cases enter the session without the logGamification call and the check-in toast of
    // openFound.
    if (code === 'session_not_rsvpd' || (isKnown && type === 'session')) return enterSession(failed_id);
    if (isKnown && (type === 'exhibitor' || type === 'sponsor')) return openScannedHost(type, failed_id);
  }
  // Codes that refusals doesn't list, and a missing result, get kQRCodeInvalid.
  return toast(refusals[code] ?? 'kQRCodeInvalid');
}
