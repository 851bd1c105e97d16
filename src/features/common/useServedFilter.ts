import {useEffect, useRef, useState} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {useConnected} from '@/core/http/useConnected';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {fetchAppDynamicFilters, fetchDynamicFilteredUsers} from '@/state/operations/directoryOperations';

type Directory = Parameters<typeof fetchAppDynamicFilters>[0];

/** Filter groups, or rows, for those that have none. It is always the same list. */
export const none: never[] = [];

/** The groups that the back end offers for a directory, asked for anew whenever `rows` have changed. */
export function useServedGroups(type: Directory, rows: readonly object[] = none): FilterGroupRecord[] {
  return useAnswer(fetchAppDynamicFilters, [type], rows).value ?? none;
}

/** The ids that the back end gives for its own options; of several answers the one to the latest choice counts. */
export function useServedIds(type: Directory, keys: string, rows: readonly object[] = none): number[] | undefined {
  const [answer, setAnswer] = useState<{keys: string; ids: number[]}>();
  const answered = useRef('');
  const isConnected = useConnected();
  useEffect(() => {
    if (!keys) {
      answered.current = '';
      setAnswer(undefined);
      return undefined;
    }
    let isWanted = true;
    // The user waits for a choice, but not for news among the rows.
    void fetchDynamicFilteredUsers(type, keys, answered.current === keys ? 'none' : 'full').then(ids => {
      if (!isWanted) return;
      answered.current = keys;
      // Who was found stays in sight when they can't be asked for again.
      setAnswer(held => (!ids && held?.keys === keys ? held : {keys, ids: ids ?? none}));
    });
    return () => {
      isWanted = false;
    };
  }, [type, keys, rows, isConnected]);
  return keys ? answer?.ids : undefined;
}
