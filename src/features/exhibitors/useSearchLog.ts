/*
 * Gives a directory screen a callback that reports each non-blank search text to analytics, with 1
 * or 0 for whether it found a row.
 */
import {useCallback} from 'react';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {duringStay} from '@/core/stay';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {searchCompanies} from './directoryFilter';

/** Records what is looked for in a directory, once the list has answered. */
export function useSearchLog(screen: 'exhibitors' | 'sponsors') {
  const {logEvent} = useAppAnalytics(screen);
  return useCallback(
    (searchtext: string, rows: {name: string; booth?: string | null}[]) => {
      if (!searchtext.trim()) return;
      // The rows are searched inside this function, so that work is put off along with the
      // logging.
      const log = () =>
        logEvent({type: 'search', searchtext, hassearchresult: searchCompanies(rows, searchtext).length ? 1 : 0});
      afterInteractions(duringStay(log));
    },
    [logEvent],
  );
}
