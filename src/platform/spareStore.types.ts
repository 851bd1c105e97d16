import {type KeyValueStore} from './keyValueStore.types';

export interface SpareStoreModule {
  /** Takes large values that can be fetched again, so that the first frame doesn't wait for them in a browser. */
  spareStore: KeyValueStore;
}
