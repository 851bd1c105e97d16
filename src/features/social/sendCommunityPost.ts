import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityRecord} from '@/core/records/socialRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {cfetchCommunityPosts} from '@/state/appNetworking/appNetworkingThunks';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {type CommunityPostInputRecord, createCommunityPost} from '@/state/operations/communityOperations';
import {store} from '@/state/store';

/** The back end can have taken a post though its answer was lost. */
async function wasSaved(catid: number, {title, desc}: CommunityPostInputRecord, triedon: string): Promise<boolean> {
  const posts = await cfetchCommunityPosts({catid});
  const me = selUserId(store.getState());
  return !!posts?.some(
    post =>
      post.postedby === me &&
      (post.title ?? '') === (title ?? '') &&
      (post.description ?? '') === (desc ?? '') &&
      post.createdon >= triedon,
  );
}

/** Saves a post of a community and tells the user how it went. `triedon` is when it was first sent, if that failed. */
export async function sendCommunityPost(
  community: CommunityRecord,
  post: CommunityPostInputRecord,
  triedon: string | undefined,
): Promise<boolean> {
  const isNew = !post.communitypostid;
  if (isNew && triedon && (await wasSaved(community.communitycategoryid, post, triedon))) {
    SKToastMsg.showToast({title: LanguageText.dynamic.kPostCreated, type: 'success'});
    return true;
  }
  return createCommunityPost(community, post);
}
