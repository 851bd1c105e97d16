import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import isEqual from 'fast-deep-equal';

/** The app's navigation container, bound by the navigation root. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

export interface NavigateOptions {
  /** Go back to the open screen of that name, if there is one, instead of adding another. */
  pop?: boolean;
  /** Lay the parameters over those that the screen has. */
  merge?: boolean;
}

/** The container, or the navigation object of a screen. */
interface Navigation {
  dispatch(action: NavigationAction): void;
}

/** Adds a screen, unless one of that name is the one shown: that one takes the new parameters. */
export function navigateWith(navigation: Navigation, name: string, params?: object, options?: NavigateOptions): void {
  navigation.dispatch(CommonActions.navigate(name, params, options));
}

/** Adds a screen, also over another of that name. The second of two quick taps adds none. */
export function pushWith(navigation: Navigation, name: string, params?: object): void {
  const shown = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  if (shown?.name === name && isEqual(shown.params, params)) return;
  navigation.dispatch(StackActions.push(name, params));
}
