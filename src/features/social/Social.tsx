/*
 * Shows the feed as a list of post ids, from which SocialPost draws the rows. useSocialFeed holds
 * the state: the header's segment and search feed into it, and the list asks it to refresh or to
 * load more. The way to write a post is offered twice, by the screen's action and by the list's
 * header, and both depend on the same access flag.
 */
import {useRoute} from '@react-navigation/native';
import {useCallback, useRef} from 'react';

import {performWithNetworkingStatusCheck} from '@/app/consent/performWithNetworkingStatusCheck';
import {clearOfButton} from '@/app/menu/clearOfButton';
import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {MenuScreen} from '@/features/common/components/MenuScreen';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {NoPosts} from './components/NoPosts';
import {PostHeader} from './components/PostHeader';
import {SocialPost} from './components/SocialPost';
import {useFeedHeader} from './useFeedHeader';
import {useSocialFeed} from './useSocialFeed';

/** The social feed of a menu tab. */
export function Social() {
  useFocusAnalytics('socialfeed');
  const {title = ''} = useRoute<ScreenRoute<'Social'>>().params;
  const {navigate} = useRootNavigation();
  // Shared by the list, by MenuScreen and by showSegment, which scrolls through it.
  const list = useRef<RecyclingListRef<number>>(null);
  const {ids, interacted, setInteracted, setSearch, filterCount, refresh, loadMore} = useSocialFeed();
  // Adding is hidden when the access record says false. While there is no record, or it leaves the
  // field unset, the button shows.
  const showAdd = useAppSelector(state => selMenuUserAccess(state, {menu: 'social'})?.add_social ?? true);

  // Segment 0 is the whole feed and 1 the interacted posts, the reverse of the mapping passed to
  // useFeedHeader below.
  const showSegment = useCallback(
    (segment: number) => {
      // The same list stays mounted for both segments, and it keeps its place. Without the scroll
      // to the top, the new posts would appear at the old offset.
      setInteracted(segment > 0);
      void list.current?.scrollToOffset({offset: 0});
    },
    [setInteracted],
  );
  useFeedHeader({
    title,
    segment: interacted ? 1 : 0,
    onSegment: showSegment,
    onSearch: setSearch,
    filterCount,
  });
  // The composer opens from within the networking check, so the check has its say before any
  // navigation.
  const write = () => performWithNetworkingStatusCheck(() => navigate('AddSocialPost'));

  // With no posts the list gets no extra content style; the room for the button is added once
  // there are rows.
  const {kEmptyPostText, kMakeAPost} = LanguageText.dynamic;
  return (
    <MenuScreen refList={list} action={showAdd ? {label: kMakeAPost, onPress: write} : null}>
      <RecyclingList
        ref={list}
        data={ids}
        keepsPlace
        keyExtractor={String}
        renderItem={({item}) => <SocialPost id={item} />}
        ListHeaderComponent={<PostHeader length={ids.length} onAdd={showAdd ? write : undefined} />}
        ListEmptyComponent={
          <NoPosts list={{type: 'social', interacted}} subtitle={kEmptyPostText} onRetry={() => void refresh()} />
        }
        onEndReached={() => void loadMore()}
        onEndReachedThreshold={0.3}
        showsVerticalScrollIndicator={false}
        refreshControl={<AppRefreshControl onRefresh={() => void refresh()} />}
        contentContainerStyle={ids.length ? clearOfButton.aboveBar : undefined}
      />
    </MenuScreen>
  );
}
