/*
 * Gathers from the store what decides the dashboard's cards and has placeCards turn it into a
 * list. The list is memoised, so it is rebuilt only when one of these inputs changes.
 */
import isEqual from 'fast-deep-equal';
import {useCallback, useMemo} from 'react';

import {type MenuTabRecord} from '@/core/records/eventRecords';
import {selEventSettings, selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useSelectedScreen} from '@/ui/navigation/useSelectedScreen';
import {placeCards} from './placeCards';

/** The cards of the event's dashboard for this user. A reload that brings nothing new leaves them as they are. */
export function useDashboard() {
  const {navigateToMenuItem} = useSelectedScreen();
  // With a deep comparison the selector keeps returning the former object when a reload brings
  // equal content; a new reference would rebuild the cards.
  const settings = useAppSelector(selEventSettings, isEqual);
  const tabs = useAppSelector(selMenuTabs, isEqual);
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const eventstartdate = useAppSelector(state => state.appEvent.eventInfo?.eventstartdate);

  // This function is itself an input of the list below, so it has to keep its identity between
  // renders.
  const openTab = useCallback(
    ({type, tabid}: MenuTabRecord, params?: object) => navigateToMenuItem(type, tabid, params, true),
    [navigateToMenuItem],
  );
  return useMemo(
    () => placeCards({settings, tabs, isLoggedIn, eventstartdate, openTab}),
    [eventstartdate, isLoggedIn, openTab, settings, tabs],
  );
}
