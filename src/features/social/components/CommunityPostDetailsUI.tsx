/*
 * Shows one community post in full, with what belongs below it. Job posts lead their author and
 * administrators to the list of applicants, and other users to an application area without a
 * comment box. Posts of other kinds get their comment thread, with a box if the community allows
 * comments. Both branches receive the same header and the same function for refreshing.
 */
import {useCallback, useEffect} from 'react';

import {type CommunityPostRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {selCommunityWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {type ReplyTarget} from '../commentRow';
import {actionFollowUnfollow} from '../postMoreActions';
import {CommentThread} from './CommentThread';
import {CommunityPost} from './CommunityPost';
import {JobApplicants} from './JobApplicants';
import {JobApplication} from './JobApplication';

type CommunityPostDetailsUIProps = {post: CommunityPostRecord; replyTo?: ReplyTarget; isCommenting?: boolean};

/**
 * The post comes from the caller, while its community and the current user are read from the
 * store. Until the community is there, isJob is false and the comment box stays hidden.
 */
export function CommunityPostDetailsUI({post, replyTo, isCommenting}: CommunityPostDetailsUIProps) {
  const {communitypostid: id, communitycategoryidfk: catid, postedby, followid} = post;
  const dispatch = useAppDispatch();
  const community = useAppSelector(selCommunityWithId(catid));
  const user = useAppSelector(selUserInfo);
  // The stable identity matters, since the effect below depends on it: it fetches on mount and
  // again when the id changes, not after each render. The void makes the callback return
  // undefined, as an effect must not return a promise.
  const fetchDetails = useCallback(() => void dispatch(findPosts('community', {ids: id})), [dispatch, id]);
  useEffect(fetchDetails, [fetchDetails]);

  const isJob = community?.type === 'job';
  // Without a user this is false, so a job post then shows the application area. It has an effect
  // for jobs alone.
  const isManaged = !!user && (user.isadmin || user.appuserid === postedby);
  const header = <CommunityPost id={id} type={community?.type} isExpanded />;
  return (
    <SKKeyboardAvoidingView style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      {isJob && isManaged ? (
        <JobApplicants post={post} header={header} onRefresh={fetchDetails} />
      ) : (
        <CommentThread
          type="community"
          postid={id}
          header={header}
          replyTo={replyTo}
          isCommenting={isCommenting}
          showEmpty={!isJob}
          hideBox={isJob || !community?.enableusercomment}
          belowBox={isJob ? <JobApplication post={post} /> : undefined}
          // Whoever takes part in a discussion wants to know how it goes on.
          onSent={isReply => {
            // A reply does not start following, and neither does a comment on a post that already
            // has a followid. A first comment of one's own on an unfollowed post does.
            if (!isReply && !followid) void actionFollowUnfollow({type: 'community', postid: id});
          }}
          onRefresh={fetchDetails}
        />
      )}
    </SKKeyboardAvoidingView>
  );
}
