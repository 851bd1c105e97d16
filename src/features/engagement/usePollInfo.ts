import {useState} from 'react';

import {COMMON_CONSTANTS} from '@/core/constants/appConstants';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type PollRecord} from '@/core/records/socialRecords';
import {archivePoll, fetchSessionPolls, submitPollVote} from '@/state/operations/pollOperations';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {answersOf} from './pollOptions';

/** The polls of a session, or with a `pollid` that one alone. */
export function usePollInfo(sessionid: number, pollid?: number) {
  const {
    value: polls,
    hasFailed,
    ask: fetchPolls,
    change,
  } = useAnswer(useScreenFocus() && fetchSessionPolls, [sessionid]);
  const [submittingPoll, setSubmitting] = useState<number>();

  const submitPoll = async (poll: PollRecord, chosen: string[]): Promise<void> => {
    const answer = chosen.join(COMMON_CONSTANTS.poll_choice_separator);
    setSubmitting(poll.pollid);
    const isSent = await submitPollVote(poll.pollid, answer);
    // Until the new numbers are there, or when they don't come.
    const mark = (held: PollRecord) => (held.pollid === poll.pollid ? {...held, info: {...held.info, answer}} : held);
    const found = await (isSent ? change(held => held.map(mark)) : fetchPolls());
    // Another vote can be on its way by now.
    setSubmitting(held => (held === poll.pollid ? undefined : held));
    // The vote can have arrived though its reply got lost, or another device was faster.
    const newest = found?.find(({pollid: id}) => id === poll.pollid);
    if (isSent || (newest && answersOf(newest).length > 0)) return;
    // Its organisers can have closed it since.
    if (found && (!newest || newest.isarchived)) showError(LanguageText.dynamic.kVotingOver);
    else showNoAnswer();
  };

  const togglePollArchiveStatus = async ({pollid: id, isarchived}: PollRecord): Promise<void> => {
    if (await archivePoll(id, !isarchived)) await fetchPolls();
  };

  const shown = polls?.filter(poll => !pollid || poll.pollid === pollid) ?? [];
  return {
    /** The polls have come at least once. */
    isKnown: polls !== undefined,
    hasFailed,
    activePolls: shown.filter(({isarchived}) => !isarchived),
    archivedPolls: shown.filter(({isarchived}) => isarchived),
    /** The poll whose vote is on its way. */
    submittingPoll,
    fetchPolls,
    submitPoll,
    togglePollArchiveStatus,
  };
}
