import {type IconPack} from '@fortawesome/free-solid-svg-icons';

/** The outline of an icon and the box in which it is drawn. */
export type IconData = {width: number; height: number; path: string};

type Icon = IconPack[string]['icon'];

function byName(set: IconPack): Map<string, Icon> {
  const names = new Map<string, Icon>();
  for (const {iconName, icon} of Object.values(set)) {
    for (const name of [iconName, ...icon[2]]) if (!names.has(name)) names.set(name, icon);
  }
  return names;
}

/** Loads a set once. A browser without network asks again with the next icon. */
function loadOnce(load: () => Promise<IconPack>) {
  let names: Promise<Map<string, Icon>> | undefined;
  return async () => {
    try {
      return await (names ??= load().then(byName));
    } catch (error) {
      names = undefined;
      throw error;
    }
  };
}

/**
 * Gives the icon of a name; a question mark for a name that no set knows. The sets are large, so each loads only when
 * those before it lack a name.
 */
export function createIconFinder(loaders: (() => Promise<IconPack>)[]) {
  const sets = loaders.map(loadOnce);
  return async function findIcon(name: string): Promise<IconData> {
    for (const set of sets) {
      const icon = (await set()).get(name);
      if (icon) return {width: icon[0], height: icon[1], path: [icon[4]].flat().join('')};
    }
    return findIcon('question');
  };
}
