import {keyValueStore} from '@/platform/keyValueStore';

/** Where the state store keeps what outlives the app's process: a store that is encrypted on the phone. */
export const MMKVStorage = {
  setItem: async (key: string, value: string): Promise<boolean> => keyValueStore.set(key, value),
  getItem: async (key: string): Promise<string | undefined> => keyValueStore.get(key),
  removeItem: async (key: string): Promise<void> => keyValueStore.remove(key),
};
