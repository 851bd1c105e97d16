import {NetworkAPI} from '@/core/http/NetworkAPI';
import {
  type CommentKind,
  type CommentRecord,
  type CommunityPostRecord,
  type GalleryPostRecord,
  type SocialPostRecord,
} from '@/core/records/socialRecords';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selComment, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {type ContentTarget} from '@/state/appNetworking/appNetworkingSlice';
import {CONTENT_KINDS, isPinned, type Row} from '@/state/appNetworking/contentKinds';
import {type RootState} from '@/state/store';

/** The post, photo, question or comment that an action is for. */
export type PostActionTargetRecord = ContentTarget & {
  /** Stories have no order. */
  hidePinOption?: boolean;
};

export type PostAction =
  'follow' | 'unfollow' | 'edit' | 'pollValidity' | 'export' | 'report' | 'pin' | 'unpin' | 'movePinned' | 'delete';

type Facts = {
  type: CommentKind;
  post?: Partial<SocialPostRecord & CommunityPostRecord>;
  comment?: CommentRecord;
  isAuthor: boolean;
  isAdmin: boolean;
  isModerator: boolean;
  hidePinOption?: boolean;
};

/** What the user is offered for a post or comment, in the order of the sheet. */
export function actionsFor({type, post, comment, isAuthor, isAdmin, isModerator, hidePinOption}: Facts): PostAction[] {
  const isPost = !comment;
  const isListed = isPost && (type === 'social' || type === 'community');
  const isIceBreaker = post?.communitypost_extra_by_communitypostidfk?.category === 'ice';
  const hasVotes = !!post?.socialfeedpollresult_by_socialfeedidfk?.length;
  const isOwnPoll = type === 'social' && isPost && isAuthor && !!post?.option1;
  const canPin = isListed && isAdmin && !hidePinOption;
  const offered: [PostAction, boolean][] = [
    [post?.followid ? 'unfollow' : 'follow', type === 'community' && isPost],
    ['edit', isAuthor && (!isPost || (isListed && !isIceBreaker && !hasVotes))],
    ['pollValidity', isOwnPoll],
    ['export', isOwnPoll],
    ['report', !isAuthor],
    [isPinned(post) ? 'unpin' : 'pin', canPin],
    ['movePinned', canPin && isPinned(post)],
    ['delete', isAuthor || isAdmin || isModerator],
  ];
  return offered.filter(([, isOffered]) => isOffered).map(([action]) => action);
}

/** The composer of a post: stories and feed posts have their own. */
export const editorOf = (type: CommentKind, post: {type?: string} | undefined) =>
  type === 'community' ? 'AddCommunityPost' : post?.type === 'social' ? 'AddSocialPost' : 'AddPulsePost';

/** The same for the signed-in user and what the state holds. */
export function selPostActions(state: RootState, target: PostActionTargetRecord): PostAction[] {
  const {type, postid, commentid, hidePinOption} = target;
  const post = selPost(state, {type, id: postid}) as Facts['post'];
  const comment = commentid ? selComment(state, target) : undefined;
  const {postAuthor = '', commentAuthor, moderator} = CONTENT_KINDS[type];
  const author = ((comment ?? post) as Row | undefined)?.[comment ? commentAuthor : postAuthor];
  const {userId, userIsAdmin} = NetworkAPI.userAccess;
  // Who may moderate a gallery differs from one to another.
  const apptabid = type === 'gallery' ? (post as Partial<GalleryPostRecord> | undefined)?.apptabid : undefined;
  const actions = actionsFor({
    type,
    post,
    comment,
    isAuthor: !!author && author === userId,
    isAdmin: !!userIsAdmin,
    isModerator: !!moderator && !!selMenuUserAccess(state, {menu: type, apptabid})?.[moderator],
    hidePinOption,
  });
  return actions;
}
