import {AppStack} from './AppStack';
import {CommonNavigator} from './CommonNavigator';
import {onboardingLooks} from './headers';
import {onboardingScreens} from './screens';

const screens = {...onboardingScreens, Common: () => CommonNavigator};

/** Shows outside an event. */
export function OnboardingNavigator() {
  return <AppStack screens={screens} looks={onboardingLooks} />;
}
