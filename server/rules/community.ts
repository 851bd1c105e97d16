/*
 * Sets who may see, join, follow and write in communities, and what follows from each write.
 * Nearly everything rests on `mayEnter`, asked for the caller on reading and writing and for the
 * recipient before a notification goes out, so that news does not reach those who may no longer
 * enter. Posts and comments also touch the records above them, and a removed post takes its
 * dependent rows along.
 */
import {commentRules, removeComments} from '../domain/comments';
import {communityExtras, isCommentOpen, isPostOpen, mayEnter, membership, messageCount} from '../domain/communities';
import {notify} from '../domain/notify';
import {communityPost, communityPostLists, notPinned} from '../domain/posts';
import {type Call} from '../http/Call';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {type AllRules} from '../tables/TableRules';
import {timeText} from '../times';
import {likeRules} from './likes';
import {once} from './once';

/** The kind of post that a community holds, with the right it takes where members may not post. */
const postRights: Record<string, string> = {meetup: 'createmeetups_community', job: 'createjobpost_community'};

function mayPost(call: Call, communityid: number | undefined): boolean {
  if (!mayEnter(call, communityid)) return false;
  const community = call.db.communitycategory.get(communityid);
  // Settles three cases at once: false for a community that does not exist, true for
  // administrators and for communities open to members' posts.
  if (!community || call.isAdmin || community.enableuserposting === 1) return Boolean(community);
  const right = postRights[community.type];
  const access = Object.values((call.user.access as AnyRow | null) ?? {});
  // The right may sit under any tab of the person's access and must be exactly `true`; a 1 does
  // not count. A community of a type not listed in `postRights` has no such right, so the answer
  // is no.
  return right !== undefined && access.some(tab => (tab as AnyRow | null)?.[right] === true);
}

/** The extra record of a meet-up, job or question travels inside its post. */
function writeExtra(call: Call, post: Row<'communitypost'>, sent: AnyRow): void {
  const extra = sent.communitypost_extra_by_communitypostidfk;
  // A change that sends no extra record leaves the stored one as it is.
  if (!extra || typeof extra !== 'object') return;
  const table = call.db.communitypost_extra;
  const values = table.cast(extra);
  const existing = table.find(row => row.communitypostidfk === post.communitypostid);
  // The post's id comes after the spread, so an id inside the sent record cannot attach it to
  // another post. Looking for an existing record first keeps it to one per post.
  if (existing) table.change(existing, {...values, communitypostidfk: post.communitypostid});
  else table.insert({...values, eventid: call.eventid, communitypostidfk: post.communitypostid});
}

/** The list of communities shows the one with the latest news first. */
function touchCommunity({db}: Call, communityid: number | null): void {
  const community = db.communitycategory.get(communityid);
  if (community) db.communitycategory.change(community, {});
}

function tellOfComment(call: Call, comment: Row<'communitypostcomment'>): void {
  const post = call.db.communitypost.get(comment.communitypostidfk);
  const answered = call.db.communitypostcomment.get(comment.parentid);
  // A reply goes to the author of the comment it answers, anything else to the author of the post.
  // A message written straight into a community answers nobody and ends at the check below.
  const listener = answered?.commentedby ?? post?.postedby;
  // The post's community takes precedence; the comment's own is used when there is no post.
  const home = post?.communitycategoryidfk ?? comment.communitycategoryidfk;
  if (!listener || !mayEnter(call, home, listener)) return;
  const what = answered ? 'replied' : 'commented';
  // Every media type other than `text` is announced as an image, so a reply with a video gets
  // `replied-image`.
  const how = comment.mediatype === 'text' ? 'text' : 'image';
  notify(call, listener, {
    type: 'communitycomment',
    typekey: `${what}-${how}`,
    relatedtext: comment.comments,
    associatedid: post ? comment.communitypostcommentid : comment.communitycategoryidfk,
    parentassociatedid: comment.communitypostidfk,
    communitycategoryid: home,
    communitypostid: comment.communitypostidfk,
  });
}

const follow = once(db => db.communityfollower, 'useridfk', 'type', 'communitycategoryid', 'communitypostid');

export const communityRules: AllRules = {
  communitycategory: {
    extras: (call, community) => communityExtras(call, community),
    mayManage: call => call.hasRight('moderate_community'),
  },
  communitymember: {
    owner: 'useridfk',
    visible(call, {communitycategoryidfk, useridfk, status}) {
      if (useridfk === call.me || call.isAdmin) return true;
      // Open requests are seen by the person who asked and by administrators, not by the other
      // members.
      return status !== 'requested' && mayEnter(call, communitycategoryidfk);
    },
    create(call, values) {
      const community = call.db.communitycategory.get(values.communitycategoryidfk);
      if (!community) return call.refuse();
      // Only an administrator's status is heeded. For others the community decides: private gives
      // `requested`, open gives `accepted`.
      const status = call.isAdmin ? (values.status ?? 'accepted') : community.isprivate ? 'requested' : 'accepted';
      const existing = membership(call, community.communitycategoryid, values.useridfk);
      // Joining again reuses the earlier row, so a person who left does not end up with two
      // memberships.
      if (existing) return {existing: call.db.communitymember.change(existing, {status})};
      return {...values, status};
    },
    // People ask, withdraw and leave for themselves; everything else is for administrators.
    change(call, row, {status}) {
      // A community that cannot be found counts as closed, since undefined is not 0.
      const isOpen = call.db.communitycategory.get(row.communitycategoryidfk)?.isprivate === 0;
      const own = ['requested', 'rejected', 'left', ...(isOpen ? ['accepted'] : [])];
      // A change without a status is refused as well, because the empty text is not among the
      // allowed ones.
      if (!call.isAdmin && !own.includes(status ?? '')) return call.refuse();
      return {status};
    },
  },
  communityfollower: {
    owner: 'useridfk',
    fixed: ['type', 'communitycategoryid', 'communitypostid'],
    personal: ['useridfk'],
    create(call, values) {
      // Every type other than `post` is treated as following a community.
      const isOpen =
        values.type === 'post' ? isPostOpen(call, values.communitypostid) : mayEnter(call, values.communitycategoryid);
      if (!isOpen) return call.refuse();
      return follow(call, values);
    },
  },
  communitypost: {
    owner: 'postedby',
    fixed: ['communitycategoryidfk'],
    visible: (call, post) => mayEnter(call, post.communitycategoryidfk),
    mayManage: call => call.hasRight('moderate_community'),
    shown: (call, post) => communityPost(call, post),
    extras: communityPostLists,
    quiet: ['pinorder'],
    create(call, values) {
      if (!mayPost(call, values.communitycategoryidfk)) return call.refuse();
      // Set after the spread, so a new post cannot arrive already pinned; `change` below drops
      // `pinorder` for the same reason.
      return {...values, pinorder: notPinned};
    },
    created(call, post, sent) {
      // Done here rather than in `create`, as the extra record needs the id of the finished post.
      writeExtra(call, post, sent);
      touchCommunity(call, post.communitycategoryidfk);
      // Following outlives membership, so each follower's entry is checked again at the time of
      // posting.
      const followers = call.db.communityfollower.filter(
        row =>
          row.type === 'community' &&
          row.communitycategoryid === post.communitycategoryidfk &&
          mayEnter(call, post.communitycategoryidfk, row.useridfk),
      );
      for (const {useridfk} of followers) {
        notify(call, useridfk, {
          type: 'communitypost',
          typekey: 'posted',
          relatedtext: post.title,
          associatedid: post.communitypostid,
          communitycategoryid: post.communitycategoryidfk,
          communitypostid: post.communitypostid,
        });
      }
    },
    change(_call, _post, {pinorder: _pin, ...changes}) {
      return {...changes, editedon: timeText()};
    },
    changed: (call, post, _before, sent) => writeExtra(call, post, sent),
    // Comments, likes and the extra record point to the post by its id and would be left without
    // one.
    removed({db}, {communitypostid}) {
      removeComments(db, 'communitypostcomment', 'communitypostidfk', communitypostid);
      db.communitypostlike.deleteWhere(row => row.communitypostidfk === communitypostid);
      db.communitypost_extra.deleteWhere(row => row.communitypostidfk === communitypostid);
    },
  },
  communitypostlike: likeRules('communitypostlike', {
    owner: 'likedby',
    targets: ['communitypostidfk'],
    isOpen: (call, like) => isPostOpen(call, like.communitypostidfk),
    liked(call, {communitypostidfk}) {
      const post = call.db.communitypost.get(communitypostidfk);
      notify(call, post?.postedby, {
        type: 'communitylike',
        associatedid: communitypostidfk,
        communitypostid: communitypostidfk,
        communitycategoryid: post?.communitycategoryidfk ?? null,
      });
    },
  }),
  communitypostcomment: {
    ...commentRules('communitypostcomment'),
    owner: 'commentedby',
    fixed: ['communitycategoryidfk', 'communitypostidfk', 'parentid'],
    visible: isCommentOpen,
    mayManage: call => call.hasRight('moderate_community'),
    // Just the first community asked for is counted.
    totalCount: (call, valuesOf) => messageCount(call, Number(valuesOf('communitycategoryidfk')[0])),
    create(call, values) {
      if (!isCommentOpen(call, values)) return call.refuse();
      // The media type is a default that a sent one replaces, whereas the deletion mark and the
      // time are fixed here. The time is in whole seconds, unlike the milliseconds of support
      // messages.
      return {mediatype: 'text', ...values, deletedby: null, unixtimestamp: Math.floor(Date.now() / 1000)};
    },
    created(call, comment) {
      const post = call.db.communitypost.get(comment.communitypostidfk);
      // The empty change brings no new values; it marks the post as touched, just as
      // `touchCommunity` does for the community.
      if (post) call.db.communitypost.change(post, {});
      touchCommunity(call, post?.communitycategoryidfk ?? comment.communitycategoryidfk);
      tellOfComment(call, comment);
    },
  },
};
