/*
 * Feeds a screen with two segments and a search. Segment 0 takes its rows from the communities in
 * the store, the other segment from the ids of posts the user interacted with. Search runs beside
 * them: a text that is not empty asks findPosts, and its hits come back in found without touching
 * rows. While there is a text, failure and refresh concern the search and not the list.
 */
import {useCallback, useMemo, useState} from 'react';

import {none} from '@/core/common/none';
import {useAnswer} from '@/core/http/useAnswer';
import {useLastKnown} from '@/core/http/useLastKnown';
import {selPostIds} from '@/state/appNetworking/appNetworkingSelectors';
import {
  fetchCommunities,
  fetchCommunityPosts,
  fetchMorePosts,
  findPosts,
} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {useLoaded} from '@/state/useLoaded';

/**
 * A community and a post can have the same number, so only kind and id together identify a row.
 */
export type CommunityListRow = {kind: 'community' | 'post'; id: number};

/**
 * Selector and fetchMorePosts share this object, so the list that grows is the one shown.
 */
const ACTIVITIES = {type: 'community', interacted: true} as const;
const postRow = (id: number): CommunityListRow => ({kind: 'post', id});

/** The event's communities, the posts that the user took part in, and what a search among all posts has found. */
export function useCommunityList() {
  const dispatch = useAppDispatch();
  const [segment, setSegment] = useState(0);
  const [text, search] = useState('');
  const communities = useAppSelector(state => state.appNetworking.communities);
  const activities = useAppSelector(state => selPostIds(state, ACTIVITIES));

  const list = useLoaded(() => (segment ? fetchCommunityPosts({interacted: true}) : fetchCommunities()), segment);
  const find = (wanted: string) => dispatch(findPosts('community', {search: wanted}));
  const answer = useAnswer(!!text && find, [text]);
  const found = useLastKnown(answer.hasFailed ? none : answer.value);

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
    search,
    hasFailed: text ? answer.hasFailed : list.hasFailed,
    // With a text this asks the search again, otherwise it reloads the segment's list.
    refresh: () => void (text ? answer.ask() : list.refresh()),
    loadMore,
  };
}
