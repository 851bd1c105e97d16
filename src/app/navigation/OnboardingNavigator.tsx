/*
 * The stack for the time before an event is entered: it starts on the onboarding screen, and the
 * common screens slide up over it.
 */
import {OnBoarding} from '@/features/entry/OnBoarding';
import {AppStack} from './AppStack';
import {CommonNavigator} from './CommonNavigator';
import {screen} from './screen';

const screens = {
  Onboarding: screen(() => OnBoarding, {options: {headerShown: false}}),
  Common: screen(() => CommonNavigator, {options: {headerShown: false, animation: 'slide_from_bottom'}}),
};

/** Shows outside an event. */
export function OnboardingNavigator() {
  return <AppStack screens={screens} />;
}
