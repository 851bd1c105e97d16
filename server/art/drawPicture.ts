import {createHash, randomUUID} from 'node:crypto';
import {mkdir, readFile, rename, writeFile} from 'node:fs/promises';
import {join} from 'node:path';
import {renderAsync} from '@resvg/resvg-js';

import {fontFiles} from '../files/badgeFonts';
import {drawingOf} from './catalogue';
import {svgFile} from './svg';

/** Takes the picture from the folder, or puts it there, under a name that stands for all that it is drawn from. */
async function drawOnce(folder: string, name: string, draw: () => Promise<Uint8Array>): Promise<Uint8Array> {
  const path = join(folder, name);
  const kept = await readFile(path).catch(() => undefined);
  if (kept) return kept;
  const picture = await draw();
  // The same picture can be asked for twice at once.
  const draft = `${path}.${randomUUID()}`;
  await mkdir(folder, {recursive: true});
  await writeFile(draft, picture);
  await rename(draft, path);
  return picture;
}

/**
 * A picture of the demo event, drawn from its path, in the width asked for or its own. Drawn pictures are kept in the
 * folder for other servers.
 */
export async function drawPicture(path: string, width?: number, folder?: string): Promise<Uint8Array> {
  const drawing = drawingOf(path);
  // Portraits and signs are drawn twice as fine, for sharp screens.
  const wished = width ?? (drawing.width <= 256 ? drawing.width * 2 : drawing.width);
  const font = {fontFiles, loadSystemFonts: false, defaultFontFamily: 'DM Sans'};
  const svg = svgFile(drawing);
  // Drawn beside the event loop: an app that opens asks for dozens at once.
  const draw = async () => (await renderAsync(svg, {fitTo: {mode: 'width', value: wished}, font})).asPng();
  if (!folder) return draw();
  return drawOnce(folder, `${createHash('sha256').update(svg).digest('hex')}-${wished}.png`, draw);
}
