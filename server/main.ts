/*
 * Reads the settings from the environment, then starts the server with them.
 */
import {serve} from '@hono/node-server';

import {createServer} from './createServer';
import {readSettings, type Settings} from './settings';

function settingsOrExit(): Settings {
  try {
    return readSettings(process.env);
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
    // Bad settings end the process here, so the code below can count on having them.
    process.exit(1);
  }
}

const settings = settingsOrExit();
const server = serve({fetch: createServer(settings).fetch, port: settings.port, hostname: settings.host}, ({port}) => {
  console.log(`The demo server listens on http://${settings.host}:${port}/`);
});
// A port that is already taken arrives here as an event, not as an exception from serve.
server.on('error', error => {
  console.error(`The demo server cannot listen on port ${settings.port}: ${error.message}`);
  process.exit(1);
});
