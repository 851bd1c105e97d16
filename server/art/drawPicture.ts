import {renderAsync} from '@resvg/resvg-js';

import {fontFiles} from '../files/badgeFonts';
import {drawingOf} from './catalogue';

/** A picture of the demo event, drawn from its path, in the width asked for or its own. */
export async function drawPicture(path: string, width?: number): Promise<Uint8Array> {
  const drawing = drawingOf(path);
  const {width: own, height, content} = drawing;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${own} ${height}">${content}</svg>`;
  // Portraits and signs are drawn twice as fine, for sharp screens.
  const wished = width ?? (own <= 256 ? own * 2 : own);
  const font = {fontFiles, loadSystemFonts: false, defaultFontFamily: 'DM Sans'};
  // Drawn beside the event loop: an app that opens asks for dozens at once.
  const picture = await renderAsync(svg, {fitTo: {mode: 'width', value: wished}, font});
  return picture.asPng();
}
