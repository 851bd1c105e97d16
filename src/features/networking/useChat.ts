import {useCallback, useEffect, useLayoutEffect, useRef, useState} from 'react';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type ChatThreadRecord} from '@/core/records/socialRecords';
import {ChatModel} from '@/core/storage/schemas/ChatModel';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selChatThreadsByUser} from '@/state/appNetworking/appNetworkingSelectors';
import {resetChatThreadCount} from '@/state/appNetworking/appNetworkingSlice';
import {fetchChatThreads} from '@/state/appNetworking/appNetworkingThunks';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {createChatThread, updateConnectionRequestStatus} from '@/state/operations/chatOperations';
import {store} from '@/state/store';
import {chatTable, useChatInfo} from './useChatInfo';
import {sendFile} from './useMessages';

/** The conversation with one other person, which begins with the first message. */
export function useChat(receiverid: number) {
  const dispatch = useAppDispatch();
  const hasFocus = useScreenFocus();
  const {logScreenView} = useAppAnalytics('chat');
  const me = useAppSelector(selUserId);
  const attendee = useAppSelector(selAttendeeById(receiverid));
  const needsApproval = useAppSelector(state => Boolean(state.appEvent.eventInfo?.chatinvites));
  const known = useAppSelector(selChatThreadsByUser(receiverid));
  // The list of threads brings a new one only later.
  const [created, setCreated] = useState<ChatThreadRecord>();
  const creating = useRef<Promise<ChatThreadRecord | undefined>>(undefined);
  const thread = known ?? created;
  const {chatthreadid, unreadcount, blockby, blockby2} = thread ?? {};
  const {sendChat, ...conversation} = useChatInfo(thread);

  const refreshThreads = useCallback(() => void dispatch(fetchChatThreads({showHud: false})), [dispatch]);
  useEffect(() => {
    if (chatthreadid) logScreenView({id: chatthreadid});
    else refreshThreads();
  }, [chatthreadid, logScreenView, refreshThreads]);

  // What is being read never counts as unread, however often the threads are fetched anew.
  useLayoutEffect(() => {
    if (hasFocus && chatthreadid && unreadcount) dispatch(resetChatThreadCount(chatthreadid));
  }, [hasFocus, chatthreadid, unreadcount, dispatch]);

  /**
   * The thread to write to. Messages that begin a conversation share it, also one whose photo was still being chosen
   * when the first went out.
   */
  const openThread = async (): Promise<number | undefined> => {
    const held = selChatThreadsByUser(receiverid)(store.getState());
    if (held) return held.chatthreadid;
    creating.current ??= createChatThread(receiverid, needsApproval);
    const thread = await creating.current;
    if (!thread?.chatthreadid) {
      creating.current = undefined;
      // It can stand though the answer got lost, and must not be begun twice.
      await dispatch(fetchChatThreads({showHud: false}));
      return selChatThreadsByUser(receiverid)(store.getState())?.chatthreadid;
    }
    setCreated(thread);
    refreshThreads();
    return thread.chatthreadid;
  };

  /** False when the text could not even be written down, so that it stays where it is. */
  const sendText = async (message: string, parentid?: number): Promise<boolean> => {
    const chatthreadid = await openThread();
    return !!chatthreadid && sendChat(ChatModel.generate({chatthreadid, receiverid, message, parentid}));
  };

  const sendMedia = async (path: string, mime: string, mediacaption?: string): Promise<boolean> => {
    const chatthreadid = await openThread();
    if (!chatthreadid) return false;
    return sendFile(chatTable, path, mime, (chattype, message) =>
      ChatModel.generate({chatthreadid, chattype, receiverid, message, mediacaption}),
    );
  };

  const isBlocked = !!me && (blockby === me || blockby2 === me);
  const setBlocked = async (block: boolean): Promise<void> => {
    if (!chatthreadid) return;
    const isFirstSlot = block ? !blockby : blockby === me;
    await updateConnectionRequestStatus(chatthreadid, block ? 'block' : 'unblock', isFirstSlot);
    refreshThreads();
  };

  return {...conversation, attendee, hasThread: !!chatthreadid, isBlocked, setBlocked, sendText, sendMedia};
}
