import {getRandomBytes} from 'expo-crypto';
import {getItem, setItem} from 'expo-secure-store';
import {createMMKV} from 'react-native-mmkv';

import {files} from './files';
import {type KeyValueStore} from './keyValueStore.types';

const KEY_NAME = 'keyValueStoreKey';
// 64 characters, so that every random byte chooses evenly; 32 of them fill the cipher's key.
const KEY_CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

function keptKey(): string | undefined {
  try {
    return getItem(KEY_NAME) ?? undefined;
  } catch (error) {
    // The system can lose its own keys, for example when the screen lock changes. A new store is made then.
    console.warn('The key of the saved values could not be read', error);
    return undefined;
  }
}

function newKey(): string {
  const key = Array.from(getRandomBytes(32), byte => KEY_CHARACTERS[byte % 64]).join('');
  try {
    setItem(KEY_NAME, key);
  } catch (error) {
    console.warn('The key of the saved values could not be kept: they last until the app ends', error);
  }
  return key;
}

const savedKey = keptKey();
const store = createMMKV({
  id: 'values',
  path: `${files.documentsPath}/morvella.nosync/values`,
  encryptionKey: savedKey ?? newKey(),
  encryptionType: 'AES-256',
});
// Values under a lost key can't be read, and would keep the store from reading those that follow them.
if (!savedKey) store.clearAll();

export const keyValueStore: KeyValueStore = {
  get: key => store.getString(key),
  set(key, value) {
    try {
      store.set(key, value);
      return true;
    } catch (error) {
      console.warn(`The value "${key}" could not be saved`, error);
      return false;
    }
  },
  remove(key) {
    store.remove(key);
  },
};
