import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {serverNow} from '@/core/http/serverTime';
import {type UnsentPostRecord} from '@/core/records/socialRecords';
import {forgetUnsentPost, keepUnsentPost} from '@/state/appNetworking/appNetworkingSlice';
import {cfetchSocialPosts, refreshPosts} from '@/state/appNetworking/appNetworkingThunks';
import {showError} from '@/state/operations/showError';
import {createSocialPost} from '@/state/operations/socialOperations';
import {currentStay, isCurrentStay} from '@/state/stay';
import {persistor, store} from '@/state/store';

const sending = new Set<string>();

/** The post that the composer begins with: one that could not be sent. */
export const findUnsentPost = () => store.getState().appNetworking.unsentPosts.find(({key}) => !sending.has(key));

/** The back end can have taken the post though its answer was lost. */
async function wasSaved({id, description, triedon}: UnsentPostRecord): Promise<boolean> {
  if (id || !triedon) return false;
  const posts = await cfetchSocialPosts();
  const isThis = (post: {postedbyid: number; description?: string; createdon: string}) =>
    post.postedbyid === NetworkAPI.userAccess.userId && post.description === description && post.createdon >= triedon;
  return !!posts?.some(isThis);
}

async function save(post: UnsentPostRecord): Promise<boolean> {
  try {
    const {key: _key, triedon: _triedon, ...content} = post;
    return !!(await createSocialPost(content));
  } catch {
    showError();
    return false;
  }
}

/** Sends a post of the feed and keeps it until it is saved, also over the end of the app. */
export async function sendSocialPost(post: UnsentPostRecord): Promise<void> {
  if (sending.has(post.key)) return;
  const stay = currentStay();
  const triedon = post.triedon ?? Common.toMySqlDateTime(dayjs(serverNow()));
  store.dispatch(keepUnsentPost({...post, triedon}));
  // The app can end while the pictures are on their way.
  persistor.flush();
  sending.add(post.key);
  const isThere = await wasSaved(post);
  const isDone = isThere || (isCurrentStay(stay) && (await save(post)));
  sending.delete(post.key);
  if (!isDone || !isCurrentStay(stay)) return;
  store.dispatch(forgetUnsentPost(post.key));
  if (isThere) void store.dispatch(refreshPosts({type: 'social'}));
}
