import {type KeyValueStore} from './keyValueStore.types';

const PREFIX = 'morvella.';

/** Values that local storage did not take: they last as long as the page. */
const unsaved = new Map<string, string>();

export const keyValueStore: KeyValueStore = {
  get(key) {
    const value = unsaved.get(key);
    if (value !== undefined) return value;
    try {
      return window.localStorage.getItem(PREFIX + key) ?? undefined;
    } catch {
      return undefined;
    }
  },
  set(key, value) {
    try {
      window.localStorage.setItem(PREFIX + key, value);
      unsaved.delete(key);
      return true;
    } catch {
      unsaved.set(key, value);
      return false;
    }
  },
  remove(key) {
    unsaved.delete(key);
    try {
      window.localStorage.removeItem(PREFIX + key);
    } catch {
      // Storage that is switched off holds nothing to remove.
    }
  },
};
