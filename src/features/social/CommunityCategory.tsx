/*
 * Shows communities and posts in one list, with segments and a search in the header. The list hook
 * supplies rows for the chosen segment and separate results for the search, and the header tells
 * which of the two is on display. What an empty list says depends on the segment, the search and
 * whether loading failed.
 */
import {useRoute} from '@react-navigation/native';
import {useCallback, useRef} from 'react';

import {clearOfButton} from '@/app/menu/clearOfButton';
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {images} from '@/core/theme/images';
import {MenuScreen} from '@/features/common/components/MenuScreen';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {openCommunity} from './communityEntry';
import {CommunityPost} from './components/CommunityPost';
import {CommunityRow} from './components/CommunityRow';
import {NoPosts} from './components/NoPosts';
import {type CommunityListRow, useCommunityList} from './useCommunityList';
import {useCommunitySuggestion} from './useCommunitySuggestion';
import {useFeedHeader} from './useFeedHeader';

/** The way to the event's communities. */
export function CommunityCategory() {
  const {title = ''} = useRoute<ScreenRoute<'Community'>>().params;
  // The menu screen and the list share this ref, and changing the segment uses it to scroll.
  const list = useRef<RecyclingListRef<CommunityListRow>>(null);
  const {segment, setSegment, rows, found, search, hasFailed, refresh, loadMore} = useCommunityList();
  useCommunitySuggestion();

  const showSegment = useCallback(
    (chosen: number) => {
      // Rows of another segment have nothing to do with the old position, so the list goes back to
      // its top.
      setSegment(chosen);
      void list.current?.scrollToOffset({offset: 0});
    },
    [setSegment],
  );
  const isSearching = useFeedHeader({title, segment, onSegment: showSegment, onSearch: search});

  const {kNoPostText, kEmptyPostText, kAppearSoonMsg} = LanguageText.dynamic;
  // Segment 0 names the page's title as what wasn't found, while the other speaks of missing
  // posts.
  const texts = segment
    ? {title: kNoPostText, subtitle: kEmptyPostText}
    : Common.composeNotFoundText(Common.parseCurrentLanguageContent(title), kAppearSoonMsg);
  const image = images.blankContents.noMessages;
  // A failed request offers a retry, so that it isn't mistaken for an empty result.
  const nothing = hasFailed ? (
    <NoAnswer image={image} onRetry={refresh} />
  ) : (
    <ListEmptyComponent {...texts} image={image} />
  );
  const noRows = segment ? (
    <NoPosts list={{type: 'community', interacted: true}} subtitle={kEmptyPostText} onRetry={refresh} />
  ) : (
    nothing
  );
  // Until a search has an answer, found is undefined and the list stays blank. An empty array is
  // truthy, so only then does the notice appear. Searching also turns off loading more. Keys bear
  // the kind, so post 5 and community 5 don't clash.
  const shown = isSearching ? (found ?? []) : rows;
  return (
    <MenuScreen refList={list}>
      <RecyclingList
        ref={list}
        data={shown}
        keepsPlace
        keyExtractor={({kind, id}) => `${kind}/${id}`}
        getItemType={({kind}) => kind}
        renderItem={({item: {kind, id}}) =>
          kind === 'post' ? <CommunityPost id={id} /> : <CommunityRow id={id} onPress={openCommunity} />
        }
        ListEmptyComponent={isSearching ? found && nothing : noRows}
        onEndReached={isSearching ? undefined : loadMore}
        onEndReachedThreshold={0.3}
        refreshControl={<AppRefreshControl onRefresh={refresh} />}
        contentContainerStyle={shown.length ? clearOfButton.aboveBar : undefined}
      />
    </MenuScreen>
  );
}
