import {Common} from '@/core/common/Common';
import {pause} from '@/core/common/pause';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {ofStay} from '@/core/stay';
import {currentAppState} from '@/platform/appState';
import {type DraftRecord, endDraft, keepDraft} from '@/state/appDrafts/appDraftsSlice';
import {type Findable, findTaken, isSameContent, noteTry, type Tries} from '@/state/appDrafts/createOnce';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {store} from '@/state/store';

export type DraftKind =
  | 'post'
  | 'story'
  | 'comment'
  | 'community'
  | 'profile'
  | 'entry'
  | 'note'
  | 'survey'
  | 'lead'
  | 'chat'
  | 'question'
  | 'photo'
  | 'poll'
  | 'push'
  | 'activity'
  | 'meeting'
  | 'rating'
  | 'session'
  | 'announcement'
  | 'popup';

/** Where something is written. */
export type Editor<Content> = {key: string; place: string; start: Content};

/** Nobody waits longer to begin with something new. */
const LONGEST_LOOK_MS = 3000;

/** The drafts that are open in an editor, and those on their way: neither is offered to another editor. */
const open = new Map<string, Editor<unknown>>();
const sending = ofStay(new Set<string>());
/** Those whose editor closes by itself while they are on their way: nobody gives them up by that. */
const handedOver = new Set<string>();

const owner = () => `${selUserId(store.getState())}/${EVENT_CONSTANTS.eventid}/`;
const placeOf = (kind: DraftKind, target: string | number = 'new') => `${owner()}${kind}/${target}`;
const draftAt = (key: string): DraftRecord | undefined => store.getState().appDrafts.drafts[key];

/** The drafts of the user that wait for an editor, the oldest first. */
function waiting(place: string) {
  const drafts = Object.entries(store.getState().appDrafts.drafts);
  return drafts.filter(([key, draft]) => draft.place === place && !open.has(key) && !sending.has(key));
}

/** `target` is the id of what is changed; something new has none. */
export function openEditor<Content>(
  kind: DraftKind,
  target: string | number | undefined,
  start: Content,
): Editor<Content> {
  const place = placeOf(kind, target);
  const found = waiting(place).find(([, draft]) => isSameContent(draft.start, start));
  return {key: found?.[0] ?? Common.uuidv4(), place, start};
}

const contentIn = <Content>({key, start}: Editor<Content>) => (draftAt(key)?.content ?? start) as Content;

/** The editor that is open somewhere, for the screens above it which add to its content. */
export const editorOf = <Content>(kind: DraftKind, target: string | number) =>
  [...open.values()].findLast(({place}) => place === placeOf(kind, target)) as Editor<Content> | undefined;

/** Notes that the editor is on screen. The function that comes back ends its draft, since whoever leaves gives it up. */
export function enter(editor: Editor<unknown>): () => void {
  const {key, place, start} = editor;
  open.set(key, editor);
  for (const [other, draft] of waiting(place)) {
    // What is changed has become something else since then. Of something new there can be several.
    if (!place.endsWith('/new') && !isSameContent(draft.start, start)) store.dispatch(endDraft(other));
  }
  return () => {
    open.delete(key);
    const isHandedOver = handedOver.delete(key);
    // The system takes away the screens of an app in the background, and an exit those of its user.
    const isLeft = currentAppState() === 'active' && place.startsWith(owner());
    if (isLeft && !isHandedOver && !sending.has(key)) store.dispatch(endDraft(key));
  };
}

/** Changes what is written, while the editor is open. What is as at the beginning, such as an emptied text, is no draft. */
export function keep<Content>(editor: Editor<Content>, edit: (held: Content) => Partial<Content>): void {
  const {key, place, start} = editor;
  if (!open.has(key)) return;
  const held = contentIn(editor);
  const content = {...held, ...edit(held)};
  if (isSameContent(content, start)) store.dispatch(endDraft(key));
  else store.dispatch(keepDraft({key, place, start, content, tries: draftAt(key)?.tries}));
}

/** Whether what it holds was sent, so that the back end can have it by now. */
export const isUncertain = ({key}: Editor<unknown>) => !!draftAt(key)?.isSent;

/** Ends the draft of something new that has arrived though its answer was lost, with the app or on its way. */
export async function settle<Sent, Row>({key}: Pick<Editor<unknown>, 'key'>, thing: Findable<Sent, Row>) {
  const {tries} = draftAt(key) ?? {};
  const content = tries?.contents.at(-1) as Sent;
  if (!tries || (await Promise.race([findTaken(thing, content, tries.since), pause(LONGEST_LOOK_MS)]))) {
    store.dispatch(endDraft(key));
  }
}

/** What was begun as something new and waits to be gone on with, for those who choose what to begin with. */
export async function findWaiting<Content, Sent, Row>(
  kind: DraftKind,
  thing: Findable<Sent, Row>,
): Promise<Content | undefined> {
  for (const [key, {isSent, content}] of waiting(placeOf(kind))) {
    if (isSent) await settle({key}, thing);
    if (draftAt(key)) return content as Content;
  }
  return undefined;
}

/**
 * Sends what was written, in the form that the back end wants. Until that has worked the draft is kept, also when the
 * screen is left. `save` gets the tries before, which had no answer. With `isClosing` the screen closes without waiting
 * for that.
 */
export async function sendDraft<Content, Sent, Result>(
  editor: Editor<Content>,
  sent: Sent,
  save: (sent: Sent, former?: Tries) => Promise<Result | undefined>,
  isClosing = false,
): Promise<Result | undefined> {
  const {key} = editor;
  if (sending.has(key)) return undefined;
  const former = draftAt(key)?.tries;
  sending.add(key);
  if (isClosing) handedOver.add(key);
  store.dispatch(keepDraft({...editor, content: contentIn(editor), tries: noteTry(former, sent), isSent: true}));
  try {
    const result = await save(sent, former);
    const draft = result && draftAt(key);
    if (result) handedOver.delete(key);
    // A screen that is about to close goes on showing what was sent.
    if (draft) store.dispatch(open.has(key) ? keepDraft({key, ...draft, tries: undefined}) : endDraft(key));
    return result;
  } finally {
    sending.delete(key);
  }
}
