import {type Context} from 'hono';

import {type AnyRow} from '../tables/Table';
import {type World} from '../World';
import {Call, SERVER} from './Call';
import {Refusal} from './Refusal';
import {type Service} from './services';

/** The address of this server as the caller wrote it. The URL parser lets no odd host through. */
export function baseOf(c: Context): string {
  return `${new URL(c.req.url).origin}/`;
}

async function readBody(c: Context): Promise<{body: AnyRow; form?: Record<string, unknown>}> {
  if (c.req.method === 'GET' || c.req.method === 'HEAD') return {body: {}};
  if (c.req.header('content-type')?.startsWith('multipart/')) {
    const form = await c.req.parseBody().catch(() => {
      throw new Refusal('The form cannot be read.');
    });
    return {body: {}, form};
  }
  const text = await c.req.text();
  if (!text) return {body: {}};
  try {
    const body: unknown = JSON.parse(text.replaceAll(baseOf(c), SERVER));
    if (body && typeof body === 'object' && !Array.isArray(body)) return {body: body as AnyRow};
  } catch {
    // Told below, as for JSON that is no record.
  }
  throw new Refusal('The request body must be a JSON record.');
}

/** Checks the key and the session of a request and gathers what the services need of it. */
export async function readCall(c: Context, world: World, access: Service['access']): Promise<Call> {
  const query = c.req.query();
  const key = c.req.header('X-DreamFactory-Api-Key') ?? query.api_key;
  if (key !== world.settings.apiKey) throw new Refusal('The API key is wrong.');
  const token = c.req.header('X-DreamFactory-Session-Token') ?? query.session_token ?? '';
  const session = token ? world.sessions.living(token) : undefined;
  if (token && !session && access !== 'signIn') throw new Refusal('session expired', 401);
  const {body, form} = await readBody(c);
  const named = [query.eventid, body.eventid, c.req.header('eventid')].map(Number).find(id => id > 0);
  const call = new Call(world, {
    method: c.req.method,
    eventid: named ?? session?.eventid ?? 0,
    session,
    token,
    base: baseOf(c),
    device: c.req.header('X-APP-INSTANCE-ID') ?? '',
    params: c.req.param(),
    query,
    body,
    form,
  });
  if (access === 'session' && !call.caller) throw new Refusal('session required', 403);
  return call;
}
