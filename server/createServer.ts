/*
 * Builds the demo server as one Hono app around a single World, which the API, the store, the
 * developer tools and the demo pages share. A request first passes the general middleware and then
 * reaches the routes in the order they are added.
 */
import {Hono} from 'hono';
import {bodyLimit} from 'hono/body-limit';
import {compress} from 'hono/compress';
import {cors} from 'hono/cors';

import {store} from './files/store';
import {devTools} from './http/devTools';
import {Faults} from './http/faults';
import {readCall} from './http/readCall';
import {Refusal} from './http/Refusal';
import {errorReply, jsonReply, unknownReply} from './http/replies';
import {type Services} from './http/services';
import {browserApp} from './pages/browserApp';
import {demoPages} from './pages/demoPages';
import {allServices} from './services/allServices';
import {sendDuePushes} from './services/pushes';
import {type Settings} from './settings';
import {World} from './World';

const MEGABYTE = 1024 * 1024;

/** The scripted services and table calls under /api/. */
function api(world: World, services: Services): Hono {
  const routes = new Hono({strict: false});
  for (const [name, entry] of Object.entries(services)) {
    // A bare function stands for a service that needs a session; others name their access
    // themselves.
    const service = typeof entry === 'function' ? {run: entry, access: 'session' as const} : entry;
    // A key holds method and path: "GET things" answers GET /api/things.
    const [method = '', path = ''] = name.split(' ');
    routes.on(method, `/${path}`, async c => {
      // Pushes that are due go out with each service call, before the service runs and can read
      // them.
      sendDuePushes(world.db);
      const answer = await service.run(await readCall(c, world, service.access));
      return answer instanceof Response ? answer : jsonReply(c, answer);
    });
  }
  return routes;
}

/** The demo server: the back end for one demo event, the browser app and the demo page. */
export function createServer(settings: Settings): Hono {
  const world = new World(settings);
  const faults = new Faults();
  const server = new Hono({strict: false});
  // Browsers hide the Date header from scripts of another origin unless it is exposed.
  if (settings.allowOrigin) server.use(cors({origin: settings.allowOrigin, exposeHeaders: ['Date']}));
  server.use(faults.middleware);
  server.use(bodyLimit({maxSize: 100 * MEGABYTE, onError: c => errorReply(c, new Refusal('This file is too large.'))}));
  server.onError((error, c) => errorReply(c, error));
  server.notFound(unknownReply);
  server.use('/api/*', compress());
  server.route('/api', api(world, allServices));
  server.route('/store', store(world));
  server.route('/dev', devTools(world, faults));
  // Two sets share the root, and where both match a path the earlier one answers.
  server.route('/', demoPages(world));
  server.route('/', browserApp(settings));
  return server;
}
