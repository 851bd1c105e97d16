// Draws the app's pictures into src/assets: `node scripts/assets/pictures.mjs [part of a name]`.
import {mkdirSync, readFileSync, writeFileSync} from 'node:fs';
import path from 'node:path';

import {chromium} from 'playwright-core';

import {findBrowser} from '../lib/findBrowser.mjs';
import {allPictures} from './allPictures.mjs';

const assets = path.join(import.meta.dirname, '../../src/assets');
const wanted = process.argv[2] ?? '';

const face = name => {
  const data = readFileSync(path.join(assets, 'fonts', `${name}.ttf`), 'base64');
  return `@font-face{font-family:${name};src:url(data:font/ttf;base64,${data})}`;
};
const faces = `<style>${face('DMSans-Bold')}</style>`;

function source({width, height, body}, scale) {
  const size = `width="${width * scale}" height="${height * scale}" viewBox="0 0 ${width} ${height}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${body.includes('<text') ? faces : ''}${body}</svg>`;
}

/** Runs in the page: an SVG to the bytes of a picture file. */
async function encode([svg, width, height, type, quality]) {
  const image = new Image();
  image.src = URL.createObjectURL(new Blob([svg], {type: 'image/svg+xml'}));
  await image.decode();
  const canvas = new OffscreenCanvas(width, height);
  canvas.getContext('2d').drawImage(image, 0, 0, width, height);
  const bytes = new Uint8Array(await (await canvas.convertToBlob({type, quality})).arrayBuffer());
  let text = '';
  for (const byte of bytes) text += String.fromCharCode(byte);
  return btoa(text);
}

const browser = await chromium.launch({executablePath: findBrowser(), args: ['--no-sandbox']});
try {
  const page = await browser.newPage();
  let total = 0;
  for (const [name, picture] of Object.entries(allPictures)) {
    if (!name.includes(wanted)) continue;
    // Pictures of the app are kept at three times their size; the launcher's are PNG files in pixels.
    const scale = picture.png ? 1 : 3 * (picture.detail ?? 1);
    const [width, height] = [Math.round(picture.width * scale), Math.round(picture.height * scale)];
    const type = picture.png ? 'image/png' : 'image/webp';
    // A quality of 1 keeps every pixel, which small drawings need and large ones would pay for dearly.
    const quality = picture.width * picture.height > 30_000 ? 0.9 : 1;
    const encoded = await page.evaluate(encode, [source(picture, scale), width, height, type, quality]);
    const bytes = Buffer.from(encoded, 'base64');
    const file = path.join(assets, picture.png ? `app/${name}.png` : `images/${name}.webp`);
    mkdirSync(path.dirname(file), {recursive: true});
    writeFileSync(file, bytes);
    total += bytes.length;
  }
  console.log(`${Math.round(total / 1024)} KB of pictures`);
} finally {
  await browser.close();
}
