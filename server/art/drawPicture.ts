import {renderAsync} from '@resvg/resvg-js';

import {fontFiles} from '../files/badgeFonts';
import {drawingOf} from './catalogue';
import {svgFile} from './svg';

/** A picture of the demo event, drawn from its path, in the width asked for or its own. */
export async function drawPicture(path: string, width?: number): Promise<Uint8Array> {
  const drawing = drawingOf(path);
  // Portraits and signs are drawn twice as fine, for sharp screens.
  const wished = width ?? (drawing.width <= 256 ? drawing.width * 2 : drawing.width);
  const font = {fontFiles, loadSystemFonts: false, defaultFontFamily: 'DM Sans'};
  // Drawn beside the event loop: an app that opens asks for dozens at once.
  const picture = await renderAsync(svgFile(drawing), {fitTo: {mode: 'width', value: wished}, font});
  return picture.asPng();
}
