/*
 * Fetches a poll's exported results, picks the entry of one option and shows its voters in the
 * list that is also used for likes.
 */
import {type PollVotersRecord} from '@/core/records/organiserRecords';
import {showLikeList} from '@/features/social/showLikeList';
import {exportPollData} from '@/state/operations/organiserOperations';

/** Lists who has chosen an option of a session's poll. */
export async function showVoters(pollid: number, optionNumber: number): Promise<void> {
  const results = await exportPollData({id: pollid, actiontype: 'poll'});
  // The number is the option's place in the poll, so 5 reads option5 even when places before it
  // are empty.
  const voters = (results as Record<string, PollVotersRecord> | undefined)?.[`option${optionNumber}`];
  if (!voters?.users) return;
  // Voters with an id come first, then those known only by a nickname.
  const {users, nickname} = voters;
  showLikeList({
    data: [...users.map(appuserid => ({appuserid})), ...(nickname ?? []).map(name => ({name}))],
    hideIcon: true,
  });
}
