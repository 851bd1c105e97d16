import {keyValueStore} from '@/platform/keyValueStore';

const KEY = 'exitBegun';

// Who leaves an event is out of it from then on, also when the app ends before all is done: the next start finds this
// mark beside what was saved of the event.

export const openExit = () => void keyValueStore.set(KEY, 'yes');
export const closeExit = () => keyValueStore.remove(KEY);
export const hasOpenExit = () => keyValueStore.get(KEY) !== undefined;
