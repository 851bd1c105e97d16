import {performWithNetworkingStatusCheck} from '@/app/consent/performWithNetworkingStatusCheck';
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {onePerKey} from '@/core/onePerKey';
import {type PollVoteRecord} from '@/core/records/socialRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selSocialPostWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {setPollVote} from '@/state/appNetworking/appNetworkingSlice';
import {findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {submitSocialPollVote} from '@/state/operations/socialOperations';
import {store} from '@/state/store';
import {showPostGone} from './usePostOfPage';

const runAlone = onePerKey<number>();

async function send(postid: number, choice: string): Promise<void> {
  const userid = NetworkAPI.userAccess.userId;
  if (!userid) return;
  const show = (value?: PollVoteRecord, isRunning = false) =>
    store.dispatch(setPollVote({postid, userid, value, running: isRunning}));
  const isRefused = await runAlone(postid, async () => {
    show({appuserid: userid, choice}, true);
    const created = await submitSocialPollVote(postid, choice);
    show(created);
    return !created;
  });
  if (!isRefused) return;
  // The back end can have counted it though its answer was lost, and takes no second one.
  const found = await store.dispatch(findPosts('social', {ids: postid}));
  if (found && !found.includes(postid)) showPostGone();
  else tellIfOver(postid);
}

function tellIfOver(postid: number): boolean {
  if (!Common.isDateInPast(selSocialPostWithId(postid)(store.getState())?.validtill)) return false;
  const {kInfo, kVotingOver} = LanguageText.dynamic;
  SKToastMsg.showToast({title: kInfo, subtitle: kVotingOver, type: 'warning'});
  return true;
}

/** Votes in the poll of a feed post. The choice shows at once, and goes again when the back end refuses it. */
export function vote(postid: number, choice: string): void {
  if (!tellIfOver(postid)) performWithNetworkingStatusCheck(() => void send(postid, choice));
}
