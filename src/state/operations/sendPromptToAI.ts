/*
 * Sends the user's prompt with the time the companion was opened and hands a reply that holds a
 * `result` on to `readAnswer`.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type AIReplyRecord} from '@/core/records/deviceRecords';
import {readAnswer} from '@/state/appTemp/readAnswer';
import {runScript} from '@/state/requests';

/** `openedAt` is when the user opened the companion, a UTC text. */
export async function sendPromptToAI(prompt: string, openedAt: string): Promise<AIReplyRecord | undefined> {
  const reply = await runScript<AIReplyRecord>(
    kRequestType.TAVISKAI,
    ApiResourcesT.aiprompt,
    {prompt, opened_at: openedAt},
    'none',
  );
  // Without a valid `result` there is nothing to read, so a refusal and a lost answer both end as
  // undefined.
  return NetworkAPI.isValidResponse(reply, 'result') ? readAnswer(reply) : undefined;
}
