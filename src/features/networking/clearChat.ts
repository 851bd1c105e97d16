import {deleteRows} from '@/core/storage/liveRows';
import {ChatModel} from '@/core/storage/schemas/ChatModel';
import {clearMesssages} from '@/state/operations/chatOperations';
import {showError} from '@/state/operations/showError';

/** Empties a conversation for the user alone. Nothing goes from the device before the back end has agreed. */
export async function clearChat(chatthreadid: number): Promise<void> {
  const isCleared = await clearMesssages(chatthreadid);
  if (isCleared) deleteRows(ChatModel, {where: {chatthreadid}});
  else showError();
}
