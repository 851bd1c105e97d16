export type SentRequest = {
  method: string;
  /** What follows the base address, without the query. */
  path: string;
  query: Record<string, string>;
  body: Record<string, unknown>;
};

/** An answer with a status of its own. */
export class Refusal {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {}
}

export const refusal = new Refusal(500, {error: {code: 500, message: 'no'}});

type Sending = {method: string; body?: string | FormData; signal?: AbortSignal};

/** A request that was given up ends, whatever the answer does. */
const givenUp = (signal: AbortSignal | undefined) =>
  new Promise<never>((_resolve, reject) => {
    signal?.addEventListener('abort', () => reject(new Error('The request was given up')));
  });

/**
 * Puts a back end of the test's own in place of the network. It gets each request and gives the reply's body, a
 * promise of it, or a `Refusal`; the list it returns holds what was sent.
 */
export function fakeBackEnd(answer: (request: SentRequest) => unknown = () => ({resource: []})): SentRequest[] {
  const sent: SentRequest[] = [];
  // The app logs every refusal.
  jest.spyOn(console, 'warn').mockImplementation();
  globalThis.fetch = (async (address: string, {method, body = '{}', signal}: Sending) => {
    const {pathname, searchParams} = new URL(address, 'http://back.end/');
    const path = pathname.slice(1);
    const fields =
      typeof body === 'string' ? JSON.parse(body) : Object.fromEntries(body as unknown as Iterable<[string, unknown]>);
    const request = {method, path, query: Object.fromEntries(searchParams), body: fields};
    sent.push(request);
    const reply = await Promise.race([answer(request), givenUp(signal)]);
    const refusal = reply instanceof Refusal ? reply : undefined;
    return {
      status: refusal?.status ?? 200,
      headers: new Headers({'Content-Type': 'application/json'}),
      text: async () => JSON.stringify(refusal ? refusal.body : reply),
    };
  }) as unknown as typeof fetch;
  return sent;
}

/** Uploads answer with a path that tells the file, everything else with `reply`. */
export const withUploads = (reply: unknown) => (request: SentRequest) =>
  request.path.startsWith('files/') ? {path: `morvella/new.${request.path.split('.').pop()}`} : reply;
