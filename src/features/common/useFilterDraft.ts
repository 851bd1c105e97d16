/*
 * Keeps a draft of the filter stored under `type` and gives the screen its rows and handlers.
 * Presses run the draft through the functions of filterDraft and leave the store alone; only
 * `write` sends the groups there, then goes back. Leaving without it drops the draft with the
 * screen.
 */
import {useCallback, useEffect, useMemo, useRef, useState} from 'react';

import {type InterestRecord} from '@/core/records/eventRecords';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {selEventProductCategories} from '@/state/appEvent/appEventSelectors';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {
  chooseOption,
  type FilterDraft,
  filterRows,
  type FilterSetup,
  joinLateGroups,
  openDraft,
  resetDraft,
  toggleGroup,
  toggleOption,
  toggleTag,
} from './filterDraft';

/** Edits a copy of a list's filter; the list sees it once it is applied. */
export function useFilterDraft(params: Omit<FilterSetup, 'productCategories'>) {
  const {type, selectOnlyOne, hiddenSections, browseByText} = params;
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  const productCategories = useAppSelector(selEventProductCategories);
  const stored = useAppSelector(state => state.appTemp.filterList[type]);
  const setup = useMemo<FilterSetup>(
    () => ({type, selectOnlyOne, hiddenSections, browseByText, productCategories}),
    [type, selectOnlyOne, hiddenSections, browseByText, productCategories],
  );
  // Opened from the store on the first render only; opening it again on a later change would throw
  // away what the user has chosen.
  const [draft, setDraft] = useState(() => openDraft(stored, setup));
  // Also runs after the first render, when it adds no group, as the draft already holds each
  // stored `order`.
  useEffect(() => setDraft(held => joinLateGroups(held, stored)), [stored]);
  const rows = useMemo(() => filterRows(draft, setup), [draft, setup]);

  const write = useCallback(
    ({groups}: FilterDraft) => {
      dispatch(updateFilter({key: type, value: groups, force: true}));
      goBack();
    },
    [dispatch, goBack, type],
  );
  const pressGroup = useCallback((group: number) => {
    // Comes before the state change because a layout animation applies to the next layout.
    LayoutAnimationUtil.animateLinear();
    setDraft(held => toggleGroup(held, group));
  }, []);
  const pressTag = useCallback(
    (group: number, tag: InterestRecord) => setDraft(held => toggleTag(held, group, tag, setup)),
    [setup],
  );
  // Lets pressOption read the newest draft without depending on it, so a choice doesn't make the
  // handler anew. Browsing needs the finished draft at once to write it, and an updater given to
  // setDraft is no place for dispatching or navigating.
  const latest = useRef(draft);
  latest.current = draft;
  const pressOption = useCallback(
    (group: number, option: number) => {
      // Browsing ends with the first choice.
      if (browseByText) write(toggleOption(latest.current, group, option, setup));
      else setDraft(held => toggleOption(held, group, option, setup));
    },
    [browseByText, setup, write],
  );
  const choose = useCallback(
    (group: number, option: number) => setDraft(held => chooseOption(held, group, option)),
    [],
  );

  return {
    groups: draft.groups,
    collapsed: draft.collapsed,
    rows,
    pressGroup,
    pressTag,
    choose,
    pressOption,
    apply: () => write(draft),
    // React passes the held draft to resetDraft. The list keeps its old filter until `apply`.
    reset: () => setDraft(resetDraft),
  };
}
