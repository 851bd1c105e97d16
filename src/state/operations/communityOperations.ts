/*
 * Sends join requests, member statuses and posts of a community to the back end, and reads its
 * member list. For join requests and posts a known id makes the write a PATCH of that row, and no
 * id makes it a POST. A post takes the longest path: its fields are compared with the opened ones,
 * renamed to columns and written, and only a reply that is taken leads on to the store, the points
 * and the toast.
 */
import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {allOf, anyOf, is, word} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {
  type CommunityMemberRecord,
  type CommunityMemberStatus,
  type CommunityPostExtraRecord,
  type CommunityRecord,
} from '@/core/records/socialRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {changePost} from '@/state/appNetworking/appNetworkingSlice';
import {changesOf} from '@/state/forms/ownChanges';
import {logGamification} from '@/state/gamification/logGamification';
import {ofEvent, readTable, writeRow} from '@/state/requests';
import {store} from '@/state/store';
import {isTaken} from './showError';

/** Asks to join, or with `cancel` takes the request back. `id` is the user's row among the members, if there is one. */
export async function sendJoinRequestToCommunity(
  communitycategoryidfk: number,
  id?: number,
  cancel = false,
): Promise<boolean> {
  const status: CommunityMemberStatus = cancel ? 'rejected' : 'requested';
  // An `id` of 0 counts as no row. With `id` 7 and `cancel` the row is {id: 7, status:
  // 'rejected'}; without an id the new row has to name the community and the user itself.
  const row = id ? {id, status} : {communitycategoryidfk, useridfk: NetworkAPI.userAccess.userId, status};
  const method = id ? kHttpMethod.PATCH : kHttpMethod.POST;
  const reply = await writeRow(method, ApiResourcesT.communitymember, row, 'full');
  return NetworkAPI.isValidResponse(reply, null);
}

/** Nothing when the back end gave no answer. */
export function fetchCommunityMembers(communitycategoryidfk: number, withRequests = false) {
  return readTable<CommunityMemberRecord>(ApiResourcesT.communitymember, {
    filter: allOf(
      is('communitycategoryidfk', communitycategoryidfk),
      anyOf(withRequests ? is('status', word('requested')) : undefined, is('status', word('accepted'))),
      ofEvent(),
    ),
    fields: 'id,useridfk,status',
  });
}

/** Tells the user if that is refused. */
export async function updateCommunityMemberStatus(
  communitycategoryidfk: number,
  useridfk: number,
  status: CommunityMemberStatus,
): Promise<boolean> {
  // The caller has no row id here, so community, user and event together pick the member's row.
  const filter = allOf(is('communitycategoryidfk', communitycategoryidfk), is('useridfk', useridfk), ofEvent());
  const reply = await writeRow(kHttpMethod.PATCH, ApiResourcesT.communitymember, {status}, 'nav', {filter});
  return isTaken(reply);
}

export type CommunityPostInputRecord = {
  /** Set when the post is edited. */
  communitypostid?: number;
  title?: string;
  desc?: string;
  linkurl?: string;
  extra?: CommunityPostExtraRecord;
};

/** Creates a post, or changes what the user has changed since it was `opened`. Tells the user how it went. */
export async function createCommunityPost(
  {communitycategoryid, type}: Pick<CommunityRecord, 'communitycategoryid' | 'type'>,
  post: CommunityPostInputRecord,
  opened: CommunityPostInputRecord = {},
): Promise<boolean> {
  // Serves both the request and the store, so the two use the same column names. Without `extra`
  // its column stays undefined; with it, the event and the community's type are filled in here.
  const contentOf = ({title, desc, linkurl, extra}: CommunityPostInputRecord) => ({
    title,
    description: desc,
    linkurl,
    communitypost_extra_by_communitypostidfk: extra && {...extra, eventid: EVENT_CONSTANTS.eventid, category: type},
  });
  const {communitypostid} = post;
  const changes = changesOf(opened, post);
  // `idextra` is taken from the post itself, whatever the comparison gives, so a changed `extra`
  // still names its own row.
  const extra = changes.extra && {idextra: post.extra?.idextra, ...changesOf(opened.extra ?? {}, changes.extra)};
  const changed = contentOf({...changes, extra});
  const row = communitypostid
    ? {communitypostid, editedon: Common.toMySqlDateTime(), ...changed}
    : {communitycategoryidfk: communitycategoryid, postedby: NetworkAPI.userAccess.userId, ...changed};
  const method = communitypostid ? kHttpMethod.PATCH : kHttpMethod.POST;
  const reply = await writeRow(method, ApiResourcesT.communitypost, row, 'full');
  const {kUpdatedSuccessfully, kPostCreated, kPostDeletedByAdminMsg} = LanguageText.dynamic;
  // Leaves before the store, the points and the toast, so a refused write changes nothing on the
  // device.
  if (!isTaken(reply, kPostDeletedByAdminMsg)) return false;
  if (communitypostid) {
    // The store gets the whole content, not just the changed fields. A new post is not added here.
    store.dispatch(changePost({type: 'community', postid: communitypostid, changes: contentOf(post)}));
  }
  logGamification('community');
  SKToastMsg.showToast({title: communitypostid ? kUpdatedSuccessfully : kPostCreated, type: 'success'});
  return true;
}
