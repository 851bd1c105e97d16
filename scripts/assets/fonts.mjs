// Writes the app's fonts: the icon font from its outlines, the text faces from their packages.
import {copyFileSync, mkdirSync, writeFileSync} from 'node:fs';
import {createRequire} from 'node:module';
import path from 'node:path';

import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';

import {iconTable} from './iconTable.mjs';
import {outline} from './phosphor.mjs';

const require = createRequire(import.meta.url);
const target = path.join(import.meta.dirname, '../../src/assets/fonts');

const faces = {
  'DMSans-Regular': 'dm-sans/400Regular/DMSans_400Regular',
  'DMSans-Medium': 'dm-sans/500Medium/DMSans_500Medium',
  'DMSans-Bold': 'dm-sans/700Bold/DMSans_700Bold',
  'BebasNeue-Regular': 'bebas-neue/400Regular/BebasNeue_400Regular',
  'IBMPlexSansArabic-Regular': 'ibm-plex-sans-arabic/400Regular/IBMPlexSansArabic_400Regular',
  'IBMPlexSansArabic-Medium': 'ibm-plex-sans-arabic/500Medium/IBMPlexSansArabic_500Medium',
  'IBMPlexSansArabic-Bold': 'ibm-plex-sans-arabic/700Bold/IBMPlexSansArabic_700Bold',
};

// The box of a glyph is one em high and reaches an eighth below the baseline, which centres an icon
// on the capitals of a text beside it.
const grid = 256;
const em = 1024;
const descent = em / 8;

function iconFont() {
  const glyphs = iconTable.map(([name, icon, shift = [0, 0]], number) => {
    const d = svgpath(outline(icon))
      .translate(...shift)
      .scale(em / grid, -em / grid)
      .translate(0, em - descent)
      .round(1)
      .toString();
    return `<glyph glyph-name="${name}" unicode="&#x${(0xe900 + number).toString(16)};" horiz-adv-x="${em}" d="${d}"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="icomoon" horiz-adv-x="${em}">
<font-face font-family="icomoon" units-per-em="${em}" ascent="${em - descent}" descent="-${descent}"/>
<missing-glyph horiz-adv-x="${em}"/>
${glyphs.join('\n')}
</font></defs></svg>`;
}

mkdirSync(target, {recursive: true});
for (const [name, file] of Object.entries(faces)) {
  copyFileSync(require.resolve(`@expo-google-fonts/${file}.ttf`), path.join(target, `${name}.ttf`));
}
// A fixed date, so that the same outlines give the same file.
writeFileSync(path.join(target, 'icomoon.ttf'), svg2ttf(iconFont(), {ts: 0, version: '1.0'}).buffer);
