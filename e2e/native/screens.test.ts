import {type NavigationContainerRef, type ParamListBase} from '@react-navigation/native';

import {type RootState} from '@/state/store';
import {commonScreens, openings} from '../../scripts/glance/openings';
import {openAndroid} from './support/openAndroid';
import {type World} from './world';

interface Fiber {
  memoizedProps: {store?: object; ref?: {current: object}} | null;
  return: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

interface Steering {
  store: {getState(): RootState};
  container: NavigationContainerRef<ParamListBase>;
}

/** The app offers no way to open a screen from outside: its state and its navigation are found in what it has drawn. */
function findSteering({views}: World): Steering | undefined {
  let top = views().find(({handle}) => handle)?.handle as Fiber | undefined;
  while (top?.return) top = top.return;
  const found: Partial<Steering> = {};
  const open = top ? [top] : [];
  for (let fiber = open.pop(); fiber; fiber = open.pop()) {
    const {store, ref} = fiber.memoizedProps ?? {};
    if (store && 'getState' in store) found.store = store as Steering['store'];
    if (ref?.current && 'getRootState' in ref.current) found.container = ref.current as Steering['container'];
    if (found.store && found.container) return found as Steering;
    open.push(...[fiber.sibling, fiber.child].filter(next => next !== null));
  }
  return undefined;
}

function open(container: Steering['container'], name: string, params?: object): void {
  container.dispatch({type: 'POP_TO_TOP'});
  if (commonScreens.some(screen => screen === name)) container.navigate('Common', {screen: name, params});
  else if (container.getRootState()?.routeNames.includes(name)) container.navigate(name, params);
  else container.navigate('Home', {screen: name, params});
}

it.each(Object.entries(openings))('draws every screen of %s', async (account, screens) => {
  const phone = await openAndroid();
  await phone.signIn(account);
  const {store, container} = await phone.until('the screens', findSteering);
  for (const [name, opening] of Object.entries<unknown>(screens)) {
    const given: unknown = typeof opening === 'function' ? opening(store.getState()) : opening;
    // A browser knows the server of an address without one.
    const written = JSON.stringify(given ?? {}).replace(/"(?=\/(?:store|pages)\/)/g, `"${phone.base}`);
    open(container, name, JSON.parse(written) as object);
    await phone.until(name, () => container.getCurrentRoute()?.name === name);
    await phone.rest(300);
  }
});
