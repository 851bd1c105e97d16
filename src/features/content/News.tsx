/*
 * Lists the news of one menu tab, with a strip of featured items on top if the event's settings
 * ask for it. The tab's id from the route selects the news in the store and, as a number, tells
 * the refresh what to fetch. The fetched news reach the screen through the store, not through the
 * callback.
 */
import {useRoute} from '@react-navigation/native';
import {useRef} from 'react';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type NewsRecord} from '@/core/records/contentRecords';
import {images} from '@/core/theme/images';
import {MenuList} from '@/features/common/components/MenuList';
import {MenuScreen} from '@/features/common/components/MenuScreen';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selNewsList} from '@/state/appOther/appOtherSelectors';
import {fetchNews} from '@/state/appOther/appOtherThunks';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {FeaturedNews} from './components/FeaturedNews';
import {NewsItem} from './components/NewsItem';

/** From here on one picture a line would leave no room for the text. */
const WIDE = 600;

/** The news of a menu tab. */
export function News() {
  useFocusAnalytics('news');
  const {navId, title = ''} = useRoute<ScreenRoute<'News'>>().params;
  const dispatch = useAppDispatch();
  const news = useAppSelector(state => selNewsList(state, {id: navId, type: 'news'}));
  // Also 'none' while there are no event settings, so the strip stays away until they are there.
  const featuredView = useAppSelector(state => selEventSettings(state)?.overview_settings.viewtype_speaker ?? 'none');
  // The comparison below is strict: a width of 600 still gives one column, 601 gives two.
  const width = useAppSelector(selWindowWidth);
  const list = useRef<RecyclingListRef<NewsRecord>>(null);

  // Featured items stay in `news` as well, so they show both in the strip and in the list. An
  // empty result leaves the header out altogether.
  const featured = featuredView === 'none' ? [] : news.filter(item => item.featured);
  return (
    <MenuScreen refList={list}>
      <MenuList
        refList={list}
        title={title}
        emptyImage={images.blankContents.noNews}
        data={news}
        keyExtractor={({newsid}) => `${newsid}`}
        numColumns={width > WIDE ? 2 : 1}
        renderItem={({item}) => <NewsItem item={item} />}
        ListHeaderComponent={featured.length ? <FeaturedNews news={featured} title={title} /> : undefined}
        onRefresh={() => void dispatch(fetchNews({apptabid: Number(navId)}))}
      />
    </MenuScreen>
  );
}
