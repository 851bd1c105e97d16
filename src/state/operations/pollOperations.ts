import {parseJson} from '@/core/common/parseJson';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type PollRecord} from '@/core/records/socialRecords';
import {isTaken} from '@/state/operations/showError';
import {getCommon, inPlaces, rowsOf, writeRow, writeTable} from '@/state/requests';

/** The polls of a session as they stand for the user, or nothing when the back end refused. */
export async function fetchSessionPolls(sessionid: number): Promise<PollRecord[] | undefined> {
  const reply = await getCommon<{resource: PollRecord[]} | string>(ApiResourcesT.poll, {sessionid});
  // The service may write the record as a text of its own.
  const polls = typeof reply === 'string' ? parseJson<{resource: PollRecord[]}>(reply) : reply;
  return polls && rowsOf(polls);
}

/** `choice` holds the texts of the chosen options. */
export async function submitPollVote(pollid: number, choice: string): Promise<boolean> {
  const resource = {
    pollid,
    choice,
    appuserid: NetworkAPI.userAccess.userId ?? 0,
    eventid: EVENT_CONSTANTS.eventid,
  };
  const reply = await writeTable(kHttpMethod.POST, ApiResourcesT.poll_results, {resource}, 'none');
  return NetworkAPI.isValidResponse(reply, null);
}

/** Takes a poll away from everybody but the organisers, or brings it back. The user hears of a refusal. */
export async function archivePoll(pollid: number, archive: boolean): Promise<boolean> {
  const change = {isarchived: archive ? 1 : 0};
  const reply = await writeTable(kHttpMethod.PATCH, ApiResourcesT.poll_questions, change, 'nav', pollid);
  return isTaken(reply);
}

/** `options` and `images` (paths on the server) stand in the order of the poll's ten places. */
export async function addPoll(
  multiple: boolean,
  showresult: boolean | number,
  sessionid: number,
  question: string,
  options: (string | undefined)[],
  images: (string | undefined)[] = [],
): Promise<boolean> {
  const row = {
    sessionid,
    polltype: multiple ? 'checkbox' : 'radio',
    showresult,
    question,
    ...inPlaces('option', options),
    ...inPlaces('image', images),
  };
  return NetworkAPI.isValidResponse(await writeRow(kHttpMethod.POST, ApiResourcesT.poll_questions, row, 'none'));
}
