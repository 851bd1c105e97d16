import {AppStack} from './AppStack';
import {CommonNavigator} from './CommonNavigator';
import {splashLooks} from './headers';
import {splashScreens} from './screens';

const screens = {...splashScreens, Common: () => CommonNavigator};

/** Shows while the app or an event starts. */
export function SplashNavigator() {
  return <AppStack screens={screens} looks={splashLooks} />;
}
