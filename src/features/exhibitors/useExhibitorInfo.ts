import {startTransition, useCallback, useEffect, useMemo, useState} from 'react';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {Common} from '@/core/common/Common';
import {deepCopy} from '@/core/common/deepCopy';
import {none} from '@/core/common/none';
import {filterChoice} from '@/features/common/filterChoice';
import {afterNextFrame} from '@/platform/afterNextFrame';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {useAppDispatch} from '@/state/hooks';
import {store} from '@/state/store';
import {
  exhibitorFilterGroups,
  type ExhibitorSort,
  filterExhibitors,
  searchCompanies,
  sortExhibitors,
} from './directoryFilter';
import {useDirectoryFilter} from './useDirectoryFilter';
import {useExhibitorList} from './useExhibitorList';
import {useRecommended} from './useRecommended';
import {useSearchLog} from './useSearchLog';

/** More than any window shows. */
const FIRST = 24;

/** Whether the whole directory is read: its first frame needs only the first rows, unless something is chosen in its filter. */
function useIsWhole(isShort: boolean): boolean {
  const [isWhole, setWhole] = useState(
    () => isShort || filterChoice(store.getState().appTemp.filterList.exhibitor ?? none).count > 0,
  );
  useEffect(() => (isWhole ? undefined : afterNextFrame(() => startTransition(() => setWhole(true)))), [isWhole]);
  return isWhole;
}

/** The exhibitor directory: what its filter, order and search leave of the live list. With `ids` it holds only those. */
export function useExhibitorInfo(ids?: readonly number[]) {
  const dispatch = useAppDispatch();
  const logSearch = useSearchLog('exhibitors');
  useFocusAnalytics('exhibitors');
  const isWhole = useIsWhole(ids !== undefined);
  const exhibitors = useExhibitorList(ids, isWhole ? undefined : FIRST);
  // Its options are those of all exhibitors.
  const groups = useMemo(() => (isWhole ? exhibitorFilterGroups(exhibitors) : null), [isWhole, exhibitors]);
  const {filterList, choice, servedIds} = useDirectoryFilter('exhibitor', exhibitors, groups);
  const [sort, setSort] = useState<ExhibitorSort>();
  const [searched, setSearched] = useState('');

  const filtered = useMemo(
    () => sortExhibitors(filterExhibitors(exhibitors, choice, servedIds), sort),
    [exhibitors, choice, servedIds, sort],
  );
  const result = useMemo(() => searchCompanies(filtered, searched), [filtered, searched]);

  const searchExhibitor = useCallback(
    (text: string) => {
      setSearched(text);
      logSearch(text, filtered);
    },
    [filtered, logSearch],
  );
  /** An order of its own shows everybody: what was chosen in the filter is taken back. */
  const sortExhibitor = useCallback(
    (mode: ExhibitorSort) => {
      const value = deepCopy(filterList);
      Common.resetFilter(value);
      dispatch(updateFilter({key: 'exhibitor', value, force: true}));
      setSort(mode);
    },
    [dispatch, filterList],
  );

  const entries = useMemo(
    () => exhibitors.map(({exhibitorid, featured_order}) => ({id: exhibitorid, featured_order})),
    [exhibitors],
  );
  return {
    result,
    filterList,
    filterCount: choice.count,
    searched,
    sort,
    searchExhibitor,
    sortExhibitor,
    recommended: useRecommended('exhibitor', entries),
  };
}
