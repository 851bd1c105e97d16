import {logGamification} from '@/state/gamification/logGamification';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal, type SentRequest} from '@/state/testing/fakeBackEnd';

export type OperationRow = [
  name: string,
  run: () => Promise<unknown>,
  /** The first request besides uploads, as in "GET insights/_table/chat". */
  request: string,
  /** Part of the body, or of the query of a reading request. `resource` must be the same throughout. */
  sent: object,
  /** An empty record where any reply without an error counts as a success. */
  reply: Record<string, unknown>,
  result: unknown,
  failure: unknown,
  /** The interactions that it reports to the event's game. */
  logged?: string[],
];

export const refusal = new Refusal(500, {error: {code: 500, message: 'no'}});

/** Uploads answer with a path that tells the file, everything else with `reply`. */
export const withUploads = (reply: unknown) => (request: SentRequest) =>
  request.path.startsWith('files/') ? {path: `morvella/new.${request.path.split('.').pop()}`} : reply;

const logged = () => jest.mocked(logGamification).mock.calls.map(([type]) => type);

/** By one of these members an operation tells a good reply from others. */
const EXPECTED_MEMBERS = ['resource', 'success', 'data', 'result', 'response', 'formjson', 'appuserid'];

function badReplies(good: Record<string, unknown>, result: unknown): unknown[] {
  const member = Object.keys(good).find(name => EXPECTED_MEMBERS.includes(name));
  if (!member) return [refusal];
  // Without a look into the reply its form does not matter.
  const isRead = result !== true && JSON.stringify(result) !== JSON.stringify(good);
  return isRead ? [refusal, {}, {[member]: null}] : [refusal, {}];
}

/** Tests each operation's request, what it makes of the reply, and that a bad one changes nothing. */
export function testOperations(table: OperationRow[]): void {
  it.each(table)('%s', async (_name, run, request, sent, reply, result, _failure, reports = []) => {
    const requests = fakeBackEnd(withUploads(reply));
    expect(await run()).toEqual(result);
    const made = requests.find(({path}) => !path.startsWith('files/'));
    expect(`${made?.method} ${made?.path}`).toBe(request);
    const content = made?.method === 'GET' ? made.query : made?.body;
    expect(content).toMatchObject(sent);
    if ('resource' in sent) expect(content?.resource).toEqual(sent.resource);
    expect(logged()).toEqual(reports);
  });

  it.each(table)('%s: a bad answer gives the failure value and changes nothing', async (...row) => {
    const [, run, , , reply, result, failure] = row;
    const before = store.getState();
    for (const answer of badReplies(reply, result)) {
      fakeBackEnd(withUploads(answer));
      expect(await run()).toEqual(failure);
    }
    expect(store.getState()).toEqual(before);
    expect(logged()).toEqual([]);
  });
}
