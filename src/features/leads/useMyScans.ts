import {useAnswer} from '@/core/http/useAnswer';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {store} from '@/state/store';

async function loadScans(): Promise<true | undefined> {
  const {meta} = await store.dispatch(fetchMyScans());
  return meta.requestStatus === 'fulfilled' || undefined;
}

/** Loads the user's scans and leads anew. Until that has worked once, an empty list says nothing. */
export function useMyScans() {
  const {value, isLoading, ask: refresh} = useAnswer(loadScans, []);
  return {isKnown: !!value, isLoading, refresh};
}
