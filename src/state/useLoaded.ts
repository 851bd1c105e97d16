import {useAnswer} from '@/core/http/useAnswer';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {LATER_CAME_FIRST} from './createOperation';
import {useAppDispatch} from './hooks';
import {type AppDispatch, type RootState} from './store';

type Loading = (
  dispatch: AppDispatch,
  getState: () => RootState,
  extra: undefined,
) => Promise<{meta: {requestStatus: 'fulfilled' | 'rejected'}; error?: {message?: string}}>;

/** Brings what the store keeps for a screen up to date whenever that comes to the front, and when `again` has changed. */
export function useLoaded(operation: () => Loading, again?: unknown) {
  const dispatch = useAppDispatch();
  const load = async () => {
    const {meta, error} = await dispatch(operation());
    return meta.requestStatus === 'fulfilled' || error?.message === LATER_CAME_FIRST || undefined;
  };
  const {value, isLoading, hasFailed, ask: refresh} = useAnswer(useScreenFocus() && load, [], again);
  return {
    /** Until it has come once, an empty list says nothing. */
    isKnown: !!value,
    isLoading,
    hasFailed,
    refresh,
  };
}
