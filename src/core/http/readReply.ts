import {isHavingContent} from '@/core/common/text';
import {type ApiErrorRecord} from '@/core/records/apiRecords';
import {readColumns} from '@/core/records/columns';

/** A failure that was answered: `failure` is the answer's own value. */
export class ReplyFailure extends Error {
  constructor(
    readonly failure: unknown,
    /** What stands before the back end has answered in its place, such as the sign-in page of a hotel's network. */
    readonly isForeign = false,
  ) {
    super('The back end refused the request');
  }
}

/** The connection broke, before the status or inside the body. */
export class TransportFailure extends Error {}

const kJson = 'application/json';

function parsed(text: string): {json: unknown} | undefined {
  try {
    return {json: JSON.parse(text)};
  } catch {
    return undefined;
  }
}

/** The `error` of a refused request is never empty, so that no caller takes it for a success. */
function refusal(text: string, isJson: boolean, status: number): unknown {
  const body = isJson ? parsed(text)?.json : undefined;
  const named = body && typeof body === 'object' && 'error' in body ? body.error : undefined;
  return (body === undefined ? [text] : [named, body]).find(isHavingContent) ?? {code: status};
}

/** A refusal that names no `error` would pass for a success. */
function refusalRecord(json: unknown, status: number): ApiErrorRecord {
  const body = (json ?? {}) as Partial<ApiErrorRecord> & {message?: unknown};
  if (isHavingContent(body.error)) return body as ApiErrorRecord;
  const {message} = body;
  return {error: {code: status, ...(typeof message === 'string' && {message})}};
}

/** Turns a reply into its value, or throws. */
export async function readReply(reply: Response): Promise<unknown> {
  const {status} = reply;
  if (status === 204) return {};

  const text = await reply.text().catch(error => {
    throw new TransportFailure(String(error));
  });
  const isJson = reply.headers.get('Content-Type') === kJson;
  // From 501 on it is not the back end itself that answers.
  const isForeign = status > 500;
  if (status === 400 || status >= 500) throw new ReplyFailure(refusal(text, isJson || isForeign, status), isForeign);

  const isEmpty = reply.headers.get('Content-Length') === '0';
  if (status === 404 && !isEmpty) throw new ReplyFailure({code: 404});
  const body = parsed(text);
  // A firewall's page says nothing about the session: 401 and 403 would throw everybody out whom it takes for an attack.
  if (status > 400 && status !== 404 && (body || !text)) return refusalRecord(body?.json, status);
  if (isEmpty || !text) return [];

  // A cut record may hold people's data, which must not end up in a crash record.
  if (!body) throw new ReplyFailure(isJson ? new Error('The reply is not readable as JSON') : text, !isJson);
  return readColumns(body.json ?? {});
}
