import isEqual from 'fast-deep-equal';
import {useCallback, useRef, useState} from 'react';

import {COMMON_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type PollRecord} from '@/core/records/socialRecords';
import {archivePoll, fetchSessionPolls, submitPollVote} from '@/state/operations/pollOperations';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {answersOf} from './pollOptions';

/** The polls of a session, or with a `pollid` that one alone. */
export function usePollInfo(pollid?: number) {
  const [polls, setPolls] = useState<PollRecord[]>();
  const [isLoading, setLoading] = useState(true);
  const [submittingPoll, setSubmitting] = useState<number>();
  /** Only the reply to the newest request counts: an older one may not know of a vote. */
  const newest = useRef(0);

  const fetchPolls = useCallback(async (sessionid: number): Promise<PollRecord[] | undefined> => {
    newest.current += 1;
    const request = newest.current;
    setLoading(true);
    const found = await fetchSessionPolls(sessionid);
    if (request !== newest.current) return found;
    setLoading(false);
    // What has not changed stays the same record, so that only those cards are drawn anew in which votes came in.
    if (found) setPolls(held => found.map(poll => held?.find(former => isEqual(former, poll)) ?? poll));
    return found;
  }, []);

  const submitPoll = useCallback(
    async (poll: PollRecord, chosen: string[], sessionid: number): Promise<void> => {
      const answer = chosen.join(COMMON_CONSTANTS.poll_choice_separator);
      setSubmitting(poll.pollid);
      const isSent = await submitPollVote(poll.pollid, answer);
      // Until the new numbers are there, or when they don't come.
      const mark = (held: PollRecord) => (held.pollid === poll.pollid ? {...held, info: {...held.info, answer}} : held);
      if (isSent) setPolls(held => held?.map(mark));
      const found = await fetchPolls(sessionid);
      // Another vote can be on its way by now.
      setSubmitting(held => (held === poll.pollid ? undefined : held));
      // The vote can have arrived though its reply got lost, or another device was faster.
      const newest = found?.find(({pollid: id}) => id === poll.pollid);
      if (isSent || (newest && answersOf(newest).length > 0)) return;
      // Its organisers can have closed it since.
      if (found && (!newest || newest.isarchived)) showError(LanguageText.dynamic.kVotingOver);
      else showNoAnswer();
    },
    [fetchPolls],
  );

  const togglePollArchiveStatus = useCallback(
    async ({pollid: id}: PollRecord, archive: boolean, sessionid: number): Promise<void> => {
      if (await archivePoll(id, archive)) await fetchPolls(sessionid);
    },
    [fetchPolls],
  );

  const shown = polls?.filter(poll => !pollid || poll.pollid === pollid) ?? [];
  return {
    isLoading,
    /** The polls have come at least once. */
    isKnown: polls !== undefined,
    activePolls: shown.filter(({isarchived}) => !isarchived),
    archivedPolls: shown.filter(({isarchived}) => isarchived),
    /** The poll whose vote is on its way. */
    submittingPoll,
    fetchPolls,
    submitPoll,
    togglePollArchiveStatus,
  };
}
