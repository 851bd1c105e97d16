import {useCallback, useEffect, useRef, useState} from 'react';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {selPostIds} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchMorePosts, fetchSocialPosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {fetchHashtags} from '@/state/operations/socialOperations';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';
import {useHashtagFilter} from './useHashtagFilter';

/** The feed, or the posts that the user has interacted with, as search and hashtags narrow them. */
export function useSocialFeed() {
  const dispatch = useAppDispatch();
  const [interacted, setInteracted] = useState(false);
  const [search, setSearch] = useState('');
  const {hashtags, setHashtags, chosen, tags} = useHashtagFilter('social');
  const ids = useAppSelector(state => selPostIds(state, {type: 'social', interacted}));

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
    const found = await fetchHashtags('social');
    if (found) setHashtags(found);
    return latest.current();
  }, [setHashtags]);
  useFetchOnFocus(open);

  const loadMore = useCallback(() => dispatch(fetchMorePosts({type: 'social', interacted})), [dispatch, interacted]);

  return {
    ids,
    interacted,
    setInteracted,
    setSearch,
    /** How many hashtags are chosen; missing when there are none to choose. */
    filterCount: hashtags.length ? chosen.length : undefined,
    refresh,
    loadMore,
  };
}
