import {type Page} from 'playwright-core';

import {type Fiber, findSteering, type Steering} from './findSteering';

declare global {
  interface Window {
    findSteering: typeof findSteering;
    steering: () => Steering;
  }
}

/** Lets the page's scripts reach the app's state and its navigation. */
function offerSteering(): void {
  window.steering = () => {
    const root = document.getElementById('root') as unknown as Record<string, {stateNode: {current: Fiber}}>;
    const key = Object.keys(root).find(name => name.startsWith('__reactContainer$')) ?? '';
    const found = window.findSteering(root[key].stateNode.current);
    if (!found) throw new Error('The app has not drawn its screens yet');
    return found;
  };
}

export async function prepareSteering(page: Page): Promise<void> {
  // The runner of these scripts marks functions with their names, also those that it sends to the page.
  await page.addInitScript('globalThis.__name = value => value');
  await page.addInitScript(`window.findSteering = ${String(findSteering)}`);
  await page.addInitScript(offerSteering);
}

export const readState = (page: Page) => page.evaluate(() => window.steering().store.getState());

/** Opens the screen over the dashboard. Gives false when the app doesn't have it. */
export async function openScreen(page: Page, name: string, params?: object, isCommon = false): Promise<boolean> {
  const isFound = await page.evaluate(
    ([screen, values, inCommon]) => {
      const {container} = window.steering();
      container.dispatch({type: 'POP_TO_TOP'});
      const root = container.getRootState();
      if (!root) return false;
      if (inCommon) container.navigate('Common', {screen, params: values});
      else if (root.routeNames.includes(screen)) container.navigate(screen, values);
      else if (root.routes[0].state?.routeNames?.includes(screen)) container.navigate('Home', {screen, params: values});
      else return false;
      return true;
    },
    [name, params, isCommon] as const,
  );
  if (!isFound) return false;
  return page
    .waitForFunction(screen => window.steering().container.getCurrentRoute()?.name === screen, name, {timeout: 20_000})
    .then(() => true)
    .catch(() => false);
}
