/*
 * Finds a post in the store, checks that the signed-in user wrote it, and hands it to endDeleted
 * with the kind of draft it may have come from. The post is read from the state, so this has to
 * run before the post is removed there.
 */
import {
  type CommentKind,
  type CommunityPostRecord,
  type GalleryPostRecord,
  type SocialPostRecord,
} from '@/core/records/socialRecords';
import {endDeleted} from '@/state/appDrafts/drafts';
import {selCommunityWithId, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {CONTENT_KINDS} from '@/state/appNetworking/contentKinds';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {newPhoto} from '@/state/operations/newPhoto';
import {store} from '@/state/store';
import {newPostIn} from './sendCommunityPost';
import {newPost} from './sendSocialPost';

/** The next new post must not begin with the text of one that its writer has deleted. */
export function forgetDeleted(type: CommentKind, id: number): void {
  const state = store.getState();
  const post = selPost(state, {type, id}) as Partial<SocialPostRecord & CommunityPostRecord & GalleryPostRecord>;
  const author = CONTENT_KINDS[type].postAuthor as 'postedbyid' | 'postedby' | 'appuserid' | undefined;
  // Moderators and administrators delete posts of others too, and those must leave the user's own
  // drafts alone.
  if (!author || post?.[author] !== selUserId(state)) return;
  const community = selCommunityWithId(post.communitycategoryidfk)(state);
  // A feed post may have been begun as a post or as a story, so both drafts are tried.
  if (type === 'social') ['post', 'story'].forEach(kind => endDeleted(post as SocialPostRecord, newPost, kind));
  if (type === 'gallery') endDeleted(post as GalleryPostRecord, newPhoto, 'photo', post.apptabid);
  if (community) {
    endDeleted(post as CommunityPostRecord, newPostIn(community), 'community', `in ${community.communitycategoryid}`);
  }
}
