import {browserTable} from './browserStore';
import {type SpareStoreModule} from './spareStore.types';

const table = browserTable<string>('values');
const values = new Map<string, string>();

/** Waited for before the first value is asked for. */
export async function loadSpareValues(): Promise<void> {
  for (const [key, value] of await table.readAll()) values.set(key, value);
}

/** In memory, and saved behind. The browser's store of single values is read as a whole before the first frame. */
export const spareStore: SpareStoreModule['spareStore'] = {
  get: key => values.get(key),
  set(key, value) {
    values.set(key, value);
    table.put(key, value);
    return true;
  },
  remove(key) {
    if (values.delete(key)) table.remove([key]);
  },
};
