/*
 * Gives tests a configured server and a way to act as a guest or as a signed-in account. `signIn`
 * posts the fixed passcode through a client without a session, takes the session token from the
 * reply and builds a second client that sends it with each call. A client keeps nothing but its
 * token and event id, so several can work on one server side by side.
 */
import {createServer} from './createServer';
import {defaultSettings, type Settings} from './settings';

type Body = Record<string, unknown>;

interface Reply {
  status: number;
  type: string | null;
  body: unknown;
}

export interface Client {
  call(method: string, path: string, body?: Body): Promise<Reply>;
}

/** A demo server in this process, and clients that speak to it as the app does. */
export function startTestServer(settings: Partial<Settings> = {}) {
  // The settings of a test are spread last and win. Another apiKey or passcode would no longer
  // match what the clients below send.
  const server = createServer({...defaultSettings, apiKey: 'test-key', passcode: '123456', attendees: 12, ...settings});

  function client(session = '', eventid = 2417): Client {
    return {
      async call(method, path, body) {
        const reply = await server.request(`http://localhost/${path}`, {
          method,
          headers: {
            'X-DreamFactory-Api-Key': 'test-key',
            'X-APP-INSTANCE-ID': `android.${session.slice(0, 6) || 'guest'}`,
            'Content-Type': 'application/json',
            eventid: String(eventid),
            ...(session && {'X-DreamFactory-Session-Token': session}),
          },
          body: method === 'GET' ? undefined : JSON.stringify({eventid, ...body}),
        });
        return {status: reply.status, type: reply.headers.get('content-type'), body: await reply.json()};
      },
    };
  }

  /** Signs in one of the demo accounts, with the mailed passcode. */
  async function signIn(name: string, eventid = 2417): Promise<Client> {
    const email = `${name}@demo.test`;
    const {body} = await client('', eventid).call('POST', 'api/magicemail', {email, source: 'peer', apcode: '123456'});
    const {token} = body as {token: {session_token: string}};
    return client(token.session_token, eventid);
  }

  return {server, guest: client(), client, signIn};
}
