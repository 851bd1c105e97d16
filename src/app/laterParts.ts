import {GamificationPointsPopup} from '@/ui/gamification/GamificationPointsPopup';
import {VideoPip} from '@/ui/video/VideoPip';
import {TurnOnPush} from './menu/TurnOnPush';
import {CommonNavigator} from './navigation/CommonNavigator';
import {OnboardingNavigator} from './navigation/OnboardingNavigator';
import {RootNavigator} from './navigation/RootNavigator';
import {ExtraServices} from './services/ExtraServices';

/**
 * What the splash does without. A browser gets it as a file of its own, so that the first frame waits for neither its
 * transfer nor its code: import it nowhere but in `useLaterParts`.
 */
export const laterParts = {
  CommonNavigator,
  ExtraServices,
  GamificationPointsPopup,
  OnboardingNavigator,
  RootNavigator,
  TurnOnPush,
  VideoPip,
};
