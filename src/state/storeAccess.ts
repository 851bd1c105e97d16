import {type RootState} from '@/state/store';

type StateSource = {getState: () => RootState};

let bound: StateSource | undefined;

/** Called by the store once it stands. */
export function bindStore(store: StateSource): void {
  bound = store;
}

/** The state, for modules that the store itself imports. */
export function getState(): RootState {
  if (!bound) throw new Error('The store is used before it was made');
  return bound.getState();
}
