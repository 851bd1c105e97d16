// Shows every glyph and picture at its real size, light and dark: build/contactSheet/light.png and dark.png.
import {mkdirSync, readFileSync, writeFileSync} from 'node:fs';
import path from 'node:path';
import {pathToFileURL} from 'node:url';

import {chromium} from 'playwright-core';

import {findBrowser} from '../lib/findBrowser.mjs';
import {allPictures} from './allPictures.mjs';
import {iconTable} from './iconTable.mjs';

const assets = path.join(import.meta.dirname, '../../src/assets');
const target = path.join(import.meta.dirname, '../../build/contactSheet');
const address = file => pathToFileURL(path.join(assets, file)).href;

const looks = {
  light: {ground: '#ffffff', words: '#0b1322', theme: '#0b6e8a'},
  dark: {ground: '#1d2939', words: '#f9fafb', theme: '#3fb6d3'},
};

/** Drawn by the app in the event's colour or in grey. */
const tinted = /^(pointer|recommended|apple|android)$|promotions\/.*(pa[1-4]|pe[1-46-9]|ps[1-46-8]|ps5a)$/;
/** Drawn by the app over a coloured ground. */
const overlaid = /speaker-social|arrow|adaptive|notification-icon$|questray|trophy$|crown|gamediamond|Pattern/;
/**
 * Groups by folder: "gamification/badges/qr" gives "gamification/badges", and a name without a
 * folder, such as "logo", falls under "app".
 */
const areaOf = name => (name.includes('/') ? name.slice(0, name.lastIndexOf('/')) : 'app');

/** A layer of a promotion card is shown over the ones that lie below it. */
const layersOf = name =>
  name.startsWith('promotions/')
    ? Object.keys(allPictures).filter(
        other => other <= name && other.replace(/[ab]$/, '') === name.replace(/[ab]$/, ''),
      )
    : [name];

function cell(name, {width, height, png}) {
  // Launcher pictures are measured in pixels and shown at a tenth, so 1024 becomes 102.4. Others
  // only ever shrink, to fit 150 by 190: the cover of 420 by 820 is scaled by 190 / 820 to about
  // 97 by 190.
  const scale = png ? 0.1 : Math.min(1, 150 / width, 190 / height);
  const size = `width:${width * scale}px;height:${height * scale}px`;
  const layers = layersOf(name).map(layer => {
    const file = png ? `app/${layer}.png` : `images/${layer}.webp`;
    // A browser loads mask images under cross-origin rules, which bar a page opened from disk from
    // using other files. The bytes are therefore written into the style, while a plain image can
    // point to its file.
    return tinted.test(layer)
      ? `<i style="${size};background:var(--theme);mask:url(data:image/webp;base64,${readFileSync(path.join(assets, file), 'base64')}) 0 0/100% 100%"></i>`
      : `<img style="${size}${overlaid.test(layer) ? ';background:var(--theme)' : ''}" src="${address(file)}">`;
  });
  const ground = name.startsWith('promotions/') ? ';background:#fff' : '';
  return `<figure><div style="${size}${ground}">${layers.join('')}</div><figcaption>${name.split('/').pop()}</figcaption></figure>`;
}

function page({ground, words, theme}, dark) {
  const areas = new Set(Object.keys(allPictures).map(areaOf));
  const sections = [...areas].map(area => {
    // In the area "quick-links", names ending in "_D" appear on the dark sheet alone and the
    // others on the light one alone.
    const shown = Object.entries(allPictures).filter(
      ([name]) => areaOf(name) === area && (area !== 'quick-links' || name.endsWith('_D') === dark),
    );
    return `<h2>${area}</h2><section>${shown.map(([name, picture]) => cell(name, picture)).join('')}</section>`;
  });
  // A glyph's code is 0xe900 plus its row in iconTable, as in fonts.mjs: row 10 is e90a. After
  // rows are moved, the font must be written again or the captions no longer match.
  const glyphs = iconTable.map(
    ([name], number) =>
      `<figure><b>&#x${(0xe900 + number).toString(16)};</b><figcaption>${number} ${name}</figcaption></figure>`,
  );
  return `<!doctype html><meta charset="utf-8"><style>
@font-face{font-family:icomoon;src:url('${address('fonts/icomoon.ttf')}')}
@font-face{font-family:text;src:url('${address('fonts/DMSans-Regular.ttf')}')}
body{--theme:${theme};margin:16px;background:${ground};color:${words};font:9px text}
section{display:flex;flex-wrap:wrap;gap:12px 10px;align-items:end}
figure{margin:0;text-align:center;min-width:44px}
div{display:grid;margin:auto}div>*{grid-area:1/1;position:relative}
b{font:normal 24px icomoon}h2{font-size:13px;margin:18px 0 8px}
</style><h2>icomoon</h2><section>${glyphs.join('')}</section>${sections.join('')}`;
}

// The pictures and fonts must have been written before this runs. A tinted picture without its
// file makes the read throw.
mkdirSync(target, {recursive: true});
const browser = await chromium.launch({executablePath: findBrowser(), args: ['--no-sandbox']});
try {
  const tab = await browser.newPage({viewport: {width: 1400, height: 800}});
  for (const [name, look] of Object.entries(looks)) {
    const file = path.join(target, `${name}.html`);
    // The page is saved and opened from disk because its images and fonts have file addresses,
    // which a page without such an address may not load.
    writeFileSync(file, page(look, name === 'dark'));
    await tab.goto(pathToFileURL(file).href);
    await tab.screenshot({path: path.join(target, `${name}.png`), fullPage: true});
    console.log(path.join(target, `${name}.png`));
  }
} finally {
  await browser.close();
}
