/*
 * Tells the draft code how to send a comment, how to fetch those that came since, and how to
 * recognise a fetched row as the one that was sent. Author, text, parent and upload must agree.
 */
import {type CommentRecord} from '@/core/records/socialRecords';
import {hasAll, type NewThing} from '@/state/appDrafts/createOnce';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {addComment, fetchCommentsSince, type NewComment} from '@/state/operations/commentOperations';
import {areUploadsOf} from '@/state/operations/sentFiles';
import {store} from '@/state/store';
import {commentRow} from './commentRow';

/** A comment that is not there yet. */
export const newComment: NewThing<NewComment, CommentRecord> = {
  create: addComment,
  fetchSince: ({type, postid}, since) => fetchCommentsSince(type, postid, since),
  isSame(row, {type, parentid, comment, uri, asAnonymous}) {
    const {appuserid, text, parentId, uri: media} = commentRow(type, row);
    // An anonymous question is expected under author 0, so comparing it with the user's own id
    // would miss it.
    const author = type === 'liveqna' && asAnonymous ? 0 : selUserId(store.getState());
    const written = {appuserid: author, text: comment, parentId: parentid};
    return hasAll({appuserid, text, parentId}, written) && areUploadsOf([media], [uri]);
  },
};
