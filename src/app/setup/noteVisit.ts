import {currentStay, isCurrentStay} from '@/core/stay';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {store} from '@/state/store';

/**
 * Notes the stay in the event and the signed-in user. The returned test says whether both are still the same: what was
 * asked for somebody else, or for another event, must not be stored.
 */
export function noteVisit(): () => boolean {
  const stay = currentStay();
  const userid = selUserId(store.getState());
  return () => isCurrentStay(stay) && selUserId(store.getState()) === userid;
}
