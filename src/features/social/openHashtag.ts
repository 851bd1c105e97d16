import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommentKind} from '@/core/records/socialRecords';
import {selCommunityWithId, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {store} from '@/state/store';
import {type Hashtag} from '@/ui/text/attributedText';

/** Opens the posts with a hashtag that was touched in a post or comment. Only feed and communities have such lists. */
export function openHashtag(type: CommentKind, postid: number, hashtag: Hashtag | undefined): void {
  if (!hashtag) return;
  const tag = hashtag.value;
  if (type === 'social') NavigationUtil.navigate('FilteredSocialPost', {tag}, {pop: true});
  if (type !== 'community') return;
  const state = store.getState();
  const catid = selPost(state, {type, id: postid})?.communitycategoryidfk;
  const community = selCommunityWithId(catid)(state);
  if (catid) NavigationUtil.navigate('FilteredCommunityPost', {tag, catid, type: community?.type}, {pop: true});
}
