import {useCallback, useEffect} from 'react';

import {ApiFilesLocationsT} from '@/core/http/resources';
import {type ChatThreadRecord} from '@/core/records/socialRecords';
import {updateRows} from '@/core/storage/liveRows';
import {type RowOf} from '@/core/storage/schema';
import {ChatModel} from '@/core/storage/schemas/ChatModel';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {createMesssage, deleteMesssage, fetchChangedMesssages, fetchMesssages} from '@/state/operations/chatOperations';
import {type MessageTable} from './messageStore';
import {ChatSendMode, postMessage, useMessages} from './useMessages';

export type ChatRow = RowOf<typeof ChatModel>;

/** Messages between two people. */
export const chatTable: MessageTable<typeof ChatModel> = {
  model: ChatModel,
  columns: {
    conversation: 'chatthreadid',
    id: 'chatid',
    localId: 'localchatid',
    time: 'sendon',
    sender: 'senderid',
    media: 'message',
  },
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
  const {messages, ...rest} = useMessages(chatTable, chatthreadid, clearedUntil ?? '');

  useEffect(() => {
    const unread = {chatthreadid, receiverid: me, isread: 0};
    if (messages.some(({receiverid, isread}) => receiverid === me && !isread)) {
      updateRows(ChatModel, {where: unread}, {isread: 1});
    }
  }, [messages, chatthreadid, me]);

  const sendChat = useCallback(
    (message: object, mode: ChatSendMode = ChatSendMode.storeAndSend) => postMessage(chatTable, message, mode),
    [],
  );
  return {chats: messages, sendChat, ...rest};
}
