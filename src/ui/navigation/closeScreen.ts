import {CommonActions, type NavigationProp, type NavigationState, type ParamListBase} from '@react-navigation/native';

import {navigationRef} from '@/core/navigation/navigationRef';

export type ScreenNavigation = NavigationProp<ParamListBase>;

type Level = {state: NavigationState; key: string};

/** The stacks and menus in which a screen lies, the innermost first, each with the key of what holds the screen there. */
function levelsAround(state: NavigationState, key: string): Level[] {
  for (const route of state.routes) {
    if (route.key === key) return [{state, key}];
    const inner = route.state ? levelsAround(route.state as NavigationState, key) : [];
    if (inner.length > 0) return [...inner, {state, key: route.key}];
  }
  return [];
}

/**
 * Takes one screen off its stack, also from below others, which then stay. The only screen of an inner stack takes the
 * whole stack with it; the first screen of the outermost one remains.
 */
export function closeScreen(navigation: ScreenNavigation, key: string | undefined): void {
  // An outer navigator learns of an inner one only when that changes; the whole tree knows it from the start.
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const levels = root && key ? levelsAround(root, key) : [];
  const outermost = levels.at(-1);
  const level = levels.find(
    each =>
      each.state.type === 'stack' &&
      each.state.routes.length > 1 &&
      (each !== outermost || each.state.routes[0].key !== each.key),
  );
  if (!level) return;
  const {state} = level;
  const routes = state.routes.filter(route => route.key !== level.key);
  navigation.dispatch({...CommonActions.reset({...state, routes, index: routes.length - 1}), target: state.key});
}
