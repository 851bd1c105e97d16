import {allOf} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type PublicMeetingsRecord} from '@/core/records/deviceRecords';
import {createOperation} from '@/state/createOperation';
import {ofEvent, ofUser, readTable, required, resourceOf} from '@/state/requests';
import {type AIChatLogRow} from './appTempSlice';

export const fetchPublicMeetings = createOperation(
  'appTemp/fetchPublicMeetings',
  async () => {
    const reply = await NetworkAPI.request<{resource: PublicMeetingsRecord}>(kHttpMethod.GET, kRequestType.COMMONGET, {
      [ApiResourcesT.publicmeetings]: null,
    });
    return resourceOf(reply);
  },
  {latestWins: true},
);

export const fetchAIChatLogs = createOperation('appTemp/fetchAIChatLogs', async () => {
  const rows = await readTable<AIChatLogRow>(ApiResourcesT.ai_chatlogs, {filter: allOf(ofEvent(), ofUser())});
  return required(rows);
});

export const clearAIChatLogs = createOperation('appTemp/clearAIChatLogs', async (): Promise<AIChatLogRow[]> => {
  const reply = await NetworkAPI.request(kHttpMethod.DELETE, kRequestType.TAVISKAI, {
    [ApiResourcesT.ai_chatlogs]: null,
  });
  if (!NetworkAPI.isValidResponse(reply, 'success')) throw new Error();
  return [];
});
