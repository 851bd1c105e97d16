/*
 * Serves everything the measurements need from one local address: the built bench pages, quick
 * replies for their API calls, and the demo server with the app. The large directory reply and the
 * portrait are made once and reused, so that the server's own work weighs little in the times. The
 * bench routes are registered first, and whatever they don't answer falls through to the demo
 * server mounted at the root.
 */
import {readFileSync} from 'node:fs';
import {type AddressInfo} from 'node:net';
import {serve} from '@hono/node-server';
import {Hono} from 'hono';

import {look} from '../scripts/lib/project.mjs';
import {drawPicture} from '../server/art/drawPicture';
import {createServer} from '../server/createServer';
import {fileOf} from '../server/pages/serveFolder';
import {defaultSettings} from '../server/settings';
import {kioskPage} from './kioskPages';

const DIRECTORY = 10_000;
export const PASSCODE = '246810';

/**
 * The reply is kept as finished text, so a request costs no building or serialising of 10,000
 * people.
 */
function directoryReply(): string {
  const people = Array.from({length: DIRECTORY}, (_, index) => ({
    appuserid: index + 1,
    username: `Person ${index}`,
    firstname: 'Person',
    lastname: String(index),
    jobtitle: 'Boat builder',
    institution: `Yard ${index % 700}`,
    profileurl: `morvella/2417/images/appusers/${index}.png`,
    email: `person${index}@demo.test`,
    usercategory: '301',
    isnetworking: 1,
    isinvisible: 0,
    updatedon: '2030-05-12 08:00:00',
  }));
  return JSON.stringify({resource: people});
}

/** Starts the demo server with the measured pages beside the app, all under one address, which it resolves to. */
export async function startMeasuredServer(): Promise<string> {
  const server = new Hono();
  const directory = directoryReply();
  server.get('/bench/:page/', async c => {
    const folder = `build/bench/${c.req.param('page')}`;
    // Placed right after the opening head tag, so the build values are set before any script
    // further down reads them.
    const keys = `<script>window.__BUILD__={API_URL:'/bench/api/',FILE_URL:'/bench/files/',API_KEY:'bench'}</script>`;
    return c.html(readFileSync(`${folder}/index.html`, 'utf8').replace('<head>', `<head>${keys}`));
  });
  server.get('/bench/api/get_common/users', c => c.body(directory, 200, {'Content-Type': 'application/json'}));
  server.get('/bench/api/insights/_table/appuser', c => {
    const {offset, count} = c.req.query();
    // Before each badge the kiosk asks whether its owner may still come.
    if (!offset) return c.json({resource: [{appuserid: 1}]});
    // The session token doubles as the size of the event: with "5000" and offset 4000 the page
    // holds the last 1000 people. Without that header the count of the query is used. The first
    // page must send offset 0 outright, as a missing one gets the short reply above.
    const wanted = Number(c.req.header('X-DreamFactory-Session-Token') ?? count);
    return c.body(kioskPage(Number(offset), wanted), 200, {'Content-Type': 'application/json'});
  });
  // The promise is shared, so every picture request awaits the same single drawing, whatever its
  // path.
  const portrait = drawPicture('morvella/2417/images/appusers/ana.png', 320);
  server.get('/bench/files/*', async c => c.body(new Uint8Array(await portrait), 200, {'Content-Type': 'image/png'}));
  // Both bench builds use these same paths, so their folders are tried in turn before the app's
  // own files.
  server.on('GET', ['/_expo/*', '/assets/*', '/wasm/*'], async (c, next) => {
    for (const name of ['pages', 'emptyPage']) {
      const file = await fileOf(`build/bench/${name}`, c.req.path);
      if (file) return file;
    }
    return next();
  });
  const settings = {apiKey: 'bench', appDir: 'build/web', build: look, attendees: 5000, passcode: PASSCODE};
  // The later spread wins over the defaults.
  server.route('/', createServer({...defaultSettings, ...settings}));

  // Port 0 lets the system pick a free one, which can be read only once the server listens.
  const listening = serve({fetch: server.fetch, port: 0, hostname: '127.0.0.1'});
  await new Promise(resolve => listening.once('listening', resolve));
  return `http://127.0.0.1:${(listening.address() as AddressInfo).port}`;
}
