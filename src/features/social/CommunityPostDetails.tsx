import {useRoute} from '@react-navigation/native';
import {useEffect} from 'react';

import {type ScreenRoute} from '@/core/navigation/routes';
import {selIsReported, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {ListEmptyLoading} from '@/ui/lists/ListEmptyComponent';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {CommunityGate} from './components/CommunityGate';
import {CommunityPostDetailsUI} from './components/CommunityPostDetailsUI';

/** A post of a community with all its comments, or with those who applied for a job. */
export function CommunityPostDetails() {
  const {id, communityid, replyTo, isCommenting} = useRoute<ScreenRoute<'CommunityPostDetails'>>().params;
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  const post = useAppSelector(state => selPost(state, {type: 'community', id}));
  const isReported = useAppSelector(state => selIsReported(state, {type: 'community_post', id}));
  const catid = post?.communitycategoryidfk ?? communityid;
  const isMissing = !post;

  useEffect(() => {
    if (isReported) return goBack();
    if (!isMissing) return undefined;
    // It was deleted, or a push leads to a post that no list holds.
    void dispatch(findPosts('community', {ids: id})).then(found => !found?.includes(id) && goBack());
    return undefined;
  }, [dispatch, goBack, id, isMissing, isReported]);

  if (!catid || isReported) return <ListEmptyLoading />;
  return (
    <CommunityGate id={catid}>
      {post && <CommunityPostDetailsUI key={id} post={post} replyTo={replyTo} isCommenting={isCommenting} />}
    </CommunityGate>
  );
}
