import {copyFile, mkdir} from 'node:fs/promises';
import {createRequire} from 'node:module';
import path from 'node:path';

const require = createRequire(import.meta.url);
const root = path.join(import.meta.dirname, '..');

/** Files of packages that the browser build asks for at run time. */
const files = {
  'sql-wasm-browser.wasm': 'sql.js/dist/sql-wasm-browser.wasm',
  'zxing_reader.wasm': 'zxing-wasm/reader/zxing_reader.wasm',
};

export async function copyPublicFiles() {
  const folder = path.join(root, 'public/wasm');
  await mkdir(folder, {recursive: true});
  for (const [name, source] of Object.entries(files)) await copyFile(require.resolve(source), path.join(folder, name));
}

if (process.argv[1] === import.meta.filename) await copyPublicFiles();
