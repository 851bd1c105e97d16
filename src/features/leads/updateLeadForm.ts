import {updateLead} from '@/state/appUser/appUserSlice';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {updateLeadResponse} from '@/state/operations/leadOperations';
import {dropOlderAnswers} from '@/state/operations/leadQueue';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';
import {toast} from './toast';

/** Stores the answers about a lead. What colleagues have done meanwhile follows later: the next visitor is waiting. */
async function saveLeadAnswers(...[table, id, answers]: Parameters<typeof updateLeadResponse>): Promise<boolean> {
  const stay = currentStay();
  if (!(await updateLeadResponse(table, id, answers)) || !isCurrentStay(stay)) return false;
  dropOlderAnswers(table, id);
  store.dispatch(updateLead({table, id, response_lead: answers}));
  toast('kUpdatedSuccessfully', 'success');
  void store.dispatch(fetchMyScans());
  return true;
}

export const updateLeadForm = (answers: string, id: number) => saveLeadAnswers('userscans', id, answers);
export const updateExternalLeadForm = (answers: string, leadid: number) =>
  saveLeadAnswers('external_leads', leadid, answers);
