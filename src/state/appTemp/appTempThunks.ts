import {allOf} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type PublicMeetingsRecord} from '@/core/records/deviceRecords';
import {createOperation} from '@/state/createOperation';
import {ofEvent, ofUser, required, resourceOf, rowsOf} from '@/state/requests';
import {type AIChatLogRow} from './appTempSlice';

export const fetchPublicMeetings = createOperation('appTemp/fetchPublicMeetings', async () => {
  const reply = await NetworkAPI.request<{resource: PublicMeetingsRecord}>(kHttpMethod.GET, kRequestType.COMMONGET, {
    [ApiResourcesT.publicmeetings]: null,
  });
  return resourceOf(reply);
});

export const fetchAIChatLogs = createOperation('appTemp/fetchAIChatLogs', async () => {
  const reply = await NetworkAPI.request<{resource: AIChatLogRow[]}>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    {[ApiResourcesT.ai_chatlogs]: null},
    {filter: allOf(ofEvent(), ofUser())},
  );
  return required(rowsOf(reply));
});

export const clearAIChatLogs = createOperation('appTemp/clearAIChatLogs', async (): Promise<AIChatLogRow[]> => {
  const reply = await NetworkAPI.request(kHttpMethod.DELETE, kRequestType.TAVISKAI, {
    [ApiResourcesT.ai_chatlogs]: null,
  });
  if (!NetworkAPI.isValidResponse(reply, 'success')) throw new Error();
  return [];
});
