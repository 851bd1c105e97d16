import {type CommentKind, type CommentRecord} from '@/core/records/socialRecords';
import {CONTENT_KINDS, type Row} from '@/state/appNetworking/contentKinds';

/** What a comment of any kind shows, under the same names for all kinds. */
type CommentContent = {
  commentid: number;
  /** The top-level comment that a reply answers. */
  parentId?: number;
  /** 0 for somebody without an account, whose `name` then stands in the comment, and for the unnamed. */
  appuserid: number;
  name?: string;
  isAnonymous: boolean;
  text?: string;
  uri?: string;
  mime?: string;
  createdon: string;
  updatedon?: string;
};

const MIME: Partial<Record<string, string>> = {image: 'image/jpeg', video: 'video/mp4'};

export function commentRow(type: CommentKind, comment: CommentRecord): CommentContent {
  const {commentId, commentAuthor, commentText, commentMedia} = CONTENT_KINDS[type];
  const row = comment as Row;
  const appuserid = (row[commentAuthor] as number | null | undefined) ?? 0;
  const name = appuserid ? undefined : comment.nickname || undefined;
  return {
    commentid: row[commentId] as number,
    parentId: comment.parentid || undefined,
    appuserid,
    name,
    isAnonymous: !appuserid && !name,
    text: row[commentText] as string | undefined,
    uri: (row[commentMedia] as string | null | undefined) || undefined,
    mime: MIME[comment.mediatype ?? ''],
    createdon: comment.createdon,
    updatedon: comment.updatedon,
  };
}

/** Whom a reply to this comment answers. Threads are one level deep. */
export const replyTargetOf = ({commentid, parentId, appuserid}: CommentContent) => ({
  parentid: parentId ?? commentid,
  appuserid,
});

export type ReplyTarget = ReturnType<typeof replyTargetOf>;
