import {useRoute} from '@react-navigation/native';
import {useCallback, useContext, useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type NewsRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selNewsList} from '@/state/appOther/appOtherSelectors';
import {fetchNews} from '@/state/appOther/appOtherThunks';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useDrawerNavigation} from '@/ui/navigation/useDrawerNavigation';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';
import {FeaturedNews} from './components/FeaturedNews';
import {NewsItem} from './components/NewsItem';

/** From here on one picture a line would leave no room for the text. */
const WIDE = 600;

/** The news of a menu tab. */
export function News() {
  useContext(ThemeContext);
  useFocusAnalytics('news');
  const {navId, title = ''} = useRoute<ScreenRoute<'News'>>().params;
  const {navigate} = useDrawerNavigation();
  const dispatch = useAppDispatch();
  const news = useAppSelector(state => selNewsList(state, {id: navId, type: 'news'}));
  const featuredView = useAppSelector(state => selEventSettings(state)?.overview_settings.viewtype_speaker ?? 'none');
  const width = useAppSelector(selWindowWidth);
  const list = useRef<RecyclingListRef<NewsRecord>>(null);

  const refresh = useCallback(() => void dispatch(fetchNews({apptabid: Number(navId)})), [dispatch, navId]);
  useFetchOnFocus(refresh);
  const open = (id: number) => navigate('NewsDetail', {apptabid: navId, id});

  const featured = featuredView === 'none' ? [] : news.filter(item => item.featured);
  const {kEmptySetAddedPlaceholder, kCheckBackLater} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={CommonStyles.flexOne}>
        <RecyclingList
          ref={list}
          data={news}
          keyExtractor={({newsid}) => `${newsid}`}
          numColumns={width > WIDE ? 2 : 1}
          renderItem={({item}) => <NewsItem item={item} onPress={open} />}
          ListHeaderComponent={
            featured.length ? <FeaturedNews news={featured} title={title} onPress={open} /> : undefined
          }
          ListEmptyComponent={
            <ListEmptyComponent
              image={images.blankContents.noNews}
              {...Common.composeNotFoundText(
                Common.parseCurrentLanguageContent(title),
                kEmptySetAddedPlaceholder,
                kCheckBackLater,
              )}
            />
          }
          showsVerticalScrollIndicator={false}
          refreshControl={<AppRefreshControl onRefresh={refresh} />}
          contentContainerStyle={news.length ? styles.content : undefined}
        />
      </View>
      <FloatingButton />
      <BottomBar refList={list} />
    </View>
  );
}

/** The floating button covers nothing at the end. */
const styles = StyleSheet.create({content: {paddingBottom: 80}});
