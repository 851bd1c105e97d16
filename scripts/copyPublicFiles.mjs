/*
 * Copies the WebAssembly files listed below from their installed packages into `public/wasm`,
 * replacing older copies.
 */
import {copyFileSync, mkdirSync} from 'node:fs';
import {createRequire} from 'node:module';
import path from 'node:path';

/**
 * ES modules have no `require` of their own; its `resolve` finds a package wherever it is
 * installed.
 */
const require = createRequire(import.meta.url);
const root = path.join(import.meta.dirname, '..');

/** Files of packages that the browser build asks for at run time. */
const files = {
  'sql-wasm-browser.wasm': 'sql.js/dist/sql-wasm-browser.wasm',
  'zxing_reader.wasm': 'zxing-wasm/reader/zxing_reader.wasm',
};

export function copyPublicFiles() {
  const folder = path.join(root, 'public/wasm');
  mkdirSync(folder, {recursive: true});
  for (const [name, source] of Object.entries(files)) copyFileSync(require.resolve(source), path.join(folder, name));
}

// Copies at once only when started directly; an importer such as `dev.mjs` calls the function
// itself.
if (process.argv[1] === import.meta.filename) copyPublicFiles();
