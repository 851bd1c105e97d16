/*
 * Draws the app's screens for each account in turn. It takes the store and the navigation
 * container out of the running React tree and navigates directly, without taps. Openings supply
 * the parameters, and a screen passes once it is the current route and its field, if it has one,
 * has taken the focus.
 */
import {type Fiber, findSteering, type Steering} from '../../scripts/glance/findSteering';
import {commonScreens, openings} from '../../scripts/glance/openings';
import {openAndroid} from './support/openAndroid';
import {type World} from './world';

function steeringOf({views}: World): Steering | undefined {
  // Starts at any view with a handle and climbs by return to the root, from where the search can
  // reach the whole tree.
  let top = views().find(({handle}) => handle)?.handle as Fiber | undefined;
  while (top?.return) top = top.return;
  return top && findSteering(top);
}

function open(container: Steering['container'], name: string, params?: object): void {
  // Back to the bottom of the stack first, so that screens do not pile up over the run.
  container.dispatch({type: 'POP_TO_TOP'});
  if (commonScreens.some(screen => screen === name)) container.navigate('Common', {screen: name, params});
  else if (container.getRootState()?.routeNames.includes(name)) container.navigate(name, params);
  else container.navigate('Home', {screen: name, params});
}

const known = Object.values(openings).flatMap(screens => ['Home', 'Common', ...Object.keys(screens)]);

it.each(Object.entries(openings))('draws every screen of %s', async (account, screens) => {
  const phone = await openAndroid();
  await phone.signIn(account);
  const {store, container} = await phone.until('the screens', steeringOf);
  // Routes that no account lists are drawn once, under ana, and without parameters.
  const others = container.getRootState()?.routeNames.filter(name => account === 'ana' && !known.includes(name)) ?? [];
  const all = {...Object.fromEntries(others.map(name => [name, undefined])), ...screens};
  for (const [name, opening] of Object.entries<unknown>(all)) {
    // A function gets the current state, for parameters that exist only after the sign-in.
    const given: unknown = typeof opening === 'function' ? opening(store.getState()) : opening;
    // A browser knows the server of an address without one.
    const written = JSON.stringify(given ?? {}).replace(/"(?=\/(?:store|pages)\/)/g, `"${phone.base}`);
    // With the base in front, "/store/a.png" becomes a full address that the phone can load.
    open(container, name, JSON.parse(written) as object);
    await phone.until(name, () => container.getCurrentRoute()?.name === name);
    await phone.rest(300);
    // Focusing a field lets faults show that appear only then. A screen without one passes as
    // well.
    await phone.until(name, ({field, focus}) => {
      const found = field();
      if (found) focus(found);
      return true;
    });
    await phone.rest(100);
  }
});
