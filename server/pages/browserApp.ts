import {Hono} from 'hono';

import {baseOf} from '../http/readCall';
import {type Settings} from '../settings';
import {appAddresses} from './appAddresses.js';
import {scriptJson} from './scriptJson';
import {fileOf} from './serveFolder';

/** The exported browser app: its page under /app/, whatever follows there, and its files. */
export function browserApp(settings: Settings): Hono {
  const routes = new Hono();
  const folder = settings.appDir;
  if (!folder) return routes;

  routes.get('/app', (c, next) => (new URL(c.req.url).pathname === '/app' ? c.redirect('/app/') : next()));
  routes.get('/app/*', async (c, next) => {
    const page = await fileOf(folder, 'index.html');
    if (!page) return next();
    const keys = {...settings.build, API_KEY: settings.apiKey, ...appAddresses(baseOf(c))};
    const script = `<script>window.__BUILD__=${scriptJson(keys)}</script>`;
    // What the phone's own start screen does: the splash draws on the same colour.
    const ground = settings.build.SPLASH_BG_COLOR;
    const style = ground ? `<style>#root:empty{background:${ground}}</style>` : '';
    // No page of another address may lay itself around the app and catch its taps.
    c.header('Content-Security-Policy', "frame-ancestors 'self'");
    return c.html((await page.text()).replace('<head>', () => `<head>${script}${style}`));
  });
  routes.get('*', async (c, next) => (await fileOf(folder, c.req.path)) ?? next());
  return routes;
}
