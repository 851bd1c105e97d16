/*
 * Loads a community's posts into the store and reads their ids back from there. The sort and the
 * hashtags come from the shared filter state, so a change made there gives refresh a new identity,
 * and the effect on it fetches again. Beside this it keeps the read count level with the post
 * count and puts the community's hashtags into the filter.
 */
import {useCallback, useEffect} from 'react';

import {none} from '@/core/common/none';
import {useAnswer} from '@/core/http/useAnswer';
import {selCommunityWithId, selPostIds} from '@/state/appNetworking/appNetworkingSelectors';
import {setCommunityReadCounts} from '@/state/appNetworking/appNetworkingSlice';
import {fetchCommunityPosts, fetchMorePosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {fetchHashtags} from '@/state/operations/socialOperations';
import {useHashtagFilter} from './useHashtagFilter';

const USUAL_SORT = 'all';

/** The posts of a community in the chosen order, narrowed by the chosen hashtags. Whoever sees them has read them. */
export function useCommunityPosts(id: number) {
  const dispatch = useAppDispatch();
  const {hashtags, setHashtags, chosen, tags} = useHashtagFilter('community');
  // The sort is the selected option of the first group, taken by position. Without one it is
  // undefined.
  const sort = useAppSelector(state => {
    const [options] = state.appTemp.filterList.community;
    return options?.data.find(({selected}) => selected)?.key;
  });
  const postcount = useAppSelector(state => selCommunityWithId(id)(state)?.postcount ?? 0);
  const ids = useAppSelector(state => selPostIds(state, {type: 'community', of: id}));

  const refresh = useCallback(
    () => void dispatch(fetchCommunityPosts({catid: id, sort, tags})),
    [dispatch, id, sort, tags],
  );
  useEffect(refresh, [refresh]);
  // Runs again when postcount changes while the posts are open, so new ones count as read too.
  useEffect(() => void dispatch(setCommunityReadCounts({id, value: postcount})), [dispatch, id, postcount]);

  const {value, hasFailed} = useAnswer(fetchHashtags, ['community', {id}], postcount);
  const found = hasFailed ? none : value;
  useEffect(() => {
    if (found) setHashtags(found);
  }, [found, setHashtags]);

  // Two chosen hashtags and a sort other than 'all' give a filterCount of 3; with 'all' or no sort
  // it is 2.
  return {
    ids,
    hasHashtags: hashtags.length > 0,
    filterCount: chosen.length + (sort && sort !== USUAL_SORT ? 1 : 0),
    refresh,
    loadMore: useCallback(() => void dispatch(fetchMorePosts({type: 'community', of: id})), [dispatch, id]),
  };
}
