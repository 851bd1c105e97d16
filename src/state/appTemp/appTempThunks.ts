import {allOf} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type PublicMeetingsRecord} from '@/core/records/deviceRecords';
import {createFetch, createOperation} from '@/state/createOperation';
import {ofEvent, ofUser, readResource, readTable} from '@/state/requests';
import {type AIChatLogRow} from './appTempSlice';

export const fetchPublicMeetings = createFetch('appTemp/fetchPublicMeetings', () =>
  readResource<PublicMeetingsRecord>(kRequestType.COMMONGET, ApiResourcesT.publicmeetings),
);

export const fetchAIChatLogs = createFetch('appTemp/fetchAIChatLogs', () =>
  readTable<AIChatLogRow>(ApiResourcesT.ai_chatlogs, {filter: allOf(ofEvent(), ofUser())}),
);

export const clearAIChatLogs = createOperation('appTemp/clearAIChatLogs', async (): Promise<AIChatLogRow[]> => {
  const reply = await NetworkAPI.request(kHttpMethod.DELETE, kRequestType.TAVISKAI, {
    [ApiResourcesT.ai_chatlogs]: null,
  });
  if (!NetworkAPI.isValidResponse(reply, 'success')) throw new Error();
  return [];
});
