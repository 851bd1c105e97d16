/*
 * Ties the shared message handling to chats between two people. The table maps general column
 * roles to this model and hands over its operations; the hook passes the thread's id and the
 * user's own clearing time on to useMessages.
 */
import {ApiFilesLocationsT} from '@/core/http/resources';
import {type ChatThreadRecord} from '@/core/records/socialRecords';
import {ChatModel} from '@/core/storage/schemas/ChatModel';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {createMesssage, deleteMesssage, fetchChangedMesssages, fetchMesssages} from '@/state/operations/chatOperations';
import {type MessageTable} from './messageStore';
import {useMessages} from './useMessages';

/** Messages between two people. */
export const chatTable: MessageTable<typeof ChatModel> = {
  model: ChatModel,
  columns: {
    conversation: 'chatthreadid',
    id: 'chatid',
    localId: 'localchatid',
    time: 'sendon',
    cursor: 'sendon',
    sender: 'senderid',
    media: 'message',
  },
  // Rows already have the shape that gets drawn, so they pass unchanged.
  show: row => row,
  files: {folder: ApiFilesLocationsT.chat},
  fetch: fetchMesssages,
  fetchChanged: fetchChangedMesssages,
  create: createMesssage,
  remove: deleteMesssage,
  action: 'sendmessage',
};

type Thread = Pick<ChatThreadRecord, 'chatthreadid' | 'senderid' | 'senderclearts' | 'receiverclearts'>;

/** The conversation of a thread; nothing shows before there is one. */
export function useChatInfo(thread: Thread | undefined) {
  const me = useAppSelector(selUserId);
  // Without a thread the id is 0, for which useMessages fetches nothing.
  const {chatthreadid = 0, senderid, senderclearts, receiverclearts} = thread ?? {};
  // Each side clears for itself: with senderid 7, user 7 gets senderclearts and user 9
  // receiverclearts.
  const clearedUntil = senderid === me ? senderclearts : receiverclearts;
  return useMessages(chatTable, chatthreadid, clearedUntil ?? '');
}
