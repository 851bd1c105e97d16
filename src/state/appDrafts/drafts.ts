import {Common} from '@/core/common/Common';
import {isRecord} from '@/core/common/parseJson';
import {pause} from '@/core/common/pause';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {currentStay, isCurrentStay, ofStay} from '@/core/stay';
import {askFirst} from '@/core/ui/askFirst';
import {currentAppState} from '@/platform/appState';
import {type DraftRecord, endDraft, keepDraft} from '@/state/appDrafts/appDraftsSlice';
import {type Findable, findTaken, isSameContent, noteTry, type Tries} from '@/state/appDrafts/createOnce';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {findExit} from '@/state/exit/openExit';
import {store} from '@/state/store';

/*
 * A draft is what somebody has written and not saved yet. It lies in the store, and so outlives the app.
 *
 * - A screen makes itself an editor (`openEditor`), which takes over the draft that waits for it. While the screen shows
 *   (`enter`), every change goes into the draft (`keep`).
 * - `sendDraft` notes the try in the draft before it sends. The answer ends the draft. Without one the draft stays, and
 *   its tries tell the next sending that the back end may have it already.
 * - Whoever leaves the screen gives the draft up, unless it is being sent.
 */

/** A screen or a sheet on which something is written. */
export type Editor<Content> = Spot & {
  /** The key of its draft. */
  key: string;
  /** What was stored when it opened. */
  start: Content;
  /** What it shows before anything is changed: `start`, or an earlier change that is still being sent. */
  first: Content;
};

type Spot = {
  /** As in `DraftRecord`. */
  place: string;
  /** Something is added, not changed. */
  isNew: boolean;
};

/** An editor waits no longer to hear whether the back end has its draft already. */
const LONGEST_LOOK_MS = 3000;

/** The editors on screen and the drafts that are being sent, by the draft's key. No other editor may take these over. */
const open = new Map<string, Editor<unknown>>();
const sending = ofStay(new Map<string, Promise<unknown>>());
/** Drafts whose screen closes as soon as they are sent. That it closes does not mean that the user gives them up. */
const handedOver = new Set<string>();

const placeOf = (kind: string, target: string | number = 'new') =>
  [selUserId(store.getState()), EVENT_CONSTANTS.eventid, kind, target].join('/');
const draftAt = (key: string): DraftRecord | undefined => store.getState().appDrafts.drafts[key];

const draftsAt = (place: string) =>
  Object.entries(store.getState().appDrafts.drafts).filter(([, draft]) => draft.place === place);

/** The drafts that an editor can take over, the oldest first. */
const waiting = (place: string) => draftsAt(place).filter(([key]) => !open.has(key) && !sending.has(key));

/** Whether the back end has it. The draft then stays only until its screen has closed, which still shows it. */
const hasArrived = (draft: DraftRecord | undefined) => !!draft?.isSent && !draft.tries;

/** An earlier change of the same thing that is still being sent. The next one must wait for it, or the older wins. */
const sentChange = ({place, isNew}: Spot) =>
  isNew ? undefined : draftsAt(place).findLast(([key]) => sending.has(key));

/** Ends what nobody needs: older changes of the same thing, and what has arrived. New things wait side by side. */
function endOlder({place, isNew}: Spot): void {
  for (const [key, draft] of waiting(place)) {
    if (!isNew || hasArrived(draft)) store.dispatch(endDraft(key));
  }
}

/**
 * What was written over `start`, now that something newer is stored. A field that somebody else has changed since stays as
 * they left it: the user has not seen that yet.
 */
function rebase(start: unknown, written: unknown, newest: unknown): unknown {
  if (isSameContent([start], [newest])) return written;
  if (!isRecord(start) || !isRecord(written) || !isRecord(newest)) return newest;
  const names = Object.keys({...newest, ...written});
  return Object.fromEntries(names.map(name => [name, rebase(start[name], written[name], newest[name])]));
}

/** What the editor shows when this is its draft. */
export const contentOf = <Content>({start, first}: Pick<Editor<Content>, 'start' | 'first'>, draft?: DraftRecord) =>
  (draft ? rebase(draft.start, draft.content, start) : first) as Content;

/**
 * Whether anything of a begun change is left over `start`. Where that has an `id`, it can be about another thing by now,
 * such as the profile of another company: nothing may be taken over then.
 */
function isLeftOf(draft: DraftRecord, start: unknown): boolean {
  const [before, now] = [draft.start, start].map(content => (isRecord(content) ? content.id : undefined));
  return isSameContent([before], [now]) && !isSameContent(rebase(draft.start, draft.content, start), start);
}

/** Makes the editor of a screen. `target` is the id of what is changed, or of that to which something new is added. */
export function openEditor<Content>(
  kind: string,
  target: string | number | undefined,
  start: Content,
  isNew = target === undefined,
): Editor<Content> {
  const spot = {place: placeOf(kind, target), isNew};
  const sent = sentChange(spot);
  if (sent) return {key: Common.uuidv4(), ...spot, start, first: sent[1].content as Content};
  const fitting = waiting(spot.place).filter(
    ([, draft]) => !hasArrived(draft) && (isNew ? isSameContent(draft.start, start) : isLeftOf(draft, start)),
  );
  const found = fitting.at(isNew ? 0 : -1);
  return {key: found?.[0] ?? Common.uuidv4(), ...spot, start, first: start};
}

const contentIn = <Content>(editor: Editor<Content>) => contentOf(editor, draftAt(editor.key));

/** One promise for each draft that is being sent. It ends when that has worked or failed. */
export const draftsOnTheirWay = () => [...sending.values()];

/** The editor on a screen below, for a screen that adds something to its content. */
export const editorOf = <Content>(kind: string, target: string | number) =>
  [...open.values()].findLast(({place}) => place === placeOf(kind, target)) as Editor<Content> | undefined;

/** Whether it was sent without success, and the user can still try again. */
export const hasFailed = ({key}: Pick<Editor<unknown>, 'key'>) =>
  !!draftAt(key)?.tries && !sending.has(key) && !handedOver.has(key);

/** For somebody who goes back from what could not be sent. */
export function askToDiscard(discard: () => void): void {
  const {kSomethingWentWrongMsg, kTryAgainLater, kDiscardText} = LanguageText.dynamic;
  askFirst({title: kSomethingWentWrongMsg, subtitle: kTryAgainLater, primary: kDiscardText}, discard, false);
}

/**
 * Is called when the editor comes on screen, and returns what to call when it goes: that ends the draft. For a sheet it
 * first asks about what could not be sent. A screen has asked before it closed.
 */
export function enter(editor: Editor<unknown>, isSheet = false): () => void {
  const {key} = editor;
  const stay = currentStay();
  open.set(key, editor);
  endOlder(editor);
  return () => {
    open.delete(key);
    const isAsking = isSheet && hasFailed(editor);
    const isHandedOver = handedOver.delete(key);
    // Screens also go when the system ends an app in the background, and with the event. Nobody gives anything up then.
    const isLeft = currentAppState() === 'active' && isCurrentStay(stay) && !findExit();
    const isGivenUp = isLeft && !isHandedOver && !sending.has(key);
    const end = () => store.dispatch(endDraft(key));
    if (isGivenUp && isAsking) askToDiscard(end);
    else if (isGivenUp || hasArrived(draftAt(key))) end();
  };
}

/** Changes the draft, while the editor is on screen. When all is as at the beginning again, there is nothing to keep. */
export function keep<Content>(editor: Editor<Content>, edit: (held: Content) => Partial<Content>): void {
  const {key, place, start, first} = editor;
  if (!open.has(key)) return;
  const held = contentIn(editor);
  const content = {...held, ...edit(held)};
  if (isSameContent(content, first)) store.dispatch(endDraft(key));
  else store.dispatch(keepDraft({key, place, start, content, tries: draftAt(key)?.tries}));
}

/** Whether its content is being sent or has arrived, so that another tap must not send it again. */
export const needsNoSending = ({key}: Editor<unknown>) => sending.has(key) || hasArrived(draftAt(key));

/** Whether its content was sent before, so that the back end may have it although no answer came. */
export const isUncertain = ({key}: Editor<unknown>) => !!draftAt(key)?.isSent;

/** Asks the back end whether something new has arrived though its answer was lost. If so, its draft ends. */
export async function settle<Sent, Row>({key}: Pick<Editor<unknown>, 'key'>, thing: Findable<Sent, Row>) {
  const {isSent, tries} = draftAt(key) ?? {};
  if (!isSent) return;
  const content = tries?.contents.at(-1) as Sent;
  if (!tries || (await Promise.race([findTaken(thing, content, tries.since), pause(LONGEST_LOOK_MS)]))) {
    store.dispatch(endDraft(key));
  }
}

/**
 * Ends the draft of something new that is deleted now, if there still is one because its answer was lost. `settle` would
 * not find it any more, and the next new one would begin with its text.
 */
export function endDeleted<Sent, Row>(
  row: Row,
  {isSame}: Findable<Sent, Row>,
  kind: string,
  target?: string | number,
): void {
  for (const [key, {isSent, tries}] of waiting(placeOf(kind, target))) {
    if (isSent && tries && isSame(row, tries.contents.at(-1) as Sent)) store.dispatch(endDraft(key));
  }
}

/** The content of a draft of something new, for who needs it before the editor opens, as a story needs its photo. */
export async function findWaiting<Content, Sent, Row>(
  kind: string,
  thing: Findable<Sent, Row>,
): Promise<Content | undefined> {
  for (const [key, {content}] of waiting(placeOf(kind))) {
    await settle({key}, thing);
    if (draftAt(key)) return content as Content;
  }
  return undefined;
}

/**
 * Sends the content of an editor; `sent` is that content as the back end wants it. The draft stays until `save` gives
 * something, also when the screen has gone. `former` are the earlier tries that had no answer. With `isClosing` the screen
 * closes at once.
 */
export async function sendDraft<Content, Sent, Result>(
  editor: Editor<Content>,
  sent: Sent,
  save: (sent: Sent, former?: Tries) => Promise<Result | undefined>,
  isClosing = false,
): Promise<Result | undefined> {
  const {key, place, start} = editor;
  const content = contentIn(editor);
  const former = draftAt(key)?.tries;
  const earlier = sending.get(sentChange(editor)?.[0] ?? '');
  const run = () => save(sent, former);
  // This must come before `save`, which can already begin the next one in the same editor.
  store.dispatch(keepDraft({key, place, start, content, tries: noteTry(former, sent), isSent: true}));
  const saving = earlier ? earlier.then(run, run) : run();
  sending.set(key, saving);
  if (isClosing) handedOver.add(key);
  try {
    const result = await saving;
    if (!result) return result;
    const draft = draftAt(key);
    handedOver.delete(key);
    endOlder(editor);
    // The screen still shows what was sent. Its draft ends when it closes.
    if (draft) store.dispatch(open.has(key) ? keepDraft({key, ...draft, tries: undefined}) : endDraft(key));
    return result;
  } finally {
    sending.delete(key);
  }
}
