import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type AIReplyRecord} from '@/core/records/deviceRecords';
import {readAnswer} from '@/state/appTemp/readAnswer';

/** `openedAt` is when the user opened the companion, a UTC text. */
export async function sendPromptToAI(prompt: string, openedAt: string): Promise<AIReplyRecord | undefined> {
  const reply = await NetworkAPI.request<AIReplyRecord>(
    kHttpMethod.POST,
    kRequestType.TAVISKAI,
    {[ApiResourcesT.aiprompt]: null},
    {prompt, opened_at: openedAt},
    'none',
  );
  return NetworkAPI.isValidResponse(reply, 'result') ? readAnswer(reply) : undefined;
}
