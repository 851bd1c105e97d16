import {type GamificationChallengeRecord} from '@/core/records/contentRecords';

/** A photo contest is decided once it has a result, also an empty one. */
export const isContestOver = (contest: GamificationChallengeRecord | undefined) =>
  contest?.result !== undefined && contest.result !== null;
