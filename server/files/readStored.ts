import {readFileSync} from 'node:fs';
import {join} from 'node:path';

import type * as drawing from '../art/drawPicture';
import {notFound} from '../http/Refusal';
import {type World} from '../World';
import {readFont} from './badgeFonts';
import {onePagePdf} from './pdf';
import {bellSound} from './tone';

const media = (name: string) => readFileSync(join(__dirname, name));

/** A title out of the file's name: "rope_guide.pdf" reads "Rope guide". */
function titleOf(path: string): string {
  const name = (path.split('/').at(-1) ?? '').replace(/\..*$/, '').replace(/[_-]+/g, ' ');
  return name.charAt(0).toUpperCase() + name.slice(1);
}

/** The drawing tools load with the first picture, not with the server. `import()` would fail in the tests. */
function picture(path: string, width?: number, folder?: string): Promise<Uint8Array> {
  const {drawPicture} = require('../art/drawPicture') as typeof drawing;
  return drawPicture(path, width, folder);
}

const kinds: [RegExp, (path: string, width?: number, folder?: string) => Uint8Array | Promise<Uint8Array>][] = [
  [/\.mp4\.jpg$/, () => media('clip.jpg')],
  [/\.mp4$/, () => media('clip.mp4')],
  [/\.wav$/, bellSound],
  [
    /\.pdf(\.enc)?$/,
    path => onePagePdf(titleOf(path), ['Harbour Makers Forum', '', 'A sample document of the demo event.']),
  ],
  [/\.(png|jpg)$/, picture],
];

/** Paths of all files that the rows name, as they stand in texts, lists and JSON texts. */
function pathsIn(world: World): Set<string> {
  const tables = Object.values(world.db).map(table => (table as {all: () => unknown[]}).all());
  const found = JSON.stringify(tables).match(/morvella\/\d+\/[\w./-]+\.\w+/g) ?? [];
  return new Set(found);
}

/** Whether a path belongs to one of the demo event's own files. */
export function isOwnFile(world: World, path: string): boolean {
  world.ownFiles ??= pathsIn(world);
  if (world.ownFiles.has(path) || readFont(path)) return true;
  const video = path.slice(0, -'.jpg'.length);
  return path.endsWith('.mp4.jpg') && (world.files.has(video) || world.ownFiles.has(video));
}

/** A stored file: an upload, or one of the event's own, which are made when they are first asked for. */
export async function readStored(world: World, path: string, width?: number): Promise<Uint8Array | undefined> {
  const upload = world.files.get(path);
  if (upload) return upload.bytes;
  if (!isOwnFile(world, path)) return undefined;
  const key = `${path} ${width ?? ''}`;
  const made = world.made.get(key) ?? Promise.resolve(readFont(path) ?? make(path, width, world.settings.pictureDir));
  world.made.set(key, made);
  return made;
}

function make(path: string, width?: number, folder?: string): Uint8Array | Promise<Uint8Array> {
  const kind = kinds.find(([pattern]) => pattern.test(path));
  if (!kind) throw notFound();
  return kind[1](path, width, folder);
}
