/*
 * Runs uploads, social posts and a few chat and comment operations against a fake back end, and
 * checks what they send, give back and log. Local files are written anew before each test, since
 * the uploads read them. The tests follow a post from its files to its row: uploads come first,
 * the write uses the paths that the server gave, and a failed upload keeps the write from being
 * sent.
 */
import {endStay} from '@/core/stay';
import {recordedReports} from '@/platform/crashReports.web';
import {files} from '@/platform/files';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {logGamification} from '@/state/gamification/logGamification';
import * as chat from '@/state/operations/chatOperations';
import * as comments from '@/state/operations/commentOperations';
import * as social from '@/state/operations/socialOperations';
import {deleteRecord, uploadFile} from '@/state/operations/uploads';
import {store} from '@/state/store';
import {fakeBackEnd, refusal, withUploads} from '@/state/testing/fakeBackEnd';

jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));

const ME = 2;
const NOW = '2030-05-13 08:00:00';

/**
 * The ending is in capitals on purpose: the upload is expected to end in .jpg and to have the type
 * image/jpeg.
 */
const picture = `${files.cachesPath}/Plan.JPG`;
const video = `${files.cachesPath}/clip.mp4`;
const unnamed = `${files.cachesPath}/photo`;

beforeEach(async () => {
  jest.useFakeTimers({
    now: new Date('2030-05-13T08:00:00Z'),
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout', 'queueMicrotask'],
  });
  // The tests for posts compare the complete list of logged types, so calls from earlier tests
  // must be gone.
  jest.mocked(logGamification).mockClear();
  // Drops what is kept for one stay, such as `sentFiles`. Otherwise a path remembered from an
  // earlier test could take the place of an upload that is expected here.
  endStay();
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, username: 'Ana', session_token: 't'}));
  for (const path of [picture, video, unnamed]) await files.writeText(path, 'content');
});

afterEach(() => {
  jest.useRealTimers();
});

const created = {id: 7};
const rows = {resource: [created]};

// The results differ by what the caller needs: undefined for a list that could not be asked for,
// an empty list where no categories were given, false for a change that was not made.
it.each([
  ['a thread of messages', () => chat.fetchMesssages(4, NOW), undefined],
  ['the support list', () => chat.fetchSupportChatThreads(), undefined],
  ['no like of a session', () => comments.toggleLike({type: 'session', for: 'post', id: 5, shouldLike: true}), false],
  ['no categories', () => social.fetchSocialBoosts([]), []],
  ['no id', () => deleteRecord('comments', undefined), false],
])('asks nothing where there is nothing to ask: %s', async (_case, run, expected) => {
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  const sent = fakeBackEnd();
  expect(await run()).toEqual(expected);
  expect(sent).toEqual([]);
});

describe('uploadFile', () => {
  // The arguments are those of `uploadFile` in order. Signs in a given name become underscores,
  // the slash too, so that it opens no further folder: "My plan #1/50%?" turns into
  // "My_plan__1_50__", and one more underscore parts it from the random digits.
  it.each([
    ['a picture', [picture, 'social'], /^files\/morvella\/0\/social\/[0-9a-f]{32}UA2\.jpg$/, 'image/jpeg'],
    [
      'a file without an ending',
      [unnamed, 'social', 'images', 'image/png'],
      /\/0\/images\/social\/\w+\.png$/,
      'image/png',
    ],
    [
      'a name with signs',
      [video, 'documents', null, 'video/mp4', 'My plan #1/50%?'],
      /\/My_plan__1_50___[0-9a-f]{32}UA2\.mp4$/,
      'video/mp4',
    ],
  ] as const)('sends %s', async (_case, args, path, type) => {
    const sent = fakeBackEnd(() => ({path: 'morvella/stored'}));
    // The result is the path in the server's reply, not the one that was asked for.
    expect(await uploadFile(...(args as unknown as Parameters<typeof uploadFile>))).toBe('morvella/stored');
    expect(sent[0].path).toMatch(path);
    expect((sent[0].body.files as File).type).toBe(type);
  });

  it('reports a refusal and gives an empty text', async () => {
    // Emptied in place, because the recorder and this test share the one array.
    recordedReports.length = 0;
    fakeBackEnd(() => ({}));
    // Callers such as `createSocialPost` take the empty text for a failed upload.
    expect(await uploadFile(picture, 'social')).toBe('');
    expect(recordedReports).toEqual([{title: 'File upload error', message: '{}'}]);
  });

  // The back end would accept the comment itself, so the single request shows that the failed
  // upload alone held it back.
  it('that fails keeps back the comment to which the picture belongs', async () => {
    const sent = fakeBackEnd(({path}) => (path.startsWith('files/') ? refusal : rows));
    const comment = {type: 'community', postid: 5, comment: 'Hi', uri: picture, apptabid: 6} as const;
    expect(await comments.addComment(comment)).toBeUndefined();
    expect(sent).toHaveLength(1);
  });
});

describe('createSocialPost', () => {
  const isSending = () => store.getState().appTemp.loading.createSocialPost;
  // Unused columns are sent as blanks too. The match looks just at the ones named in the row, so
  // attachments 2 to 9 can hold files.
  const blank = {option1: '', option2: '', option3: '', option4: '', attachement1: null, attachement10: null};

  // A path that is already on the server is not uploaded again, yet keeps its place before the new
  // files. Poll options travel in the same `others` list but are texts and go into the option
  // columns. With an `id` the row is patched, without a new author or date.
  it.each([
    [
      'pictures in their order',
      {others: [{uri: 'morvella/old.png'}, {uri: picture}, {uri: video}]},
      'POST',
      {
        ...blank,
        attachement1: 'morvella/old.png',
        attachement2: 'morvella/new.jpg',
        attachement3: 'morvella/new.mp4',
        postedbyid: ME,
        feeddate: NOW,
      },
      ['social', 'socialphotopost'],
    ],
    [
      'a poll',
      {isPoll: true, others: [{uri: 'Yes'}, {uri: 'No'}], validtill: NOW},
      'POST',
      {...blank, option1: 'Yes', option2: 'No', validtill: NOW},
      ['social', 'socialaddpoll'],
    ],
    [
      'an edit',
      {id: 5, others: []},
      'PATCH',
      {...blank, socialfeedid: 5, type: 'social', onbehalf: 'none', idbehalf: null},
      ['social'],
    ],
  ])('sends %s', async (_case, more, method, row, logged) => {
    const sent = fakeBackEnd(withUploads({resource: []}));
    const post = {description: 'Hi', ...more};
    const saving = social.createSocialPost(post);
    // Checked before anything is awaited: the flag has to be set in the synchronous part of the
    // call.
    expect(isSending()).toBe(true);
    expect(await saving).toBe(post);
    expect(isSending()).toBe(false);
    // Uploads can come before the write, so it is found by its path.
    const write = sent.find(({path}) => path === 'morvella/_table/socialfeed');
    expect(write).toMatchObject({method, body: {resource: [row]}});
    expect(sent.at(-1)).toMatchObject({method: 'GET', path: 'eventpulse/socialfeed'});
    expect(jest.mocked(logGamification).mock.calls.map(([type]) => type)).toEqual(logged);
  });

  // A failed upload gives undefined after two requests, both uploads, so no row was written. When
  // the files get through but the row is refused, the call throws, and the loading flag must be
  // taken back in that case as well.
  it('tells a failed upload from a refusal', async () => {
    const post = {description: 'Hi', others: [{uri: picture}, {uri: video}]};
    const sent = fakeBackEnd(({path}) => (path.endsWith('mp4') ? refusal : {path: 'morvella/x'}));
    expect(await social.createSocialPost(post)).toBeUndefined();
    expect(sent).toHaveLength(2);
    fakeBackEnd(withUploads(refusal));
    await expect(social.createSocialPost(post)).rejects.toThrow();
    expect(isSending()).toBe(false);
  });
});
