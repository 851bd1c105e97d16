/*
 * Collects the comments' ids, deletes the likes whose kind column holds one of them, and then
 * deletes the comment rows one by one.
 */
import {type CommentKind} from '../tables/relations';
import {type Database, type Table} from '../tables/Table';

/** Removes comments with the likes that they got. */
export function removeComments<R extends object>(
  db: Database,
  table: Table<R>,
  kind: CommentKind,
  comments: R[],
): void {
  const ids = new Set(comments.map(comment => comment[table.key as keyof R] as number));
  db.commentlikes.deleteWhere(like => ids.has(like[kind] ?? 0));
  for (const comment of comments) table.delete(comment);
}
