/*
 * Carries the app's web requests to the machine and holds blobs in a map that the networking, blob
 * and file reader modules share. `sendRequest` turns the app's body into an `HttpRequest`, and the
 * outcome comes back as events that bear the request's id. A reply wanted as a blob stays in the
 * map and only its id is told; the file reader later finds the bytes by that id, until `release`
 * drops them.
 */
import {emit} from './events';
import {host} from './host';
import {type HttpRequest} from './host.types';
import {type Members} from './strict';

interface BlobPart {
  type: 'string' | 'blob';
  data: string | {blobId: string};
}

interface FormPart {
  fieldName?: string;
  headers: [string, string][];
  string?: string;
  uri?: string;
}

interface Body {
  string?: string;
  blob?: {blobId: string};
  formData?: FormPart[];
}

const blobs = new Map<string, Uint8Array>();

const bytesOf = (text: string) => new TextEncoder().encode(text);

/**
 * Makes one character of each byte, with codes 0 to 255. This is not decoded text but the form
 * that `btoa` and `escape` need.
 */
function textOf(bytes: Uint8Array): string {
  let text = '';
  // The whole list at once would be too many arguments.
  for (let place = 0; place < bytes.length; place += 10_000) {
    // `subarray` stops at the end of the list: 25,000 bytes take three rounds, the last with
    // 5,000.
    text += String.fromCharCode(...bytes.subarray(place, place + 10_000));
  }
  return text;
}

const base64Of = (bytes: Uint8Array) => btoa(textOf(bytes));
/**
 * `escape` writes the bytes as percent codes and `decodeURIComponent` reads those as UTF-8: C3 A9
 * becomes "%C3%A9" and then "é". Bytes that are not valid UTF-8 make it throw.
 */
const plainTextOf = (bytes: Uint8Array) => decodeURIComponent(escape(textOf(bytes)));

function join(parts: Uint8Array[]): Uint8Array {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  // The running value is the place of the next part: parts of 3 and 2 bytes land at 0 and 3 in a
  // list of 5.
  parts.reduce((place, part) => (whole.set(part, place), place + part.length), 0);
  return whole;
}

/** A part that names a file sends what lies there; the system opens it by its address. */
function formPart({fieldName, headers, string, uri}: FormPart) {
  const disposition = headers.find(([name]) => name.toLowerCase() === 'content-disposition')?.[1] ?? '';
  const name = fieldName ?? /name="([^"]+)"/.exec(disposition)?.[1] ?? '';
  if (uri === undefined) return {name, text: string};
  const path = /^file:\/\/(\/.*)/.exec(uri)?.[1];
  if (!path) host.report(`A form names the file "${uri}", which is no address of a file`);
  return {
    name,
    path: path && decodeURIComponent(path),
    filename: /filename="([^"]+)"/.exec(disposition)?.[1],
    type: headers.find(([header]) => header.toLowerCase() === 'content-type')?.[1],
  };
}

const requestOf = (method: string, url: string, headers: [string, string][], body: Body): HttpRequest => ({
  method,
  url,
  headers,
  text: body.string ?? (body.blob && plainTextOf(blobs.get(body.blob.blobId) ?? new Uint8Array())),
  form: body.formData?.map(formPart),
});

export const networking: Members = {
  addListener() {},
  removeListeners() {},
  sendRequest(
    method: string,
    url: string,
    id: number,
    headers: [string, string][],
    data: Body,
    responseType: string,
    _isPiecewise: boolean,
    timeout: number,
  ) {
    // The request's id is also its abort signal, so this timer and `abortRequest` stop it in the
    // same way. A timeout of 0 sets no limit.
    const timer = timeout > 0 ? setTimeout(() => host.abort(id), timeout) : undefined;
    // Both handlers sit in one `then`, so an error thrown while a reply is being told goes to the
    // report at the end and isn't told to the app as a failed request.
    host
      .request(requestOf(method, url, headers, data), id)
      .then(
        reply => {
          emit('didReceiveNetworkResponse', [id, reply.status, reply.headers, url]);
          if (responseType === 'blob') {
            const blobId = host.uuid();
            blobs.set(blobId, reply.body);
            emit('didReceiveNetworkData', [id, {blobId, offset: 0, size: reply.body.length}]);
          } else {
            emit('didReceiveNetworkData', [
              id,
              responseType === 'base64' ? base64Of(reply.body) : plainTextOf(reply.body),
            ]);
          }
          // Completion comes after the response and its data; null means that there was no error.
          emit('didCompleteNetworkResponse', [id, null, false]);
        },
        error => emit('didCompleteNetworkResponse', [id, String((error as Error).message), false]),
      )
      .finally(() => clearTimeout(timer))
      .catch(error => host.report(`An answer could not be taken: ${String(error)}`));
  },
  abortRequest: (id: number) => host.abort(id),
  clearCookies: (done: (isCleared: boolean) => void) => done(true),
};

export const blobModule: Members = {
  getConstants: () => ({BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'com.morvella.events.blobs'}),
  addNetworkingHandler() {},
  createFromParts(parts: BlobPart[], id: string) {
    const pieces = parts.map(({data}) =>
      typeof data === 'string' ? bytesOf(data) : (blobs.get(data.blobId) ?? new Uint8Array()),
    );
    blobs.set(id, join(pieces));
  },
  release: (id: string) => void blobs.delete(id),
};

interface BlobData {
  blobId: string;
  offset: number;
  size: number;
  type?: string;
}

function pieceOf({blobId, offset, size}: BlobData): Uint8Array {
  const whole = blobs.get(blobId);
  if (!whole) throw new Error('The specified blob is invalid');
  // This is a view into the stored bytes, not a copy: offset 2 and size 3 give the bytes at 2, 3
  // and 4.
  return whole.subarray(offset, offset + size);
}

export const fileReaderModule: Members = {
  readAsText: (blob: BlobData) => plainTextOf(pieceOf(blob)),
  readAsDataURL: (blob: BlobData) =>
    `data:${blob.type || 'application/octet-stream'};base64,${base64Of(pieceOf(blob))}`,
};
