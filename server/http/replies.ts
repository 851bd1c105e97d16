import {type Context} from 'hono';

import {ColumnError} from '../tables/Table';
import {SERVER} from './Call';
import {baseOf} from './readCall';
import {Refusal} from './Refusal';

/** JSON under exactly this type: with a charset the app would not read the errors. */
export function jsonReply(c: Context, value: unknown, status = 200): Response {
  const text = JSON.stringify(value).replaceAll(SERVER, baseOf(c));
  return new Response(text, {status, headers: {'Content-Type': 'application/json'}});
}

/** Paths are logged without their queries, which may hold session tokens. */
function note(c: Context, text: string): void {
  console.log(`${c.req.method} ${new URL(c.req.url).pathname}: ${text}`);
}

export function errorReply(c: Context, error: unknown): Response {
  if (error instanceof Refusal || error instanceof ColumnError) {
    const code = error instanceof Refusal ? error.status : 400;
    return jsonReply(c, {error: {code, message: error.message}}, code);
  }
  note(c, error instanceof Error ? (error.stack ?? error.message) : 'failed');
  return jsonReply(c, {error: {code: 500, message: 'The server failed to answer.'}}, 500);
}

export function unknownReply(c: Context): Response {
  note(c, 'unknown request');
  return jsonReply(c, {error: {code: 404, message: 'not found'}}, 404);
}
