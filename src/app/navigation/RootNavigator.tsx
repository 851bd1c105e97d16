/*
 * The stack inside an event: it starts on the menu with its screens, and the common and root
 * screens open above that.
 */
import {useEffect} from 'react';

import {showInactiveUser} from '@/app/showInactiveUser';
import {selIsCurrentUserActive} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {AppStack} from './AppStack';
import {CommonNavigator} from './CommonNavigator';
import {MenuNavigator} from './MenuNavigator';
import {rising, rootScreens} from './rootScreens';
import {screen} from './screen';

const screens = {
  Home: screen(() => MenuNavigator, {options: {headerShown: false}}),
  Common: screen(() => CommonNavigator, {options: {headerShown: false, ...rising}}),
  ...rootScreens,
};

/** Everything inside an event. */
export function RootNavigator() {
  const isActive = useAppSelector(selIsCurrentUserActive);
  // Runs on entering the event too, not just on a change, so a user who is already inactive is
  // told.
  useEffect(() => {
    if (!isActive) showInactiveUser();
  }, [isActive]);

  return <AppStack screens={screens} />;
}
