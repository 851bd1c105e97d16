import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {type Row} from '../tables/schema';

/** Questions and polls of a session are in the hands of its speakers and of administrators. */
export function mayModerate(call: Call, sessionid: number): boolean {
  return call.isAdmin || call.speaksAt(sessionid);
}

export function checkVote(call: Call, vote: Partial<Row<'poll_results'>>): Partial<Row<'poll_results'>> {
  const poll = call.db.poll_questions.get(vote.pollid);
  if (!poll || poll.eventid !== call.eventid || poll.isarchived) throw new Refusal('This poll is closed.');
  const hasVoted = call.db.poll_results.find(row => row.pollid === poll.pollid && row.appuserid === call.me);
  if (hasVoted) throw new Refusal('You have voted already.');
  return vote;
}
