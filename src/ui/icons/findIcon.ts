import {brands} from './sets/brands';
import {regular} from './sets/regular';
import {solid} from './sets/solid';

/** The outline of an icon and the box in which it is drawn. */
export type IconData = {width: number; height: number; path: string};

function byName(text: string): Map<string, string> {
  const lines = new Map<string, string>();
  for (const line of text.split('\n')) {
    for (const name of line.slice(0, line.indexOf('|')).split(',')) lines.set(name, line);
  }
  return lines;
}

/** Gives the line of an icon. The large text of a set is touched when nobody before it knew a name. */
function openSet(text: () => string) {
  let lines: Map<string, string> | undefined;
  return (name: string) => (lines ??= byName(text())).get(name);
}

const sets = [openSet(() => solid), openSet(() => regular), openSet(() => brands)];

function findLine(name: string): string | undefined {
  for (const set of sets) {
    const line = set(name);
    if (line) return line;
  }
  return undefined;
}

/** The icon of a name from the sets of which organisers choose; a question mark for a name that no set knows. */
export function findIcon(name: string): IconData {
  const [, width, height, path] = (findLine(name) ?? findLine('question') ?? '').split('|');
  return {width: Number(width), height: Number(height), path};
}
