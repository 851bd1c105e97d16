import {currentStay, isCurrentStay} from '@/core/stay';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {getState} from '@/state/storeAccess';

/**
 * Notes the stay in the event and the signed-in user. The returned test says whether both are still the same: what was
 * asked for somebody else, or for another event, must not be stored.
 */
export function noteVisit(): () => boolean {
  const stay = currentStay();
  const userid = selUserId(getState());
  return () => isCurrentStay(stay) && selUserId(getState()) === userid;
}
