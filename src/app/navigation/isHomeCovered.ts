import {getDrawerStatusFromState} from '@react-navigation/drawer';
import {type DrawerNavigationState, type ParamListBase} from '@react-navigation/native';
import {Dimensions} from 'react-native';

import {windowLayout} from '@/app/windowLayout';
import {navigationRef} from '@/core/navigation/navigationRef';

/** Whether the user has left the dashboard: for another screen, also one of the menu's, or for the menu itself. */
export function isHomeCovered(): boolean {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (!root) return false;
  const menu = root.routes[0].state as DrawerNavigationState<ParamListBase> | undefined;
  const isOnDashboard = !menu || menu.routes[menu.index].name === 'Overview';
  const isMenuOpen = menu?.history !== undefined && getDrawerStatusFromState(menu) === 'open';
  const {width, height} = Dimensions.get('window');
  // A wide window has room for both, whatever the menu's status says.
  return root.index > 0 || !isOnDashboard || (isMenuOpen && !windowLayout(width, height).landscape);
}
