import {createHash} from 'node:crypto';
import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {Hono} from 'hono';

import {baseOf} from '../http/readCall';
import {type Settings} from '../settings';
import {appAddresses} from './appAddresses.js';
import {scriptJson} from './scriptJson';
import {fileOf} from './serveFolder';

const logoFile = join(__dirname, '..', '..', 'src', 'assets', 'images', 'logo.webp');
const logoContent = readFileSync(logoFile);
const logo = `url(data:image/webp;base64,${logoContent.toString('base64')})`;
/** Where the exported app has it. */
const logoAddress = `/assets/src/assets/images/logo.${createHash('md5').update(logoContent).digest('hex')}.webp`;

/**
 * The browser fetches all values that the app has saved when it is first asked for one, and the app would stand still
 * for that long. It does so behind the first paint instead, while the app's code is on its way.
 */
const readAhead =
  "new PerformanceObserver(list=>{if(list.getEntriesByName('first-contentful-paint')[0])try{localStorage.length}catch{}})" +
  ".observe({type:'paint'})";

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
    // The app's splash then has the logo from its first frame on.
    const logoWish = `new Image().src='${logoAddress}'`;
    const script = `<script>window.__BUILD__=${scriptJson(keys)};${logoWish};${readAhead}</script>`;
    // What the phone's own start screen does: it shows the logo where the app's splash will draw it.
    const ground = settings.build.SPLASH_BG_COLOR;
    const style = ground ? `<style>body{background:${ground} ${logo} center/200px no-repeat}</style>` : '';
    // No page of another address may lay itself around the app and catch its taps.
    c.header('Content-Security-Policy', "frame-ancestors 'self'");
    return c.html((await page.text()).replace('<head>', () => `<head>${script}${style}`));
  });
  routes.get('*', async (c, next) => (await fileOf(folder, c.req.path)) ?? next());
  return routes;
}
