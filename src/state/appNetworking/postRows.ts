import {Common} from '@/core/common/Common';
import {type CommentKind, type CommentRecord, type CommunityPostRecord} from '@/core/records/socialRecords';
import {CONTENT_COLUMNS} from '@/state/appNetworking/contentKinds';

/** A row seen through the column names of its kind. */
export type Row = Record<string, unknown>;

/** A copy whose comments stand in the order in which they are shown: replies below what they answer. */
export function threaded<Post extends Row>(type: CommentKind, post: Post): Post {
  const {comments, commentId} = CONTENT_COLUMNS[type];
  const list = comments && (post[comments] as CommentRecord[] | undefined);
  return list ? {...post, [comments]: Common.shuffleComments(commentId, [...list])} : post;
}

export const threadedAll = <Post extends Row>(type: CommentKind, posts: Post[]) =>
  posts.map(post => threaded(type, post));

export function moveCount(post: Row, column: string | undefined, by: number) {
  if (column && typeof post[column] === 'number') post[column] = Math.max(0, post[column] + by);
}

/** Puts the post in the place of each of its copies, and tells whether there was one. */
export function replaceCopies<Post extends Row>(lists: Post[][], idColumn: string, post: Post): boolean {
  let found = false;
  for (const list of lists) {
    list.forEach((item, index) => {
      if (item[idColumn] !== post[idColumn]) return;
      list[index] = post;
      found = true;
    });
  }
  return found;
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

export function removeComment(list: CommentRecord[], commentId: string, id: number): CommentRecord[] {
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

export function keepFirstOfEach(posts: CommunityPostRecord[]): CommunityPostRecord[] {
  const seen = new Set<number>();
  return posts.filter(({communitypostid}) => !seen.has(communitypostid) && seen.add(communitypostid));
}
