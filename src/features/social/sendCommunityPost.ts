import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityRecord, type Tries} from '@/core/records/socialRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {cfetchCommunityPosts} from '@/state/appNetworking/appNetworkingThunks';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {type CommunityPostInputRecord, createCommunityPost} from '@/state/operations/communityOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {isUnchanged} from '@/state/operations/tries';
import {store} from '@/state/store';

const textOf = (...parts: (string | null | undefined)[]) => parts.map(part => part ?? '').join('\n');

/**
 * Saves a post of a community and tells the user how it went. When an earlier try got no answer, the post that the back
 * end took then is brought up to date.
 */
export async function sendCommunityPost(
  community: CommunityRecord,
  post: CommunityPostInputRecord,
  former?: Tries<CommunityPostInputRecord>,
): Promise<boolean> {
  if (!former || post.communitypostid) return createCommunityPost(community, post);
  const posts = await cfetchCommunityPosts({catid: community.communitycategoryid});
  if (!posts) {
    showNoAnswer();
    return false;
  }
  const me = selUserId(store.getState());
  const tried = former.contents.map(({title, desc}) => textOf(title, desc));
  const saved = posts.find(
    ({postedby, createdon, title, description}) =>
      postedby === me && createdon >= former.since && tried.includes(textOf(title, description)),
  );
  if (!saved) return createCommunityPost(community, post);
  if (isUnchanged(former, post)) {
    SKToastMsg.showToast({title: LanguageText.dynamic.kPostCreated, type: 'success'});
    return true;
  }
  const {communitypostid, communitypost_extra_by_communitypostidfk: held} = saved;
  const extra = post.extra && {...post.extra, idextra: held?.idextra};
  return createCommunityPost(community, {...post, communitypostid, extra});
}
