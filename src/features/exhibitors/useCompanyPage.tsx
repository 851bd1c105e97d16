/*
 * Sets the header of a company page and reports its visit to analytics and gamification, all from
 * the type, id and name that the page passes in.
 */
import {useEffect} from 'react';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {logGamification} from '@/state/gamification/logGamification';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {BookmarkButton} from '@/ui/people/BookmarkButton';

/** What the pages of exhibitors and sponsors do in the same way: their header and their figures. */
export function useCompanyPage(type: 'exhibitor' | 'sponsor', id: number, name: string): void {
  useFocusAnalytics(`${type}s`, id);
  // Tied to type and id alone, so a name that arrives or changes later renews the header without
  // logging the visit again.
  useEffect(() => logGamification(type, id), [type, id]);

  useHeader({
    text: name,
    right: NavButtonType.Search,
    secondRight: EVENT_CONSTANTS.hasUserFeature?.bookmarks && (
      <BookmarkButton type={type} typeid={id} style={() => CommonStyles.btnBoomarkNav} />
    ),
  });
}
