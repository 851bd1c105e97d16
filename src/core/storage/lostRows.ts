import {keyValueStore} from '@/platform/keyValueStore';

const KEY = 'storedRowsLost';

/** The event's rows went with the database. They count as missing until they are loaded again, also after a restart. */
export const noteLostRows = () => void keyValueStore.set(KEY, 'yes');
export const noteLoadedRows = () => keyValueStore.remove(KEY);
export const hasLostRows = () => keyValueStore.get(KEY) !== undefined;
