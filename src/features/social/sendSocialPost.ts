import {NetworkAPI} from '@/core/http/NetworkAPI';
import {
  type NewSocialPost,
  type SocialPostRecord,
  type Tries,
  type UnsentPostRecord,
} from '@/core/records/socialRecords';
import {selPuslePosts, selSocialPosts} from '@/state/appNetworking/appNetworkingSelectors';
import {forgetUnsentPost, keepUnsentPost} from '@/state/appNetworking/appNetworkingSlice';
import {cfetchSocialPosts, fetchPulse, refreshPosts} from '@/state/appNetworking/appNetworkingThunks';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {createSocialPost} from '@/state/operations/socialOperations';
import {isUnchanged, noteTry} from '@/state/operations/tries';
import {currentStay, isCurrentStay} from '@/state/stay';
import {persistor, store} from '@/state/store';

const sending = new Set<string>();
/** The tries of posts that turned out to be saved, for a composer that still shows one. */
const settled = new Map<string, Tries<NewSocialPost>>();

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

/** The post among these that came of a try. */
function takenFrom({since, contents}: Tries<NewSocialPost>, posts: SocialPostRecord[]): SocialPostRecord | undefined {
  const tried = contents.map(({description}) => description);
  return posts.find(
    ({postedbyid, description, createdon}) =>
      postedbyid === NetworkAPI.userAccess.userId && createdon >= since && tried.includes(description ?? ''),
  );
}

/** The post that the back end took from a try without an answer; "unknown" when it can't be asked. */
async function findSaved(
  post: NewSocialPost,
  former: Tries<NewSocialPost> | undefined,
): Promise<SocialPostRecord | 'unknown' | undefined> {
  if (!former || post.id) return undefined;
  const posts = await (isStory(post) ? latestStories() : cfetchSocialPosts());
  return posts ? takenFrom(former, posts) : 'unknown';
}

async function save(post: NewSocialPost): Promise<boolean> {
  try {
    return !!(await createSocialPost(post));
  } catch {
    showError();
    return false;
  }
}

/** What the feed shows in spite of an error is no longer offered to be sent, nor overwritten by the next post. */
async function lookIntoFeed(key: string, post: NewSocialPost, tries: Tries<NewSocialPost>): Promise<void> {
  await store.dispatch(refreshPosts({type: 'social'}));
  if (sending.has(key) || !isUnchanged(tries, post) || !takenFrom(tries, selSocialPosts(store.getState()))) return;
  settled.set(key, tries);
  store.dispatch(forgetUnsentPost(key));
}

/**
 * Sends a post of the feed or a story and keeps it until it is saved, also over the end of the app. Tells whether it
 * is saved.
 */
export async function sendSocialPost({key, tries: _tries, ...post}: UnsentPostRecord): Promise<boolean> {
  if (sending.has(key)) return false;
  const stay = currentStay();
  const unsent = store.getState().appNetworking.unsentPosts.find(held => held.key === key);
  const former = unsent?.tries ?? settled.get(key);
  const tries = noteTry(former, post);
  store.dispatch(keepUnsentPost({...post, key, tries}));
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
  if (!isCurrentStay(stay)) return false;
  if (!isDone) {
    if (!post.id && !isStory(post)) void lookIntoFeed(key, post, tries);
    return false;
  }
  store.dispatch(forgetUnsentPost(key));
  if (isThere) void store.dispatch(refreshPosts({type: 'social'}));
  if (isStory(post)) void store.dispatch(fetchPulse());
  return true;
}
