import type {AppDispatch, RootState} from '@/state/store';

type BoundStore = {getState: () => RootState; dispatch: AppDispatch};

let bound: BoundStore | undefined;

/** Called by the store once it stands. */
export function bindStore(store: BoundStore): void {
  bound = store;
}

function boundStore(): BoundStore {
  if (!bound) throw new Error('The store is used before it was made');
  return bound;
}

/** The state, for modules that the store itself imports. */
export function getState(): RootState {
  return boundStore().getState();
}

/** The store's dispatch, for modules that the store itself imports. */
export const dispatch: AppDispatch = ((action: never) => boundStore().dispatch(action)) as AppDispatch;
