/*
 * Supplies the bottom bar with its tabs, the highlighted one and the handler for touches. A touch
 * on the current tab scrolls the given list to its top, and other touches navigate, open the
 * scanner or ask for sign-in. The selected menu in the store decides which tab counts as current.
 */
import {type RefObject} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type BottomTabRecord} from '@/core/records/eventRecords';
import {selBottomTabs, selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {useSelectedScreen} from '@/ui/navigation/useSelectedScreen';

/** What lists and scroll views offer, each its own. */
type Scroller = {
  scrollToOffset?: (target: {offset: number; animated: boolean}) => void;
  scrollTo?: (target: {x: number; y: number; animated: boolean}) => void;
  scrollToLocation?: (target: {sectionIndex: number; itemIndex: number; animated: boolean}) => void;
};

/**
 * Takes the first method that the list has, so one ref can serve flat lists, scroll views and
 * section lists. A missing list is left alone.
 */
function scrollToTop(list: Scroller | null | undefined): void {
  const animated = true;
  if (list?.scrollToOffset) list.scrollToOffset({offset: 0, animated});
  else if (list?.scrollTo) list.scrollTo({x: 0, y: 0, animated});
  else list?.scrollToLocation?.({sectionIndex: 0, itemIndex: 0, animated});
}

/** The tabs of the bar, none where the event has no bar, and what a touch of one does. */
export function useBottomTabs(refList: RefObject<unknown> | undefined) {
  const {navigate} = useRootNavigation();
  const {navigateToMenuItem} = useSelectedScreen();
  const isActive = useAppSelector(state => Boolean(selEventSettings(state)?.isbottommenuactive));
  const tabs = useAppSelector(selBottomTabs);
  const selected = useAppSelector(state => state.appTemp.selectedMenu);
  const isLoggedIn = useAppSelector(selIsLoggedIn);

  // The type counts only while the selected `tabid` is 0. With 12 selected, a tab matches by its
  // `parent` or `tabid` of 12, not by its type.
  const isCurrent = ({parent, tabid, type}: BottomTabRecord) =>
    parent === selected.tabid || tabid === selected.tabid || (type === selected.type && selected.tabid === 0);

  // The order of checks matters. A tab with `parent` 12 and `tabid` 40 opens entry 12, and this
  // goes for a scanner tab with a parent too. Without a parent, only home and the scanner react.
  const press = (tab: BottomTabRecord) => {
    const {parent, tabid, type} = tab;
    if (isCurrent(tab)) return scrollToTop(refList?.current as Scroller | null | undefined);
    if (parent || type === 'home') return navigateToMenuItem(type, parent || tabid);
    if (type !== 'scanner') return undefined;
    return isLoggedIn ? navigate('Scanner', {openScan: true}) : Events.trigger(EventNames.OpenSignIn);
  };

  // `selectedId` is undefined when no tab fits, so none is highlighted.
  return {
    tabs: isActive ? tabs : [],
    selectedId: tabs.find(({type, parent}) => type === selected.type && (!parent || parent === selected.tabid))?.tabid,
    press,
  };
}
