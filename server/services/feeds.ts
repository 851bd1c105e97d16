/*
 * Answers requests for social posts, community posts, short-lived posts and the tags in use. Both
 * feeds bring their rows into the shared Entry form and let pageOf filter, order and cut them; it
 * gives back ids, which are looked up again to build the full posts in that same order. The
 * short-lived posts skip this path and are grouped by poster instead. The tag numbers live in a
 * map on call.world, which hashtags reads and extends.
 */
import {mayEnter} from '../domain/communities';
import {communityPost, communityPostLists, notPinned, socialPost} from '../domain/posts';
import {type Call} from '../http/Call';
import {type Services} from '../http/services';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {DAY, timeText} from '../times';

const PAGE = 10;

/** A post in the form that both feeds share. */
interface Entry {
  id: number;
  author: number;
  text: string;
  title: string;
  /**
   * A value below notPinned means pinned, and among pinned posts the lower value comes first.
   */
  pinorder: number;
  updatedon: string;
  /** Whoever liked, commented or voted, with the time. */
  acts: {by: number; on: string; kind: 'like' | 'comment' | 'vote'}[];
}

type Wish = Record<string, string | undefined>;

/**
 * Accepts letters and digits of any script and the underscore: '#Café_2' is one tag, while '#a-b'
 * gives '#a'. match returns null when nothing fits, hence the empty list.
 */
function tagsIn(text: string): string[] {
  return text.match(/#[\p{L}\p{N}_]+/gu) ?? [];
}

/**
 * A list of ids decides alone and skips the other wishes. Without it, each wish that is given must
 * hold, and search looks at the text, the title and the author's name.
 */
function isWished(call: Call, entry: Entry, {search, tags, interacted, ids}: Wish): boolean {
  if (ids !== undefined) return ids.split(',').map(Number).includes(entry.id);
  if (interacted === 'true' && entry.author !== call.me && !entry.acts.some(act => act.by === call.me)) return false;
  if (search) {
    const author = call.db.appuser.get(entry.author)?.username ?? '';
    if (![entry.text, entry.title, author].some(text => text.toLowerCase().includes(search.toLowerCase())))
      return false;
  }
  if (tags) {
    // Brings 'music, #Art' to '#music' and '#art', the same form as the tags found in the post.
    // One tag in common is enough.
    const wished = tags.split(',').map(tag => `#${tag.trim().replace(/^#/, '')}`.toLowerCase());
    const held = tagsIn(`${entry.title} ${entry.text}`).map(tag => tag.toLowerCase());
    if (!wished.some(tag => held.includes(tag))) return false;
  }
  return true;
}

/** How much people did with a post, for the orders that put the liveliest first. */
function liveliness(sort: string | undefined): ((entry: Entry) => number) | undefined {
  // Acts are compared with this moment as text, so both need the same sortable format.
  const yesterday = timeText(Date.now() - DAY);
  const orders: Record<string, (entry: Entry) => number> = {
    trend: ({acts}) => acts.filter(act => act.on >= yesterday).length,
    most_like: ({acts}) => acts.filter(act => act.kind === 'like').length,
    most_comment: ({acts}) => acts.filter(act => act.kind === 'comment').length,
  };
  // An unknown sort gives undefined, and pageOf then falls back to its usual order.
  return sort && Object.hasOwn(orders, sort) ? orders[sort] : undefined;
}

/** One page: the pinned posts first, then the others from the newest on. */
function pageOf(call: Call, entries: Entry[], wish: Wish): number[] {
  const wished = entries.filter(entry => isWished(call, entry, wish));
  // Posts with equal times are ordered by id, the higher first, so their order doesn't depend on
  // how the table lists them.
  const newestFirst = (left: Entry, right: Entry) =>
    right.updatedon.localeCompare(left.updatedon) || right.id - left.id;
  // Posts asked for by id come back in full: no page limit applies and pins don't count.
  if (wish.ids !== undefined) return wished.sort(newestFirst).map(({id}) => id);
  const lively = liveliness(wish.sort);
  // This order returns all matches at once and is not cut into pages. A request with before asks
  // for what follows, so it gets an empty list instead of the same posts again.
  if (lively)
    return wish.before ? [] : wished.sort((a, b) => lively(b) - lively(a) || newestFirst(a, b)).map(({id}) => id);
  const {before} = wish;
  // Pinned posts belong to the first page only; repeating them for each before would show them
  // twice.
  const pinned = before
    ? []
    : wished.filter(entry => entry.pinorder < notPinned).sort((a, b) => a.pinorder - b.pinorder);
  const others = wished.filter(entry => entry.pinorder >= notPinned && (!before || entry.updatedon < before));
  // The limit counts pinned and other posts together: with 3 pinned posts and 20 others, the first
  // page holds the 3 and the 7 newest of the others.
  return [...pinned, ...others.sort(newestFirst)].slice(0, PAGE).map(({id}) => id);
}

function socialEntry({db}: Call, post: Row<'socialfeed'>): Entry {
  const id = post.socialfeedid;
  const likes = db.socialfeedlikes.filter(row => row.socialfeedid === id);
  const comments = db.socialfeedcomments.filter(row => row.socialfeedid === id);
  // Votes count towards the trend order and make a post one the caller interacted with, but they
  // are neither likes nor comments.
  const votes = db.socialfeedpollresult.filter(row => row.socialfeedidfk === id);
  return {
    id,
    author: post.postedbyid,
    text: post.description,
    title: post.title ?? '',
    pinorder: post.pinorder,
    updatedon: post.updatedon,
    acts: [
      ...likes.map(row => ({by: row.likedbyid, on: row.createdon, kind: 'like' as const})),
      ...comments.map(row => ({by: row.commentbyid, on: row.createdon, kind: 'comment' as const})),
      ...votes.map(row => ({by: row.appuserid, on: row.createdon, kind: 'vote' as const})),
    ],
  };
}

/**
 * Gives the same form as socialEntry, but without votes, so a community post gets its liveliness
 * from likes and comments alone.
 */
function communityEntry({db}: Call, post: Row<'communitypost'>): Entry {
  const id = post.communitypostid;
  const likes = db.communitypostlike.filter(row => row.communitypostidfk === id);
  const comments = db.communitypostcomment.filter(row => row.communitypostidfk === id);
  return {
    id,
    author: post.postedby,
    text: post.description,
    title: post.title,
    pinorder: post.pinorder,
    updatedon: post.updatedon,
    acts: [
      ...likes.map(row => ({by: row.likedby, on: row.createdon, kind: 'like' as const})),
      ...comments.map(row => ({by: row.commentedby, on: row.createdon, kind: 'comment' as const})),
    ],
  };
}

/** Posts named by their ids come whatever their type. */
export function socialPage(call: Call, wish: Wish): AnyRow[] {
  const {db, eventid} = call;
  const posts = db.socialfeed.filter(
    row => row.eventid === eventid && (wish.ids !== undefined || row.type !== 'pulse'),
  );
  const page = pageOf(
    call,
    posts.map(row => socialEntry(call, row)),
    wish,
  );
  return page.flatMap(id => db.socialfeed.get(id) ?? []).map(post => socialPost(call, post));
}

/** The posts that the caller may see, in one community or in all. */
function openPosts(call: Call, communityid: string | undefined): Row<'communitypost'>[] {
  // A missing or empty community id means all communities. mayEnter is asked for each post either
  // way, so naming a community doesn't widen what the caller sees.
  return call.db.communitypost.filter(
    post =>
      post.eventid === call.eventid &&
      (!communityid || post.communitycategoryidfk === Number(communityid)) &&
      mayEnter(call, post.communitycategoryidfk),
  );
}

function communityPage(call: Call): AnyRow {
  const posts = openPosts(call, call.query.catid);
  const page = pageOf(
    call,
    posts.map(row => communityEntry(call, row)),
    call.query,
  );
  const rows = page.flatMap(id => call.db.communitypost.get(id) ?? []);
  return {resource: rows.map(post => ({...communityPost(call, post), ...communityPostLists(call, post)}))};
}

/** Short-lived posts in one group for each poster, oldest first; groups with something new come first. */
function myPulse(call: Call): AnyRow {
  // The ids are turned into numbers because includes compares strictly: a '5' from the body would
  // not match the post id 5.
  const seen = Array.isArray(call.body.seen) ? (call.body.seen as unknown[]).map(Number) : [];
  const posts = call.db.socialfeed.filter(row => row.eventid === call.eventid && row.type !== 'social');
  const groups = new Map<string, Row<'socialfeed'>[]>();
  // Sorting before grouping puts each group in order from the oldest on, and latest relies on that
  // when it takes the last post.
  for (const post of posts.sort((left, right) => left.createdon.localeCompare(right.createdon))) {
    const isPersonal = post.onbehalf === 'none';
    // The word in front keeps the two kinds of ids apart: person 4 gets the key 'person 4', while
    // a post with onbehalf 'sponsor' and idbehalf 4 gets 'sponsor 4'.
    const poster = isPersonal ? `person ${post.postedbyid}` : `${post.onbehalf} ${post.idbehalf ?? ''}`;
    groups.set(poster, [...(groups.get(poster) ?? []), post]);
  }
  // A number, so that the sort can subtract: a group with an unseen post counts 1 and moves ahead
  // of one with 0. Equal groups are ordered by their latest post.
  const isNew = (group: Row<'socialfeed'>[]) => Number(group.some(post => !seen.includes(post.socialfeedid)));
  const latest = (group: Row<'socialfeed'>[]) => group.at(-1)?.createdon ?? '';
  const sorted = [...groups.values()].sort((a, b) => isNew(b) - isNew(a) || latest(b).localeCompare(latest(a)));
  return {resource: sorted.map(group => group.map(post => socialPost(call, post)))};
}

/** The tags in use; each keeps its id while the server runs. */
function hashtags(call: Call): AnyRow {
  const {type, search = '', communitycategoryid} = call.query;
  const texts =
    type === 'community'
      ? openPosts(call, communitycategoryid).map(post => `${post.title} ${post.description}`)
      : call.db.socialfeed.filter(post => post.eventid === call.eventid).map(post => post.description);
  // Tags that differ only in case become one entry, and the spelling met last is shown: '#Jazz'
  // followed by '#jazz' shows '#jazz'.
  const known = new Map(texts.flatMap(tagsIn).map(tag => [tag.toLowerCase(), tag]));
  const wished = [...known.entries()].filter(([tag]) => tag.slice(1).startsWith(search.toLowerCase()));
  const {hashtags: numbers} = call.world;
  return {
    resource: wished.map(([tag, interest]) => {
      // The size is read before the new tag goes in, so an empty map gives 7501 and the next new
      // tag 7502. This stays unique only while no tag is removed from the map.
      const interestid = numbers.get(tag) ?? 7501 + numbers.size;
      numbers.set(tag, interestid);
      return {interestid, interest};
    }),
  };
}

export const feedServices: Services = {
  'GET eventpulse/socialfeed': call => ({resource: socialPage(call, call.query)}),
  'GET eventpulse/communitypost': communityPage,
  'POST eventpulse/mypulse': myPulse,
  'GET eventpulse/hashtags': hashtags,
};
