import {readFileSync} from 'node:fs';
import {dirname, join} from 'node:path';

/** The fonts of the badges, the app's own, by the name that the kiosk forms for them. */
const fonts: Record<string, string> = {
  'dm_sans-normal': '400Regular/DMSans_400Regular.ttf',
  'dm_sans-bold': '700Bold/DMSans_700Bold.ttf',
};

export const fontFiles = Object.values(fonts).map(file => join(fontFolder(), file));

function fontFolder(): string {
  return dirname(require.resolve('@expo-google-fonts/dm-sans/package.json'));
}

/** Paths of the font files: native badges load them as they are, PDF badges as base64 text. */
export function badgeFonts(eventid: number): {data: string[]; meta: string[]} {
  const names = Object.keys(fonts).map(name => `morvella/${eventid}/files/${name}`);
  return {data: names.map(name => `${name}.ttf`), meta: names.map(name => `${name}.txt`)};
}

export function readFont(path: string): Uint8Array | undefined {
  const [, name = '', form] = /^morvella\/\d+\/files\/([\w-]+)\.(ttf|txt)$/.exec(path) ?? [];
  const file = Object.hasOwn(fonts, name) ? fonts[name] : undefined;
  if (!file) return undefined;
  const bytes = readFileSync(join(fontFolder(), file));
  return form === 'txt' ? Buffer.from(bytes.toString('base64')) : bytes;
}
