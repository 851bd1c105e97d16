import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {serverNow} from '@/core/http/serverTime';
import {type SocialPostRecord, type UnsentPostRecord} from '@/core/records/socialRecords';
import {selPuslePosts} from '@/state/appNetworking/appNetworkingSelectors';
import {forgetUnsentPost, keepUnsentPost} from '@/state/appNetworking/appNetworkingSlice';
import {cfetchSocialPosts, fetchPulse, refreshPosts} from '@/state/appNetworking/appNetworkingThunks';
import {showError} from '@/state/operations/showError';
import {createSocialPost} from '@/state/operations/socialOperations';
import {currentStay, isCurrentStay} from '@/state/stay';
import {persistor, store} from '@/state/store';

const sending = new Set<string>();

const isStory = ({type}: UnsentPostRecord) => type === 'pulse' || type === 'both';

/** The post, or with `asStory` the story, that its composer begins with: one that could not be sent. */
export const findUnsentPost = (asStory = false) =>
  store.getState().appNetworking.unsentPosts.find(post => isStory(post) === asStory && !sending.has(post.key));

/** Gives up a post that could not be sent; one that is on its way goes on. */
export function dropUnsentPost(key: string): void {
  if (!sending.has(key)) store.dispatch(forgetUnsentPost(key));
}

async function latestStories(): Promise<SocialPostRecord[]> {
  await store.dispatch(fetchPulse());
  return selPuslePosts(store.getState()).flat();
}

/** The back end can have taken the post though its answer was lost. */
async function findSaved(unsent: UnsentPostRecord): Promise<SocialPostRecord | undefined> {
  const {id, description, triedon = ''} = unsent;
  if (id) return undefined;
  const posts = await (isStory(unsent) ? latestStories() : cfetchSocialPosts());
  return posts?.find(
    post =>
      post.postedbyid === NetworkAPI.userAccess.userId && post.description === description && post.createdon >= triedon,
  );
}

const contentOf = ({description, type, onbehalf, idbehalf, others, validtill}: UnsentPostRecord) =>
  JSON.stringify([description, type, onbehalf, idbehalf, others.map(({uri}) => uri), validtill]);

async function save(post: UnsentPostRecord): Promise<boolean> {
  try {
    const {key: _key, triedon: _triedon, ...content} = post;
    return !!(await createSocialPost(content));
  } catch {
    showError();
    return false;
  }
}

/**
 * Sends a post of the feed or a story and keeps it until it is saved, also over the end of the app. Tells whether it
 * is saved.
 */
export async function sendSocialPost(post: UnsentPostRecord): Promise<boolean> {
  if (sending.has(post.key)) return false;
  const stay = currentStay();
  const former = store.getState().appNetworking.unsentPosts.find(({key}) => key === post.key);
  const triedon = former?.triedon ?? Common.toMySqlDateTime(dayjs(serverNow()));
  store.dispatch(keepUnsentPost({...post, triedon}));
  // The app can end while the pictures are on their way.
  persistor.flush();
  sending.add(post.key);
  const saved = former && (await findSaved(former));
  const isThere = !!saved && contentOf(former) === contentOf(post);
  // What was changed since then is changed in the saved post too.
  const isDone = isThere || (isCurrentStay(stay) && (await save({...post, id: post.id ?? saved?.socialfeedid})));
  sending.delete(post.key);
  if (!isDone || !isCurrentStay(stay)) return false;
  store.dispatch(forgetUnsentPost(post.key));
  if (isThere) void store.dispatch(refreshPosts({type: 'social'}));
  if (isStory(post)) void store.dispatch(fetchPulse());
  return true;
}
