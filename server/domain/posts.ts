import {type Call} from '../http/Call';
import {communityPostExtra} from '../tables/relations';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {commentsOn} from './comments';

/** The order of posts that nobody pinned: behind all that somebody did. */
export const notPinned = 100_000;

/** A post of the social feed with everything that people did with it. */
export function socialPost(call: Call, post: Row<'socialfeed'>): AnyRow {
  const {db} = call;
  const id = post.socialfeedid;
  return {
    ...post,
    socialfeedlikes_by_socialfeedid: db.socialfeedlikes.filter(row => row.socialfeedid === id),
    socialfeedcomments_by_socialfeedid: commentsOn(db, 'socialfeedcomments', 'socialfeedid', id),
    socialfeedpollresult_by_socialfeedidfk: db.socialfeedpollresult.filter(row => row.socialfeedidfk === id),
  };
}

function likesOf({db}: Call, postid: number): Row<'communitypostlike'>[] {
  return db.communitypostlike.filter(row => row.communitypostidfk === postid);
}

function commentsOf({db}: Call, postid: number): Row<'communitypostcomment'>[] {
  return db.communitypostcomment.filter(row => row.communitypostidfk === postid);
}

export function communityPost(call: Call, post: Row<'communitypost'>): AnyRow {
  return {
    ...post,
    totallike: likesOf(call, post.communitypostid).length,
    totalcomment: commentsOf(call, post.communitypostid).length,
  };
}

/** What comes along with each community post. Only some kinds of post have an extra record. */
export function communityPostLists(call: Call, post: Row<'communitypost'>): AnyRow {
  const id = post.communitypostid;
  const follower = call.db.communityfollower.find(
    row => row.useridfk === call.me && row.type === 'post' && row.communitypostid === id,
  );
  const extra = communityPostExtra(call.db, id);
  return {
    followid: follower?.followid ?? null,
    editedon: post.editedon,
    communitypostlike_by_communitypostidfk: likesOf(call, id),
    communitypostcomment_by_communitypostidfk: commentsOn(call.db, 'communitypostcomment', 'communitypostidfk', id),
    ...(extra && {communitypost_extra_by_communitypostidfk: extra}),
  };
}
