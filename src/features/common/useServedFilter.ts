import isEqual from 'fast-deep-equal';
import {useMemo, useRef} from 'react';

import {none} from '@/core/common/none';
import {useAnswer} from '@/core/http/useAnswer';
import {useLastKnown} from '@/core/http/useLastKnown';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {useAppSelector} from '@/state/hooks';
import {fetchAppDynamicFilters, fetchDynamicFilteredUsers} from '@/state/operations/directoryOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {filterChoice} from './filterChoice';

type Directory = Parameters<typeof fetchAppDynamicFilters>[0];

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

/**
 * What is chosen in the filter of a directory, with the groups that the back end offers for it. They are asked for anew
 * whenever `rows` have changed.
 */
export function useServedFilter(key: Directory | 'suggested', rows: readonly object[] = none) {
  const type = key === 'suggested' ? 'attendee' : key;
  const served: FilterGroupRecord[] = useAnswer(fetchAppDynamicFilters, [type], rows).value ?? none;
  const filterList = useAppSelector(state => state.appTemp.filterList[key] ?? none, isEqual);
  const choice = useMemo(() => filterChoice(filterList), [filterList]);
  return {served, filterList, choice, servedIds: useServedIds(type, choice.served.join(), rows)};
}
