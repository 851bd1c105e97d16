import {useCallback, useEffect, useState} from 'react';

import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {useAppDispatch} from '@/state/hooks';

/** Loads the user's scans and leads anew. Until that has worked once, an empty list says nothing. */
export function useMyScans() {
  const dispatch = useAppDispatch();
  const [outcome, setOutcome] = useState<'none' | 'failed' | 'known'>('none');
  const refresh = useCallback(async () => {
    const {meta} = await dispatch(fetchMyScans());
    const isKnown = meta.requestStatus === 'fulfilled';
    setOutcome(held => (isKnown || held === 'known' ? 'known' : 'failed'));
  }, [dispatch]);
  useEffect(() => void refresh(), [refresh]);
  return {outcome, refresh};
}
