/*
 * Saves community posts and describes to `createOnce` how a new one is created, looked up and
 * recognised. A post with an id goes straight to `createCommunityPost`, together with the state it
 * was opened in. A new one goes through `createOnce` with its former tries.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityPostRecord, type CommunityRecord} from '@/core/records/socialRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {createOnce, hasAll, type NewThing, type Tries} from '@/state/appDrafts/createOnce';
import {cfetchCommunityPosts} from '@/state/appNetworking/appNetworkingThunks';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {type CommunityPostInputRecord, createCommunityPost} from '@/state/operations/communityOperations';
import {store} from '@/state/store';

/** A post that the community does not have yet. */
export const newPostIn = (
  community: CommunityRecord,
): NewThing<CommunityPostInputRecord, CommunityPostRecord, true> => ({
  create: async post => (await createCommunityPost(community, post)) || undefined,
  async fetchSince(_post, since) {
    const posts = await cfetchCommunityPosts({catid: community.communitycategoryid, interacted: true});
    const me = selUserId(store.getState());
    // A failed fetch stays undefined, which differs from an empty list: that one says nothing has
    // arrived.
    return posts?.filter(({postedby, createdon}) => postedby === me && createdon >= since);
  },
  // The input's `desc` is compared with the row's `description`, and the extra fields with the
  // joined record. A plain post has no extra, so `{}` is compared there.
  isSame: (row, {title, desc: description, linkurl, extra = {}}) =>
    hasAll(row, {title, description, linkurl}) && hasAll(row.communitypost_extra_by_communitypostidfk ?? {}, extra),
});

/** Saves a post of a community, new or changed since it was `opened`, and tells the user how it went. */
export async function sendCommunityPost(
  community: CommunityRecord,
  post: CommunityPostInputRecord,
  former?: Tries,
  opened?: CommunityPostInputRecord,
): Promise<boolean> {
  if (post.communitypostid) return createCommunityPost(community, post, opened);
  const saved = await createOnce(newPostIn(community), post, former);
  // Only a saved record brings the toast; a bare `true` counts as saved without one.
  if (typeof saved === 'object') SKToastMsg.showToast({title: LanguageText.dynamic.kPostCreated, type: 'success'});
  return !!saved;
}
