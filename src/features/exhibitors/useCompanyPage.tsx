import {useEffect, useLayoutEffect} from 'react';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {useConnected} from '@/core/http/useConnected';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {logGamification} from '@/state/gamification/logGamification';
import {navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {BookmarkButton} from '@/ui/people/BookmarkButton';

/** The opening of the page comes first. */
const FETCH_AFTER = 1000;

type CompanyPage = {
  type: 'exhibitor' | 'sponsor';
  id: number;
  name: string;
  fetchDetails: () => Promise<unknown>;
};

/** What the pages of exhibitors and sponsors do in the same way: their header, their figures and their first load. */
export function useCompanyPage({type, id, name, fetchDetails}: CompanyPage): void {
  const {setHeader} = useRootNavigation();
  useFocusAnalytics(`${type}s`, id);
  useEffect(() => logGamification(type, id), [type, id]);

  useLayoutEffect(() => {
    setHeader(
      navBarWithProps({
        text: name,
        right: NavButtonType.Search,
        secondRight: EVENT_CONSTANTS.hasUserFeature?.bookmarks ? NavButtonType.Custom : undefined,
        customButton: () => <BookmarkButton type={type} typeid={id} style={() => CommonStyles.btnBoomarkNav} />,
      }),
    );
  }, [setHeader, type, id, name]);

  // A page opened without a network fills in by itself.
  const isConnected = useConnected();
  useEffect(() => {
    if (!isConnected) return undefined;
    const timer = setTimeout(() => void fetchDetails(), FETCH_AFTER);
    return () => clearTimeout(timer);
  }, [isConnected, fetchDetails]);
}
