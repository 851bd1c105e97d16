/** Each with the database that holds it: a table can't join a database while another page has that open. */
const tables = {files: 'morvella', databases: 'morvella', values: 'morvella.values'};
type TableName = keyof typeof tables;

const opened = new Map<string, Promise<IDBDatabase | undefined>>();

function done<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** Undefined where the browser keeps nothing, as in a private window or a test: all then lasts as long as the page. */
function openStore(name: string): Promise<IDBDatabase | undefined> {
  const open = async () => {
    if (typeof indexedDB === 'undefined') return undefined;
    const request = indexedDB.open(name, 1);
    request.onupgradeneeded = () => {
      for (const [table, database] of Object.entries(tables)) {
        if (database === name) request.result.createObjectStore(table);
      }
    };
    try {
      return await done(request);
    } catch (error) {
      console.warn('This browser keeps no files', error);
      return undefined;
    }
  };
  const store = opened.get(name) ?? open();
  opened.set(name, store);
  return store;
}

/**
 * A table of the browser's own storage, written behind: what that has no room for lasts as long as the page. Each write is
 * all or nothing, also when the page is killed meanwhile.
 */
export function browserTable<Value>(name: TableName) {
  async function save(change: (table: IDBObjectStore) => void): Promise<void> {
    const store = await openStore(tables[name]);
    if (!store) return;
    await new Promise<void>((resolve, reject) => {
      const transaction = store.transaction(name, 'readwrite');
      transaction.oncomplete = () => resolve();
      transaction.onabort = () => reject(transaction.error);
      change(transaction.objectStore(name));
      transaction.commit();
    });
  }
  const write = (change: (table: IDBObjectStore) => void) =>
    void save(change).catch(error => console.warn(`Something of the ${name} could not be saved`, error));

  return {
    async readAll(): Promise<Map<string, Value>> {
      const table = (await openStore(tables[name]))?.transaction(name).objectStore(name);
      if (!table) return new Map();
      const [keys, values] = await Promise.all([done(table.getAllKeys()), done<Value[]>(table.getAll())]);
      return new Map(keys.map((key, index) => [String(key), values[index]]));
    },
    put: (key: string, value: Value) => write(table => table.put(value, key)),
    remove: (keys: string[]) => write(table => keys.forEach(key => table.delete(key))),
  };
}
