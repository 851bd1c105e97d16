import {type ComponentType} from 'react';
import {View} from 'react-native';

import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommunityPostKind} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {BackgroundColor} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {selCommunityWithId, selIsReported, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {type PostBodyProps} from './CommunityPostAuthor';
import {IcePosts} from './IcePosts';
import {JobPosts} from './JobPosts';
import {MeetupPosts} from './MeetupPosts';
import {NormalPosts} from './NormalPosts';
import {PostComment} from './PostComment';

type CommunityPostProps = {
  id: number;
  /** The kind of community whose card it takes; without one that of its own community. */
  type?: CommunityPostKind;
  /** The whole post, above the list of its comments. */
  isExpanded?: boolean;
};

const LAST_COMMENTS = 2;

const bodies: Partial<Record<string, ComponentType<PostBodyProps>>> = {
  meetup: MeetupPosts,
  job: JobPosts,
  ice: IcePosts,
};

/** A post of a community. */
export const CommunityPost = memo(function CommunityPost({id, type, isExpanded = false}: CommunityPostProps) {
  const post = useAppSelector(state => selPost(state, {type: 'community', id}));
  const communityid = post?.communitycategoryidfk;
  const kind = useAppSelector(state => type ?? selCommunityWithId(communityid)(state)?.type ?? 'post');
  const isReported = useAppSelector(state => selIsReported(state, {type: 'community_post', id}));
  if (!post || isReported) return null;

  const open: PostBodyProps['open'] = (replyTo, isCommenting = !!replyTo) => {
    if (!isExpanded) NavigationUtil.navigate('CommunityPostDetails', {id, communityid, replyTo, isCommenting});
  };
  const Body = bodies[kind] ?? NormalPosts;
  const hasComments = !isExpanded && kind !== 'meetup' && kind !== 'job';
  const comments = hasComments ? (post.communitypostcomment_by_communitypostidfk ?? []) : [];
  const frame = [CommonStyles.noFlex, CommonStyles.narrow, BackgroundColor()];
  const body = <Body post={post} isExpanded={isExpanded} open={open} />;
  if (isExpanded) return <View style={[CommonStyles.vwPostExpanded, frame]}>{body}</View>;
  return (
    <CustomButton onPress={() => open()} style={[CommonStyles.vwPost, frame]}>
      {body}
      {comments.slice(-LAST_COMMENTS).map(({communitypostcommentid: commentid = 0}) => (
        <PostComment key={commentid} type="community" postid={id} commentid={commentid} actionReply={open} />
      ))}
    </CustomButton>
  );
});
