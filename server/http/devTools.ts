/*
 * Lets programs on the same machine steer a running demo server: reset it, read its outbox, change
 * rows, end sessions and order faults. A middleware checks where a request comes from before a
 * route runs. The routes then act directly on the shared world and on the faults object, whose own
 * middleware applies what was ordered here to later requests.
 */
import {getConnInfo} from '@hono/node-server/conninfo';
import {type Context, Hono} from 'hono';

import {addMessages} from '../seed/addMessages';
import {type Database, type Table} from '../tables/Table';
import {timeText} from '../times';
import {type World} from '../World';
import {type Fault, type Faults} from './faults';
import {Refusal} from './Refusal';
import {jsonReply} from './replies';

/**
 * The last form is an IPv4 address as a socket that listens on IPv6 reports it.
 */
const loopback = /^(127\.|::1$|::ffff:127\.)/;
const localName = /^(localhost|127\.\d+\.\d+\.\d+|\[::1\])$/;

/** Only for programs on this machine and its own pages: no other web page may reach in through the browser. */
function isLocal(c: Context, allowOrigin: string | undefined): boolean {
  // A test that calls the server in its own process has no connection.
  const address = c.env && 'incoming' in c.env ? (getConnInfo(c).remote.address ?? '') : '127.0.0.1';
  const {hostname, origin} = new URL(c.req.url);
  // The undefined entry lets requests without an Origin header through, as command line tools send
  // them.
  const isOwnPage = [undefined, origin, allowOrigin].includes(c.req.header('origin'));
  return loopback.test(address) && localName.test(hostname) && isOwnPage;
}

/** Helpers for those who develop and test the app on one machine. */
export function devTools(world: World, faults: Faults): Hono {
  const tools = new Hono();
  const done = (c: Context) => jsonReply(c, {success: 1});
  // A missing or unreadable body counts as an empty record, so "/touch" works without one.
  const record = async (c: Context) => (await c.req.json().catch(() => ({}))) as Record<string, unknown>;

  // This must stay above the routes, because Hono runs handlers in the order of their
  // registration.
  tools.use(async (c, next) => {
    if (!isLocal(c, world.settings.allowOrigin)) throw new Refusal('not found', 404);
    await next();
  });
  tools.get('/outbox', c => jsonReply(c, world.outbox));
  tools.post('/reset', c => {
    world.reset();
    // Faults live outside the world, so its reset would leave them waiting.
    faults.clear();
    return done(c);
  });
  tools.post('/touch', async c => {
    const {eventid = 2417} = await record(c);
    const settings = world.db.eventsettings.find(row => row.eventid === Number(eventid));
    if (!settings) throw new Refusal('not found', 404);
    world.db.eventsettings.change(settings, {cachedon: timeText()});
    return done(c);
  });
  tools.post('/expire', c => {
    // Without the header, this ends the sessions of everybody. They can still be renewed.
    world.sessions.expire(c.req.header('X-DreamFactory-Session-Token'));
    return done(c);
  });
  // What organisers do elsewhere: a row with the id of a stored one changes it, and one with the id alone removes it.
  tools.post('/row', async c => {
    // The table's name is taken out, so that the count of values below sees columns alone.
    const {table, ...values} = await record(c);
    const rows = world.db[table as keyof Database] as Table | undefined;
    if (!rows) throw new Refusal('not found', 404);
    const stored = rows.get(Number(values[rows.key]));
    if (!stored) rows.insert({eventid: 2417, ...values});
    else if (Object.keys(values).length > 1) rows.change(stored, values);
    else {
      rows.delete(stored);
      // Otherwise tokens of the removed person would stay in the session map.
      if (table === 'appuser') world.sessions.endOf(Number(values.appuserid));
    }
    return done(c);
  });
  tools.get('/row', c => {
    const {table, id} = c.req.query();
    const rows = world.db[table as keyof Database] as Table | undefined;
    return jsonReply(c, rows?.get(Number(id)) ?? {});
  });
  tools.post('/messages', c => {
    addMessages(world.db);
    return done(c);
  });
  tools.post('/fault', async c => {
    const {match, method, status, delay, cut, times} = await record(c);
    // An empty text is refused because it is part of every request and would match them all.
    if (typeof match !== 'string' || !match) throw new Refusal('"match" must be a part of "METHOD /path"');
    // An absent value stays undefined, which lets Faults.add set its default of one request.
    const number = (value: unknown) => (value === undefined ? undefined : Number(value));
    const fault: Fault = {
      match,
      method: typeof method === 'string' ? method : undefined,
      status: number(status),
      delay: number(delay),
      cut: cut === true,
      times: number(times),
    };
    // The range is negated as a whole so that NaN, from a status such as "abc", is refused too.
    if (fault.status !== undefined && !(fault.status >= 400 && fault.status < 600)) {
      throw new Refusal('"status" must be an error status');
    }
    faults.add(fault);
    return done(c);
  });
  return tools;
}
