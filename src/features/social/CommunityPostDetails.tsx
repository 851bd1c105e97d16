import {useRoute} from '@react-navigation/native';
import {useEffect} from 'react';

import {type ScreenRoute} from '@/core/navigation/routes';
import {selIsReported, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {ListEmptyLoading} from '@/ui/lists/ListEmptyComponent';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {CommunityGate} from './components/CommunityGate';
import {CommunityPostDetailsUI} from './components/CommunityPostDetailsUI';
import {showPostGone, useMissingPost} from './useMissingPost';

/** A post of a community with all its comments, or with those who applied for a job. */
export function CommunityPostDetails() {
  const {id, communityid, replyTo, isCommenting} = useRoute<ScreenRoute<'CommunityPostDetails'>>().params;
  const {goBack} = useRootNavigation();
  const post = useAppSelector(state => selPost(state, {type: 'community', id}));
  const isReported = useAppSelector(state => selIsReported(state, {type: 'community_post', id}));
  const catid = post?.communitycategoryidfk || communityid;
  const isGone = Boolean(post) && !catid;

  useMissingPost('community', id, !post && !isReported);
  useEffect(() => {
    if (isGone) showPostGone();
    if (isGone || isReported) goBack();
  }, [goBack, isGone, isReported]);

  if (!catid || isReported) return <ListEmptyLoading />;
  return (
    <CommunityGate id={catid}>
      {post && <CommunityPostDetailsUI key={id} post={post} replyTo={replyTo} isCommenting={isCommenting} />}
    </CommunityGate>
  );
}
