import {spawnSync} from 'node:child_process';
import {accessSync, constants} from 'node:fs';
import {delimiter, join} from 'node:path';

import {Stop} from './project.mjs';

// Without windows it needs a quarter less of the processor, and the journeys show none.
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

function onPath() {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      try {
        accessSync(join(folder, name), constants.X_OK);
        return join(folder, name);
      } catch {
        // Not in this folder under this name.
      }
    }
  }
  return undefined;
}

/** The path of a Chromium; on Debian, as root, it is installed when missing. */
export function findBrowser() {
  const found = process.env.CHROMIUM ?? onPath();
  if (found) return found;
  if (process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0) {
    console.log('Installing Chromium …');
    const install =
      'apt-get update -q && apt-get install -qy chromium-headless-shell fonts-noto-core fonts-noto-color-emoji';
    spawnSync('sh', ['-c', install], {stdio: ['ignore', 'ignore', 'inherit']});
    const installed = onPath();
    if (installed) return installed;
  }
  throw new Stop('The browser journeys need Chromium: install it, or name its path in the setting CHROMIUM.');
}
