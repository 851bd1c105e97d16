import {API_ERROR_CODES, EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type ApiErrorRecord, type ApiFailure, type ApiResponseRecord, type HudMode} from '@/core/records/apiRecords';
import {type Declared} from '@/core/records/columns';
import {appendFile} from '@/platform/formFile';
import {type EndpointOptions, getEndpointWithParams, getEndpointWithPath} from './endpoints';
import {type HttpMethod, kHttpMethod, kRequestType, type RequestType} from './requestTypes';
import {send} from './send';
import * as serverFiles from './serverFiles';
import {timeLimit} from './timeLimit';
import {userAccess} from './userAccess';

export interface RequestOptions extends EndpointOptions {
  /** Takes the place of the usual time limit. */
  limitMs?: number;
  /** Cancels the request, which then has no time limit. */
  signal?: AbortSignal;
  /** The answer counts even when the user has left the event meanwhile: the caller then looks after what it does with it. */
  outlivesStay?: boolean;
}

/**
 * An answer that never comes must not keep a button or a list waiting for good. Behind the full-screen indicator the
 * user can do nothing else, so there the wait is shorter.
 */
const TIME_LIMITS_MS: Record<HudMode, number> = {full: 30_000, nav: 60_000, none: 60_000};

/** Enough for a film on a slow network. */
const UPLOAD_LIMIT_MS = 10 * 60_000;

/** Files of a multipart request, by the name of their form field. */
export type UploadFiles = Record<string, {type: string; uri: string; filename?: string}[]>;

type Reply<Body> = Promise<ApiResponseRecord<Body> | ApiErrorRecord>;

/** A request that gets no answer in time ends like one without a network. */
async function withinTime<Body>(milliseconds: number, call: (limit: AbortSignal) => Reply<Body>): Reply<Body> {
  const limit = timeLimit(milliseconds);
  const reply = await call(limit);
  return limit.aborted ? {error: API_ERROR_CODES.NO_INTERNET} : reply;
}

async function formOf(fields: object, files: UploadFiles): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    if (value !== null && value !== undefined) form.append(name, String(value));
  }
  for (const [field, list] of Object.entries(files)) {
    for (const {type, uri, filename = `media.${type.split('/').pop()}`} of list) {
      await appendFile(form, field, {uri, type, filename});
    }
  }
  return form;
}

/**
 * The one way to the platform's back end. A call never rejects: it resolves to the reply's body, or to a record with
 * `error`. Ask `isValidResponse` which of the two came. Neither comes once the user has left the event.
 */
export class NetworkAPI {
  static readonly userAccess = userAccess;

  /** Whether the reply is a success that holds the member `key`; null asks for no member. */
  static isValidResponse<Reply>(
    reply: Reply,
    key: string | null = 'resource',
  ): reply is Exclude<Reply, ApiErrorRecord | string | null | undefined> {
    if (!reply || typeof reply !== 'object') return false;
    const {error} = reply as {error?: {code?: unknown} | null};
    const code = error?.code;
    if (code === API_ERROR_CODES.ACCESS_TOKEN_EXPIRED || code === API_ERROR_CODES.NEED_AUTHENTICATION) {
      Events.trigger(EventNames.RefreshToken, true);
    }
    if (error !== undefined && error !== null) return false;
    return !key || key in reply;
  }

  static getErrorFromResponse(reply: unknown): ApiFailure | undefined {
    const {error, errors} = (reply ?? {}) as {error?: ApiFailure | null; errors?: {message?: string}[]};
    return error ?? errors?.[0]?.message;
  }

  static readonly getEndpointWithPath = getEndpointWithPath;
  static readonly getEndpointWithParams = getEndpointWithParams;

  static readonly getFilePath = serverFiles.getFilePath;
  static readonly getVideoPath = serverFiles.getVideoPath;
  static readonly getVideoThumbPath = serverFiles.getVideoThumbPath;
  static readonly getImagePath = serverFiles.getImagePath;
  static readonly getImageSizeRatio = serverFiles.getImageSizeRatio;
  static readonly copyLocalFileToDocument = serverFiles.copyLocalFileToDocument;
  static readonly isFileDownloaded = serverFiles.isFileDownloaded;
  static readonly downloadFile = serverFiles.downloadFile;
  static readonly getEncFilePath = serverFiles.getEncFilePath;
  static readonly generatePKPassFilePath = serverFiles.generatePKPassFilePath;

  static request<Body extends Declared<Body> = Record<string, unknown>>(
    method: HttpMethod = kHttpMethod.GET,
    type: RequestType = kRequestType.INSIGHTS,
    path: object = {},
    params: object = {},
    hud: HudMode = 'nav',
    {signal, limitMs = TIME_LIMITS_MS[hud], outlivesStay, ...base}: RequestOptions = {},
  ): Reply<Body> {
    const address = getEndpointWithPath(type, path, base);
    const isRead = method === kHttpMethod.GET;
    const url = isRead ? getEndpointWithParams(address, params) : address;
    const body = isRead ? undefined : JSON.stringify({...params, eventid: EVENT_CONSTANTS.eventid});
    const call = (end: AbortSignal): Reply<Body> =>
      send({url, method, body: async () => body, hud, signal: end, outlivesStay});
    return signal ? call(signal) : withinTime(limitMs, call);
  }

  /** Sends a form with files to the address for uploads. */
  static requestAsFormData<Body extends Declared<Body> = Record<string, unknown>>(
    method: HttpMethod = kHttpMethod.POST,
    type: RequestType = kRequestType.TABLE,
    path: object = {},
    fields: object = {},
    files: UploadFiles = {},
    hud: HudMode = 'nav',
    signal?: AbortSignal,
  ): Reply<Body> {
    const url = getEndpointWithPath(type, path, {apiD: true});
    if (method === kHttpMethod.GET) {
      return NetworkAPI.rawAPICall(getEndpointWithParams(url, fields), method, undefined, hud, {}, signal);
    }
    const call = (end: AbortSignal): Reply<Body> =>
      send({url, method, body: () => formOf(fields, files), hud, signal: end});
    return signal ? call(signal) : withinTime(UPLOAD_LIMIT_MS, call);
  }

  /** Sends one request exactly as passed. */
  static rawAPICall<Body extends Declared<Body> = Record<string, unknown>>(
    url: string,
    method: HttpMethod,
    body?: string | FormData,
    hud: HudMode = 'nav',
    headers: Record<string, string> = {},
    signal?: AbortSignal,
  ): Reply<Body> {
    return send({url, method, body: async () => body, hud, headers, signal});
  }
}
