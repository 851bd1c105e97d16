/*
 * Turns the picture of a printed label back into dots and has a barcode reader look for a QR code
 * among them. The WebAssembly reader is set up once, when the module loads. Each call then decodes
 * the data URL in `src`, asks of each dot whether it is black, and paints the result as an RGBA
 * image for the reader.
 */
import {readFileSync} from 'node:fs';
import {type Locator} from 'playwright-core';
import {prepareZXingModule, readBarcodes} from 'zxing-wasm/reader';

import {dotsOf, isBlack} from '@/platform/printers/blackDots';
import {greysFromPng} from '@/platform/printers/greyPicture';

const {buffer} = readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm'));
prepareZXingModule({overrides: {wasmBinary: buffer as ArrayBuffer}});

/** A label that has come out of a printer: its size in dots, and what a scanner reads on it. */
export async function readLabel(picture: Locator): Promise<{width: number; height: number; code?: string}> {
  const address = (await picture.getAttribute('src')) ?? '';
  const dots = dotsOf(greysFromPng(Buffer.from(address.slice(address.indexOf(',') + 1), 'base64')));
  const {width, height} = dots;
  const data = new Uint8ClampedArray(4 * width * height).fill(255);
  for (let at = 0; at < width * height; at++) {
    // Clears the three colour bytes and leaves alpha at 255: at width 4, dot 5 is x 1, y 1 and
    // takes bytes 20 to 22.
    if (isBlack(dots, at % width, Math.floor(at / width))) data.fill(0, 4 * at, 4 * at + 3);
  }
  const [found] = await readBarcodes({data, width, height, colorSpace: 'srgb'} as ImageData, {formats: ['QRCode']});
  return {width, height, code: found?.text};
}
