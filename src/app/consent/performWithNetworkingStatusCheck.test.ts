/*
 * Runs the gate against the real store and notes which of three things happened: the action, the
 * consent sheet or the notice. The toast and the overlay are mocked to write into the same list as
 * the action, so one comparison covers them all.
 */
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {logout, updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {performWithNetworkingStatusCheck} from './performWithNetworkingStatusCheck';

it.each([
  ['runs the action of a guest', null, false, 'action'],
  ['runs the action of those who agreed', {isnetworking: true}, false, 'action'],
  ['asks for the consent first', {isnetworking: false}, false, 'consent'],
  ['stops those who hide', {isnetworking: true, isinvisible: true}, false, 'notice'],
  ['stops them before it asks anything', {isnetworking: false, isinvisible: true}, false, 'notice'],
  ['lets them look', {isnetworking: true, isinvisible: true}, true, 'action'],
  ['asks them too before they look', {isnetworking: false, isinvisible: true}, true, 'consent'],
])('%s', (_case, user, ignoreVisibility, expected) => {
  // The store outlives each case, so a guest has to be made by logging out.
  store.dispatch(user ? updateCurrentUserInfo({appuserid: 1, session_token: 't', ...user}) : logout());
  const outcomes: string[] = [];
  jest.spyOn(SKToastMsg, 'showToast').mockImplementation(() => void outcomes.push('notice'));
  jest.spyOn(ScreenOverlayManager, 'showCustomComponent').mockImplementation(() => (outcomes.push('consent'), ''));
  performWithNetworkingStatusCheck(() => outcomes.push('action'), {ignoreVisibility});
  // The whole list is compared, so an action that runs besides a notice or the sheet fails too.
  expect(outcomes).toEqual([expected]);
});
