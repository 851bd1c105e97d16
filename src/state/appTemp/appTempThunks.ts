/*
 * Asks the back end for the user's public meetings and AI chat log, and clears that log. The
 * results reach the state through appTempSlice, which matches the operations by their names, so a
 * name changed here has to change there as well.
 */
import {allOf} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type PublicMeetingsRecord} from '@/core/records/deviceRecords';
import {createFetch, createOperation} from '@/state/createOperation';
import {isRefused} from '@/state/operations/noAnswerTexts';
import {ofEvent, ofUser, readTable} from '@/state/requests';
import {type AIChatLogRow} from './appTempSlice';

/** Null when the back end has none for the user. That it could not be asked says nothing about them. */
export const fetchPublicMeetings = createFetch('appTemp/fetchPublicMeetings', async () => {
  const path = {[ApiResourcesT.publicmeetings]: null};
  const reply = await NetworkAPI.request<{resource: PublicMeetingsRecord | null}>(
    kHttpMethod.GET,
    kRequestType.COMMONGET,
    path,
  );
  // Has to come before the validity check: a refusal means that there are no meetings and gives
  // null, while any other unusable reply gives undefined.
  if (isRefused(reply)) return null;
  return NetworkAPI.isValidResponse(reply) ? reply.resource : undefined;
});

export const fetchAIChatLogs = createFetch('appTemp/fetchAIChatLogs', () =>
  readTable<AIChatLogRow>(ApiResourcesT.ai_chatlogs, {filter: allOf(ofEvent(), ofUser())}),
);

export const clearAIChatLogs = createOperation('appTemp/clearAIChatLogs', async (): Promise<AIChatLogRow[]> => {
  const reply = await NetworkAPI.request(kHttpMethod.DELETE, kRequestType.TAVISKAI, {
    [ApiResourcesT.ai_chatlogs]: null,
  });
  // Throwing keeps a failed deletion from returning the empty list as if it had worked.
  if (!NetworkAPI.isValidResponse(reply, 'success')) throw new Error();
  return [];
});
