/*
 * Shows the posts of one community in a list, with a header for settings and filter and a floating
 * button for writing. useCommunityPosts supplies the ids and the functions that refresh and extend
 * them, and each row looks up its own post by id. The button and the automatic question in
 * communities of type 'ice' share the same write function. That question is asked at most once
 * while the screen is mounted, and just to those who may post.
 */
import {useCallback, useEffect, useEffectEvent, useRef} from 'react';
import {View} from 'react-native';

import {performWithNetworkingStatusCheck} from '@/app/consent/performWithNetworkingStatusCheck';
import {clearOfButton} from '@/app/menu/clearOfButton';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {fetchCommunityPosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {FilterButton} from '@/ui/filter/FilterButton';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {selMayPost} from '../mayPost';
import {showCommunitySettings} from '../showCommunitySettings';
import {useCommunityPosts} from '../useCommunityPosts';
import {CommunityPost} from './CommunityPost';
import {HashtagStrip} from './HashtagStrip';
import {showIntroduceYourself} from './IntroduceYourself';
import {NoPosts} from './NoPosts';

/** The screen has come to rest by then. */
const SHEET_DELAY = 200;

/** The posts of a community, and the way to an own one. */
export function CommunityDetailsUI({community}: {community: CommunityRecord}) {
  const {communitycategoryid: id, categoryname, type} = community;
  const dispatch = useAppDispatch();
  const {navigate, goBack} = useRootNavigation();
  const {ids, hasHashtags, filterCount, refresh, loadMore} = useCommunityPosts(id);
  const mayPost = useAppSelector(state => selMayPost(state, community));

  useHeader({
    text: categoryname,
    secondRight: NavButtonType.Settings,
    right: <FilterButton count={filterCount} filter={{type: 'community'}} />,
    actions: {[NavButtonType.Settings]: () => showCommunitySettings(id, goBack)},
  });

  // Both ways of writing pass through performWithNetworkingStatusCheck, so the check also stands
  // before the question that opens by itself.
  const write = useCallback(
    () =>
      performWithNetworkingStatusCheck(() => {
        // Other kinds open a screen for the new post. For 'ice' the introduction opens instead,
        // and its callback fetches this community's posts again.
        if (type !== 'ice') return navigate('AddCommunityPost', {community});
        return showIntroduceYourself(community, () => void dispatch(fetchCommunityPosts({catid: id})));
      }),
    [community, dispatch, id, navigate, type],
  );

  // Who comes to such a community without having answered is asked at once.
  const isAsked = useRef(false);
  // An effect event calls the latest write without being a dependency. With write itself in the
  // list, a new community record arriving during the delay would clear the timer and start it
  // afresh.
  const ask = useEffectEvent(write);
  // mayPost can turn true after the first render, when the store changes; the effect depends on
  // this value and so runs again then.
  const isDue = type === 'ice' && mayPost;
  useEffect(() => {
    if (!isDue || isAsked.current) return undefined;
    const timer = setTimeout(() => {
      // Set when the timer fires, not when it is started. If isDue turns false after 150 ms, the
      // cleanup cancels the timer and the flag stays false, so a later true waits a full 200 ms
      // and still asks. Once it is set, further changes of isDue ask nothing.
      isAsked.current = true;
      ask();
    }, SHEET_DELAY);
    // Without this, leaving within the delay would open the question over whatever screen comes
    // next.
    return () => clearTimeout(timer);
  }, [isDue]);

  const {kAddFirstPost, kCreateNewPost} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <RecyclingList
        data={ids}
        keepsPlace
        keyExtractor={String}
        renderItem={({item}) => <CommunityPost id={item} type={type} />}
        ListHeaderComponent={
          hasHashtags ? (
            <View style={[CommonStyles.narrow, CommonStyles.paddingTop8, BackgroundColor()]}>
              <HashtagStrip type="community" />
            </View>
          ) : undefined
        }
        ListEmptyComponent={<NoPosts list={{type: 'community', of: id}} subtitle={kAddFirstPost} onRetry={refresh} />}
        onEndReached={ids.length ? loadMore : undefined}
        onEndReachedThreshold={0.3}
        showsVerticalScrollIndicator={false}
        refreshControl={<AppRefreshControl onRefresh={refresh} />}
        contentContainerStyle={ids.length ? clearOfButton.atFoot : undefined}
      />
      {mayPost && <FloatingButton onPress={write} label={kCreateNewPost} />}
    </View>
  );
}
