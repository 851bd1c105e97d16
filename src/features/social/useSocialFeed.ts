import {useCallback, useEffect, useRef, useState} from 'react';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type InterestRecord} from '@/core/records/eventRecords';
import {selPostIds, selPostsLoading} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchMorePosts, fetchSocialPosts} from '@/state/appNetworking/appNetworkingThunks';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {sameEmptyList} from '@/state/keyedSelector';
import {fetchHashtags} from '@/state/operations/socialOperations';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';

/** The feed, or the posts that the user has interacted with, as search and hashtags narrow them. */
export function useSocialFeed() {
  const dispatch = useAppDispatch();
  const [interacted, setInteracted] = useState(false);
  const [search, setSearch] = useState('');
  const hashtags = useAppSelector(state => sameEmptyList(state.appTemp.filterList.social[0]?.usetags));
  const chosen = useAppSelector(state => sameEmptyList(state.appTemp.filterList.social[0]?.data));
  const tags = chosen.map(({value}) => value).join();
  const ids = useAppSelector(state => selPostIds(state, {type: 'social', interacted}));
  const isLoading = useAppSelector(state => selPostsLoading(state, {type: 'social', interacted}));

  const refresh = useCallback(
    () => dispatch(fetchSocialPosts({interacted, search, tags})),
    [dispatch, interacted, search, tags],
  );
  const latest = useRef(refresh);
  useEffect(() => {
    latest.current = refresh;
    // The menu has just opened the screen: its hashtags are asked for first, and then the posts.
    if (!EVENT_CONSTANTS.fetchOnFocus) void refresh();
  }, [refresh]);
  const open = useCallback(async () => {
    const usetags = await fetchHashtags('social');
    dispatch(updateFilter({key: 'social', value: [{order: 1, usetags}]}));
    return latest.current();
  }, [dispatch]);
  useFetchOnFocus(open);

  const loadMore = useCallback(() => dispatch(fetchMorePosts({type: 'social', interacted})), [dispatch, interacted]);
  const toggleHashtag = useCallback(
    ({interestid, interest}: InterestRecord) => {
      const key = `${interestid}`;
      const others = chosen.filter(option => option.key !== key);
      const data = others.length < chosen.length ? others : [...others, {key, value: interest, selected: true}];
      dispatch(updateFilter({key: 'social', value: [{title: LanguageText.dynamic.kTagsText, order: 1, data}]}));
    },
    [chosen, dispatch],
  );

  return {
    ids,
    isLoading,
    interacted,
    setInteracted,
    setSearch,
    hashtags,
    chosen,
    toggleHashtag,
    refresh,
    loadMore,
  };
}
