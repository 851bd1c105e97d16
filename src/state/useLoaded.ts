import {useAnswer} from '@/core/http/useAnswer';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {useAppDispatch} from './hooks';
import {type AppDispatch, type RootState} from './store';

type Loading = (
  dispatch: AppDispatch,
  getState: () => RootState,
  extra: undefined,
) => Promise<{meta: {requestStatus: 'fulfilled' | 'rejected'}}>;

/** Brings what the store keeps for a screen up to date whenever that screen comes to the front. */
export function useLoaded(operation: () => Loading) {
  const dispatch = useAppDispatch();
  const load = async () => (await dispatch(operation())).meta.requestStatus === 'fulfilled' || undefined;
  const {value, isLoading, hasFailed, ask: refresh} = useAnswer(useScreenFocus() && load, []);
  return {
    /** Until it has come once, an empty list says nothing. */
    isKnown: !!value,
    isLoading,
    hasFailed,
    refresh,
  };
}
