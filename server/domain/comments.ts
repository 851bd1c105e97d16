import {type Row} from '../tables/schema';
import {type AnyRow, type Database, type Table} from '../tables/Table';
import {type TableRules} from '../tables/TableRules';

/** The tables of comments, each with the column in which a like names its comment. */
const likeColumns = {
  comments: 'common_commentid',
  socialfeedcomments: 'socialfeed_commentid',
  communitypostcomment: 'communitypost_commentid',
  live_qa_reply: 'liveqa_replyid',
} as const;
type Comments = keyof typeof likeColumns;

/** The likes of a comment, under the name that the app reads for its kind. */
function likesOf(db: Database, name: Comments, comment: AnyRow): AnyRow {
  const column = likeColumns[name];
  const likes = db.commentlikes.filter(row => row[column] === comment[db[name].key]);
  return {
    [`commentlikes_by_${column}`]: likes.map(({commentlikesid, likedbyid, icon}) => ({
      commentlikesid,
      likedbyid,
      icon,
    })),
  };
}

/** The comments on something, with their likes. */
export function commentsOn(db: Database, name: Comments, target: string, id: unknown): AnyRow[] {
  const comments = (db[name] as unknown as Table).filter(row => row[target] === id);
  return comments.map(comment => ({...comment, ...likesOf(db, name, comment)}));
}

/** Removes the comments on something, with the likes that they got. */
export function removeComments(db: Database, name: Comments, target: string, id: unknown): void {
  const table = db[name] as unknown as Table;
  for (const comment of table.filter(row => row[target] === id)) {
    db.commentlikes.deleteWhere(like => like[likeColumns[name]] === comment[table.key]);
    table.delete(comment);
  }
}

/** Comments of every kind come with their likes, and take their replies along when they go. */
export function commentRules<T extends Comments>(name: T): TableRules<Row<T>> {
  return {
    extras: ({db}, comment) => likesOf(db, name, comment),
    remove({db}, comment: AnyRow) {
      const {key} = db[name];
      removeComments(db, name, key, comment[key]);
      // What answers a message in the chat of a group stays there.
      if (comment.communitypostidfk !== null) removeComments(db, name, 'parentid', comment[key]);
    },
  };
}
