/*
 * Counts what happened around a booth and decides who may see it. figuresOf starts from a session
 * token and allHits from a call, but both let through only administrators and the booth's own
 * staff before countFigures does the counting. A booth is known by type and id together, as a
 * sponsor and an exhibitor may share a number.
 */
import {boothOf} from '../domain/booths';
import {type Call} from '../http/Call';
import {type Services} from '../http/services';
import {type AnyRow, type Database} from '../tables/Table';
import {type World} from '../World';

interface Figures {
  views: number;
  messages: number;
  bookmarked: number;
  email: number;
}

/** How often people came to a booth's page, wrote to its staff, kept it and mailed it. */
function countFigures(db: Database, type: string, id: number): Figures {
  const staff = db.appuser.filter(person => (type === 'sponsor' ? person.sponsoridfk : person.exhibitoridfk) === id);
  const ids = new Set(staff.map(person => person.appuserid));
  const hits = db.analytics.filter(
    row => row.associatedid === id && `${row.screen} ${row.type}`.toLowerCase().includes(type),
  );
  // Each hit is either a view or a mail: ten hits, three of them with "email" in their type, give
  // 7 views and 3 mails. Messages are those that the staff received, not those they sent.
  return {
    views: hits.filter(row => !row.type.includes('email')).length,
    messages: db.chat.filter(row => ids.has(row.receiverid)).length,
    bookmarked: db.bookmarks.filter(row => row.type === type && row.typeid === id).length,
    email: hits.filter(row => row.type.includes('email')).length,
  };
}

/** The figures for the statistics page, with the session of the booth's staff or of an administrator. */
export function figuresOf(world: World, token: string, type: string, id: number): Figures | undefined {
  const session = token ? world.sessions.living(token) : undefined;
  const person = world.db.appuser.get(session?.appuserid);
  const booth = boothOf(person);
  // Without the right to see them the result is undefined, which the calling code has to handle;
  // allHits refuses instead.
  return person?.isadmin || (booth?.type === type && booth.id === id) ? countFigures(world.db, type, id) : undefined;
}

function allHits(call: Call): AnyRow {
  // Anything but "sponsorallhits" is taken as an exhibitor.
  const type = call.query.type === 'sponsorallhits' ? 'sponsor' : 'exhibitor';
  const booth = boothOf(call.caller);
  const id = call.number('id');
  if (!call.isAdmin && !(booth?.type === type && booth.id === id)) call.refuse();
  return {success: true, resource: [], result: countFigures(call.db, type, id)};
}

export const figureServices: Services = {'POST analytics': allHits};
