import {readFileSync} from 'node:fs';
import path from 'node:path';

const family = path.join(import.meta.dirname, '../../node_modules/@phosphor-icons/core/assets');
const own = path.join(import.meta.dirname, 'icons');

/**
 * The outline of an icon as path data on a grid of 256. `name` is that of Phosphor's regular weight,
 * "fill:name" its filled twin, "icons/name" a drawing of our own.
 */
export function outline(name) {
  return read(name)
    .map(shape => shape.d)
    .join('');
}

/** The soft inner surface and the line drawing of an icon, each as path data. */
export function duotone(name) {
  const shapes = read(`duotone:${name}`);
  const data = soft =>
    shapes
      .filter(shape => shape.soft === soft)
      .map(shape => shape.d)
      .join('');
  return {surface: data(true), line: data(false)};
}

function read(name) {
  const [style, icon] = name.includes(':') ? name.split(':') : ['regular', name];
  const file = icon.startsWith('icons/')
    ? path.join(own, `${icon.slice('icons/'.length)}.svg`)
    : path.join(family, style, style === 'regular' ? `${icon}.svg` : `${icon}-${style}.svg`);
  const paths = [...readFileSync(file, 'utf8').matchAll(/<path d="([^"]+)"([^>]*)>/g)];
  return paths.map(([, d, rest]) => ({d, soft: rest.includes('opacity')}));
}
