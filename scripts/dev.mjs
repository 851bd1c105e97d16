/*
 * Runs the demo server and Expo's web server together, on ports that `PORT` and `APP_PORT` can
 * change.
 */
import {spawn} from 'node:child_process';

import {copyPublicFiles} from './copyPublicFiles.mjs';
import {demoServerKeys} from './lib/demoServerKeys.mjs';
import {checkPort, installPackages, main, root, startServer} from './lib/project.mjs';

await main(async () => {
  const port = Number(process.env.PORT ?? 8090);
  const appPort = Number(process.env.APP_PORT ?? 8081);
  await checkPort(appPort);
  installPackages();
  copyPublicFiles();
  // The server must allow the very origin that Expo serves below, hence the shared `appPort`.
  await startServer({port, env: {ALLOW_ORIGIN: `http://localhost:${appPort}`}});
  const metro = spawn('npx', ['expo', 'start', '--web', '--port', String(appPort)], {
    cwd: root,
    env: {...process.env, ...demoServerKeys(port)},
    stdio: 'inherit',
  });
  // The code is null when a signal ended Expo, which counts as success.
  metro.on('exit', code => process.exit(code ?? 0));
});
