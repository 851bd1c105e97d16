import {useEffect} from 'react';

import {ApiFilesLocationsT} from '@/core/http/resources';
import {type ChatThreadRecord} from '@/core/records/socialRecords';
import {updateRows} from '@/core/storage/liveRows';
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
  const {chatthreadid = 0, senderid, senderclearts, receiverclearts} = thread ?? {};
  const clearedUntil = senderid === me ? senderclearts : receiverclearts;
  const conversation = useMessages(chatTable, chatthreadid, clearedUntil ?? '');

  const {chats} = conversation;
  const [newest, oldest] = [chats[0]?.chatid, chats.at(-1)?.chatid];
  useEffect(() => {
    const seen = {chatthreadid, chatid: {atLeast: oldest, atMost: newest}, receiverid: me};
    updateRows(ChatModel, {where: {...seen, isread: 0}}, {isread: 1});
  }, [chatthreadid, newest, oldest, me]);
  return conversation;
}
