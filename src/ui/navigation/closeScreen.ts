import {CommonActions, type NavigationProp, type NavigationState, type ParamListBase} from '@react-navigation/native';

export type ScreenNavigation = NavigationProp<ParamListBase>;

function routesOf(state: NavigationState | undefined) {
  return state?.routes ?? [];
}

/**
 * Takes one screen off its stack, also from below others, which then stay. The only screen of an inner stack takes the
 * whole stack with it; the first screen of the outermost one remains.
 */
export function closeScreen(navigation: ScreenNavigation, key: string | undefined): void {
  const state = navigation.getState();
  const place = routesOf(state).findIndex(route => route.key === key);
  if (place < 0) return;

  const parent = navigation.getParent<ScreenNavigation | undefined>();
  if (state.type === 'stack' && state.routes.length > 1 && (place > 0 || parent)) {
    const routes = state.routes.filter(route => route.key !== key);
    navigation.dispatch({...CommonActions.reset({...state, routes, index: routes.length - 1}), target: state.key});
  } else if (parent) {
    closeScreen(parent, routesOf(parent.getState()).find(route => route.state?.key === state.key)?.key);
  }
}
