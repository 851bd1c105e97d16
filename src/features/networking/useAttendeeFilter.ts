import isEqual from 'fast-deep-equal';
import {useCallback, useEffect, useMemo, useState} from 'react';

import {useConnected} from '@/core/http/useConnected';
import {filterChoice} from '@/features/common/filterChoice';
import {none, useServedGroups, useServedIds} from '@/features/common/useServedFilter';
import {selEventTags} from '@/state/appEvent/appEventSelectors';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {selIsAdmin} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {fetchInterestHolders} from '@/state/operations/directoryOperations';
import {attendeeFilterGroups, INTERESTS} from './attendeeFilter';

type Holders = ReadonlyMap<number, ReadonlySet<number>>;

/** Keeps the directory's filter on offer, and tells what is chosen in it and whom that fits. */
export function useAttendeeFilter() {
  const dispatch = useAppDispatch();
  const isAdmin = useAppSelector(selIsAdmin);
  const categories = useAppSelector(state => state.appEvent.userCategories, isEqual);
  const interests = useAppSelector(selEventTags, isEqual);
  const served = useServedGroups('attendee');
  const filterList = useAppSelector(state => state.appTemp.filterList.attendee ?? none);
  const userGroups = useMemo(() => categories.filter(({isinternal}) => isAdmin || !isinternal), [categories, isAdmin]);
  useEffect(() => {
    dispatch(updateFilter({key: 'attendee', value: [...attendeeFilterGroups(userGroups, interests), ...served]}));
  }, [dispatch, userGroups, interests, served]);

  const [holders, setHolders] = useState<Holders>();
  const fetchUserInterests = useCallback(async () => {
    const rows = await fetchInterestHolders();
    setHolders(held => {
      if (!rows) return held ?? new Map();
      const found = new Map<number, Set<number>>();
      for (const {appuserid, interestid} of rows) {
        const ids = found.get(interestid);
        if (ids) ids.add(appuserid);
        else found.set(interestid, new Set([appuserid]));
      }
      return found;
    });
  }, []);

  const choice = useMemo(() => filterChoice(filterList), [filterList]);
  const servedIds = useServedIds('attendee', choice.served.join());
  const chosen = choice.own.get(INTERESTS);
  const isConnected = useConnected();
  const isMissing = Boolean(chosen) && !holders?.size;
  useEffect(() => {
    if (isMissing) void fetchUserInterests();
  }, [isMissing, isConnected, fetchUserInterests]);
  const interested = useMemo(
    () => (chosen && holders ? [...chosen].flatMap(key => [...(holders.get(Number(key)) ?? [])]) : undefined),
    [chosen, holders],
  );
  return {filterList, choice, interested, servedIds, userGroups, fetchUserInterests};
}
