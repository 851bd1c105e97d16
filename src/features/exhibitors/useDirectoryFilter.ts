import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useMemo} from 'react';

import {none} from '@/core/common/none';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {useServedFilter} from '@/features/common/useServedFilter';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {useAppDispatch} from '@/state/hooks';

type Directory = 'exhibitor' | 'sponsor';

/**
 * Keeps the filter of a directory on offer and tells what is chosen in it. `own` are the groups that the app makes, and
 * null as long as they are not known: they stand before the others.
 */
export function useDirectoryFilter(type: Directory, rows: readonly object[], own: FilterGroupRecord[] | null = none) {
  const dispatch = useAppDispatch();
  const {served, ...filter} = useServedFilter(type, rows);

  const offered = useMemo(() => {
    if (!own) return none;
    const titles = new Set(own.map(({title}) => title));
    return [...own, ...served.filter(({title}) => !titles.has(title) && titles.add(title))];
  }, [own, served]);
  useFocusEffect(
    // The bookmarks share the groups with the whole directory: the list in front says what they offer.
    useCallback(() => {
      if (offered.length) dispatch(updateFilter({key: type, value: offered}));
    }, [dispatch, type, offered]),
  );
  return filter;
}
