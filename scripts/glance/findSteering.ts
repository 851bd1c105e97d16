import {type NavigationContainerRef, type ParamListBase} from '@react-navigation/native';

import {type RootState} from '@/state/store';

export interface Fiber {
  memoizedProps: {store?: object; ref?: {current: object}} | null;
  return: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

export interface Steering {
  store: {getState(): RootState};
  container: NavigationContainerRef<ParamListBase>;
}

/**
 * The app's state and its navigation, found in the tree that React has drawn: the app itself offers no such way in. It is
 * sent to pages as text, so it uses nothing from around it.
 */
export function findSteering(top: Fiber): Steering | undefined {
  const found: Partial<Steering> = {};
  const open = [top];
  for (let fiber = open.pop(); fiber; fiber = open.pop()) {
    const {store, ref} = fiber.memoizedProps ?? {};
    if (store && 'getState' in store) found.store = store as Steering['store'];
    if (ref?.current && 'getRootState' in ref.current) found.container = ref.current as Steering['container'];
    if (found.store && found.container) return found as Steering;
    open.push(...[fiber.sibling, fiber.child].filter(next => next !== null));
  }
  return undefined;
}
