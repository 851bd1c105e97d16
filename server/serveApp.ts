import {runInThisContext} from 'node:vm';

import {createServer} from './createServer';
import {defaultSettings, type Settings} from './settings';

const BASE = 'http://127.0.0.1/';

/** Node can't read the forms of a page. */
async function formForNode(form: FormData): Promise<FormData> {
  const copy = runInThisContext('new FormData()') as FormData;
  for (const [name, value] of form as unknown as Iterable<[string, File | string]>) {
    if (typeof value === 'string') copy.append(name, value);
    else copy.append(name, new File([await value.arrayBuffer()], value.name, {type: value.type}));
  }
  return copy;
}

/** Runs a demo server in the process of a test of the app, in the place of the network. */
export function serveApp(settings: Partial<Settings> = {}) {
  // The page in which these tests run hides what the server needs of Node.
  Object.assign(globalThis, runInThisContext('({Request, Response, ReadableStream, TransformStream, File})'));
  const server = createServer({...defaultSettings, apiKey: 'test-key', attendees: 12, ...settings});

  async function fetch(address: string, {method, headers, body}: RequestInit = {}) {
    const sent: Record<string, string> = {};
    new Headers(headers).forEach((value, name) => (sent[name] = value));
    const content = body instanceof FormData ? await formForNode(body) : body;
    const reply = await server.fetch(new Request(address, {method, headers: sent, body: content}));
    // Downloads become files of the page.
    return Object.assign(reply, {blob: async () => new Blob([await reply.arrayBuffer()])});
  }
  Object.assign(globalThis, {fetch});

  return {
    apiKey: 'test-key',
    urls: {api: `${BASE}api/`, apiD: `${BASE}api/`, file: `${BASE}store/`},
    /** Calls one of the tools for developers. */
    async dev(tool: string, body?: object, headers?: Record<string, string>): Promise<unknown> {
      const request = body && {method: 'POST', headers, body: JSON.stringify(body)};
      return (await server.request(`${BASE}dev/${tool}`, request)).json();
    },
  };
}
