import {parseJson} from '@/core/common/parseJson';
import {type EventRecord, type EventRow} from '@/core/records/eventRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {keyValueStore} from '@/platform/keyValueStore';

export type Exit = {
  /** Who leaves; 0 is a guest. */
  userid?: number;
  /** The back end has ended the session or signed the user out, and takes nothing more. */
  isRefused?: boolean;
  /** Where the user goes on, still signed in. */
  next?: {event: EventRow | EventRecord; user: UserRecord};
};

const KEY = 'exitBegun';

// Who leaves an event is out of it from then on, also when the app ends before all is done: the next start finds this
// mark beside what was saved of the event.

export const openExit = (exit: Exit = {}) => void keyValueStore.set(KEY, JSON.stringify(exit));
export const closeExit = () => keyValueStore.remove(KEY);

/** The exit during which the app ended. */
export function findExit(): Exit | undefined {
  const saved = keyValueStore.get(KEY);
  return saved === undefined ? undefined : (parseJson<Exit>(saved) ?? {});
}
