/*
 * Saves the form of an external lead through the draft's `send`, as a change if there is a
 * `leadid` and as a new lead if it is 0. A change is merged into the newest stored details before
 * it is sent. A new lead is queued under its token first, then sent, and settled once the back end
 * has answered. The boolean result tells the draft whether the saving is done.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type TextKey} from '@/core/language/LanguageText';
import {type LeadInfoRecord} from '@/core/records/userRecords';
import {type useDraft} from '@/state/appDrafts/useDraft';
import {selExternalScannedEntry} from '@/state/appUser/appUserSelectors';
import {updateLead} from '@/state/appUser/appUserSlice';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {changesOf} from '@/state/forms/ownChanges';
import {scanBusinessCard, updateExternalLead} from '@/state/operations/leadOperations';
import {queueLead, refreshLead, settleOfflineLead} from '@/state/operations/leadQueue';
import {store} from '@/state/store';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {infoTexts} from './leadInfo';
import {leadInfoOf} from './leadInfo';
import {toast} from './toast';

function refuse(text: TextKey): false {
  toast(text);
  return false;
}

const refusals = {same_qr: 'kErrorScanningOwnCard', already_scanned: 'kUserAlreadyScanned'} as const;

/**
 * Saves the details of a lead, of a stored one those that differ from `opened`. A new one is on the device before it is
 * sent, and leaves it only with the back end's answer. `onQueued` runs when it has to wait there.
 */
export function useSaveExternalLead(
  leadid: number,
  opened: LeadInfoRecord,
  {send}: Pick<ReturnType<typeof useDraft>, 'send'>,
  onQueued: () => void,
) {
  const {navigate, leaveFor, isInFront} = useRootNavigation();

  const change = async (edited: LeadInfoRecord) => {
    // Must come before the store is read, so the merge starts from the newest details. If a
    // colleague changed the email while the user edited the phone number, both changes are kept.
    await refreshLead('external_leads', leadid);
    const lead = selExternalScannedEntry(leadid)(store.getState());
    const newest = infoTexts(lead ? leadInfoOf(lead) : {});
    const info = {...newest, ...changesOf(infoTexts(opened), infoTexts(edited), newest)};
    if (!(await updateExternalLead(leadid, info))) return false;
    toast('kUpdatedSuccessfully', 'success');
    store.dispatch(updateLead({table: 'external_leads', id: leadid, leadinfo: JSON.stringify(info)}));
    leaveFor(() => navigate('MyLeads', undefined, {pop: true}));
    return true;
  };

  /** Tells whether nothing is left to be corrected. */
  const add = async (info: LeadInfoRecord, token: string) => {
    const leadInfo = JSON.stringify(info);
    const isKept = queueLead({token, additionalInfo: leadInfo});
    const waitThere = () => {
      // Nothing holds the lead if the queue didn't take it, so the form has to keep it.
      if (!isKept) return refuse('kSomethingWentWrongMsg');
      onQueued();
      if (isInFront()) navigate('ExternalLeadForm', {leadid: 0, token});
      else toast('kOfflineLeadSuccess', 'success');
      return true;
    };
    if (!NetworkAPI.userAccess.isConnected) return waitThere();

    const reply = await scanBusinessCard({}, {leadInfo});
    if (!reply || reply.resource.code === 'no_internet') return waitThere();
    const {code, id, external} = reply.resource;
    // Any real answer ends the wait, a refusal too, so this stands before the codes are looked at.
    // Left in the queue, a refused lead would still count as unsent.
    settleOfflineLead(token, true);
    if (!code) return refuse('kInvalidBusinessCard');
    if (code in refusals) return refuse(refusals[code as keyof typeof refusals]);
    if (code !== 'success') return false;
    // The new lead has to be in the store before its screen opens.
    await store.dispatch(fetchMyScans());
    if (!id) return true;
    // Only what reads as zero gives 0: "0" becomes 0, while "1" or a missing value, which turns
    // into NaN, becomes 1.
    const lead = {external: Number(external) === 0 ? 0 : 1, id: Number(id)} as const;
    leaveFor(() => navigate('LeadRetrival', lead, {pop: true}));
    return true;
  };

  return (info: LeadInfoRecord, token: string) => send(info, () => (leadid ? change(info) : add(info, token)));
}
