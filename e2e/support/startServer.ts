/*
 * Runs a demo server inside the test process and hands back its address with a way to stop it. The
 * wishes win over the settings for journeys, and these over the defaults. Port 0 lets the system
 * pick a free one, which can be read only once the server listens, so the promise waits for that.
 */
import {type AddressInfo} from 'node:net';
import {serve} from '@hono/node-server';

import {createServer} from '../../server/createServer';
import {defaultSettings, type Settings} from '../../server/settings';

export const PASSCODE = '123456';

/** A demo server of its own for one phone, on which nothing comes up by itself unless that is wished. */
export async function startServer(wishes: Partial<Settings>): Promise<{base: string; close(): Promise<void>}> {
  const settings = {
    ...defaultSettings,
    apiKey: 'journeys',
    passcode: PASSCODE,
    surprises: false,
    pictureDir: 'build/pictures',
    ...wishes,
  };
  const server = await new Promise<ReturnType<typeof serve>>(resolve => {
    const started = serve({fetch: createServer(settings).fetch, port: 0, hostname: settings.host}, () =>
      resolve(started),
    );
  });
  return {
    base: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise(resolve => {
        server.close(() => resolve());
        // `close` takes no new connections but waits for open ones, so a connection that is kept
        // alive would hold up its callback.
        if ('closeAllConnections' in server) server.closeAllConnections();
      }),
  };
}
