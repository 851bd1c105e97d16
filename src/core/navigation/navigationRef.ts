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

/** The screen that the user looks at. */
export const routeInFront = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

/** Whether the screen with this key is still open, in front or below. */
export function hasRoute(key: string, state: Routes | undefined = navigationRef.getRootState()): boolean {
  return !!state?.routes.some(route => route.key === key || hasRoute(key, route.state ?? {routes: []}));
}

export interface NavigateOptions {
  /** Go back to the open screen of that name, if there is one, instead of adding another. */
  pop?: boolean;
  /** Lay the parameters over those that the screen has. */
  merge?: boolean;
}

type Routes = {routes: readonly {key?: string; state?: Routes}[]};

/** The container, or the navigation object of a screen. */
interface Navigation {
  dispatch(action: NavigationAction): void;
}

/** Adds a screen, unless one of that name is the one shown: that one takes the new parameters. */
export function navigateWith(navigation: Navigation, name: string, params?: object, options?: NavigateOptions): void {
  navigation.dispatch(CommonActions.navigate(name, params, options));
}

/** Adds a screen, also over another of that name, but not over one that shows the same, as after a double tap. */
export function pushWith(navigation: Navigation, name: string, params?: object): void {
  const shown = routeInFront();
  if (shown?.name === name && isEqual({...shown.params, ...params}, {...shown.params})) return;
  navigation.dispatch(StackActions.push(name, params));
}
