/*
 * Sends posts, stories, comments, photos and community posts to a served back end while chosen
 * requests are made to fail, then counts the rows that were stored. Each builder gives a
 * `Sending`: how to send a text, how to read back what is saved, and which request, table and
 * column belong to it. The tests set faults through `server.dev`, send until it works and compare
 * the rows. All tests share one server, signed-in user and store, so rows of earlier runs remain
 * and each run has to recognise its own by the text.
 */
import {is} from '@/core/http/filter';
import {type CommunityRecord} from '@/core/records/socialRecords';
import {files} from '@/platform/files';
import {createOnce} from '@/state/appDrafts/createOnce';
import {selPuslePosts} from '@/state/appNetworking/appNetworkingSelectors';
import {
  cfetchCommunityPosts,
  cfetchSocialPosts,
  fetchCommunityPosts,
  fetchPulse,
  fetchSocialPosts,
} from '@/state/appNetworking/appNetworkingThunks';
import {fetchUserNotes} from '@/state/appUser/appUserThunks';
import {type NewComment} from '@/state/operations/commentOperations';
import {type CommunityPostInputRecord} from '@/state/operations/communityOperations';
import {sendPhoto} from '@/state/operations/newPhoto';
import {readTable} from '@/state/requests';
import {store} from '@/state/store';
import {connectApp, PASSCODE, signIn} from '@/state/testing/demoEvent';
import {openSender} from '@/state/testing/openSender';
import {serveApp} from '../../../server/serveApp';
import {saveNote} from '../content/saveNote';
import {newComment} from './newComment';
import {sendCommunityPost} from './sendCommunityPost';
import {sendSocialPost} from './sendSocialPost';

// Whatever people send breaks off once on its way there or back, and so does the question what has become of it.

const server = serveApp({passcode: PASSCODE});
/**
 * Both paths are set before each test, long after the tables of cases were built. The cases
 * therefore hand over functions that read them only when something is sent.
 */
let picture = '';
let clip = '';

beforeAll(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await connectApp(server);
  await signIn('adam');
});

/** Nobody picks the same file twice. */
let picked = 0;
beforeEach(async () => {
  picked += 1;
  picture = `${files.cachesPath}/${picked}.png`;
  clip = `${files.cachesPath}/${picked}.mp4`;
  for (const file of [picture, clip]) await files.writeText(file, 'content');
});

/**
 * One kind of thing to send, with all that a test needs to disturb it and to find it again.
 */
type Sending = {
  /** Gives nothing when the user has to send it again. */
  send: (text: string) => Promise<unknown>;
  /** What the back end holds, and with which request the app asks for it. */
  saved: () => Promise<object[] | undefined>;
  /**
   * Matches the request that looks for an earlier try, so that a fault can break the look-up too.
   */
  check: string;
  /**
   * Completes the path of the POST that a fault is set on, and tells the gallery from the rest.
   */
  table: string;
  /**
   * Where the sent text is stored in a row.
   */
  column: string;
};

/**
 * The rest of an uploaded file's path is not known beforehand, so only its beginning is checked.
 * The same object also marks the cases that have a file.
 */
const stored = expect.stringMatching(/^morvella\//);

/**
 * The first call describes the case while the table is built. The second runs inside the test, so
 * that each run gets a sender of its own and no tries of another run.
 */
const post =
  (type: 'social' | 'pulse', others: () => {uri: string; mime?: string}[], isPoll = false) =>
  (): Sending => {
    const send = openSender(sendSocialPost);
    return {
      send: description => send({type, description, isPoll, others: others()}),
      saved: async () => {
        if (type === 'social') return cfetchSocialPosts({interacted: true});
        // Stories are read from the store, so they have to be fetched into it first.
        await store.dispatch(fetchPulse());
        return selPuslePosts(store.getState()).flat();
      },
      check: type === 'social' ? 'GET /api/eventpulse/socialfeed' : 'mypulse',
      table: 'socialfeed',
      column: 'description',
    };
  };

const comment = (table: string, column: string, target: NewComment, uri?: () => string) => (): Sending => {
  const send = openSender((content: NewComment, former) => createOnce(newComment, content, former));
  return {
    send: text => send({...target, comment: text, uri: uri?.()}),
    saved: () => readTable(table as 'comments', {}),
    check: `GET /api/insights/_table/${table}`,
    table,
    column,
  };
};

const communityPost =
  (catid: number, type: string, more: Partial<CommunityPostInputRecord> = {}) =>
  (): Sending => {
    const community = {communitycategoryid: catid, type} as CommunityRecord;
    const send = openSender((content: CommunityPostInputRecord, former) =>
      sendCommunityPost(community, content, former),
    );
    return {
      send: title => send({title, desc: 'With salt', ...more}),
      saved: () => cfetchCommunityPosts({catid, interacted: true}),
      check: 'GET /api/eventpulse/communitypost',
      table: 'communitypost',
      column: 'title',
    };
  };

/**
 * Gallery and contest photos share one table; the tab's id keeps them apart when they are read
 * back, 220 for the one and 209 for the other.
 */
const photo = (apptabid: number) => (): Sending => {
  const send = openSender(sendPhoto);
  return {
    send: caption => send({caption, path: picture, apptabid}),
    saved: () => readTable('gallery', {filter: is('apptabid', apptabid)}),
    check: 'GET /api/insights/_table/gallery',
    table: 'gallery',
    column: 'caption',
  };
};

const extra = (etype: string, text1: string, text2: string) => ({extra: {etype, text1, text2}});

// Each case has a name, a builder and what the stored row must hold beside its text.
describe.each<[string, () => Sending, expected: object]>([
  [
    'a post with two photos',
    post('social', () => [{uri: picture}, {uri: picture}]),
    {attachement1: stored, attachement2: stored},
  ],
  ['a video', post('social', () => [{uri: clip, mime: 'video/mp4'}]), {attachement1: stored}],
  ['a poll', post('social', () => [{uri: 'Rope'}, {uri: 'Chain'}], true), {option1: 'Rope', option2: 'Chain'}],
  ['a story', post('pulse', () => [{uri: picture}]), {type: 'pulse', attachement1: stored}],
  ['a comment', comment('socialfeedcomments', 'comments', {type: 'social', postid: 4003}), {}],
  [
    'a comment with a photo',
    comment('communitypostcomment', 'comments', {type: 'community', postid: 4412, apptabid: 401}, () => picture),
    {media: stored, mediatype: 'image'},
  ],
  ['a comment on a photo', comment('comments', 'comment', {type: 'gallery', postid: 4901}), {}],
  ['a photo for the gallery', photo(220), {imagepath: stored}],
  ['a photo for the contest', photo(209), {imagepath: stored}],
  ['a community’s post', communityPost(401, 'post'), {description: 'With salt'}],
  [
    'a meet-up',
    communityPost(403, 'meetup', extra('in-person', 'Berth 9', '2030-05-13 08:00:00')),
    {communitypost_extra_by_communitypostidfk: expect.objectContaining({text1: 'Berth 9', category: 'meetup'})},
  ],
  [
    'a job',
    communityPost(404, 'job', extra('lead', 'Berth 9', 'PT')),
    {communitypost_extra_by_communitypostidfk: expect.objectContaining({text2: 'PT', category: 'job'})},
  ],
  [
    'an introduction',
    communityPost(402, 'ice', extra('answer', 'Which smell?', '#0B6E8A')),
    {communitypost_extra_by_communitypostidfk: expect.objectContaining({text1: 'Which smell?', category: 'ice'})},
  ],
])('%s', (what, begin, expected) => {
  // `includes` finds the very matcher object `stored`, not an equal string. A case with a file
  // runs five times, two of them with a fault on the upload; a case without one, such as the poll,
  // runs three times.
  const hasFile = Object.values(expected).includes(stored);
  const ofFile = [
    ['the file did not arrive', '/api/files/', {status: 500}, false],
    ['the answer to the file got lost', '/api/files/', {cut: true}, false],
  ] as const;
  it.each([
    ...(hasFile ? ofFile : []),
    ['it did not arrive', 'POST /api/morvella/_table/', {status: 500}, false],
    ['its answer got lost', 'POST /api/morvella/_table/', {cut: true}, false],
    ['its answer got lost and it was changed then', 'POST /api/morvella/_table/', {cut: true}, true],
  ] as const)('is there once though %s', async (fault, path, trouble, isChanged) => {
    const {send, saved, check, table, column} = begin();
    // The text names the case and the fault, which keeps the rows of other runs out. "its answer
    // got lost" is also the beginning of the label with the change, so the unchanged run has to
    // come first, or it would find the other's rows as well.
    const text = `${what}, ${fault}`;
    const last = isChanged ? `${text}, to this` : text;
    // A path ending in `_table/` gets the table's name, as in `POST
    // /api/morvella/_table/socialfeed`. The path for files is taken as it is.
    await server.dev('fault', {match: path.endsWith('_table/') ? path + table : path, ...trouble});
    await server.dev('fault', {match: check, status: 500});
    expect(await send(text)).toBeFalsy();
    // A send that first asks what became of the earlier try meets the second fault and fails, so
    // one more is granted. One that needn't ask succeeds at once.
    expect((await send(last)) || (await send(last))).toBeTruthy();

    // Whoever was not asked what had become of it still has the fault to come.
    await saved();
    const rows = ((await saved()) ?? []) as Record<string, unknown>[];
    const isSamePhoto = table === 'gallery';
    // After a lost answer the first text is already stored. Sent again with ", to this", a post or
    // comment is a new one beside it, so two rows are expected. The gallery keeps one photo, which
    // then bears the last caption.
    const arrived = isChanged && !isSamePhoto ? [text, last] : [last];
    const found = rows.filter(row => String(row[column]).startsWith(text));
    // Sorting by length puts the first text before its longer version, in whatever order the rows
    // come. The comparison of whole lists also fails on a surplus row.
    expect(found.sort((one, other) => String(one[column]).length - String(other[column]).length)).toEqual(
      arrived.map(words => expect.objectContaining({...expected, [column]: words})),
    );
  });
});

it.each([
  ['post', post('social', () => [{uri: picture}])],
  ['comment', comment('comments', 'comment', {type: 'gallery', postid: 4901}, () => picture)],
  ['photo', photo(220)],
])('does not take a %s for the one before, which only had another picture', async (kind, begin) => {
  const {send, saved, table, column} = begin();
  const match = `POST /api/morvella/_table/${table}`;
  // The row is stored, but the sender gets no answer and has to keep the try in mind.
  await server.dev('fault', {match, cut: true});
  expect(await send(kind)).toBeFalsy();
  picture = `${files.cachesPath}/another ${kind}.png`;
  await files.writeText(picture, 'content');
  // The second try carries the other picture and must be posted itself, so this fault makes it
  // fail. Success here would mean that the first row had been taken for it.
  await server.dev('fault', {match, status: 500});
  expect(await send(kind)).toBeFalsy();
  expect(await send(kind)).toBeTruthy();
  const rows = ((await saved()) ?? []) as Record<string, unknown>[];
  // The first and the third send are stored, the second is not.
  expect(rows.filter(row => row[column] === kind)).toHaveLength(2);
});

it.each([
  ['the feed', post('social', () => []), {postedbyid: 9152, type: 'social'}],
  ['a community', communityPost(401, 'post'), {postedby: 9152, communitycategoryidfk: 401}],
])('finds what has arrived in %s below all that others have posted since', async (place, begin, byOthers) => {
  const {send, saved, table, column} = begin();
  const text = `Into ${place}`;
  await server.dev('fault', {match: `POST /api/morvella/_table/${table}`, cut: true});
  expect(await send(text)).toBeFalsy();
  // Twelve later rows of user 9152 pile up on the one that is looked for. A look-up that missed it
  // would post the text again, and two rows would be found instead of one.
  for (let more = 0; more < 12; more++) await server.dev('row', {table, ...byOthers, [column]: 'Ahoy'});
  expect(await send(text)).toBeTruthy();
  const rows = ((await saved()) ?? []) as Record<string, unknown>[];
  expect(rows.filter(row => row[column] === text)).toHaveLength(1);
});

// Saves three things, loads them into the store, then changes them while the lists can't be
// fetched. The store can therefore show "Two" only if saving itself puts the change there.
it('begins the next change with the last one, though no list has come since', async () => {
  await sendSocialPost({type: 'social', description: 'One', others: []});
  await sendCommunityPost({communitycategoryid: 401, type: 'post'} as CommunityRecord, {title: 'One', desc: 'Salt'});
  await saveNote({note: 'One', pictures: []});
  await store.dispatch(fetchSocialPosts());
  await store.dispatch(fetchCommunityPosts({catid: 401}));
  await store.dispatch(fetchUserNotes());
  const held = () => {
    const {appNetworking, appUser} = store.getState();
    // Objects list integer keys in ascending order, so the last value is the row with the highest
    // id.
    const newest = <Row>(rows: Record<number, Row>) => Object.values(rows).at(-1) as Row;
    return [newest(appNetworking.social), newest(appNetworking.community), appUser.notes[0]] as const;
  };
  const [{socialfeedid: id}, {communitypostid}, note] = held();
  // The faults are set only after the lists have loaded, since `held` needs the ids and the note
  // from them. Nine times leaves room for the refreshes that follow a save.
  for (const match of ['GET /api/eventpulse/', 'GET /api/insights/']) {
    await server.dev('fault', {match, status: 500, times: 9});
  }
  await sendSocialPost({id, type: 'social', description: 'Two', others: []});
  await sendCommunityPost({communitycategoryid: 401, type: 'post'} as CommunityRecord, {communitypostid, title: 'Two'});
  await saveNote({opened: note, note: 'Two', pictures: []});
  expect(held()).toMatchObject([{description: 'Two'}, {title: 'Two'}, {note: 'Two'}]);
});
