/*
 * Pages sideways through the news of a menu tab, starting with the one that the route names. The
 * pages come live from the store, so the list can shrink while the screen is open. The page index
 * is therefore clamped on each render, and the news found there drives the header, the bookmark
 * button and the analytics. When no news is left, the screen closes itself.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {selNewsList} from '@/state/appOther/appOtherSelectors';
import {logGamification} from '@/state/gamification/logGamification';
import {useAppSelector} from '@/state/hooks';
import {useHeader} from '@/ui/header/useHeader';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {SKPagination} from '@/ui/tabs/SKPagination';
import {NewsDetailsItem} from './components/NewsDetailsItem';

/** The news of a menu tab to page through, or those of them that the user has bookmarked. */
export function NewsDetail() {
  const {apptabid, id, fromBookmark = false} = useRoute<ScreenRoute<'NewsDetail'>>().params;
  const {goBack} = useRootNavigation();
  const {logScreenView} = useAppAnalytics('news');
  // The pages lie over the side menu too.
  const {width} = useWindowDimensions();
  const news = useAppSelector(state => selNewsList(state, {id: apptabid, type: 'news', bookmarkOnly: fromBookmark}));
  // Worked out on the first render only, so later changes to the list don't move the starting
  // page. An id that isn't found gives -1, which `Math.max` turns into the first page.
  const [first] = useState(() =>
    Math.max(
      0,
      news.findIndex(({newsid}) => newsid === id),
    ),
  );
  const [page, setPage] = useState(first);
  // The list gets shorter when a bookmark is taken away.
  const current = Math.min(page, news.length - 1);
  // With three news and the last one open, `page` is 2; if one goes, `current` becomes 1. With
  // none left it is -1, and `newsid` is undefined.
  const newsid = news[current]?.newsid;

  // Depends on the tab alone, so paging doesn't log it again.
  useEffect(() => logGamification('news', undefined, undefined, Number(apptabid)), [apptabid]);
  // Runs whenever another news comes into view, by paging or because the list has shrunk, and so
  // logs a view for each of them.
  useEffect(() => {
    if (newsid === undefined) goBack();
    else logScreenView({id: newsid});
  }, [newsid, goBack, logScreenView]);
  // The `key` gives each news its own bookmark button, so no state is carried over from the page
  // before.
  useHeader(
    newsid !== undefined && {
      text: LanguageText.dynamic.kDetailsText,
      right: EVENT_CONSTANTS.hasUserFeature?.bookmarks && (
        <BookmarkButton key={newsid} type="news" typeid={newsid} style={() => CommonStyles.btnBoomarkNav} />
      ),
    },
  );

  // Stays below the hooks, which React needs in the same order on every render. Leaving the screen
  // is up to the effect above.
  if (newsid === undefined) return null;
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <HorizontalScrollView
        pageSize={width}
        snapToInterval={width}
        totalPages={news.length}
        firstPage={first}
        neighboursOnly
        onPageChange={setPage}
        style={CommonStyles.flexOne}
        containerStyle={CommonStyles.flexOne}
      >
        {news.map(item => (
          <View key={item.newsid} style={[CommonStyles.flexOne, CommonStyles.narrow, CommonStyles.paddingStandard]}>
            <NewsDetailsItem news={item} />
          </View>
        ))}
      </HorizontalScrollView>
      <SKPagination count={news.length} current={current} />
      <AccessDenied menu="news" tabid={Number(apptabid)} />
    </SafeAreaView>
  );
}
