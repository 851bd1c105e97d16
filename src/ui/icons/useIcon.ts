/*
 * Lets a component ask for an icon by name, loading it in an effect and drawing again once it has
 * come. Icons already found are shared by all components and are there at the first render.
 */
import {useEffect, useReducer} from 'react';

import {createIconFinder, type IconData} from './createIconFinder';

const findIcon = createIconFinder([
  async () => (await import('@fortawesome/free-solid-svg-icons')).fas,
  async () => (await import('@fortawesome/free-regular-svg-icons')).far,
  async () => (await import('@fortawesome/free-brands-svg-icons')).fab,
]);

const found = new Map<string, IconData>();

/** Undefined until the icon is there. */
export function useIcon(name: string): IconData | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isFound = found.has(name);

  useEffect(() => {
    if (isFound) return undefined;
    let isShown = true;
    findIcon(name).then(
      icon => {
        // Stored even if the component has gone, so that the next one to ask needn't wait.
        found.set(name, icon);
        if (isShown) redraw();
      },
      error => console.warn('The icon sets did not load', error),
    );
    return () => {
      isShown = false;
    };
  }, [isFound, name]);

  return found.get(name);
}
