/*
 * Checks the port, brings the packages and the web build up to date, then starts the server on
 * that build and prints its addresses.
 */
import {buildWebApp, checkPort, installPackages, main, startServer, Stop} from './lib/project.mjs';

await main(async () => {
  const port = Number(process.env.PORT ?? 8090);
  if (!Number.isInteger(port) || port < 1 || port > 65535) throw new Stop(`PORT is not a port: ${process.env.PORT}`);
  // Asked before the slow steps, so a taken port shows at once; `startServer` asks again after the
  // build.
  await checkPort(port, process.env.HOST ?? '127.0.0.1');
  installPackages();
  await buildWebApp();
  await startServer({port, host: process.env.HOST, env: {APP_DIR: 'build/web', PICTURE_DIR: 'build/pictures'}});
  console.log(`
  The app and its demo event:   http://localhost:${port}
  The app alone:                http://localhost:${port}/app/

  Sign in as    ana@demo.test    attendee
                sam@demo.test    speaker
                erin@demo.test   exhibitor staff
                adam@demo.test   administrator
  Passcodes appear in the outbox beside the phone, and below as "mail to …".

  Ctrl+C ends it.
`);
});
