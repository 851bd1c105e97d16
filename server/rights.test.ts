/*
 * Checks over HTTP who may read and write what, with a table of single requests followed by longer
 * stories that need several steps. The server is started once for the whole file, and `as` hands
 * every test the client of the account it names, signing in on first use. The table looks at
 * nothing but the status; the later tests read the replies, because a request can succeed and
 * still have dropped or hidden something. Many requests write, so a new case should mind the rows
 * that others use.
 */
import {type Client, startTestServer} from './startTestServer';

/**
 * The name is appended as it is, so it may carry a row's id: `appuser/9151` addresses a single
 * row.
 */
const table = (name: string) => `api/morvella/_table/${name}`;
/**
 * Gives method, path and body in the order of both a case and `call`, to be spread into either.
 * `as const` keeps it a tuple of three; a plain array would not fit the typed rows below.
 */
const post = (name: string, resource: object) => ['POST', table(name), {resource: [resource]}] as const;

type Who = 'ana' | 'sam' | 'erin' | 'erik' | 'sara' | 'adam' | 'olga' | 'omar' | 'guest';

/** What each account may do. The expected status says it: 400 is a refusal, 403 asks for a session. */
const cases: [who: Who, status: number, method: string, path: string, body?: Record<string, unknown>][] = [
  // Own rows and other people's
  ['ana', 200, ...post('bookmarks', {appuserid: 9151, type: 'news', typeid: 3202})],
  ['ana', 200, ...post('bookmarks', {appuserid: 0, type: 'news', typeid: 3203})],
  ['ana', 400, ...post('bookmarks', {appuserid: 9152, type: 'news', typeid: 3202})],
  ['adam', 200, ...post('bookmarks', {appuserid: 9152, type: 'news', typeid: 3202})],
  ['guest', 403, ...post('bookmarks', {appuserid: 0, type: 'news', typeid: 3202})],
  ['sam', 404, 'PATCH', table('appuser_notes/5501'), {note: 'mine now'}],
  ['sam', 400, 'PATCH', table('appuser/9151'), {firstname: 'Anna'}],
  ['olga', 400, 'PATCH', table('appuser/9151'), {firstname: 'Anna'}],
  ['omar', 200, 'PATCH', table('appuser/9151'), {firstname: 'Ana'}],
  ['omar', 400, 'PATCH', table('appuser/9151'), {isnetworking: 0}],
  ['sam', 400, 'DELETE', table('socialfeed'), {ids: [4001]}],
  ['sam', 400, 'PATCH', table('socialfeed/4001'), {description: 'Mine'}],
  ['erin', 200, ...post('socialfeed', {description: 'Rope!', onbehalf: 'exhibitor', idbehalf: 1301})],
  ['ana', 400, ...post('socialfeed', {description: 'Rope!', onbehalf: 'exhibitor', idbehalf: 1301})],
  ['ana', 400, ...post('socialfeed', {description: 'From the host', onbehalf: 'host'})],
  // Administrators' tables
  ['ana', 400, 'PATCH', table('event'), {resource: [{eventid: 2417, announcement: 'Free soup'}]}],
  ['sam', 400, 'PATCH', table('event'), {resource: [{eventid: 2417, announcement: 'Free soup'}]}],
  ['sam', 200, 'PATCH', table('event'), {resource: [{eventid: 2417, isautopublish_qa: 0}]}],
  ['adam', 200, 'PATCH', table('event'), {resource: [{eventid: 2417, announcement: 'Free soup'}]}],
  ['ana', 400, ...post('notifications', {sentto: 9152, type: 'outreach'})],
  ['ana', 400, 'POST', 'api/send_admin_push', {title: 'Hello', sendmethod: 'now'}],
  ['ana', 404, 'GET', table('sessions')],
  // Booths and speakers
  ['erik', 200, 'PATCH', table('userscans/5701'), {response_lead: '[]'}],
  ['sara', 404, 'PATCH', table('userscans/5701'), {response_lead: '[]'}],
  ['erin', 200, 'PATCH', table('exhibitors/1301'), {about: 'Rope'}],
  ['sara', 400, 'PATCH', table('exhibitors/1301'), {about: 'Rope'}],
  ['sam', 200, 'PATCH', 'api/patch_common/session/2001', {title: 'Old wood'}],
  ['erin', 400, 'PATCH', 'api/patch_common/session/2001', {title: 'Old wood'}],
  ['erin', 400, 'PATCH', 'api/patch_common/live_qa/3505', {ispublished: 1}],
  ['sara', 400, 'POST', 'api/analytics?type=exhibitorsallhits', {id: 1301}],
  // Organisers without the administrator's flag
  ['olga', 200, 'GET', 'api/get_common/checkinSessions'],
  ['ana', 400, 'GET', 'api/get_common/checkinSessions'],
  ['olga', 200, 'POST', 'api/eventqr', {service: 'validateqr', sessionid: 2003, userid: 9211}],
  ['omar', 400, 'POST', 'api/eventqr', {service: 'validateqr', sessionid: 2003, userid: 9212}],
  ['ana', 400, 'POST', 'api/userqr?service=getUserDetails', {token: 'x', userid: 0}],
  // The private community 406, in which ana is not yet a member, on every way in
  ['ana', 404, 'GET', table('communitypost/4461')],
  ['ana', 400, ...post('communitypost', {communitycategoryidfk: 406, postedby: 9151, title: 'Hello'})],
  ['ana', 400, ...post('communitypostlike', {communitypostidfk: 4461, likedby: 9151})],
  ['ana', 400, ...post('communitypostcomment', {communitypostidfk: 4461, commentedby: 9151, comments: 'Hi'})],
  [
    'ana',
    400,
    'PATCH',
    table('communitymember'),
    {resource: [{status: 'accepted'}], filter: '(communitycategoryidfk=406)'},
  ],
  // A table's holder with an older page, after its guest has withdrawn
  [
    'ana',
    400,
    'POST',
    'api/post_common/schedule_meeting',
    {data: {mid: 2041, user1: 9215, user2: 9215, status: 'accepted'}},
  ],
  // Guests
  ['guest', 200, 'GET', 'api/insights/_table/news?filter=(eventid=2417)'],
  ['guest', 403, 'GET', 'api/insights/_table/appuser'],
  ['guest', 403, 'GET', 'api/get_common/users'],
  ['guest', 200, ...post('supportchat', {useremail: 'me@elsewhere.test', message: 'Hello?'})],
  ['guest', 404, 'PATCH', table('supportchat/1'), {message: 'Changed'}],
];

const {client, guest, server, signIn} = startTestServer();
/**
 * Holds promises rather than clients, so two tests asking for the same account share one sign-in
 * even while it is under way. A sign-in that fails is kept as well and fails each later test of
 * that account.
 */
const clients = new Map<string, Promise<Client>>();

function as(who: Who): Promise<Client> {
  const known = clients.get(who) ?? (who === 'guest' ? Promise.resolve(guest) : signIn(who));
  clients.set(who, known);
  return known;
}

// Each row becomes a test of its own, named after account, status, method and path. The body is
// missing from the name, so rows that differ only there look alike in a report.
it.each(cases)('%s gets %i: %s %s', async (...[who, status, method, path, body]) => {
  const reply = await (await as(who)).call(method, path, body);
  expect(reply.status).toBe(status);
});

it('keeps a private community out of every list', async () => {
  const ana = await as('ana');
  const adam = await as('adam');
  const reads = [
    'api/eventpulse/communitypost',
    'api/eventpulse/communitypost?catid=406',
    'api/eventpulse/communitypost?ids=4461',
    'api/eventpulse/communitypost?search=dawn',
    'api/insights/_table/communitypost?ids=4461',
    'api/insights/_table/communitypost?filter=(communitycategoryidfk=406)',
  ];
  // All replies are joined into one text, so the title is found wherever it turns up, be it in a
  // field, a nested record or an unexpected list.
  const titles = async (person: Client) =>
    JSON.stringify(await Promise.all(reads.map(path => person.call('GET', path))));
  expect(await titles(ana)).not.toContain('Rota for the dawn boat');
  // Without this counterpart the check above would also pass if the post did not exist or the
  // paths returned nothing. The count runs over the joined text of the six replies.
  expect((await titles(adam)).match(/Rota for the dawn boat/g)?.length).toBeGreaterThanOrEqual(5);
});

it('moves nothing into a private community, and puts no words into another mouth', async () => {
  const ana = await as('ana');
  const comment = {communitypostidfk: 4411, commentedby: 9151, comments: 'Hi'};
  const created = await ana.call(...post('communitypostcomment', comment));
  // The default lets an empty list through without an exception here; the comparison at the end
  // then has to fail.
  const [{communitypostcommentid: id} = {}] = (created.body as {resource: Record<string, number>[]}).resource;
  const moved = {communitypostidfk: 4461, commentedby: 9152, comments: 'Hello'};
  // The change asks for three things at once: another post, another author and a new text. The
  // request is expected to go through with just the text taken over, so the row still names post
  // 4411 and author 9151.
  const {body} = await ana.call('PATCH', `${table(`communitypostcomment/${id}`)}?fields=*`, moved);
  expect(body).toMatchObject({...comment, comments: 'Hello'});
});

it('never sends secrets, and lets nobody raise their own rights', async () => {
  const ana = await as('ana');
  const raised = {isadmin: 1, email: 'adam@demo.test', passcode: '1', usercategory: '303', access: null};
  // The status of this request is left unchecked on purpose of the next read: what matters is what
  // was stored, whether the server refuses the change or drops the columns.
  await ana.call('PATCH', table('appuser/9151'), raised);
  const own = await ana.call('GET', 'api/insights/_table/appuser/9151');
  expect(own.body).toMatchObject({isadmin: false, email: 'ana@demo.test', usercategory: '301,302'});
  const replies = [
    own,
    await ana.call('POST', 'api/get_common/mycontent'),
    await ana.call('GET', 'api/insights/_table/appuser'),
  ];
  // The quotes restrict the search for `passcode` to a whole name or value, and the colon limits
  // `answer` to a key, so ordinary texts containing these words do no harm.
  expect(JSON.stringify(replies)).not.toMatch(/"passcode"|session_token|"answer":/);
  // Hidden columns cannot be guessed through a filter either.
  const guessed = await ana.call('GET', 'api/insights/_table/appuser?filter=(passcode=123456)');
  // A returned row would confirm the guessed number even with the column itself left out.
  expect(guessed.body).toEqual({resource: []});
});

it.each(['page.html', 'page.xhtml', 'drawing.svg', 'feed.xml'])(
  'hands out the upload %s as a plain file',
  async name => {
    // The upload and the later download share this path, under `api/files` and `store`
    // respectively.
    const path = `morvella/2417/files/supportchat/${name}`;
    const form = new FormData();
    // The file is given no type, which leaves its name as the hint to what it holds. A browser
    // could run a script in any of these four formats if it opened them as documents.
    form.set('files', new File(['<script>steal()</script>'], name));
    const headers = {'X-DreamFactory-Api-Key': 'test-key', eventid: '2417'};
    const sent = await server.request(`http://localhost/api/files/${path}`, {method: 'POST', headers, body: form});
    expect(await sent.json()).toEqual({path});
    const reply = await server.request(`http://localhost/store/${path}`);
    // The two headers work together: the type makes the browser treat the file as plain bytes, and
    // `nosniff` forbids it to guess a better type from the content.
    expect(reply.headers.get('content-type')).toBe('application/octet-stream');
    expect(reply.headers.get('x-content-type-options')).toBe('nosniff');
  },
);

it('gives a session for another event only to the same person', async () => {
  const ana = await as('ana');
  const session = async (email: string) => {
    // `URLSearchParams` encodes the quotes, brackets and the `@` of the filter, which would
    // otherwise have to be escaped by hand.
    const query = new URLSearchParams({
      include_token: 'true',
      fields: '*',
      eventid: '2418',
      filter: `(email='${email}')`,
    });
    const {body} = await ana.call('GET', `api/insights/_table/appuser?${query.toString()}`);
    return (body as {resource: {appuserid: number; session_token: string}[]}).resource;
  };
  expect(await session('adam@demo.test')).toEqual([]);
  const [own] = await session('ana@demo.test');
  // The same person has a separate account row per event: 9151 in event 2417 and 9171 in 2418. An
  // empty list would make `own` undefined and fail here.
  expect(own?.appuserid).toBe(9171);
  // Having a token is not enough; it must also open the other event, so it is tried on a request
  // there.
  const {status} = await client(own?.session_token, 2418).call('GET', 'api/insights/_table/bookmarks');
  expect(status).toBe(200);
});
