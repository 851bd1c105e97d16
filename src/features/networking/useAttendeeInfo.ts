/*
 * Turns the visible attendees into the ids that the directory lists. There are two ways: by filter
 * and then search, or by nearness, which sets the filter aside. Tags switch between them by
 * rewriting the filter in the store and starting or stopping the search for people nearby. Screen
 * views, searches and filter choices are logged on the way.
 */
import {useCallback, useEffect, useEffectEvent, useMemo, useState} from 'react';
import {useStore} from 'react-redux';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {Common} from '@/core/common/Common';
import {deepCopy} from '@/core/common/deepCopy';
import {LanguageText, phrase} from '@/core/language/LanguageText';
import {type InterestRecord} from '@/core/records/eventRecords';
import {selAllVisibleAttendees, selNearbyAttendees} from '@/state/appAttendees/appAttendeesSelectors';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {type RootState} from '@/state/store';
import {filterUsers, searchAttendees, USER_GROUPS} from './attendeeFilter';
import {useAttendeeFilter} from './useAttendeeFilter';
import {useNearMe} from './useNearMe';

/** Ids of the tags before those of the user groups. */
const ALL = 0;
const NEAR_ME = 1;

/** The attendee directory: what its tags, filter and search leave of the people who show themselves. */
export function useAttendeeInfo() {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const {logEvent, logScreenView} = useAppAnalytics('attendees');
  const me = useAppSelector(selUserId);
  const attendees = useAppSelector(selAllVisibleAttendees);
  const hasNearMe = useAppSelector(state => Boolean(selEventSettings(state)?.custom_settings.show_nearby_attendee));
  const {filterList, choice, interested, servedIds, userGroups, hasFailed} = useAttendeeFilter();
  const {isNearby, place, start, stop} = useNearMe();
  const [searched, setSearched] = useState('');

  // Falsy until a place is known. The user is left out of the own surroundings. The state is read
  // only when the attendees, the user or the place change, not on every change in the store.
  const nearby = useMemo(() => {
    const ids = attendees.map(({appuserid}) => appuserid).filter(id => id !== me);
    return place && selNearbyAttendees(store.getState(), {ids, ...place});
  }, [attendees, me, place, store]);
  // While the nearby list is on, everybody passes, so a search then covers the whole directory.
  const filtered = useMemo(
    () => (isNearby ? attendees : filterUsers(attendees, choice, {interested, served: servedIds})),
    [attendees, choice, interested, isNearby, servedIds],
  );
  // Until a place is found, and whenever something is searched for, the list comes from `filtered`
  // even with the nearby tag on.
  const dataList = useMemo(
    () => (nearby && !searched ? nearby.ids : searchAttendees(filtered, searched).map(({appuserid}) => appuserid)),
    [filtered, nearby, searched],
  );

  // One string, such as 'Press,Speakers', so that the effect that logs it runs when the choice
  // differs and not whenever the list is rebuilt. Groups with a negative order are left out.
  const chosenNames = useMemo(() => {
    const options = filterList.flatMap(({order, data}) => (order < 0 ? [] : data));
    return options.flatMap(({selected, value}) => (selected ? value : [])).join();
  }, [filterList]);
  // Sees the current results without depending on them: a list that changes later doesn't log the
  // same search twice. Empty text, as on the first render, isn't logged.
  const logSearch = useEffectEvent((searchtext: string) => {
    if (searchtext) logEvent({type: 'search', searchtext, hassearchresult: dataList.length ? 1 : 0});
  });
  useEffect(() => logScreenView(), [logScreenView]);
  useEffect(() => logSearch(searched), [searched]);
  useEffect(() => logSearch(chosenNames), [chosenNames]);

  const searchAttendee = useCallback((text: string) => setSearched(text.trim()), []);

  const {kNearMe} = LanguageText.dynamic;
  const allTags: InterestRecord[] = [
    {interestid: ALL, interest: phrase('kAllAttendees')},
    ...(hasNearMe ? [{interestid: NEAR_ME, interest: kNearMe}] : []),
    ...userGroups.map(({id, groupname}) => ({interestid: id, interest: groupname})),
  ];
  const groups = [...(choice.own.get(USER_GROUPS) ?? [])];
  // One chosen group marks its own tag; none or several mark the one for all. A choice of '7'
  // gives 7, one of '7' and '9' gives 0.
  const selectedTag = isNearby ? NEAR_ME : groups.length === 1 ? Number(groups[0]) : ALL;

  /** A tag takes the place of everything that was chosen before. */
  const applyFilter = useCallback(
    ({interestid}: InterestRecord) => {
      // A copy, because the options are changed in place below and `filterList` must stay as it is
      // for those who hold it.
      const value = deepCopy(filterList);
      Common.resetFilter(value);
      // Options have text keys, so tag 7 selects the option '7' and unselects the other groups.
      for (const option of value.find(({order}) => order === USER_GROUPS)?.data ?? []) {
        option.selected = option.key === `${interestid}`;
      }
      dispatch(updateFilter({key: 'attendee', value, force: true}));
      // Any tag but this one ends the nearby list, even if the filter itself stays the same.
      if (interestid === NEAR_ME) void start();
      else stop();
    },
    [dispatch, filterList, start, stop],
  );

  return {
    dataList,
    nearbyDistance: nearby?.values,
    isNearby,
    filterCount: isNearby ? 0 : choice.count,
    searched,
    searchAttendee,
    allTags,
    selectedTag,
    applyFilter,
    hasFailed,
  };
}
