import {APP_CONFIGS} from '@/core/constants/appConstants';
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

/** The column names under which a kind of content keeps its parts. */
type ContentColumns = {
  postId: string;
  postAuthor?: string;
  postLikes?: string;
  postLikeCount?: string;
  comments: string;
  commentCount?: string;
  commentId: string;
  commentAuthor: string;
  commentText: string;
  commentMedia: string;
  commentLikes: string;
};

/** Photos and sessions share one table of comments. */
const COMMON_COMMENTS = {
  commentId: 'commentid',
  commentAuthor: 'commentbyid',
  commentText: 'comment',
  commentMedia: 'mediapath',
  commentLikes: 'commentlikes_by_common_commentid',
};

export const CONTENT_COLUMNS: Record<CommentKind, ContentColumns> = {
  community: {
    postId: 'communitypostid',
    postAuthor: 'postedby',
    postLikes: 'communitypostlike_by_communitypostidfk',
    postLikeCount: 'totallike',
    comments: 'communitypostcomment_by_communitypostidfk',
    commentCount: 'totalcomment',
    commentId: 'communitypostcommentid',
    commentAuthor: 'commentedby',
    commentText: 'comments',
    commentMedia: 'media',
    commentLikes: 'commentlikes_by_communitypost_commentid',
  },
  social: {
    postId: 'socialfeedid',
    postAuthor: 'postedbyid',
    postLikes: 'socialfeedlikes_by_socialfeedid',
    comments: 'socialfeedcomments_by_socialfeedid',
    commentId: 'socialfeedcommentid',
    commentAuthor: 'commentbyid',
    commentText: 'comments',
    commentMedia: 'mediapath',
    commentLikes: 'commentlikes_by_socialfeed_commentid',
  },
  liveqna: {
    postId: 'qaid',
    postAuthor: 'questionedby',
    postLikes: 'live_qa_likes_by_qaid',
    postLikeCount: 'totallikes',
    comments: 'live_qa_reply_by_qaid',
    commentCount: 'totalcomments',
    commentId: 'replyid',
    commentAuthor: 'replyby',
    commentText: 'reply',
    commentMedia: 'mediapath',
    commentLikes: 'commentlikes_by_liveqa_replyid',
  },
  gallery: {
    postId: 'id',
    postAuthor: 'appuserid',
    postLikes: 'gallerylikes_by_galleryid',
    comments: 'comments_by_galleryid',
    ...COMMON_COMMENTS,
  },
  session: {
    postId: 'sessionid',
    comments: 'comments',
    ...COMMON_COMMENTS,
  },
};

/** A row seen through the column names of its kind. */
export type Row = Record<string, unknown>;

export const isPinned = (post: {pinorder?: number} | undefined) =>
  (post?.pinorder ?? APP_CONFIGS.defaultValue) < APP_CONFIGS.defaultValue;

/** Who gave a like; its table decides the column. */
export const likerOf = (like: LikeRecord) => like.likedbyid ?? like.likedby;

/** One for all, so that rows see no change. */
const NONE = Object.freeze([]) as unknown as never[];

export const commentsOf = (type: CommentKind, post: object | undefined): CommentRecord[] =>
  ((post as Row | undefined)?.[CONTENT_COLUMNS[type].comments] as CommentRecord[] | undefined) ?? NONE;

/** The id of a like, with which it is changed and taken back. */
export const likeIdOf = (like: LikeRecord) =>
  like.socialfeedlikeid ?? like.communitypostlikeid ?? like.likeid ?? like.commentlikesid;

export function commentWithId(
  type: CommentKind,
  post: object | undefined,
  id: number | undefined,
): CommentRecord | undefined {
  const {commentId} = CONTENT_COLUMNS[type];
  return commentsOf(type, post).find(comment => (comment as Row)[commentId] === id);
}

/** The likes of a post or of a comment. */
export function likesOf(type: CommentKind, post: object | undefined, comment?: CommentRecord): LikeRecord[] {
  const {postLikes = '', commentLikes} = CONTENT_COLUMNS[type];
  const target = (comment ?? post) as Row | undefined;
  return (target?.[comment ? commentLikes : postLikes] as LikeRecord[] | undefined) ?? NONE;
}
