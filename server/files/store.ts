/*
 * Answers requests for stored files and for JSON previews of an event's content. The file route
 * takes any path, so the preview route is registered before it and gets its requests first. A file
 * request is turned into a path and perhaps a width, readStored finds or makes the bytes, and
 * fileReply sends them whole or in part under the type that typeOf allows.
 */
import {type Context, Hono} from 'hono';
import {getMimeType} from 'hono/utils/mime';

import {notFound} from '../http/Refusal';
import {jsonReply} from '../http/replies';
import {contentFile, languageFor} from '../services/contentFile';
import {type World} from '../World';
import {readStored} from './readStored';

/** Thumbnails of the demo pictures are drawn smaller, so that lists load fast. */
const thumbWidths: Record<string, number> = {thumb30: 320, thumb70: 720};

/** Types that a browser shows or plays; anything else is offered as a plain file. */
function typeOf(path: string): string {
  const type = getMimeType(path) ?? '';
  // SVG is left out because it can carry scripts that would run under this server's address.
  return /^(image\/(?!svg)|video\/|audio\/|font\/|application\/pdf|text\/plain)/.test(type)
    ? type
    : 'application/octet-stream';
}

/** A whole file or, as players ask for it, a part of one. */
function fileReply(c: Context, bytes: Uint8Array, type: string): Response {
  const headers: Record<string, string> = {
    'Content-Type': type,
    'Accept-Ranges': 'bytes',
    'Cache-Control': 'private, max-age=3600',
    'X-Content-Type-Options': 'nosniff',
  };
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(c.req.header('range') ?? '') ?? [];
  // A missing or unreadable range, several ranges at once, or a bare "bytes=-" gets the whole file
  // with status 200.
  if (from === undefined || to === undefined || !(from || to)) return new Response(new Uint8Array(bytes), {headers});
  // Without a start, the number counts from the end: "bytes=-500" of 2000 bytes begins at 1500.
  const first = from ? Number(from) : Math.max(0, bytes.length - Number(to));
  const last = from && to ? Math.min(Number(to), bytes.length - 1) : bytes.length - 1;
  // "bytes=2000-" of 2000 bytes gives first 2000 and last 1999, so nothing can be sent.
  if (first > last) return new Response(null, {status: 416, headers: {'Content-Range': `bytes */${bytes.length}`}});
  headers['Content-Range'] = `bytes ${first}-${last}/${bytes.length}`;
  return new Response(new Uint8Array(bytes.subarray(first, last + 1)), {status: 206, headers});
}

export function store(world: World): Hono {
  const routes = new Hono();
  routes.get('/preview/:name{[\\w-]+\\.json}', c => {
    const [, seocode, language] = /^(\w+?)(?:-(\w+))?\.json$/.exec(c.req.param('name')) ?? [];
    const event = world.db.event.find(row => row.seocode === seocode);
    const spoken = event && languageFor(event, language);
    if (!event || !spoken) throw notFound();
    return jsonReply(c, contentFile(world.db, event, spoken));
  });
  routes.get('/:path{.+}', async c => {
    const path = c.req.param('path');
    // "a/thumb30_b.jpg" reads "a/b.jpg" at width 320. An upload keeps its full size, since
    // readStored returns its bytes before it looks at the width.
    const [, folder = '', thumb = '', name = ''] = /^(.*\/)(thumb30|thumb70)_([^/]+)$/.exec(path) ?? [];
    const isEncrypted = path.endsWith('.enc');
    const file = isEncrypted
      ? undefined
      : thumb
        ? await readStored(world, folder + name, thumbWidths[thumb])
        : await readStored(world, path);
    if (!file) throw notFound();
    return fileReply(c, file, typeOf(path));
  });
  return routes;
}
