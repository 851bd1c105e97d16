import {ofStay} from './stay';

/** Gives a function that runs one task about each thing at a time. What comes meanwhile, as by a second tap, is left out. */
export function onePerKey<Key>() {
  // A task that waits for the back end never ends after the stay.
  const running = ofStay(new Set<Key>());
  return async <Result>(key: Key, task: () => Promise<Result>): Promise<Result | undefined> => {
    if (running.has(key)) return undefined;
    running.add(key);
    try {
      return await task();
    } finally {
      running.delete(key);
    }
  };
}
