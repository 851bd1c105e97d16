import {keyValueStore} from './keyValueStore';
import {type SpareStoreModule} from './spareStore.types';

/** The phone's own store answers at once, whatever its size. */
export const spareStore: SpareStoreModule['spareStore'] = keyValueStore;
