/*
 * Decides who may enter a community and works out the figures shown with it. Access to a post or
 * comment is traced back to the community that holds it and ends in mayEnter. Membership is a row
 * for a person and a community, and only the status accepted counts as being a member of a private
 * one.
 */
import {type Call} from '../http/Call';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {attendees} from './people';

type Community = Row<'communitycategory'>;

export function membership(call: Call, communityid: number, person = call.me): Row<'communitymember'> | undefined {
  return call.db.communitymember.find(row => row.communitycategoryidfk === communityid && row.useridfk === person);
}

/** A private community is open to its accepted members and to administrators, any other to everybody. */
export function mayEnter(call: Call, communityid: number | null | undefined, person = call.me): boolean {
  const community = call.db.communitycategory.get(communityid);
  // An unknown community is closed to everybody, administrators too, so a post that leads to no
  // community gives false.
  if (!community) return false;
  const isMember = membership(call, community.communitycategoryid, person)?.status === 'accepted';
  return community.isprivate === 0 || isMember || call.db.appuser.get(person)?.isadmin === true;
}

export function isPostOpen(call: Call, postid: number | null | undefined): boolean {
  return mayEnter(call, call.db.communitypost.get(postid)?.communitycategoryidfk);
}

/**
 * A comment under a post follows that post's community; its own communitycategoryidfk counts only
 * when it has no post, as with chat messages.
 */
export function isCommentOpen(call: Call, comment: Partial<Row<'communitypostcomment'>>): boolean {
  return comment.communitypostidfk
    ? isPostOpen(call, comment.communitypostidfk)
    : mayEnter(call, comment.communitycategoryidfk);
}

/** Messages of a chat group that are not deleted. */
export function messageCount(call: Call, communityid: number): number {
  return call.db.communitypostcomment.filter(
    row => row.communitycategoryidfk === communityid && row.communitypostidfk === null && row.deletedby === null,
  ).length;
}

/** The columns that follow from other tables, and the caller's own place in the community. */
export function communityExtras(call: Call, community: Community): AnyRow {
  const {db} = call;
  const id = community.communitycategoryid;
  const posts = db.communitypost.filter(post => post.communitycategoryidfk === id);
  const postids = new Set(posts.map(post => post.communitypostid));
  const comments = db.communitypostcomment.filter(
    row => row.communitypostidfk !== null && postids.has(row.communitypostidfk),
  );
  // A public community counts everybody present at the event, since nobody needs a member row to
  // enter it.
  const members = community.isprivate
    ? db.communitymember.filter(row => row.communitycategoryidfk === id && row.status === 'accepted')
    : attendees(call);
  // This row may have any status: somebody not yet accepted in a private community gets ismember 0
  // together with member_status, while somebody without a row in a public one gets ismember 1 and
  // no member_status.
  const member = membership(call, id);
  const follower = db.communityfollower.find(
    row => row.useridfk === call.me && row.type === 'community' && row.communitycategoryid === id,
  );
  return {
    postcount: posts.length,
    commentcount: community.type === 'group' ? messageCount(call, id) : comments.length,
    totalmember: members.length,
    ismember: Number(community.isprivate === 0 || member?.status === 'accepted'),
    ...(member && {member_status: {id: member.id, status: member.status}}),
    ...(follower && {followid: follower.followid}),
    userpost_count: posts.filter(post => post.postedby === call.me).length,
  };
}
