import {keyValueStore} from '@/platform/keyValueStore';

/** The key-value store of the saved state, which is encrypted on the phone, behind promises. */
export const MMKVStorage = {
  setItem: async (key: string, value: string): Promise<boolean> => keyValueStore.set(key, value),
  getItem: async (key: string): Promise<string | undefined> => keyValueStore.get(key),
  removeItem: async (key: string): Promise<void> => keyValueStore.remove(key),
};
