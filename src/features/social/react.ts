import {NetworkAPI} from '@/core/http/NetworkAPI';
import {onePerKey} from '@/core/onePerKey';
import {selOwnLike} from '@/state/appNetworking/appNetworkingSelectors';
import {type ContentTarget, setReaction} from '@/state/appNetworking/appNetworkingSlice';
import {likeIdOf} from '@/state/appNetworking/contentKinds';
import {toggleLike} from '@/state/operations/commentOperations';
import {store} from '@/state/store';

/** "-" is the plain like, everything else an emoji. */
export const PLAIN_LIKE = '-';

/** What the user's reaction becomes when they choose one: nothing when that takes the held one back. */
export function nextReaction(held: string | undefined, chosen: string): string | undefined {
  return held && (chosen === held || chosen === PLAIN_LIKE) ? undefined : chosen;
}

const runAlone = onePerKey<string>();

/**
 * Reacts on a post, photo, question or comment of any kind. It shows at once, and is taken back when the back end
 * refuses. Until the answer is there, further taps on the same target do nothing.
 */
export async function react(target: ContentTarget, chosen = PLAIN_LIKE): Promise<void> {
  const {type, postid, commentid} = target;
  const userid = NetworkAPI.userAccess.userId;
  if (!userid) return;
  await runAlone([type, postid, commentid].join('/'), async () => {
    const held = selOwnLike(store.getState(), target);
    const icon = nextReaction(held?.icon, chosen);
    const show = (value: typeof held, isRunning = false) =>
      store.dispatch(setReaction({type, postid, commentid, userid, value, running: isRunning}));
    const changed = icon ? {likedbyid: userid, ...held, icon} : undefined;
    show(changed, true);

    const like = {type, for: commentid ? 'comment' : 'post', icon} as const;
    const id = held && likeIdOf(held);
    const reply = held
      ? await toggleLike({...like, id: id ?? 0, shouldLike: false, shouldUpdate: !!icon})
      : await toggleLike({...like, id: commentid ?? postid, shouldLike: true});
    if (!reply) show(held);
    else show(typeof reply === 'object' ? reply : changed);
  });
}
