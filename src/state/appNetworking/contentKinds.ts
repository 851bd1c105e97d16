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
export type SessionTalkRecord = {sessionid: number; comments: CommentRecord[]};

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
  postLikes?: string;
  postLikeCount?: string;
  comments: string;
  commentCount?: string;
  commentId: string;
  commentLikes: string;
};

export const CONTENT_COLUMNS: Record<CommentKind, ContentColumns> = {
  community: {
    postId: 'communitypostid',
    postLikes: 'communitypostlike_by_communitypostidfk',
    postLikeCount: 'totallike',
    comments: 'communitypostcomment_by_communitypostidfk',
    commentCount: 'totalcomment',
    commentId: 'communitypostcommentid',
    commentLikes: 'commentlikes_by_communitypost_commentid',
  },
  social: {
    postId: 'socialfeedid',
    postLikes: 'socialfeedlikes_by_socialfeedid',
    comments: 'socialfeedcomments_by_socialfeedid',
    commentId: 'socialfeedcommentid',
    commentLikes: 'commentlikes_by_socialfeed_commentid',
  },
  liveqna: {
    postId: 'qaid',
    postLikes: 'live_qa_likes_by_qaid',
    postLikeCount: 'totallikes',
    comments: 'live_qa_reply_by_qaid',
    commentCount: 'totalcomments',
    commentId: 'replyid',
    commentLikes: 'commentlikes_by_liveqa_replyid',
  },
  gallery: {
    postId: 'id',
    postLikes: 'gallerylikes_by_galleryid',
    comments: 'comments_by_galleryid',
    commentId: 'commentid',
    commentLikes: 'commentlikes_by_common_commentid',
  },
  session: {
    postId: 'sessionid',
    comments: 'comments',
    commentId: 'commentid',
    commentLikes: 'commentlikes_by_common_commentid',
  },
};

/** A row seen through the column names of its kind. */
export type Row = Record<string, unknown>;

/** Who gave a like; its table decides the column. */
export const likerOf = (like: LikeRecord) => like.likedbyid ?? like.likedby;

export const commentsOf = (type: CommentKind, post: object | undefined): CommentRecord[] =>
  ((post as Row | undefined)?.[CONTENT_COLUMNS[type].comments] as CommentRecord[] | undefined) ?? [];

export const commentIdOf = (type: CommentKind, comment: CommentRecord) =>
  (comment as Row)[CONTENT_COLUMNS[type].commentId] as number;

export const likesOfPost = (type: CommentKind, post: object | undefined): LikeRecord[] =>
  ((post as Row | undefined)?.[CONTENT_COLUMNS[type].postLikes ?? ''] as LikeRecord[] | undefined) ?? [];

export const likesOfComment = (type: CommentKind, comment: CommentRecord | undefined): LikeRecord[] =>
  ((comment as Row | undefined)?.[CONTENT_COLUMNS[type].commentLikes] as LikeRecord[] | undefined) ?? [];
