export interface KeyValueStore {
  get(key: string): string | undefined;
  /** False when the value could not be kept, because the store is full. */
  set(key: string, value: string): boolean;
  remove(key: string): void;
}
