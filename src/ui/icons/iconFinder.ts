import {type IconPack} from '@fortawesome/free-solid-svg-icons';
import {useEffect, useState} from 'react';

/** The outline of an icon and the box in which it is drawn. */
type IconData = {width: number; height: number; path: string};

/** Gives the icon of a name; a question mark for a name that no set knows. */
type IconFinder = (name: string) => IconData;

let finder: IconFinder | undefined;
let loading: Promise<IconFinder> | undefined;

export function createIconFinder(sets: IconPack[]): IconFinder {
  const icons = new Map<string, IconData>();
  for (const {iconName, icon} of sets.flatMap(set => Object.values(set))) {
    const [width, height, otherNames, , path] = icon;
    const data = {width, height, path: [path].flat().join('')};
    for (const name of [iconName, ...otherNames]) if (!icons.has(name)) icons.set(name, data);
  }
  const unknown = icons.get('question') ?? {width: 1, height: 1, path: ''};
  return name => icons.get(name) ?? unknown;
}

async function readSets(): Promise<IconFinder> {
  const [{fas}, {far}, {fab}] = await Promise.all([
    import('@fortawesome/free-solid-svg-icons'),
    import('@fortawesome/free-regular-svg-icons'),
    import('@fortawesome/free-brands-svg-icons'),
  ]);
  return createIconFinder([fas, far, fab]);
}

/** The icon sets are large: they load when the first icon is asked for. */
async function loadIconFinder(): Promise<IconFinder> {
  loading ??= readSets();
  try {
    finder = await loading;
    return finder;
  } catch (error) {
    // A browser without network asks again with the next icon.
    loading = undefined;
    throw error;
  }
}

/** Undefined until the icon sets are there. */
export function useIconFinder(): IconFinder | undefined {
  const [found, setFound] = useState(() => finder);
  useEffect(() => {
    if (found) return undefined;
    let isShown = true;
    loadIconFinder().then(
      loaded => {
        if (isShown) setFound(() => loaded);
      },
      error => console.warn('The icon sets did not load', error),
    );
    return () => {
      isShown = false;
    };
  }, [found]);
  return found;
}
