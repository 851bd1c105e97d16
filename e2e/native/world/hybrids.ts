/*
 * Keeps named key-value stores in memory and passes each put on to the machine, so that a store
 * made later with the same path, id and encryption key finds its values again. The app asks
 * `hybrids` for an object by name, gets a factory from `makers`, and the factory builds a `Store`.
 * What was kept is read once, in the constructor; after that, reads are answered from the map
 * alone.
 */
import {host} from './host';

/** The key-value store, which is no module but an object of its own kind. */

interface Configuration {
  id: string;
  path?: string;
  encryptionKey?: string;
  encryptionType?: 'AES-128' | 'AES-256';
}

class Store {
  readonly #name: string;
  readonly #values: Map<string, string>;

  constructor({id, path = '', encryptionKey = '', encryptionType = 'AES-128'}: Configuration) {
    if (path.startsWith('file:')) host.report(`The key-value store got the address ${path} for a path`);
    // A key of 20 characters passes with AES-256 but throws with the default AES-128.
    const longest = encryptionType === 'AES-256' ? 32 : 16;
    if (encryptionKey.length > longest) throw new Error(`A key has at most ${longest} characters`);
    this.#name = `${path}/${id}`;
    const kept = host.kept(this.#name);
    // Under another key nothing can be read.
    this.#values = new Map(kept[''] === encryptionKey ? Object.entries(kept) : []);
    // The encryption key lies among the values under the empty name. `set` refuses that name, so
    // no value of the app can overwrite it.
    this.#put('', encryptionKey);
  }

  #put(key: string, value: string | undefined) {
    if (value === undefined) this.#values.delete(key);
    else this.#values.set(key, value);
    host.keep(this.#name, key, value);
  }
  set(key: string, value: string) {
    if (!key) throw new Error('Cannot set a value for an empty key!');
    if (typeof value !== 'string') host.report(`The value "${key}" is kept as a text here, not as ${typeof value}`);
    this.#put(key, value);
  }
  getString(key: string) {
    return this.#values.get(key);
  }
  contains(key: string) {
    return this.#values.has(key);
  }
  remove(key: string) {
    const isThere = this.#values.has(key);
    this.#put(key, undefined);
    return isThere;
  }
  clearAll() {
    // The empty name is passed over: without the encryption key there, the next opening would take
    // the store for one under another key.
    for (const key of this.#values.keys()) if (key) this.#put(key, undefined);
  }
  trim() {}
  checkContentChanged() {}
}

const makers: Record<string, () => object> = {
  MMKVFactory: () => ({
    defaultMMKVInstanceId: 'mmkv.default',
    initializeMMKV() {},
    createMMKV: (configuration: Configuration) => new Store(configuration),
  }),
  MMKVPlatformContext: () => ({getBaseDirectory: () => `${host.folder}/files/mmkv`}),
};

export const hybrids = {
  createHybridObject(name: string): object {
    if (!makers[name]) host.report(`The object ${name} has no stand-in yet: write it in e2e/native/world/hybrids.ts`);
    return makers[name]();
  },
  hasHybridObject: (name: string) => name in makers,
};
