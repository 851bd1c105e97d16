/*
 * Builds the directory's filter from user groups, interests and the served groups, and puts it
 * into the store, from where `useServedFilter` gives back the list and the choice. For chosen
 * interests it also works out which attendees hold them.
 */
import isEqual from 'fast-deep-equal';
import {useEffect, useMemo} from 'react';

import {none} from '@/core/common/none';
import {useAnswer} from '@/core/http/useAnswer';
import {useServedFilter} from '@/features/common/useServedFilter';
import {selEventTags} from '@/state/appEvent/appEventSelectors';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {selIsAdmin} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {fetchUserInterests} from '@/state/operations/directoryOperations';
import {attendeeFilterGroups, INTERESTS} from './attendeeFilter';

/** Keeps the directory's filter on offer, and tells what is chosen in it and whom that fits. */
export function useAttendeeFilter() {
  const dispatch = useAppDispatch();
  const isAdmin = useAppSelector(selIsAdmin);
  // Comparing by content keeps the same array while nothing in it differs; otherwise the effect
  // below would dispatch the filter again without need.
  const categories = useAppSelector(state => state.appEvent.userCategories, isEqual);
  const interests = useAppSelector(selEventTags, isEqual);
  const {served, filterList, choice, servedIds} = useServedFilter('attendee');
  // Internal groups are on offer to admins only.
  const userGroups = useMemo(() => categories.filter(({isinternal}) => isAdmin || !isinternal), [categories, isAdmin]);
  useEffect(() => {
    dispatch(updateFilter({key: 'attendee', value: [...attendeeFilterGroups(userGroups, interests), ...served]}));
  }, [dispatch, userGroups, interests, served]);

  const chosen = choice.own.get(INTERESTS);
  // Known before somebody chooses one, and asked for anew with each choice.
  const {value: holders, hasFailed} = useAnswer(fetchUserInterests, [], [...(chosen ?? [])].join());
  // Undefined means that no interest is chosen or the holders aren't known yet, which differs from
  // an empty list. With '4' chosen, holders 12 of interest 4 and 13 of interest 5 give [12]. After
  // a failure `none` stands in for the holders, so an earlier answer isn't used.
  const interested = useMemo(() => {
    const known = hasFailed ? none : holders;
    return chosen && known?.filter(({interestid}) => chosen.has(`${interestid}`)).map(({appuserid}) => appuserid);
  }, [chosen, holders, hasFailed]);
  // A failed fetch matters only while an interest is chosen.
  return {filterList, choice, interested, servedIds, userGroups, hasFailed: !!chosen && hasFailed};
}
