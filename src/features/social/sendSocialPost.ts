import {NetworkAPI} from '@/core/http/NetworkAPI';
import {
  type NewSocialPost,
  type SocialPostRecord,
  type Tries,
  type UnsentPostRecord,
} from '@/core/records/socialRecords';
import {selPuslePosts} from '@/state/appNetworking/appNetworkingSelectors';
import {forgetUnsentPost, keepUnsentPost} from '@/state/appNetworking/appNetworkingSlice';
import {cfetchSocialPosts, fetchPulse, refreshPosts} from '@/state/appNetworking/appNetworkingThunks';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {createSocialPost} from '@/state/operations/socialOperations';
import {currentStay, isCurrentStay} from '@/state/stay';
import {persistor, store} from '@/state/store';
import {isUnchanged, noteTry} from './tries';

const sending = new Set<string>();

const isStory = ({type}: NewSocialPost) => type === 'pulse' || type === 'both';

/** The post, or with `asStory` the story, that its composer begins with: one that could not be sent. */
export const findUnsentPost = (asStory = false) =>
  store.getState().appNetworking.unsentPosts.find(post => isStory(post) === asStory && !sending.has(post.key));

/** Gives up a post that could not be sent; one that is on its way goes on. */
export function dropUnsentPost(key: string): void {
  if (!sending.has(key)) store.dispatch(forgetUnsentPost(key));
}

async function latestStories(): Promise<SocialPostRecord[] | undefined> {
  const {meta} = await store.dispatch(fetchPulse());
  return meta.requestStatus === 'fulfilled' ? selPuslePosts(store.getState()).flat() : undefined;
}

/** The post that the back end took from a try without an answer; "unknown" when it can't be asked. */
async function findSaved(
  post: NewSocialPost,
  former: Tries<NewSocialPost> | undefined,
): Promise<SocialPostRecord | 'unknown' | undefined> {
  if (!former || post.id) return undefined;
  const posts = await (isStory(post) ? latestStories() : cfetchSocialPosts());
  if (!posts) return 'unknown';
  const tried = former.contents.map(({description}) => description);
  return posts.find(
    ({postedbyid, description = '', createdon}) =>
      postedbyid === NetworkAPI.userAccess.userId && createdon >= former.since && tried.includes(description),
  );
}

async function save(post: NewSocialPost): Promise<boolean> {
  try {
    return !!(await createSocialPost(post));
  } catch {
    showError();
    return false;
  }
}

/**
 * Sends a post of the feed or a story and keeps it until it is saved, also over the end of the app. Tells whether it
 * is saved.
 */
export async function sendSocialPost({key, tries: _tries, ...post}: UnsentPostRecord): Promise<boolean> {
  if (sending.has(key)) return false;
  const stay = currentStay();
  const former = store.getState().appNetworking.unsentPosts.find(unsent => unsent.key === key)?.tries;
  store.dispatch(keepUnsentPost({...post, key, tries: noteTry(former, post)}));
  // The app can end while the pictures are on their way.
  persistor.flush();
  sending.add(key);
  const saved = await findSaved(post, former);
  const isThere = !!former && typeof saved === 'object' && isUnchanged(former, post);
  if (saved === 'unknown') showNoAnswer();
  const canSave = !isThere && saved !== 'unknown' && isCurrentStay(stay);
  // What was changed since then is changed in the saved post too.
  const isDone = isThere || (canSave && (await save({...post, id: post.id ?? saved?.socialfeedid})));
  sending.delete(key);
  if (!isDone || !isCurrentStay(stay)) return false;
  store.dispatch(forgetUnsentPost(key));
  if (isThere) void store.dispatch(refreshPosts({type: 'social'}));
  if (isStory(post)) void store.dispatch(fetchPulse());
  return true;
}
