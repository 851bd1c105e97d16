import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selUserState} from '@/state/appUser/appUserSelectors';
import {store} from '@/state/store';
import {showNetworkingPopup} from './showNetworkingPopup';

/**
 * The gate of everything that concerns other attendees. Users who hide may do nothing there, unless `ignoreVisibility`
 * lets them look; the others are asked for their consent first. Guests pass: their action leads to sign-in.
 */
export function performWithNetworkingStatusCheck(
  action?: () => void,
  {ignoreVisibility = false}: {ignoreVisibility?: boolean} = {},
): void {
  const {isLoggedIn, isNetworking, isVisible} = selUserState(store.getState());
  if (isLoggedIn && !isVisible && !ignoreVisibility) {
    SKToastMsg.showToast({title: LanguageText.dynamic.kInvisibleProfileDesc});
  } else if (isLoggedIn && !isNetworking) {
    showNetworkingPopup();
  } else {
    action?.();
  }
}
