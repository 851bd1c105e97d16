/*
 * Runs NetworkAPI from the call down to a mocked `fetch`, so that addresses, headers, the reading
 * of replies and the reporting of failures are tested together. A test sets the reply with
 * `answer`, makes a call, then looks at what `sent` finds in the mock, at the value that came
 * back, or at the listeners and crash records. The mocks, the server addresses and the user access
 * are shared, so the hook before each test sets them anew. Whether the last request got lost is
 * kept inside the sending module and carries over from one test to the next.
 */
import {EVENT_CONSTANTS, SERVER_URLS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {endStay, inStay} from '@/core/stay';
import {recordedReports} from '@/platform/crashReports.web';
import {files} from '@/platform/files';
import {NetworkAPI} from './NetworkAPI';
import {kHttpMethod, kRequestType} from './requestTypes';
import {serverNow} from './serverTime';

const {GET, POST} = kHttpMethod;
const {INSIGHTS, TABLE, VERIFYTOKEN} = kRequestType;
const kJson = {'Content-Type': 'application/json'};

const fetched = jest.fn<Promise<Response>, [string, RequestInit]>();
const hud = jest.fn();
const exceptions = jest.fn();
const renewals = jest.fn();

/**
 * Stays in force for later fetches until the next `answer` or a reset. An Error as `text` breaks
 * the transfer inside the body: status and headers arrive, then `text()` rejects.
 */
function answer(status: number, text: string | Error, headers: Record<string, string> = kJson) {
  const read = async () => {
    if (text instanceof Error) throw text;
    return text;
  };
  fetched.mockResolvedValue({status, headers: new Headers(headers), text: read} as unknown as Response);
}
const sent = () => {
  const [url, {method, body, headers}] = fetched.mock.lastCall!;
  return {url, method, body, headers: headers as Headers};
};

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  Object.assign(globalThis, {fetch: fetched});
  // Three different hosts, so that the address alone shows which base was chosen.
  Object.assign(SERVER_URLS, {api: 'https://api.test/', apiD: 'https://up.test/', file: 'https://files.test/'});
  Object.assign(NetworkAPI.userAccess, {isConnected: true, sessionToken: 'secret', toggleHud: hud});
  EVENT_CONSTANTS.eventid = 7;
  recordedReports.length = 0;
  // A reset also drops the reply that was set, so the default answer has to be set after it.
  [fetched, hud, exceptions, renewals].forEach(mock => mock.mockReset());
  Events.listen(EventNames.ExceptionError, 'test', exceptions);
  Events.listen(EventNames.RefreshToken, 'test', renewals);
  answer(200, '{}');
});

describe('a request', () => {
  // In the third row the null `x` is dropped but 0 stays, as only null and undefined count as
  // missing: "y=0&" and "z=a%20b&" are joined, and the last "&" remains.
  it.each([
    ['names without a value', {session: null, user: ' '}, {}, 'insights/_table/session/user'],
    ['the id 0', {exhibitors: 0}, {}, 'insights/_table/exhibitors/0'],
    ['its query without what is missing', {a: ''}, {x: null, y: 0, z: 'a b'}, 'insights/_table/a?y=0&z=a%20b&'],
    ['no "?" without a query', {a: ''}, {x: undefined}, 'insights/_table/a'],
  ])('has %s in its address', async (_case, path, params, expected) => {
    await NetworkAPI.request(GET, INSIGHTS, path, params);
    expect(sent()).toMatchObject({url: `https://api.test/${expected}`, method: 'GET', body: undefined});
  });

  it('carries the session and the current event, whatever the caller says', async () => {
    // The body spreads the caller's parameters first and adds `eventid` last, so 7 replaces the 1.
    await NetworkAPI.request(POST, TABLE, {notes: null}, {eventid: 1, note: 'x'});
    expect(JSON.parse(String(sent().body))).toEqual({eventid: 7, note: 'x'});
    await NetworkAPI.rawAPICall('https://files.test/x', GET, undefined, 'none', {
      eventid: '1',
      'Cache-Control': 'no-store',
    });
    // The caller's headers are set before `eventid`, hence '7' and not '1', while 'no-store' is
    // kept. `x-lang` comes from the extra headers of the constants.
    const {headers} = sent();
    expect(
      ['eventid', 'cache-control', 'x-lang', 'x-dreamfactory-session-token'].map(name => headers.get(name)),
    ).toEqual([...['7', 'no-store', 'en', 'secret']]);
  });

  it('sends files as a form to the upload address and leaves its type to the transport', async () => {
    // The form is built from the stored file, so the file has to exist before the request.
    await files.makeFolder('/x');
    await files.writeText('/x/photo', 'pixels');
    const photo = {type: 'image/jpeg', uri: 'file:///x/photo'};
    await NetworkAPI.requestAsFormData(POST, kRequestType.FILES, {morvella: 7}, {a: 1}, {files: [photo]});
    const {url, body, headers} = sent();
    // Only the transport knows the boundary between the form's fields, so a Content-Type set here
    // would leave the form unreadable.
    expect([url, headers.get('Content-Type')]).toEqual(['https://up.test/files/morvella/7', null]);
    const form = body as FormData;
    // No filename was passed, so it is made from the end of the type: 'image/jpeg' gives
    // 'media.jpeg'.
    expect([[...form.keys()], (form.get('files') as File).name]).toEqual([['a', 'files'], 'media.jpeg']);
    const missing = {files: [{...photo, uri: 'file:///x/none'}]};
    // The form is built inside the `try` of the exchange, so a file that can't be read gives a
    // record with `error` and not a rejection.
    expect(await NetworkAPI.requestAsFormData(POST, TABLE, {}, {}, missing)).toHaveProperty('error');
  });
});

describe('an answer after the user has left the event', () => {
  const photo = {type: 'image/jpeg', uri: 'file:///x/photo'};

  it.each<[string, () => Promise<unknown>, boolean]>([
    ['never comes to a request', () => NetworkAPI.request(), false],
    ['never comes to an upload', () => NetworkAPI.requestAsFormData(POST, TABLE, {}, {}, {files: [photo]}), false],
    ['never comes to a download', () => NetworkAPI.downloadFile('morvella/7/late.png'), false],
    ['never says that something failed', () => inStay(Promise.reject(new Error())), false],
    [
      'comes to a request that outlives the stay',
      () => NetworkAPI.request(GET, INSIGHTS, {}, {}, 'none', {outlivesStay: true}),
      true,
    ],
  ])('%s', async (_case, ask, expected) => {
    const heard = jest.fn();
    // `heard` takes both outcomes, so a rejection would be counted as well. The call must start
    // before `endStay`, since it belongs to the stay in which it was made.
    void ask().then(heard, heard);
    endStay();
    await new Promise(resolve => setTimeout(resolve, 50));
    expect(heard).toHaveBeenCalledTimes(expected ? 1 : 0);
    // A call made after `endStay` belongs to the next stay and settles again, which adds one to
    // either count.
    await ask().then(heard, heard);
    expect(heard).toHaveBeenCalledTimes(expected ? 2 : 1);
  });
});

describe('a reply', () => {
  // Only this header makes a 404 an empty list; a 404 without it is reported as a failure.
  const empty = {'Content-Length': '0'};
  const html = {'Content-Type': 'text/html'};
  // The type is compared as a whole, so this one doesn't count as JSON. A 200 is parsed all the
  // same, and so is a 503, because any status above 500 is.
  const charset = {'Content-Type': 'application/json; charset=utf-8'};
  const cut = {message: 'The reply is not readable as JSON'};

  // The last member says whether the failure is reported. 401, 403, 409 and 429 with JSON or no
  // body are returned as records, not thrown, so they go unreported. A 403 with '<p>' is neither,
  // so it is thrown with the page as its `error`.
  it.each<[string, [number, string | Error, Record<string, string>?], unknown, isReported?: true]>([
    ['a record', [200, '{"resource":null}'], {resource: null}],
    ['the columns of its rows', [200, '{"resource":[{"id":"7"}]}'], {resource: [{id: 7}]}],
    ['JSON with a charset', [200, '[1]', charset], [1]],
    ['nothing, status 204', [204, ''], {}],
    ['nothing', [200, '', html], []],
    ['null', [200, 'null'], {}],
    ['an empty 404', [404, '', empty], []],
    ['an empty 401', [401, '', empty], {error: {code: 401}}],
    ['a 403 with its record', [403, '{"error":{"code":403}}'], {error: {code: 403}}],
    ['an empty 409', [409, ''], {error: {code: 409}}],
    ['a 401 without "error"', [401, '{"message":"Who?"}'], {error: {code: 401, message: 'Who?'}}],
    ['a 429 with an empty "error"', [429, '{"error":null}'], {error: {code: 429}}],
    ['an empty 503', [503, '', empty], {error: {code: 503}}, true],
    ['a 503 without "error"', [503, '{"message":"Busy"}', charset], {error: {message: 'Busy'}}, true],
    ['a 404 page', [404, '<p>', html], {error: {code: 404}}, true],
    ['a refusal', [400, '{"error":{"code":9}}'], {error: {code: 9}}, true],
    ['a refusal without "error"', [500, '{"reason":"x"}'], {error: {reason: 'x'}}, true],
    ['a refusal without a word', [500, ''], {error: {code: 500}}, true],
    ['a refusal as a text', [500, 'Down', html], {error: 'Down'}, true],
    ['a page in place of JSON', [200, '<p>', html], {error: '<p>'}, true],
    ['the page of a firewall', [403, '<p>', html], {error: '<p>'}, true],
    ['JSON that was cut', [200, '{"name":"Ana'], {error: expect.objectContaining(cut)}, true],
    ['a body whose transfer broke', [200, new TypeError('terminated')], {error: 'no_internet'}],
  ])('reads %s', async (_case, [status, text, headers], expected, isReported = undefined) => {
    answer(status, text, headers);
    expect(await NetworkAPI.request()).toEqual(expected);
    expect([exceptions.mock.calls.length, recordedReports.length]).toEqual(isReported ? [1, 1] : [0, 0]);
    // The indicator is switched off in a `finally`, so the pair is complete for failures too.
    expect(hud.mock.calls).toEqual([
      [true, 'nav'],
      [false, 'nav'],
    ]);
  });

  it.each<[string, [number, string | Error, Record<string, string>?], number]>([
    ['one that broke off', [200, new TypeError('terminated')], 1],
    ['the sign-in page of a network', [200, '<p>', html], 1],
    ['that of an overloaded gateway', [503, ''], 1],
    ['a refusal', [500, ''], 0],
  ])('after %s has screens ask again when that can help', async (_case, [status, text, headers], expected) => {
    const comesAgain = jest.fn();
    const stop = Events.subscribe(EventNames.AnswersComeAgain, 'test', comesAgain);
    // A broken transfer and a foreign reply mark the way as cut. Status 500 is the back end's own
    // answer, as only those above 500 are foreign, so it leaves the way open and the count at 0.
    answer(status, text, headers);
    await NetworkAPI.request();
    answer(200, '{}');
    await NetworkAPI.request();
    // The event marks the change from cut to open, so a second good reply must not raise it again.
    await NetworkAPI.request();
    expect(comesAgain).toHaveBeenCalledTimes(expected);
    stop();
  });

  it('is "no_internet" without a network, and a cancelled request is not', async () => {
    fetched.mockRejectedValue(new TypeError('Failed to fetch'));
    expect(await NetworkAPI.request()).toEqual({error: 'no_internet'});
    NetworkAPI.userAccess.isConnected = false;
    // Forgets the calls but keeps the rejection, so the check below sees only the request made
    // while disconnected.
    fetched.mockClear();
    expect(await NetworkAPI.request(GET, INSIGHTS, {}, {}, 'full')).toEqual({error: 'no_internet'});
    expect(fetched).not.toHaveBeenCalled();
    expect(hud).toHaveBeenLastCalledWith(false, 'nav');

    NetworkAPI.userAccess.isConnected = true;
    const cancel = new AbortController();
    cancel.abort();
    // The mock still rejects with the TypeError, but an aborted signal is looked at first: the
    // thrown error itself comes back, and nothing is reported.
    const reply = await NetworkAPI.request(GET, INSIGHTS, {}, {}, 'none', {signal: cancel.signal});
    expect(reply).not.toEqual({error: 'no_internet'});
    expect(reply).toHaveProperty('error');
    expect([exceptions.mock.calls.length, recordedReports.length]).toEqual([0, 0]);
  });

  it.each<[string, () => Promise<unknown>, number]>([
    ['the usual time', () => NetworkAPI.request(POST, TABLE, {notes: null}, {}, 'full'), 30_000],
    ['its own time', () => NetworkAPI.request(POST, TABLE, {notes: null}, {}, 'full', {limitMs: 5000}), 5000],
    ['the time of an upload', () => NetworkAPI.requestAsFormData(POST, TABLE, {}, {}, {}, 'full'), 600_000],
  ])('is "no_internet" when none comes in %s', async (_case, call, milliseconds) => {
    // Has to come before the call, or its time limit would run on the real clock.
    jest.useFakeTimers();
    fetched.mockImplementation(
      (_url, {signal}) => new Promise((_resolve, reject) => signal?.addEventListener('abort', reject)),
    );
    const reply = call();
    // The async form lets the request get past its awaited body and reach `fetch` before the limit
    // aborts it.
    await jest.advanceTimersByTimeAsync(milliseconds);
    expect(await reply).toEqual({error: 'no_internet'});
    expect(hud).toHaveBeenLastCalledWith(false, 'nav');
    jest.useRealTimers();
  });

  // An undefined key falls back to 'resource', which a list doesn't have, while null asks for no
  // member. Only the 401 asks for a new session.
  it.each<[string, unknown, string | null | undefined, boolean, renewals?: number]>([
    ['rows', {resource: null}, undefined, true],
    ['a record without the wished member', {path: 'x'}, 'resource', false],
    ['a list, when no member is wished', [], null, true],
    ['a list', [], undefined, false],
    ['a text', 'no_internet', null, false],
    ['nothing', undefined, null, false],
    ['an error', {error: 'no_internet', resource: []}, undefined, false],
    ['an ended session', {error: {code: 401}}, null, false, 1],
  ])('tests %s', (_case, reply, key, expected, times = 0) => {
    expect(NetworkAPI.isValidResponse(reply, key)).toBe(expected);
    expect(renewals.mock.calls).toEqual(Array(times).fill([true]));
  });

  it('sets the clock by which the app asks for changes', async () => {
    // A Date header has whole seconds only, so the comparison below leaves a margin of two.
    answer(200, '{}', {...kJson, Date: new Date(Date.now() + 3600_000).toUTCString()});
    await NetworkAPI.request();
    expect(Math.abs(serverNow() - Date.now() - 3600_000)).toBeLessThan(2000);
  });
});

it('keeps secrets and what people typed out of crash records', async () => {
  // The passcode stands in a JSON text inside another one, where backslashes precede its quotes.
  answer(400, '{"error":{"message":"{\\"passcode\\":\\"4829\\"}","token":"t0k"}}');
  await NetworkAPI.request(POST, VERIFYTOKEN, {}, {token: 'lt_55', passcode: '4829'});
  // The 400 is still in force, so this request leaves the second record, the one that shows its
  // address.
  await NetworkAPI.request(GET, INSIGHTS, {users: null}, {filter: "(email='ana@x')", session_token: 'abc', limit: 2});
  const [, {message}] = recordedReports;
  expect(message).toContain("filter=(email%3D'***')&session_token=***&limit=2");
  expect(JSON.stringify(recordedReports)).not.toMatch(/4829|t0k|lt_55|ana|abc/);
});
