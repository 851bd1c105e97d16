/*
 * Reduces the reply to a reported interaction to the entry that `report` stores and announces;
 * `false` makes it stop before both.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type ApiErrorRecord} from '@/core/records/apiRecords';
import {type GamificationLogRecord} from '@/core/records/contentRecords';

export type ChallengeReply = {resource: Partial<GamificationLogRecord> & {iscompleted?: boolean}};

/** What a completed challenge earned, or false when the reply tells of none. */
export function completedChallenge(reply: ChallengeReply | ApiErrorRecord): GamificationLogRecord | false {
  if (!NetworkAPI.isValidResponse(reply) || !reply.resource?.iscompleted) return false;
  // The default 0 replaces only undefined, whereas `??` below replaces null as well.
  const {challengeid = 0, sessioncounter, award, points} = reply.resource;
  return {challengeid, sessioncounter: sessioncounter ?? 0, award: award ?? undefined, points: points ?? 0};
}
