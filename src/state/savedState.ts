import {parseJson} from '@/core/common/parseJson';
import {readColumns} from '@/core/records/columns';
import {onAppStateChange} from '@/platform/appState';
import {keyValueStore} from '@/platform/keyValueStore';
import {spareStore} from '@/platform/spareStore';
import {appAttendeesSlice, restoreDirectory} from '@/state/appAttendees/appAttendeesSlice';
import {withoutStamp} from '@/state/appEvent/appEventSlice';
import {type RootState} from '@/state/store';

type Fields = Record<string, unknown>;
type SavedSlice = Exclude<keyof RootState, 'appTemp'>;

/**
 * `appTemp` is missing: it lives for one launch. The event comes after its content: the stamp of its settings says
 * that the content is there, and the app can end between two slices.
 */
const SAVED_SLICES: SavedSlice[] = [
  'appSettings',
  'appUser',
  'appDrafts',
  'appAttendees',
  'appNetworking',
  'appOther',
  'appEvent',
];

/** They can be fetched again, so in a full store they make room for what this device alone knows. */
const SPARE_SLICES: SavedSlice[] = ['appAttendees', 'appNetworking', 'appOther'];

/** What the event's set-up brings again, in slices that also hold what it can't. */
// prettier-ignore
const CONTENT: {[Slice in SavedSlice]?: (keyof RootState[Slice])[]} = {
  appEvent: ['appTabs', 'appAds', 'eventGuide', 'eventInterests', 'userCategories', 'productCategories'],
  appNetworking: [
    'social', 'community', 'gallery', 'liveqna', 'session', 'lists', 'stories', 'reported', 'communities', 'chatthreads',
    'usersCount',
  ],
  appUser: [
    'bookmarks', 'notes', 'suggestedContacts', 'notifications', 'gamificationLogs', 'eventCount', 'scanData',
    'meetings', 'myRsvps', 'activities', 'itinerary', 'volunteerLeadForm', 'allQrs',
  ],
};

/** It can be larger than all the rest, and the splash does without it: it is read behind the first frame. */
const LATE_SLICE = 'appAttendees';

/** They tell of work that ended with the last launch; kept, they would block it for good. */
const RUNNING_FLAGS = new Set(['loading', 'refreshingToken', 'changes']);

/** Changes are gathered until the user pauses, but never for longer than the second time. */
const PAUSE_MS = 500;
const LONGEST_WAIT_MS = 5000;

/** Lists the fields that each slice has saved. Every field has a record of its own, so that a change writes little. */
const INDEX_KEY = 'root';
const ANEW_KEY = 'contentAnew';
type SavedIndex = Partial<Record<SavedSlice, string[]>>;

/** The attendee directory can hold ten thousand people, so its entries lie in parts, of which few change at a time. */
const DIRECTORY_KEY = 'appAttendees/entities';
const DIRECTORY_PARTS = 64;
const partKey = (part: number) => `root/${DIRECTORY_KEY}/${part}`;
const partOf = (id: string) => Number(id) % DIRECTORY_PARTS || 0;

function savedFields(slice: Fields): string[] {
  return Object.keys(slice).filter(field => slice[field] !== undefined && !RUNNING_FLAGS.has(field));
}

const readIndex = () => parseJson<{fields?: SavedIndex}>(keyValueStore.get(INDEX_KEY))?.fields ?? {};

function readDirectory(): Fields {
  const entities: Fields = {};
  for (let part = 0; part < DIRECTORY_PARTS; part++) {
    Object.assign(entities, JSON.parse(spareStore.get(partKey(part)) ?? '{}'));
  }
  return entities;
}

function readField(field: string): unknown {
  return field === DIRECTORY_KEY ? readDirectory() : JSON.parse(keyValueStore.get(`root/${field}`) as string);
}

function removeField(field: string): void {
  if (field !== DIRECTORY_KEY) return keyValueStore.remove(`root/${field}`);
  for (let part = 0; part < DIRECTORY_PARTS; part++) {
    spareStore.remove(partKey(part));
  }
}

/** Nothing when one of the records is missing or can't be read. */
function readSlice(slice: SavedSlice, fields: string[]): Fields | undefined {
  try {
    const saved: Fields = Object.fromEntries(fields.map(field => [field, readField(`${slice}/${field}`)]));
    // What another build let in must not stop this one. Drafts are no rows of the back end, but what people typed.
    const state = slice === 'appDrafts' ? saved : readColumns(saved);
    const isWhole = slice !== 'appAttendees' || isWholeDirectory(state as RootState['appAttendees']);
    return isWhole ? state : undefined;
  } catch {
    return undefined;
  }
}

function isWholeDirectory({ids, entities}: RootState['appAttendees']): boolean {
  return ids.length === Object.keys(entities).length && ids.every(id => id in entities);
}

/** A record or a list that was saved as something else would stop the screens that read it. */
function fits(value: unknown, initial: unknown): boolean {
  if (typeof initial !== 'object' || initial === null) return true;
  return typeof value === 'object' && value !== null && Array.isArray(value) === Array.isArray(initial);
}

/** The slice of the last run, laid over the initial one, so that fields added since then have their defaults. */
function restoreSlice<Slice extends SavedSlice>(index: SavedIndex, slice: Slice, initial: RootState[Slice]) {
  const fields = index[slice];
  if (!fields) return initial;
  const saved = readSlice(slice, fields);
  if (saved) {
    const defaults: Fields = initial;
    const fitting = Object.entries(saved).filter(([field, value]) => fits(value, defaults[field]));
    return {...initial, ...Object.fromEntries(fitting)};
  }
  // What can't be read goes, and the next change writes the slice as a whole.
  dropSlice(index, slice);
  return initial;
}

function dropSlice(index: SavedIndex, slice: SavedSlice): void {
  index[slice]?.forEach(field => removeField(`${slice}/${field}`));
  delete index[slice];
  keyValueStore.set(INDEX_KEY, JSON.stringify({fields: index}));
}

/** The next start loads the event anew. The user stays signed in, and what was not sent stays. */
export function forgetContentAtStart(): void {
  keyValueStore.set(ANEW_KEY, 'yes');
}

function forgetContent(index: SavedIndex): void {
  for (const [slice, content] of Object.entries(CONTENT) as [SavedSlice, string[]][]) {
    index[slice] = index[slice]?.filter(field => !content.includes(field));
  }
  dropSlice(index, 'appAttendees');
  dropSlice(index, 'appOther');
  keyValueStore.remove(ANEW_KEY);
}

/** The state of the last run, but for the slice that comes later. */
export function loadSavedState(initial: RootState): RootState {
  const state = {...initial};
  const index = readIndex();
  if (keyValueStore.get(ANEW_KEY)) forgetContent(index);
  for (const slice of SAVED_SLICES) {
    if (slice !== LATE_SLICE) Object.assign(state, {[slice]: restoreSlice(index, slice, initial[slice])});
  }
  const {eventInfo} = state.appEvent;
  if (!index.appOther && eventInfo) state.appEvent = {...state.appEvent, eventInfo: withoutStamp(eventInfo)};
  return state;
}

type Store = {
  getState: () => RootState;
  dispatch: (action: ReturnType<typeof restoreDirectory>) => void;
  subscribe: (listener: () => void) => void;
};

const sessionOf = ({appUser}: RootState) => appUser.userInfo?.session_token;

/** Writes every change of the state behind the user's back. */
export function keepStateSaved(store: Store) {
  let saved = store.getState();
  let index = readIndex();
  let isWhole = !index[LATE_SLICE];
  const eventid = saved.appEvent.eventInfo?.eventid;
  const givenUp = new Set<SavedSlice>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waitingSince: number | undefined;

  /** Removes one more of the spare slices, for as long as the app runs. */
  function makeRoom(): boolean {
    const slice = SPARE_SLICES.find(spare => !givenUp.has(spare));
    if (!slice) return false;
    givenUp.add(slice);
    const {[slice]: recorded = [], ...rest} = index;
    index = rest;
    const fields = new Set([...recorded, ...savedFields(store.getState()[slice])]);
    fields.forEach(field => removeField(`${slice}/${field}`));
    return true;
  }

  function write(key: string, value: unknown, slice?: SavedSlice, store = keyValueStore): void {
    const text = JSON.stringify(value);
    const isGivenUp = () => slice !== undefined && givenUp.has(slice);
    while (!isGivenUp() && !store.set(key, text)) if (!makeRoom()) return;
  }

  function writeDirectory(former: Fields, entities: Fields): void {
    const changed = new Map<number, Fields>();
    for (const id in entities) if (entities[id] !== former[id]) changed.set(partOf(id), {});
    for (const id in former) if (!(id in entities)) changed.set(partOf(id), {});
    for (const id in entities) {
      const part = changed.get(partOf(id));
      if (part) part[id] = entities[id];
    }
    for (const [part, entries] of changed) write(partKey(part), entries, 'appAttendees', spareStore);
  }

  function save(slice: SavedSlice): void {
    const former: Fields = saved[slice];
    const fields: Fields = store.getState()[slice];
    saved = {...saved, [slice]: fields};
    if (givenUp.has(slice)) return;
    const recorded = index[slice] ?? [];
    const kept = savedFields(fields);
    for (const field of kept) {
      const key = `${slice}/${field}`;
      const isRecorded = recorded.includes(field);
      if (isRecorded && fields[field] === former[field]) continue;
      if (key === DIRECTORY_KEY) writeDirectory(isRecorded ? (former[field] as Fields) : {}, fields[field] as Fields);
      else write(`root/${key}`, fields[field], slice);
    }
    if (givenUp.has(slice) || kept.join() === recorded.join()) return;
    index = {...index, [slice]: kept};
    write(INDEX_KEY, {fields: index});
    // A user who left must not leave a session behind.
    recorded.filter(field => !kept.includes(field)).forEach(field => removeField(`${slice}/${field}`));
  }

  const changedSlice = () =>
    SAVED_SLICES.find(slice => (isWhole || slice !== LATE_SLICE) && store.getState()[slice] !== saved[slice]);

  function saveStepwise(): void {
    waitingSince = undefined;
    const slice = changedSlice();
    if (!slice) return;
    save(slice);
    timer = setTimeout(saveStepwise);
  }

  /** Writes what still waits. */
  function flush(): void {
    clearTimeout(timer);
    waitingSince = undefined;
    for (let slice = changedSlice(); slice; slice = changedSlice()) save(slice);
  }

  /** Brings back the attendees, whom nothing asks for before. */
  function restoreAttendees(): void {
    if (isWhole) return;
    isWhole = true;
    const {appEvent} = store.getState();
    // They belong to the event that was left meanwhile.
    if (appEvent.eventInfo?.eventid !== eventid) dropSlice(index, LATE_SLICE);
    const attendees = restoreSlice(index, LATE_SLICE, appAttendeesSlice.getInitialState());
    saved = {...saved, [LATE_SLICE]: attendees};
    store.dispatch(restoreDirectory(attendees));
  }

  store.subscribe(() => {
    if (!changedSlice()) return;
    // An app that ends right after a sign-in must not begin signed out.
    if (sessionOf(store.getState()) !== sessionOf(saved)) return flush();
    // A front desk can lose its power at any time, and the system ends apps without a word.
    const {appSettings, appDrafts} = store.getState();
    if (appSettings.kioskCheckinUserQueue !== saved.appSettings.kioskCheckinUserQueue) save('appSettings');
    if (appDrafts !== saved.appDrafts) save('appDrafts');
    if (!changedSlice()) return;
    const now = Date.now();
    waitingSince ??= now;
    clearTimeout(timer);
    timer = setTimeout(saveStepwise, Math.min(PAUSE_MS, waitingSince + LONGEST_WAIT_MS - now));
  });
  onAppStateChange(appState => {
    if (appState === 'background') flush();
  });
  return {flush, restoreAttendees};
}
