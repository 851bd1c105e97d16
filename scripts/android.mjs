/*
 * Starts the demo server, then builds the Android app and runs it against that server. The SDK and
 * adb are checked first, so a missing tool ends the run before packages are installed. One port
 * ties the later steps together: the server gets it, adb forwards it and the app's keys are made
 * from it.
 */
import {spawnSync} from 'node:child_process';
import {existsSync} from 'node:fs';
import {join} from 'node:path';

import {demoServerKeys} from './lib/demoServerKeys.mjs';
import {installPackages, main, root, startServer, Stop} from './lib/project.mjs';

await main(async () => {
  const port = Number(process.env.PORT ?? 8090);
  const sdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT;
  if (!sdk) throw new Stop('Install the Android SDK and set ANDROID_HOME to its folder, then try again.');
  const adb = join(sdk, 'platform-tools', process.platform === 'win32' ? 'adb.exe' : 'adb');
  if (!existsSync(adb)) throw new Stop(`The SDK in ${sdk} lacks its platform-tools (adb).`);
  installPackages();
  await startServer({port});
  // The phone or emulator then reaches the demo server under its own "localhost".
  const reverse = spawnSync(adb, ['reverse', `tcp:${port}`, `tcp:${port}`], {stdio: 'inherit'});
  // A command that could not start has the status null, which counts as a failure here too.
  if (reverse.status !== 0) throw new Stop('No phone or emulator answers; connect one and allow USB debugging.');
  const build = spawnSync('npx', ['expo', 'run:android'], {
    cwd: root,
    env: {...process.env, ...demoServerKeys(port)},
    stdio: 'inherit',
  });
  if (build.status !== 0) throw new Stop('The Android app could not be built; the reason stands above.');
  console.log('The app runs on the phone. Ctrl+C ends the demo server.');
});
