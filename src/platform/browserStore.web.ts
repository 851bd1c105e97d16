type TableName = 'files' | 'databases';

let opened: Promise<IDBDatabase | undefined> | undefined;

function done<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** Undefined where the browser keeps nothing, as in a private window or a test: all then lasts as long as the page. */
function openStore(): Promise<IDBDatabase | undefined> {
  opened ??= (async () => {
    if (typeof indexedDB === 'undefined') return undefined;
    const request = indexedDB.open('morvella', 1);
    request.onupgradeneeded = () => {
      request.result.createObjectStore('files');
      request.result.createObjectStore('databases');
    };
    try {
      return await done(request);
    } catch (error) {
      console.warn('This browser keeps no files', error);
      return undefined;
    }
  })();
  return opened;
}

/** A table of the browser's own storage. Each write is all or nothing, also when the page is killed meanwhile. */
export function browserTable<Value>(name: TableName) {
  async function write(change: (table: IDBObjectStore) => void): Promise<void> {
    const store = await openStore();
    if (!store) return;
    await new Promise<void>((resolve, reject) => {
      const transaction = store.transaction(name, 'readwrite');
      transaction.oncomplete = () => resolve();
      transaction.onabort = () => reject(transaction.error);
      change(transaction.objectStore(name));
      transaction.commit();
    });
  }

  return {
    async readAll(): Promise<Map<string, Value>> {
      const table = (await openStore())?.transaction(name).objectStore(name);
      if (!table) return new Map();
      const [keys, values] = await Promise.all([done(table.getAllKeys()), done<Value[]>(table.getAll())]);
      return new Map(keys.map((key, index) => [String(key), values[index]]));
    },
    put: (key: string, value: Value) => write(table => table.put(value, key)),
    remove: (keys: string[]) => write(table => keys.forEach(key => table.delete(key))),
  };
}
