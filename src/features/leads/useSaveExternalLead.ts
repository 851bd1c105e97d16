import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type LeadInfoRecord} from '@/core/records/userRecords';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {updateLead} from '@/state/appUser/appUserSlice';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {scanBusinessCard, updateExternalLead} from '@/state/operations/leadOperations';
import {queueLead, settleOfflineLead} from '@/state/operations/leadQueue';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {toast} from './toast';

const refusals = {same_qr: 'kErrorScanningOwnCard', already_scanned: 'kUserAlreadyScanned'} as const;

/**
 * Saves the details of a lead. A new one is on the device before it is sent, and leaves it only with the back end's
 * answer. `onQueued` runs when it has to wait there.
 */
export function useSaveExternalLead(leadid: number, onQueued: () => void) {
  const {navigate, goBack} = useRootNavigation();
  const {isRunning, runAlone} = useOneAtATime();

  const change = async (info: LeadInfoRecord) => {
    const stay = currentStay();
    const isSaved = await updateExternalLead(leadid, info);
    if (!isCurrentStay(stay)) return;
    if (!isSaved) return toast('kSomethingWentWrongMsg');
    toast('kUpdatedSuccessfully', 'success');
    store.dispatch(updateLead({table: 'external_leads', id: leadid, leadinfo: JSON.stringify(info)}));
    void store.dispatch(fetchMyScans());
    goBack();
    navigate('MyLeads', undefined, {pop: true});
  };

  const add = async (info: LeadInfoRecord, token: string) => {
    const stay = currentStay();
    const leadInfo = JSON.stringify(info);
    const isKept = queueLead({token, additionalInfo: leadInfo});
    const waitThere = () => {
      if (!isKept) return toast('kSomethingWentWrongMsg');
      onQueued();
      navigate('ExternalLeadForm', {leadid: 0, token});
    };
    if (!NetworkAPI.userAccess.isConnected) return waitThere();

    const reply = await scanBusinessCard({}, {leadInfo});
    if (!isCurrentStay(stay)) return;
    if (!reply || reply.resource.code === 'no_internet') return waitThere();
    const {code, id, external} = reply.resource;
    settleOfflineLead(token, true);
    if (!code) return toast('kInvalidBusinessCard');
    if (code in refusals) return toast(refusals[code as keyof typeof refusals]);
    if (code !== 'success') return;
    await store.dispatch(fetchMyScans());
    if (!id || !isCurrentStay(stay)) return;
    goBack();
    navigate('LeadRetrival', {external: Number(external) === 0 ? 0 : 1, id: Number(id)}, {pop: true});
  };

  return {
    isSaving: isRunning,
    save: (info: LeadInfoRecord, token: string) => runAlone(() => (leadid ? change(info) : add(info, token))),
  };
}
