import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {updateLeadResponse} from '@/state/operations/leadOperations';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';
import {toast} from './toast';

/** On a weak network the lists follow later: the next visitor is waiting. */
const LISTS_LIMIT_MS = 3000;

/** Stores the answers about a lead, and brings the lists up to date. */
export async function saveLeadAnswers(...lead: Parameters<typeof updateLeadResponse>): Promise<boolean> {
  const stay = currentStay();
  if (!(await updateLeadResponse(...lead)) || !isCurrentStay(stay)) return false;
  toast('kUpdatedSuccessfully', 'success');
  await Promise.race([store.dispatch(fetchMyScans()), new Promise(resolve => setTimeout(resolve, LISTS_LIMIT_MS))]);
  return true;
}
