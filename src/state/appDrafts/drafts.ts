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
import {store} from '@/state/store';

/** Where something is written. It begins with the stored content, or with what is on its way there. */
export type Editor<Content> = Spot & {key: string; start: Content; first: Content};
/** Something new can have a target as well: what it is added to. */
type Spot = {place: string; isNew: boolean};

/** Nobody waits longer to begin with something new. */
const LONGEST_LOOK_MS = 3000;

/** The drafts that are open in an editor, and those on their way: neither is offered to another editor. */
const open = new Map<string, Editor<unknown>>();
const sending = ofStay(new Map<string, Promise<unknown>>());
/** Those whose editor closes by itself while they are on their way: nobody gives them up by that. */
const handedOver = new Set<string>();

const placeOf = (kind: string, target: string | number = 'new') =>
  [selUserId(store.getState()), EVENT_CONSTANTS.eventid, kind, target].join('/');
const draftAt = (key: string): DraftRecord | undefined => store.getState().appDrafts.drafts[key];

const draftsAt = (place: string) =>
  Object.entries(store.getState().appDrafts.drafts).filter(([, draft]) => draft.place === place);

/** The drafts of the user that wait for an editor, the oldest first. */
const waiting = (place: string) => draftsAt(place).filter(([key]) => !open.has(key) && !sending.has(key));

/** It only stays on show until its screen has closed. */
const hasArrived = (draft: DraftRecord | undefined) => !!draft?.isSent && !draft.tries;

/** A change that is on its way. The next one of the same is made to it, and follows it. */
const sentChange = ({place, isNew}: Spot) =>
  isNew ? undefined : draftsAt(place).findLast(([key]) => sending.has(key));

/** Of a change only the newest draft counts, and nobody needs what has arrived. */
function endOlder({place, isNew}: Spot): void {
  for (const [key, draft] of waiting(place)) {
    if (!isNew || hasArrived(draft)) store.dispatch(endDraft(key));
  }
}

/**
 * What was written on `start`, as it goes on over the newest content. A field that somebody else has changed since stands
 * as they left it.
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

/** Whether a change that was begun earlier can go on over `start`. An `id` in it tells what it is about. */
function isLeftOf(draft: DraftRecord, start: unknown): boolean {
  const [before, now] = [draft.start, start].map(content => (isRecord(content) ? content.id : undefined));
  return isSameContent([before], [now]) && !isSameContent(rebase(draft.start, draft.content, start), start);
}

/** `target` is the id of what is changed, or of that to which something new is added. */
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

export const draftsOnTheirWay = () => [...sending.values()];

/** The editor that is open somewhere, for the screens above it which add to its content. */
export const editorOf = <Content>(kind: string, target: string | number) =>
  [...open.values()].findLast(({place}) => place === placeOf(kind, target)) as Editor<Content> | undefined;

/** Whether it was sent in vain, and the user is still there to try again. */
export const hasFailed = ({key}: Pick<Editor<unknown>, 'key'>) =>
  !!draftAt(key)?.tries && !sending.has(key) && !handedOver.has(key);

/** Whoever has tried to send something must not lose it by going back. */
export function askToDiscard(discard: () => void): void {
  const {kSomethingWentWrongMsg, kTryAgainLater, kDiscardText} = LanguageText.dynamic;
  askFirst({title: kSomethingWentWrongMsg, subtitle: kTryAgainLater, primary: kDiscardText}, discard, false);
}

/**
 * Notes that the editor is on screen. The function that comes back ends its draft, since whoever leaves gives it up. A
 * screen has asked by then whether that is meant; for a sheet the question comes now.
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
    // The system takes away the screens of an app in the background, and an exit those of its user.
    const isLeft = currentAppState() === 'active' && isCurrentStay(stay);
    const isGivenUp = isLeft && !isHandedOver && !sending.has(key);
    const end = () => store.dispatch(endDraft(key));
    if (isGivenUp && isAsking) askToDiscard(end);
    else if (isGivenUp || hasArrived(draftAt(key))) end();
  };
}

/** Changes what is written, while the editor is open. What is as at the beginning, such as an emptied text, is no draft. */
export function keep<Content>(editor: Editor<Content>, edit: (held: Content) => Partial<Content>): void {
  const {key, place, start, first} = editor;
  if (!open.has(key)) return;
  const held = contentIn(editor);
  const content = {...held, ...edit(held)};
  if (isSameContent(content, first)) store.dispatch(endDraft(key));
  else store.dispatch(keepDraft({key, place, start, content, tries: draftAt(key)?.tries}));
}

/** Whether what it holds is on its way or has arrived: nobody wants to send it again. */
export const needsNoSending = ({key}: Editor<unknown>) => sending.has(key) || hasArrived(draftAt(key));

/** Whether what it holds was sent, so that the back end can have it by now. */
export const isUncertain = ({key}: Editor<unknown>) => !!draftAt(key)?.isSent;

/** Ends the draft of something new that has arrived though its answer was lost, with the app or on its way. */
export async function settle<Sent, Row>({key}: Pick<Editor<unknown>, 'key'>, thing: Findable<Sent, Row>) {
  const {isSent, tries} = draftAt(key) ?? {};
  if (!isSent) return;
  const content = tries?.contents.at(-1) as Sent;
  if (!tries || (await Promise.race([findTaken(thing, content, tries.since), pause(LONGEST_LOOK_MS)]))) {
    store.dispatch(endDraft(key));
  }
}

/** Ends what was on its way as something new when the app ended, and is deleted now: nobody could find it any more. */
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

/** What was begun as something new and waits to be gone on with, for those who choose what to begin with. */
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
  const {key, place, start} = editor;
  const content = contentIn(editor);
  const former = draftAt(key)?.tries;
  const earlier = sending.get(sentChange(editor)?.[0] ?? '');
  const run = () => save(sent, former);
  // First, since `save` can begin the next one in the same editor.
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
    // A screen that is about to close goes on showing what was sent.
    if (draft) store.dispatch(open.has(key) ? keepDraft({key, ...draft, tries: undefined}) : endDraft(key));
    return result;
  } finally {
    sending.delete(key);
  }
}
