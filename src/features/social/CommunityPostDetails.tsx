/*
 * Finds the community that a post belongs to and shows the post behind that community's gate, or
 * announces that it is gone and goes back.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect} from 'react';

import {type ScreenRoute} from '@/core/navigation/routes';
import {ListEmptyLoading} from '@/ui/lists/ListEmptyComponent';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {CommunityGate} from './components/CommunityGate';
import {CommunityPostDetailsUI} from './components/CommunityPostDetailsUI';
import {showPostGone, usePostOfPage} from './usePostOfPage';

/** A post of a community with all its comments, or with those who applied for a job. */
export function CommunityPostDetails() {
  const {id, communityid, replyTo, isCommenting} = useRoute<ScreenRoute<'CommunityPostDetails'>>().params;
  const {goBack} = useRootNavigation();
  const post = usePostOfPage('community', id);
  // The post's own community comes first. The route's id serves until the post is there.
  const catid = post?.communitycategoryidfk || communityid;
  // Only a post that came without any community counts as gone, while a missing post keeps
  // waiting.
  const isGone = Boolean(post) && !catid;

  useEffect(() => {
    if (!isGone) return;
    showPostGone();
    goBack();
  }, [goBack, isGone]);

  if (!catid) return <ListEmptyLoading />;
  return (
    <CommunityGate id={catid}>
      {post && <CommunityPostDetailsUI key={id} post={post} replyTo={replyTo} isCommenting={isCommenting} />}
    </CommunityGate>
  );
}
