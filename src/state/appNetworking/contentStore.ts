import {original} from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';

import {Common} from '@/core/common/Common';
import {type CommentKind, type CommentRecord, type CommunityPostRecord} from '@/core/records/socialRecords';
import {CONTENT_KINDS, isPinned, type PostOf, type Row} from '@/state/appNetworking/contentKinds';

/** Which list of posts: the feed, that of a community, gallery tab or session, or what the user has interacted with. */
export type PostList = {
  type: Exclude<CommentKind, 'session'>;
  /** The community, gallery tab or session. */
  of?: number;
  interacted?: boolean;
};

/** What a list was narrowed to. Its further pages are asked for in the same way. */
export type PostFilter = {
  search?: string;
  /** Hashtags joined by ",". */
  tags?: string;
  /** Communities only. */
  sort?: string;
  /** Live questions only. */
  onlypublished?: boolean;
};

type ListedPosts = {
  ids: number[];
  filter?: PostFilter;
  /** The `updatedon` of the last row received; the next page is asked below it. Missing at the end of the list. */
  cursor?: string;
  /** The latest `updatedon` of the last first page. The list lacks nothing between there and the cursor. */
  newest?: string;
  /** The whole list, while a search leaves only some of it. */
  whole?: ListedPosts;
};

/** Every post is kept once, by kind and id. Lists hold ids. */
export type ContentState = {[Kind in CommentKind]: Record<string, PostOf[Kind]>} & {
  lists: Record<string, ListedPosts>;
  /** The ids of each poster's stories. */
  stories: number[][];
  /** The newest request of each list. Replies to older ones don't count. */
  loading: Record<string, {requestId: string; filter?: PostFilter; more?: boolean}>;
  /** Counts what this device changed, and keeps for each post the number of its last change. */
  changes: {count: number; of: Record<string, number>};
};

export type PostPage = {
  list: PostList;
  filter?: PostFilter;
  /** The page continues the list, otherwise it starts it anew. */
  more?: boolean;
  rows: object[];
  /** `changes.count` when the rows were asked for. */
  asOf?: number;
};

/** Members that are missing or empty say the same. */
const isSameFilter = (one: PostFilter = {}, other: PostFilter = {}) =>
  (['search', 'tags', 'sort', 'onlypublished'] as const).every(key => (one[key] || '') === (other[key] || ''));

export const isNarrowed = (list: ListedPosts | undefined) => !isSameFilter(list?.filter, {});

export const isSearched = ({search, tags}: PostFilter = {}) => !!(search || tags);

/** A search ends with its screen, and without a network nothing else would bring the rest back. */
export const withoutSearch = (list: ListedPosts): ListedPosts | undefined =>
  isSearched(list.filter) ? list.whole : list;

export const listKey = ({type, of, interacted}: PostList): string =>
  [type, of, interacted && 'interacted'].filter(Boolean).join('/');

const postsOf = (state: ContentState, type: CommentKind) => state[type] as Record<string, Row>;

/** What replies to earlier requests say about this post doesn't count, nor any while the change is `running`. */
export function noteChange(state: ContentState, type: CommentKind, id: number, running = false): void {
  state.changes.count += 1;
  state.changes.of[`${type}/${id}`] = running ? Infinity : state.changes.count;
}

/** The comments that came late, with those that the user has written meanwhile. */
function joined(commentId: string, loaded: unknown, own: unknown): Row[] {
  const written = own as Row[];
  const known = new Set(written.map(comment => comment[commentId]));
  return [...((loaded as Row[] | undefined) ?? []).filter(comment => !known.has(comment[commentId])), ...written];
}

/** Takes over posts as the back end sent them, and gives the ids of those that are there. */
export function storePosts(state: ContentState, type: CommentKind, rows: object[], asOf = Infinity): number[] {
  const {postId, postLikes, comments, commentId} = CONTENT_KINDS[type];
  const posts = postsOf(state, type);
  const formers = original(posts) ?? posts;
  const ids = (rows as Row[]).map(row => {
    const id = row[postId] as number;
    const former = formers[id];
    const isChanged = (state.changes.of[`${type}/${id}`] ?? 0) > asOf;
    if (isChanged && !former?.isBegun) return id;
    const post = {...row};
    if (isChanged) post[comments] = joined(commentId, row[comments], former[comments]);
    // A picture without a path shows as one that can't be loaded.
    if (type === 'gallery') post.imagepath ??= '';
    // Some replies come without likes and comments.
    for (const column of [postLikes, comments]) {
      if (column && !post[column] && former?.[column]) post[column] = former[column];
    }
    const talk = post[comments] as CommentRecord[] | undefined;
    if (talk) post[comments] = Common.shuffleComments(commentId, [...talk]);
    if (!isEqual(former, post)) posts[id] = post;
    return id;
  });
  return [...new Set(ids)].filter(id => id in posts);
}

/** The latest change and the earliest one. Pinned posts stand outside the order of time. */
function timesOf(rows: object[]): {newest?: string; oldest: string} {
  const times = (rows as Partial<CommunityPostRecord>[]).filter(row => !isPinned(row)).map(row => row.updatedon);
  return {newest: times[0], oldest: times.at(-1) ?? ''};
}

/**
 * How a first page stands to the list that it renews: it reaches down to what the list had, it leaves a gap above that,
 * or it belongs to another search or order.
 */
export function relationTo(
  former: ListedPosts | undefined,
  {list, filter, rows}: Pick<PostPage, 'list' | 'filter' | 'rows'>,
): 'joined' | 'apart' | 'other' {
  const isByTime = list.type === 'social' || list.type === 'community';
  const isOther = !isSameFilter(former?.filter, filter) || !['', 'all'].includes(filter?.sort ?? '');
  if (!isByTime || isOther || !former?.newest) return 'other';
  return former.newest >= timesOf(rows).oldest ? 'joined' : 'apart';
}

/**
 * A first page takes the place of the list as far as it reaches. What lies below stays, since it may be on screen; a
 * page that doesn't reach down to the list starts it anew.
 */
export function storePage(state: ContentState, {list, filter, more, rows, asOf}: PostPage): void {
  const page = storePosts(state, list.type, rows, asOf);
  const key = listKey(list);
  const former = state.lists[key];
  const {newest, oldest} = timesOf(rows);

  let before: number[] = [];
  let after: number[] = [];
  if (more) {
    before = former?.ids ?? [];
  } else if (relationTo(former, {list, filter, rows}) === 'joined') {
    const inPage = new Set(page);
    const posts = postsOf(state, list.type);
    // What changed later than that and is not in the page is gone.
    after = former.ids.filter(id => !inPage.has(id) && String(posts[id]?.updatedon) < oldest);
  }
  // A further page of the former list doesn't continue this one.
  if (!more && !after.length && state.loading[key]?.more) delete state.loading[key];
  const ids = [...new Set([...before, ...page, ...after])];
  state.lists[key] = {
    ids: isEqual(former?.ids, ids) ? former.ids : ids,
    filter,
    cursor: after.length ? former.cursor : (rows.at(-1) as {updatedon?: string} | undefined)?.updatedon,
    newest: more ? former?.newest : newest,
    whole: isSearched(filter) ? former && withoutSearch(former) : undefined,
  };
}

export function removePost(state: ContentState, type: CommentKind, id: number): void {
  delete postsOf(state, type)[id];
  for (const [key, searched] of Object.entries(state.lists)) {
    if (key.split('/')[0] !== type) continue;
    for (const list of [searched, searched.whole]) {
      if (list?.ids.includes(id)) list.ids = list.ids.filter(listed => listed !== id);
    }
  }
  if (type === 'social') {
    state.stories = state.stories.map(group => group.filter(listed => listed !== id)).filter(group => group.length);
  }
}

/** Each start begins with whole lists, and forgets the posts that none of them holds. */
export function withoutUnlisted<State extends ContentState>(state: State): State {
  const lists = Object.fromEntries(
    Object.entries(state.lists).flatMap(([key, list]) => {
      const whole = withoutSearch(list);
      return whole ? [[key, whole]] : [];
    }),
  );
  const listed: Record<string, Set<number>> = {social: new Set(state.stories.flat())};
  for (const [key, {ids}] of Object.entries(lists)) {
    const kind = (listed[key.split('/')[0]] ??= new Set());
    ids.forEach(id => kind.add(id));
  }
  const kept = (['social', 'community', 'gallery', 'liveqna'] as const).map(type => [
    type,
    Object.fromEntries(Object.entries(state[type]).filter(([id]) => listed[type]?.has(Number(id)))),
  ]);
  return {...state, lists, ...Object.fromEntries(kept)};
}
