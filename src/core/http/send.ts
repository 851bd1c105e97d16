import {
  API_ERROR_CODES,
  EVENT_CONSTANTS,
  IS_DEV,
  NETWORK_EXTRA_HEADERS,
  SERVER_URLS,
} from '@/core/constants/appConstants';
import {devLog} from '@/core/devLog';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type ApiErrorRecord, type ApiFailure, type ApiResponseRecord, type HudMode} from '@/core/records/apiRecords';
import {inStay} from '@/core/stay';
import {crashReports} from '@/platform/crashReports';
import {readReply, ReplyFailure, TransportFailure} from './readReply';
import {type HttpMethod} from './requestTypes';
import {addressWithoutSecrets, jsonWithoutSecrets} from './secrets';
import {noteServerTime} from './serverTime';
import {userAccess} from './userAccess';

type RequestBody = string | FormData | undefined;

interface SentRequest {
  url: string;
  method: HttpMethod;
  /** Works out the body once the busy indicator is on. */
  body: () => Promise<RequestBody>;
  hud: HudMode;
  headers?: Record<string, string>;
  signal?: AbortSignal;
  outlivesStay?: boolean;
}

function headersOf(body: RequestBody, own: Record<string, string>): Headers {
  const headers = new Headers(NETWORK_EXTRA_HEADERS);
  headers.set('Accept', 'application/json');
  headers.set('Content-Type', 'application/json');
  if (userAccess.sessionToken) headers.set('X-DreamFactory-Session-Token', userAccess.sessionToken);
  Object.entries(own).forEach(([name, value]) => headers.set(name, value));
  headers.set('eventid', String(EVENT_CONSTANTS.eventid));
  // The transport names a form's type itself, together with the text that parts its fields.
  if (typeof body === 'object') headers.delete('Content-Type');
  return headers;
}

function logRequest(method: HttpMethod, url: string, body: RequestBody): void {
  if (!IS_DEV) return;
  const content = typeof body === 'string' ? jsonWithoutSecrets(body) : body && 'a form';
  devLog(method, addressWithoutSecrets(url), content, new Date().toISOString());
}

function logReply(url: string, {status, headers}: Response): void {
  if (!IS_DEV) return;
  const named = ['Content-Type', 'server', 'Date'].map(name => headers.get(name));
  devLog(addressWithoutSecrets(url), status, ...named, new Date().toISOString());
}

/** Tells the app and the crash records about a failure, unless the network is missing or the caller cancelled. */
function failureOf(thrown: unknown, url: string, signal: AbortSignal | undefined): ApiFailure {
  if (signal?.aborted) return thrown as ApiFailure;
  if (thrown instanceof TransportFailure) return API_ERROR_CODES.NO_INTERNET;
  const failure = thrown instanceof ReplyFailure ? thrown.failure : thrown;
  Events.trigger(EventNames.ExceptionError, failure);
  const res = failure instanceof Error ? failure.message : failure;
  const report = JSON.stringify({url: addressWithoutSecrets(url), res});
  crashReports.record('500 Response From API', jsonWithoutSecrets(report));
  return failure as ApiFailure;
}

type Reply<Body> = Promise<ApiResponseRecord<Body> | ApiErrorRecord>;

/** Whether the last request got lost on its way to the back end. */
let isCut = false;

function noteWay(isOpen: boolean): void {
  const isOpenAgain = isCut && isOpen;
  isCut = !isOpen;
  if (isOpenAgain) Events.trigger(EventNames.AnswersComeAgain);
}

/** Always resolves, and switches the busy indicator off whatever came. */
async function exchange<Body>(request: SentRequest): Reply<Body> {
  const {url, method, hud, headers = {}, signal} = request;
  if (hud !== 'none') userAccess.toggleHud?.(true, hud);
  try {
    if (!userAccess.isConnected) throw new TransportFailure();
    const body = await request.body();
    logRequest(method, url, body);
    const reply = await fetch(url, {method, body, signal, headers: headersOf(body, headers)}).catch(error => {
      throw new TransportFailure(String(error));
    });
    logReply(url, reply);
    if (url.startsWith(SERVER_URLS.api)) noteServerTime(reply.headers.get('Date'));
    const answer = (await readReply(reply)) as Body;
    noteWay(true);
    return answer;
  } catch (error) {
    noteWay(!(error instanceof TransportFailure || (error instanceof ReplyFailure && error.isForeign)));
    return {error: failureOf(error, url, signal)};
  } finally {
    if (hud !== 'none') userAccess.toggleHud?.(false, 'nav');
  }
}

/**
 * The one place that sends. An answer that comes after the user has left the event never reaches the next line of whoever
 * waits for it, unless the request outlives the stay.
 */
export function send<Body>(request: SentRequest): Reply<Body> {
  const reply = exchange<Body>(request);
  return request.outlivesStay ? reply : inStay(reply);
}
