import {useCallback, useEffect, useMemo, useRef, useState} from 'react';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {selPostIds} from '@/state/appNetworking/appNetworkingSelectors';
import {
  fetchCommunities,
  fetchCommunityPosts,
  fetchMorePosts,
  findPosts,
} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';

export type CommunityListRow = {kind: 'community' | 'post'; id: number};

const ACTIVITIES = {type: 'community', interacted: true} as const;
const postRow = (id: number): CommunityListRow => ({kind: 'post', id});

/** The event's communities, the posts that the user took part in, and what a search among all posts has found. */
export function useCommunityList() {
  const dispatch = useAppDispatch();
  const hasFocus = useScreenFocus();
  const [segment, setSegment] = useState(0);
  const [found, setFound] = useState<number[]>();
  const searched = useRef('');
  const communities = useAppSelector(state => state.appNetworking.communities);
  const activities = useAppSelector(state => selPostIds(state, ACTIVITIES));

  const refresh = useCallback(
    () => (segment ? dispatch(fetchCommunityPosts({interacted: true})) : dispatch(fetchCommunities())),
    [dispatch, segment],
  );
  useEffect(() => {
    if (hasFocus) void refresh();
  }, [hasFocus, refresh]);

  const search = useCallback(
    async (text: string) => {
      searched.current = text;
      if (!text) return;
      const ids = await dispatch(findPosts('community', {search: text}));
      if (searched.current === text) setFound(ids ?? []);
    },
    [dispatch],
  );
  const loadMore = useCallback(() => {
    // All communities come at once.
    if (segment) void dispatch(fetchMorePosts(ACTIVITIES));
  }, [dispatch, segment]);

  const rows = useMemo(
    () =>
      segment
        ? activities.map(postRow)
        : communities.map(({communitycategoryid: id}): CommunityListRow => ({kind: 'community', id})),
    [activities, communities, segment],
  );
  return {
    segment,
    setSegment,
    rows,
    /** Nothing before the first answer. */
    found: useMemo(() => found?.map(postRow), [found]),
    search: useCallback((text: string) => void search(text), [search]),
    refresh: useCallback(() => void refresh(), [refresh]),
    loadMore,
  };
}
