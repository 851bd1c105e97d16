/*
 * Builds the rows of the browse menu and decides when the menu shows. The state begins as due or
 * closed: a due menu is opened by a timer, while setOpen leads to open or closed at any time and
 * so ends the waiting. The first rows call sortExhibitor, and the rows of the filter groups open
 * the filter screen narrowed to one group. The caller gets the rows with the open state and draws
 * the menu itself.
 */
import {useCallback, useEffect, useMemo, useState} from 'react';

import {Common} from '@/core/common/Common';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText, phrase} from '@/core/language/LanguageText';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {images} from '@/core/theme/images';
import {updateUserInteractionGuide} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {groupText} from '@/ui/filter/filterTexts';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {type BrowseRow} from './components/ExhibitorBrowseByRow';
import {type ExhibitorSort} from './directoryFilter';

/** On so many visits the menu opens by itself, so that people learn of it. */
const SHOWN_VISITS = 3;

type BrowseMenuOptions = {
  title: string;
  isOffered: boolean;
  filterList: FilterGroupRecord[];
  hasBooths: boolean;
  sortExhibitor: (mode: ExhibitorSort) => void;
};

/** The menu of the exhibitor directory: orders of the list, and the groups of its filter one by one. */
export function useBrowseMenu({title, isOffered, filterList, hasBooths, sortExhibitor}: BrowseMenuOptions) {
  const dispatch = useAppDispatch();
  const {navigate} = useRootNavigation();
  const visits = useAppSelector(state => state.appSettings.userInteractionGuide.exhibitorBrowse);
  // Read on the first render only, so a later change of isOffered or of the count neither starts
  // nor stops the wait. With a count of 2 the menu is due, with 3 it stays closed.
  const [state, setState] = useState<'closed' | 'open' | 'due'>(isOffered && visits < SHOWN_VISITS ? 'due' : 'closed');
  /** Who opens it, closes it or searches needs no menu that opens by itself any more. */
  const setOpen = useCallback((isOpen: boolean) => setState(isOpen ? 'open' : 'closed'), []);

  useEffect(() => {
    if (state !== 'due') return undefined;
    const timer = setTimeout(() => {
      dispatch(updateUserInteractionGuide({exhibitorBrowse: 1}));
      setOpen(true);
    }, APP_CONFIGS.screenDelay);
    // Leaving the page or calling setOpen before the delay is over cancels the timer, and then the
    // interaction guide isn't updated either.
    return () => clearTimeout(timer);
  }, [dispatch, setOpen, state]);

  const name = Common.parseCurrentLanguageContent(title);
  const byNameText = phrase('kAllFromAToZ', {NAME: name});
  const byBoothText = phrase('kAllByBooth', {NAME: name});
  const {kBrowseByText} = LanguageText.dynamic;
  const {browsebyaz, browsebybooth} = images.exhibitoricon;
  const rows = useMemo(() => {
    // A group whose order is 0 or less gets no row, yet its title still goes into hiddenSections
    // below, which is taken from the whole filterList.
    const groups = filterList.filter(({order}) => order > 0);
    const ofGroup = (group: FilterGroupRecord): BrowseRow => ({
      title: `${kBrowseByText} ${groupText(group)}`,
      icon: browsebybooth,
      open: () =>
        navigate('Common', {
          screen: 'AppFilter',
          params: {
            type: 'exhibitor',
            selectOnlyOne: true,
            browseByText: group.title,
            hiddenSections: filterList.filter(other => other !== group).map(other => other.title),
          },
        }),
    });
    const byName: BrowseRow = {title: byNameText, icon: browsebyaz, open: () => sortExhibitor('a2z')};
    const byBooth: BrowseRow = {title: byBoothText, icon: browsebybooth, open: () => sortExhibitor('booth')};
    // Without booths the row for their order is left out, so the rows of the groups follow the
    // name row directly.
    return [byName, ...(hasBooths ? [byBooth] : []), ...groups.map(ofGroup)];
  }, [
    filterList,
    hasBooths,
    sortExhibitor,
    navigate,
    byNameText,
    byBoothText,
    kBrowseByText,
    browsebyaz,
    browsebybooth,
  ]);
  return {isOpen: state === 'open', setOpen, rows};
}
