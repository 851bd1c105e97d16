import {type CommentRecord} from '@/core/records/socialRecords';
import {type Row} from '@/state/appNetworking/contentKinds';

export function moveCount(post: Row, column: string | undefined, by: number) {
  if (column && typeof post[column] === 'number') post[column] = Math.max(0, post[column] + by);
}

/** Puts a new comment at the end, and a reply below the last reply to the same comment. */
export function insertComment(list: CommentRecord[], commentId: string, comment: CommentRecord): boolean {
  const idOf = (item: CommentRecord) => (item as Row)[commentId];
  if (list.some(item => idOf(item) === idOf(comment))) return false;
  const {parentid} = comment;
  const before = parentid ? list.findLastIndex(item => idOf(item) === parentid || item.parentid === parentid) : -1;
  if (parentid && before < 0) return false;
  list.splice(parentid ? before + 1 : list.length, 0, comment);
  return true;
}

export function removeDeletedComments(list: CommentRecord[], commentId: string, id: number): CommentRecord[] {
  return list.filter(comment => (comment as Row)[commentId] !== id && comment.parentid !== id);
}

/** Sets or takes away what one user gave, and tells by how much the number of items has changed. */
export function setOfUser<Item>(list: Item[], isOfUser: (item: Item) => boolean, value: Item | undefined): number {
  const index = list.findIndex(isOfUser);
  const held = index >= 0;
  if (value && held) list[index] = value;
  else if (value) list.push(value);
  else if (held) list.splice(index, 1);
  return Number(!!value) - Number(held);
}
