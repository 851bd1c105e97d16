import {useEffect} from 'react';

import {showInactiveUser} from '@/app/showInactiveUser';
import {selIsCurrentUserActive} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {AppStack} from './AppStack';
import {CommonNavigator} from './CommonNavigator';
import {rootLooks} from './headers';
import {MenuNavigator} from './MenuNavigator';
import {rootScreens} from './screens';

const screens = {Home: () => MenuNavigator, Common: () => CommonNavigator, ...rootScreens};

/** Everything inside an event. */
export function RootNavigator() {
  const isActive = useAppSelector(selIsCurrentUserActive);
  useEffect(() => {
    if (!isActive) showInactiveUser();
  }, [isActive]);

  return <AppStack screens={screens} looks={rootLooks} />;
}
