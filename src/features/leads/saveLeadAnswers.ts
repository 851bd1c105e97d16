import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {updateLeadResponse} from '@/state/operations/leadOperations';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';
import {toast} from './openScanned';

/** Stores the answers about a lead. When it gives true, the lists know them. */
export async function saveLeadAnswers(...lead: Parameters<typeof updateLeadResponse>): Promise<boolean> {
  const stay = currentStay();
  if (!(await updateLeadResponse(...lead)) || !isCurrentStay(stay)) return false;
  toast('kUpdatedSuccessfully', 'success');
  await store.dispatch(fetchMyScans());
  return true;
}
