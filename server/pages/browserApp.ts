import {type Context, Hono} from 'hono';

import {baseOf} from '../http/readCall';
import {type Settings} from '../settings';
import {scriptJson} from './scriptJson';
import {fileOf} from './serveFolder';

/** The build keys of an app that runs on this server's own pages. */
function buildKeys(c: Context, settings: Settings): Record<string, string> {
  const base = baseOf(c);
  const page = (name: string, rest: string) => `${base}pages/${name}/###SEOCODE###/${rest}`;
  return {
    ...settings.build,
    API_KEY: settings.apiKey,
    API_URL: `${base}api/`,
    FILE_URL: `${base}store/`,
    DOMAIN: base,
    TERMS_URL: `${base}pages/terms`,
    PRIVACY_URL: `${base}pages/privacy`,
    TICKET_URL: page('ticket', ''),
    STATS_URL: page('stats', '###TYPE###/###EXHIBITORID###?t=###TOKEN###'),
    LIVEQA_REMOTE: page('liveqa', '###SESSIONID###'),
    POLL_REMOTE: page('poll', '###SESSIONID###'),
    ZOOM_MEETING: page('join', '###MEETID###?u=###USERID###&n=###NAME###&e=###EMAIL###&s=###SESSIONID###&l=###LINK###'),
  };
}

/** The exported browser app: its page under /app/, whatever follows there, and its files. */
export function browserApp(settings: Settings): Hono {
  const routes = new Hono();
  const folder = settings.appDir;
  if (!folder) return routes;

  routes.get('/app', (c, next) => (new URL(c.req.url).pathname === '/app' ? c.redirect('/app/') : next()));
  routes.get('/app/*', async (c, next) => {
    const page = await fileOf(folder, 'index.html');
    if (!page) return next();
    const script = `<script>window.__BUILD__=${scriptJson(buildKeys(c, settings))}</script>`;
    // No page of another address may lay itself around the app and catch its taps.
    c.header('Content-Security-Policy', "frame-ancestors 'self'");
    return c.html((await page.text()).replace('<head>', () => `<head>${script}`));
  });
  routes.get('*', async (c, next) => (await fileOf(folder, c.req.path)) ?? next());
  return routes;
}
