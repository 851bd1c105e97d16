import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type NewSocialPost, type SocialPostRecord} from '@/core/records/socialRecords';
import {createOnce, hasAll, isSameContent, type NewThing, type Tries} from '@/state/appDrafts/createOnce';
import {selPuslePosts} from '@/state/appNetworking/appNetworkingSelectors';
import {cfetchSocialPosts, fetchPulse, refreshPosts} from '@/state/appNetworking/appNetworkingThunks';
import {hasLoaded} from '@/state/createOperation';
import {valuesOf} from '@/state/operations/postContent';
import {areUploadsOf} from '@/state/operations/sentFiles';
import {showNoAnswer} from '@/state/operations/showError';
import {createSocialPost} from '@/state/operations/socialOperations';
import {store} from '@/state/store';

const isStory = ({type}: NewSocialPost) => type === 'pulse' || type === 'both';

async function latestStories(): Promise<SocialPostRecord[] | undefined> {
  return hasLoaded(await store.dispatch(fetchPulse())) ? selPuslePosts(store.getState()).flat() : undefined;
}

async function save(post: NewSocialPost, opened?: SocialPostRecord): Promise<true | undefined> {
  try {
    return (await createSocialPost(post, opened)) && true;
  } catch (refusal) {
    showNoAnswer(refusal, LanguageText.dynamic.kPostDeletedByAdminMsg);
    return undefined;
  }
}

/** A post of the feed or a story that is not there yet. */
export const newPost: NewThing<NewSocialPost, SocialPostRecord, true> = {
  create: post => save(post),
  async fetchSince(post, since) {
    // At a busy event the first page of all posts is soon full of others.
    const posts = await (isStory(post) ? latestStories() : cfetchSocialPosts({interacted: true}));
    return posts?.filter(
      ({postedbyid, createdon}) => postedbyid === NetworkAPI.userAccess.userId && createdon >= since,
    );
  },
  isSame(row, {description, type = 'social', onbehalf = 'none', idbehalf, isPoll, others, validtill}) {
    const uris = others.map(({uri}) => uri);
    return (
      hasAll(row, {description, type, onbehalf, idbehalf, ...(isPoll && {validtill})}) &&
      isSameContent(valuesOf(row, 'option'), isPoll ? uris : []) &&
      areUploadsOf(valuesOf(row, 'attachement'), isPoll ? [] : uris)
    );
  },
};

/** Sends a post of the feed or a story, new or changed since it was `opened`, and tells whether it is saved. */
export async function sendSocialPost(
  post: NewSocialPost,
  former?: Tries,
  opened?: SocialPostRecord,
): Promise<true | undefined> {
  const isSaved = await (post.id ? save(post, opened) : createOnce(newPost, post, former));
  // What was refused can be there all the same, and is so seen.
  if (!isStory(post)) void store.dispatch(refreshPosts({type: 'social'}));
  else if (isSaved) void store.dispatch(fetchPulse());
  return isSaved && true;
}
