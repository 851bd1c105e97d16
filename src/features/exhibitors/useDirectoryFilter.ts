import {useFocusEffect} from '@react-navigation/native';
import isEqual from 'fast-deep-equal';
import {useCallback, useEffect, useMemo, useRef, useState} from 'react';

import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {fetchAppDynamicFilters, fetchDynamicFilteredUsers} from '@/state/operations/directoryOperations';
import {currentStay, isCurrentStay} from '@/state/stay';
import {filterChoice} from './directoryFilter';

type Directory = 'exhibitor' | 'sponsor';

const none: FilterGroupRecord[] = [];

/** Groups of the back end, asked for anew whenever the rows have changed. */
function useServedGroups(type: Directory, rows: readonly object[]): FilterGroupRecord[] {
  const [groups, setGroups] = useState(none);
  useEffect(() => {
    const stay = currentStay();
    let isWanted = true;
    const cancel = afterInteractions(() => {
      void fetchAppDynamicFilters(type).then(served => {
        if (isWanted && isCurrentStay(stay)) setGroups(held => (isEqual(held, served) ? held : served));
      });
    });
    return () => {
      isWanted = false;
      cancel();
    };
  }, [type, rows]);
  return groups;
}

/** The ids that the back end gives for its own options; of several answers the one to the latest choice counts. */
function useServedIds(type: Directory, keys: string, rows: readonly object[]): number[] | undefined {
  const [answer, setAnswer] = useState<{keys: string; ids: number[]}>();
  const answered = useRef('');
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
      setAnswer({keys, ids});
    });
    return () => {
      isWanted = false;
    };
  }, [type, keys, rows]);
  return keys ? answer?.ids : undefined;
}

/** Keeps the filter of a directory on offer and tells what is chosen in it. `own` are the groups that the app makes. */
export function useDirectoryFilter(type: Directory, rows: readonly object[], own = none) {
  const dispatch = useAppDispatch();
  const served = useServedGroups(type, rows);
  const filterList = useAppSelector(state => state.appTemp.filterList[type] ?? none, isEqual);

  const offered = useMemo(() => {
    const titles = new Set(own.map(({title}) => title));
    return [...own, ...served.filter(({title}) => !titles.has(title) && titles.add(title))];
  }, [own, served]);
  useFocusEffect(
    // The bookmarks share the groups with the whole directory: the list in front says what they offer.
    useCallback(() => {
      if (offered.length) dispatch(updateFilter({key: type, value: offered}));
    }, [dispatch, type, offered]),
  );

  const choice = useMemo(() => filterChoice(filterList), [filterList]);
  return {filterList, choice, servedIds: useServedIds(type, choice.keys.join(), rows)};
}
