/*
 * Decides whether a comment is sent afresh or found again among those the back end already holds.
 * Without earlier tries it is added at once. With them, the comments since the first try are
 * searched for one by the same author, under the same parent, with a text that was tried. A match
 * is returned, with its text updated first if that has changed.
 */
import {type CommentRecord, type Tries} from '@/core/records/socialRecords';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {addComment, fetchCommentsSince, type NewComment, updateComment} from '@/state/operations/commentOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {isUnchanged} from '@/state/operations/tries';
import {store} from '@/state/store';
import {commentRow} from './commentRow';

/** Adds a comment. When an earlier try got no answer, the one that the back end took then is brought up to date. */
export async function sendComment(
  content: NewComment,
  former?: Tries<NewComment>,
): Promise<Partial<CommentRecord> | undefined> {
  if (!former) return addComment(content);
  const {type, postid, parentid, comment = '', asAnonymous} = content;
  const comments = await fetchCommentsSince(type, postid, former.since);
  // Without the list nobody can tell whether the earlier try arrived, and adding now could store
  // the comment twice.
  if (!comments) {
    showNoAnswer();
    return undefined;
  }
  // An anonymous question is looked for under author 0, not under the user's id.
  const author = type === 'liveqna' && asAnonymous ? 0 : selUserId(store.getState());
  const saved = comments.find(row => {
    const {appuserid, text, parentId} = commentRow(type, row);
    const wasTried = former.contents.some(tried => (tried.comment ?? '') === (text ?? ''));
    return appuserid === author && parentId === parentid && wasTried;
  });
  if (!saved) return addComment(content);
  if (isUnchanged(former, content)) return saved;
  const changed = await updateComment({type, id: commentRow(type, saved).commentid, comment});
  return changed && {...saved, ...changed};
}
