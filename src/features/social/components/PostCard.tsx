/*
 * Frames a post of any kind, given as children, and adds its reactions and, in lists, some of its
 * comments. The frame can be pressed only in a list, where it opens the post; above the comments
 * it is a plain view. Pressing the card, its foot or the reply button of a comment all end in
 * `open`, with parameters that tell whether to start writing and to whom. A post that the user
 * reported is not drawn at all.
 */
import {type ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {type CommentRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {selIsReported} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {commentRow, type ReplyTarget} from '../commentRow';
import {PostComment} from './PostComment';
import {PostCommentLike} from './PostCommentLike';

type PostCardProps = {
  type: 'social' | 'community' | 'liveqna';
  postid: number;
  /** The whole post, above the list of its comments. */
  isExpanded: boolean;
  /** Opens the post with its comments. */
  open: (params: {replyTo?: ReplyTarget; isCommenting: boolean}) => void;
  /** Leaves out the reactions and the way to the comments. */
  hideFoot?: boolean;
  /** Those that show in lists. */
  comments?: CommentRecord[];
  canModerate?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A post or question in a list, or above its comments. */
export function PostCard({isExpanded, open, hideFoot, comments, canModerate, style, children, ...post}: PostCardProps) {
  const {type, postid} = post;
  // The kind is built into the key, as in 'community_post', so equal ids of different kinds stay
  // apart.
  const isReported = useAppSelector(state => selIsReported(state, {type: `${type}_post`, id: postid}));
  if (isReported) return null;
  const answer = (replyTo: ReplyTarget) => open({replyTo, isCommenting: true});
  // Returns a handler instead of opening at once. In an expanded post that handler does nothing,
  // as its comments are already there.
  const openDetails = (isCommenting: boolean) => () => !isExpanded && open({isCommenting});
  const content = (
    <>
      {children}
      {!hideFoot && (
        <PostCommentLike {...post} actionComment={openDetails(true)} actionCommentList={openDetails(false)} />
      )}
    </>
  );
  // The caller's style comes last and so wins over the frame's own.
  const frame = [CommonStyles.noFlex, CommonStyles.narrow, BackgroundColor(), style];
  if (isExpanded) return <View style={[CommonStyles.vwPostExpanded, frame]}>{content}</View>;
  return (
    <CustomButton onPress={() => open({isCommenting: false})} style={[CommonStyles.vwPost, frame]}>
      {content}
      {comments?.map(comment => {
        // `commentRow` gives the comments of all three kinds one shape, so the id has the same
        // name whatever `type` is.
        const {commentid} = commentRow(type, comment);
        return <PostComment key={commentid} {...post} {...{commentid, canModerate}} actionReply={answer} />;
      })}
    </CustomButton>
  );
}
