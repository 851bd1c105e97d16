import {useRef} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {useLastKnown} from '@/core/http/useLastKnown';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {fetchAppDynamicFilters, fetchDynamicFilteredUsers} from '@/state/operations/directoryOperations';
import {showNoAnswer} from '@/state/operations/showError';

type Directory = Parameters<typeof fetchAppDynamicFilters>[0];

/** Filter groups, or rows, for those that have none. It is always the same list. */
export const none: never[] = [];

/** The groups that the back end offers for a directory, asked for anew whenever `rows` have changed. */
export function useServedGroups(type: Directory, rows: readonly object[] = none): FilterGroupRecord[] {
  return useAnswer(fetchAppDynamicFilters, [type], rows).value ?? none;
}

/** The ids that the back end gives for its own options. Who fits the former choice shows until an answer comes. */
export function useServedIds(type: Directory, keys: string, rows: readonly object[] = none): number[] | undefined {
  const answered = useRef('');
  const find = async (directory: Directory, choice: string) => {
    // The user waits for a choice, but not for news among the rows.
    const isNew = answered.current !== choice;
    const ids = await fetchDynamicFilteredUsers(directory, choice, isNew ? 'full' : 'none');
    if (isNew && !ids) showNoAnswer();
    answered.current = choice;
    return ids;
  };
  const {value, hasFailed} = useAnswer(!!keys && find, [type, keys], rows);
  return useLastKnown(keys ? (hasFailed ? none : value) : null) ?? undefined;
}
