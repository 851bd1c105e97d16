import {useAnswer} from '@/core/http/useAnswer';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {hasLoaded, type Loading} from './createOperation';
import {useAppDispatch} from './hooks';
import {type AppDispatch, type RootState} from './store';

type Load = (dispatch: AppDispatch, getState: () => RootState, extra: undefined) => Promise<Loading>;

/**
 * Brings what the store keeps for a screen up to date whenever that comes to the front, and when `again` has changed. With
 * `false` for the operation there is nothing to load.
 */
export function useLoaded(operation: (() => Load) | false, again?: unknown) {
  const dispatch = useAppDispatch();
  const load = operation && (async () => hasLoaded(await dispatch(operation())) || undefined);
  const {value, isLoading, hasFailed, ask: refresh} = useAnswer(useScreenFocus() && load, [], again);
  return {
    /** Until it has come once, an empty list says nothing. */
    isKnown: !!value,
    isLoading,
    hasFailed,
    refresh,
  };
}
