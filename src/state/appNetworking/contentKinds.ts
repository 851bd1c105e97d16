import {type CommentKind, type LikeRecord} from '@/core/records/socialRecords';

/** The column names under which a kind of content keeps its parts. */
type ContentColumns = {
  /** The sessions themselves are no posts: their comments stand in lists of their own. */
  postId?: string;
  postLikes?: string;
  postLikeCount?: string;
  comments?: string;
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
    commentId: 'commentid',
    commentLikes: 'commentlikes_by_common_commentid',
  },
};

/** Who gave a like; its table decides the column. */
export const likerOf = (like: LikeRecord) => like.likedbyid ?? like.likedby;
