/*
 * Brings up a user's profile, or the sign-in for someone who isn't signed in. The user's own
 * profile has its own screen, for viewing or editing; anyone else's goes through the networking
 * check unless the caller skips it. What covers the screen is cleared first in every case.
 */
import {performWithNetworkingStatusCheck} from '@/app/consent/performWithNetworkingStatusCheck';
import {fetchAppInitInfo} from '@/app/setup/fetchAppInitInfo';
import {EventNames, type ProfileToOpen} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {admit} from '@/core/navigation/routes';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {selIsLoggedIn, selUserId} from '@/state/appUser/appUserSelectors';
import {store} from '@/state/store';

export function openUserProfile({userid, forceEdit, skipNetworking}: ProfileToOpen): void {
  const state = store.getState();
  // Links and pushes bring ids as texts.
  const appuserid = Number(userid);
  const isOwn = appuserid === selUserId(state);
  const ownScreen = forceEdit ? 'EditProfile' : 'MyProfile';
  ScreenOverlayManager.uncover();
  const openOther = () => NavigationUtil.pushOrNavigate('UserProfile', admit({appuserid}), 'appuserid');

  if (!selIsLoggedIn(state)) {
    Events.trigger(EventNames.OpenSignIn);
  } else if (isOwn) {
    // Not awaited: the screen opens at once while the data is still being fetched.
    void store.dispatch(fetchAppInitInfo({refresh: false}));
    NavigationUtil.navigate(ownScreen);
  } else if (skipNetworking) {
    openOther();
  } else {
    performWithNetworkingStatusCheck(openOther, {ignoreVisibility: true});
  }
}
