import {none} from '@/core/common/none';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type ApiFilesLocation, ApiFilesLocationsT, type ApiResource, ApiResourcesT} from '@/core/http/resources';
import {type LoggedChallengeType} from '@/core/records/contentRecords';
import {
  type CommentKind,
  type CommentRecord,
  type CommunityPostRecord,
  type GalleryPostRecord,
  type LikeRecord,
  type LiveQnaPostRecord,
  type SocialPostRecord,
} from '@/core/records/socialRecords';

/** A session is no post, but its discussion is kept like the comments of one. */
type SessionTalkRecord = {
  sessionid: number;
  comments: CommentRecord[];
  /** The user has written before the discussion could be loaded: it holds their own comments only. */
  isBegun?: boolean;
};

export type PostOf = {
  social: SocialPostRecord;
  community: CommunityPostRecord;
  gallery: GalleryPostRecord;
  liveqna: LiveQnaPostRecord;
  session: SessionTalkRecord;
};

/** How a post or a comment is liked. */
type LikeTable = {
  table: ApiResource;
  /** The column that points at what is liked. */
  target: string;
  liker: 'likedby' | 'likedbyid';
  likeId: string;
  logged?: LoggedChallengeType;
};

export type ContentKind = {
  /** Where the back end keeps the posts, and under which column names their parts. */
  postTable?: ApiResource;
  postId: string;
  postAuthor?: string;
  postLikes?: string;
  postLikeCount?: string;
  postLike?: LikeTable;
  /** The right to moderate them. */
  moderator?: 'moderate_social' | 'moderate_gallery' | 'moderate_community';
  comments: string;
  commentCount?: string;
  commentTable: ApiResource;
  /** The column that points at what is commented. */
  commentTarget: string;
  commentId: string;
  commentAuthor: string;
  commentText: string;
  commentMedia: string;
  commentLikes: string;
  commentLike: LikeTable;
  /** Columns of a comment that this kind alone has. */
  commentExtra?: string;
  commentFolder: ApiFilesLocation;
  /** The part of the store in which that folder lies. */
  commentArea?: string;
  commentLogged?: LoggedChallengeType;
};

const commentLike = (target: string): LikeTable => ({
  table: ApiResourcesT.commentlikes,
  target,
  liker: 'likedbyid',
  likeId: 'commentlikesid',
});

/** Photos and sessions share one table of comments. */
const COMMON_COMMENTS = {
  commentTable: ApiResourcesT.comments,
  commentId: 'commentid',
  commentAuthor: 'commentbyid',
  commentText: 'comment',
  commentMedia: 'mediapath',
  commentLikes: 'commentlikes_by_common_commentid',
  commentLike: commentLike('common_commentid'),
  commentArea: ApiResourcesT.images,
};

/** All that tells one kind of content from another. */
export const CONTENT_KINDS: Record<CommentKind, ContentKind> = {
  community: {
    postTable: ApiResourcesT.communitypost,
    postId: 'communitypostid',
    postAuthor: 'postedby',
    postLikes: 'communitypostlike_by_communitypostidfk',
    postLikeCount: 'totallike',
    postLike: {
      table: ApiResourcesT.communitypostlike,
      target: 'communitypostidfk',
      liker: 'likedby',
      likeId: 'communitypostlikeid',
      logged: 'communitylike',
    },
    moderator: 'moderate_community',
    comments: 'communitypostcomment_by_communitypostidfk',
    commentCount: 'totalcomment',
    commentTable: ApiResourcesT.communitypostcomment,
    commentTarget: 'communitypostidfk',
    commentId: 'communitypostcommentid',
    commentAuthor: 'commentedby',
    commentText: 'comments',
    commentMedia: 'media',
    commentLikes: 'commentlikes_by_communitypost_commentid',
    commentLike: commentLike('communitypost_commentid'),
    commentExtra: 'mediatype',
    commentFolder: ApiFilesLocationsT.communitycomments,
    commentArea: ApiResourcesT.images,
    commentLogged: 'communitycomment',
  },
  social: {
    postTable: ApiResourcesT.socialfeed,
    postId: 'socialfeedid',
    postAuthor: 'postedbyid',
    postLikes: 'socialfeedlikes_by_socialfeedid',
    postLike: {
      table: ApiResourcesT.socialfeedlikes,
      target: 'socialfeedid',
      liker: 'likedbyid',
      likeId: 'socialfeedlikeid',
      logged: 'sociallike',
    },
    moderator: 'moderate_social',
    comments: 'socialfeedcomments_by_socialfeedid',
    commentTable: ApiResourcesT.socialfeedcomments,
    commentTarget: 'socialfeedid',
    commentId: 'socialfeedcommentid',
    commentAuthor: 'commentbyid',
    commentText: 'comments',
    commentMedia: 'mediapath',
    commentLikes: 'commentlikes_by_socialfeed_commentid',
    commentLike: commentLike('socialfeed_commentid'),
    commentFolder: ApiFilesLocationsT.social,
    commentLogged: 'socialcomment',
  },
  liveqna: {
    postTable: ApiResourcesT.live_qa,
    postId: 'qaid',
    postAuthor: 'questionedby',
    postLikes: 'live_qa_likes_by_qaid',
    postLikeCount: 'totallikes',
    postLike: {
      table: ApiResourcesT.live_qa_likes,
      target: 'qaid',
      liker: 'likedby',
      likeId: 'likeid',
      logged: 'liveqalike',
    },
    comments: 'live_qa_reply_by_qaid',
    commentCount: 'totalcomments',
    commentTable: ApiResourcesT.live_qa_reply,
    commentTarget: 'qaid',
    commentId: 'replyid',
    commentAuthor: 'replyby',
    commentText: 'reply',
    commentMedia: 'mediapath',
    commentLikes: 'commentlikes_by_liveqa_replyid',
    commentLike: commentLike('liveqa_replyid'),
    commentFolder: ApiFilesLocationsT.liveqna,
    commentArea: ApiResourcesT.images,
  },
  gallery: {
    postTable: ApiResourcesT.gallery,
    postId: 'id',
    postAuthor: 'appuserid',
    postLikes: 'gallerylikes_by_galleryid',
    postLike: {table: ApiResourcesT.gallerylikes, target: 'galleryid', liker: 'likedby', likeId: 'likeid'},
    moderator: 'moderate_gallery',
    comments: 'comments_by_galleryid',
    commentTarget: 'galleryid',
    commentFolder: ApiFilesLocationsT.gallery,
    ...COMMON_COMMENTS,
  },
  session: {
    postId: 'sessionid',
    comments: 'comments',
    commentTarget: 'sessionid',
    commentFolder: ApiFilesLocationsT.liveqna,
    ...COMMON_COMMENTS,
  },
};

/** A row seen through the column names of its kind. */
export type Row = Record<string, unknown>;

export const isPinned = (post: {pinorder?: number} | undefined) =>
  (post?.pinorder ?? APP_CONFIGS.defaultValue) < APP_CONFIGS.defaultValue;

/** Who gave a like; its table decides the column. */
export const likerOf = (like: LikeRecord) => like.likedbyid ?? like.likedby;

export const commentsOf = (type: CommentKind, post: object | undefined): CommentRecord[] =>
  ((post as Row | undefined)?.[CONTENT_KINDS[type].comments] as CommentRecord[] | undefined) ?? none;

/** The id of a like, with which it is changed and taken back. */
export const likeIdOf = (like: LikeRecord) =>
  like.socialfeedlikeid ?? like.communitypostlikeid ?? like.likeid ?? like.commentlikesid;

export function commentWithId(
  type: CommentKind,
  post: object | undefined,
  id: number | undefined,
): CommentRecord | undefined {
  const {commentId} = CONTENT_KINDS[type];
  return commentsOf(type, post).find(comment => (comment as Row)[commentId] === id);
}

/** The likes of a post or of a comment. */
export function likesOf(type: CommentKind, post: object | undefined, comment?: CommentRecord): LikeRecord[] {
  const {postLikes = '', commentLikes} = CONTENT_KINDS[type];
  const target = (comment ?? post) as Row | undefined;
  return (target?.[comment ? commentLikes : postLikes] as LikeRecord[] | undefined) ?? none;
}
