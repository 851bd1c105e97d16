import {type KeyValueStore} from './keyValueStore.types';

export declare const keyValueStore: KeyValueStore;
