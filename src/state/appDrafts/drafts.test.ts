/*
 * Runs drafts through the real store: an editor is opened, entered, written in, and then left,
 * sent or cut off by a sign-out, and a newly opened editor shows what is still on offer. The store
 * and the draft module's own maps of open and sending editors live on between tests. Every test
 * begins signed in as user 7 and ends with a sign-out, which drops that user's drafts except those
 * with tries.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {endStay} from '@/core/stay';
import {preparePlatform} from '@/platform/prepare';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {store} from '@/state/store';
import {keepDraft} from './appDraftsSlice';
import {endDeleted, enter, keep, openEditor, sendDraft} from './drafts';

const signIn = (appuserid: number) =>
  store.dispatch(updateCurrentUserInfo({appuserid, session_token: 'a', username: 'Ada'}));
const signOut = (isRefused = false) => store.dispatch(exitFromEvent({isRefused}));

/**
 * Opens without `enter`, so a look ends no older draft and leaves the one it finds free for the
 * next editor.
 */
const begin = (id?: number, text = '') => openEditor('note', id, {text});
/** What an editor of it would begin with. */
const offered = (id?: number, text?: string) => store.getState().appDrafts.drafts[begin(id, text).key]?.content;

/**
 * `enter` has to come before `keep`, which ignores an editor that is not on screen.
 */
function write(text: string, id?: number, stored?: string) {
  const editor = begin(id, stored);
  const leave = enter(editor);
  keep(editor, () => ({text}));
  return {editor, leave};
}

/**
 * Closing a screen counts as giving up only while the app is active, so this stands for the system
 * ending the app.
 */
const inBackground = () => jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');

beforeAll(async () => {
  await preparePlatform();
  NetworkAPI.userAccess.isConnected = false;
});
beforeEach(() => void signIn(7));
afterEach(async () => {
  await signOut();
  jest.restoreAllMocks();
});

it('offers a draft after the app has ended, to its writer and for its target alone', async () => {
  const {leave} = write('Half a sen', 17, 'Stored');
  inBackground();
  leave();
  expect(offered(17, 'Stored')).toEqual({text: 'Half a sen'});
  // The last miss has the right place, but the stored text has changed since the draft began. The
  // newer text wins that field, so nothing of the draft is left over it.
  expect([offered(), offered(18, 'Stored'), offered(17, 'Stored by somebody else')]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  await signOut(true);
  signIn(8);
  expect(offered(17, 'Stored')).toBeUndefined();
  // An exit drops only the drafts of whoever leaves, so user 8 does not touch what user 7 wrote.
  await signOut();
  signIn(7);
  expect(offered(17, 'Stored')).toEqual({text: 'Half a sen'});
  await signOut();
  signIn(7);
  expect(offered(17, 'Stored')).toBeUndefined();
});

it('keeps what stands in a sheet that closes because the back end signs the user out', async () => {
  const {leave} = write('Half a sen');
  // The app is still active here. Only the ended stay keeps `leave` from dropping the draft.
  endStay();
  leave();
  await signOut(true);
  signIn(7);
  expect(offered()).toEqual({text: 'Half a sen'});
});

it('decides for each field whether what was written before the app ended still counts', () => {
  const before = {content: {title: 'Masts', room: 'A', files: ['a']}, picked: ['b']};
  const written = {content: {title: 'Masts before lunch', room: 'B', files: ['a']}, picked: ['b', 'c']};
  // Against `before`, the title is unchanged, so the written one counts. The room went from A to C
  // and the files were removed, so these newer values win over B and ['a'].
  const now = {content: {title: 'Masts', room: 'C', files: []}, picked: ['b']};
  const editor = openEditor('session', 17, before);
  const close = enter(editor);
  keep(editor, () => written);
  inBackground();
  close();
  const next = openEditor('session', 17, now);
  enter(next);
  // `held` is already the merged content, so 'd' goes behind the 'c' from the earlier draft.
  keep(next, held => ({picked: [...held.picked, 'd']}));
  expect(store.getState().appDrafts.drafts[next.key].content).toEqual({
    content: {title: 'Masts before lunch', room: 'C', files: []},
    picked: ['b', 'c', 'd'],
  });
});

it('offers what the builds before this one have kept', () => {
  // Hides the imported `keep` within this test. The keys are plain targets, not generated ids: an
  // editor finds a draft by its place.
  const keep = (target: string, text: string) =>
    store.dispatch(keepDraft({key: target, place: `7/0/note/${target}`, start: {text: ''}, content: {text}}));
  keep('new', 'Something new');
  keep('17', 'A change');
  expect([offered(), offered(17)]).toEqual([{text: 'Something new'}, {text: 'A change'}]);
});

it.each<[string, (draft: ReturnType<typeof write>) => void]>([
  ['leaving', ({leave}) => leave()],
  [
    'emptying',
    ({editor, leave}) => {
      keep(editor, () => ({text: ''}));
      // In the background `leave` gives nothing up, so the draft must have ended when the text was
      // back at its start.
      inBackground();
      leave();
    },
  ],
])('%s ends it', (_case, end) => {
  end(write('Half a sen'));
  expect(offered()).toBeUndefined();
});

it('offers nothing that has arrived, also when its screen closes in the background or the app ends before', async () => {
  const {editor, leave} = write('A change', 17);
  await sendDraft(editor, 'A change', () => Promise.resolve(true));
  inBackground();
  leave();
  expect(store.getState().appDrafts.drafts).toEqual({});
  // Sent and without tries means arrived. Such a draft remains when the app ends before the screen
  // has closed.
  const draft = {place: editor.place, start: {text: ''}, content: {text: 'A change'}, isSent: true};
  store.dispatch(keepDraft({key: 'arrived', ...draft}));
  expect(offered(17)).toBeUndefined();
});

it('offers nothing that was sent as the app ended and has been deleted since', () => {
  const tries = {since: '2027-01-02 10:00:00', contents: ['Half a sen']};
  const draft = {place: begin().place, start: {text: ''}, content: {text: 'Half a sen'}, tries};
  // `endDeleted` compares the deleted text with the last try, not with the draft's content, and
  // never calls `fetchSince`.
  const remove = (text: string) => endDeleted(text, {fetchSince, isSame: Object.is}, 'note');
  const fetchSince = () => Promise.resolve([]);
  store.dispatch(keepDraft({key: 'sent', ...draft, isSent: true}));
  remove('Another');
  expect(offered()).toEqual({text: 'Half a sen'});
  remove('Half a sen');
  expect(offered()).toBeUndefined();
  // Without `isSent` the text was changed after the try, so deleting the sent version must not
  // take it away.
  store.dispatch(keepDraft({key: 'written on', ...draft, content: {text: 'Half a sentence'}}));
  remove('Half a sen');
  expect(offered()).toEqual({text: 'Half a sentence'});
});

it('lets an editor that stays open begin anew while it is being sent', async () => {
  const {editor} = write('The first');
  const saveAndEmpty = () => {
    // Emptying ends the draft during the save. The try is noted before `save` runs; noted
    // afterwards, it would bring 'The first' back.
    keep(editor, () => ({text: ''}));
    return Promise.resolve(true);
  };
  await sendDraft(editor, 'The first', saveAndEmpty);
  expect(store.getState().appDrafts.drafts).toEqual({});
});

it('offers again what fails before the screen that sent it has closed, until somebody gives it up', async () => {
  const {editor, leave} = write('Half a sen');
  // The last argument hands the draft over to the closing screen, so `leave` does not count as
  // giving it up. Its try then carries it through the sign-out.
  await sendDraft(editor, 'Half a sen', () => Promise.resolve(undefined), true);
  leave();
  await signOut();
  signIn(7);
  expect(offered()).toEqual({text: 'Half a sen'});
  // This editor takes the draft over, and nothing was handed over this time, so leaving ends it.
  enter(begin())();
  expect(offered()).toBeUndefined();
});

it('offers again what fails after its screen has closed, beside what is written meanwhile', async () => {
  const first = write('The first');
  let answer: (isSaved?: true) => void = () => undefined;
  const sending = sendDraft(first.editor, 'The first', () => new Promise<true | undefined>(done => (answer = done)));
  first.leave();
  const second = write('The second');
  // Answering with nothing means failure. The first draft was still being sent when the second
  // editor opened, so each has its own key.
  answer();
  await sending;
  second.leave();
  expect(offered()).toEqual({text: 'The first'});
  write('', undefined).leave();
  expect(offered()).toBeUndefined();
});

it('goes on with a change that is on its way, and sends the next one after it', async () => {
  const saved: string[] = [];
  const answers: (() => void)[] = [];
  const save = (text: string) =>
    new Promise<true>(done => {
      answers.push(() => {
        saved.push(text);
        done(true);
      });
    });
  const first = write('The first', 17, 'Stored');
  const sendings = [sendDraft(first.editor, 'The first', save)];
  first.leave();
  const second = begin(17, 'Stored');
  expect(second.first).toEqual({text: 'The first'});
  enter(second);
  keep(second, () => ({text: 'The second'}));
  sendings.push(sendDraft(second, 'The second', save));
  // The second save is chained behind the first, so it has not been called yet. Run side by side,
  // the older text could be stored last.
  expect(answers).toHaveLength(1);
  answers[0]();
  await sendings[0];
  answers[1]();
  await sendings[1];
  expect(saved).toEqual(['The first', 'The second']);
});
