/*
 * Checks the bundled assets against the code: each icon code must lie in a character range of the
 * icon font, and each picture must have a file with real content. The font is read byte by byte
 * from its own tables.
 */
import {readFileSync, statSync} from 'node:fs';
import path from 'node:path';

import {images} from '@/core/theme/images';
import {iconStringForText, SKIconType} from '@/core/theme/SKIconType';

const assets = path.join(__dirname, '../../assets');

/** The characters that a TrueType font draws, from its table of character ranges. */
function drawnCharacters(font: Buffer): Set<number> {
  // The table directory starts at byte 12 with 16 bytes per entry; an entry's offset field stands
  // 8 bytes in.
  const tables = Array.from({length: font.readUInt16BE(4)}, (_, index) => 12 + index * 16);
  const entry = tables.find(at => font.toString('latin1', at, at + 4) === 'cmap') ?? 0;
  const cmap = font.readUInt32BE(entry + 8);
  const subtables = Array.from(
    {length: font.readUInt16BE(cmap + 2)},
    (_, index) => cmap + font.readUInt32BE(cmap + 8 + index * 8),
  );
  // Format 4 lists its characters as segments, with all the last characters first and then, after
  // 2 bytes of padding, all the first ones.
  const ranges = subtables.find(at => font.readUInt16BE(at) === 4) ?? 0;
  const segments = font.readUInt16BE(ranges + 6) / 2;
  const drawn = new Set<number>();
  for (let segment = 0; segment < segments; segment++) {
    const last = font.readUInt16BE(ranges + 14 + segment * 2);
    const first = font.readUInt16BE(ranges + 16 + (segments + segment) * 2);
    // The closing segment ends at 0xffff, which is a terminator and no character.
    for (let character = first; character <= last && character < 0xffff; character++) drawn.add(character);
  }
  return drawn;
}

it('draws every icon', () => {
  const drawn = drawnCharacters(readFileSync(path.join(assets, 'fonts/icomoon.ttf')));
  const missing = Object.entries(SKIconType).filter(
    ([, code]) => !drawn.has(iconStringForText(code).codePointAt(0) ?? 0),
  );
  expect(missing).toEqual([]);
  // The set drops duplicates, so two icons sharing a code lower the count; adding an icon means
  // raising it.
  expect(new Set(Object.values(SKIconType)).size).toBe(121);
});

it('has a drawing for every picture', () => {
  // In tests a picture is a record that names its file.
  const files = JSON.stringify(images).match(/assets\/images\/[^"]+/g) ?? [];
  expect(files).toHaveLength(211);
  // A file that does not exist makes `statSync` throw, which fails the test as well.
  const blank = files.filter(file => statSync(path.join(assets, '..', file)).size < 100);
  expect(blank).toEqual([]);
});
