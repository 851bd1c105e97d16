import {useCallback, useEffect, useRef, useState} from 'react';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {duringStay} from '@/core/stay';
import {useLiveRows} from '@/core/storage/liveRows';
import {SuppportChatModel} from '@/core/storage/schemas/SuppportChatModel';
import {currentAppState} from '@/platform/appState';
import {fetchNews, fetchOlder, markRead, ofConversation} from './supportStore';

const POLL_MS = 5000;
const FIRST_AFTER = 500;

/** A conversation with the organisers, kept on the device and up to date while its screen shows. */
export function useSupportChat(identity: string) {
  // Devices and the back end count `unixtimestamp` differently.
  const chats = useLiveRows(SuppportChatModel, {
    where: ofConversation(identity),
    order: ['senton desc', 'unixtimestamp desc'],
  });
  const [refreshing, setRefreshing] = useState(false);
  const [isUnknown, setUnknown] = useState(true);
  const running = useRef({news: false, older: false});
  const hasMore = useRef(true);
  const hasFocus = useScreenFocus();

  const fetchLatest = useCallback(async () => {
    if (running.current.news) return;
    running.current.news = true;
    const isNew = await fetchNews(identity).catch(() => false);
    running.current.news = false;
    setUnknown(false);
    if (isNew) markRead(identity);
  }, [identity]);

  const showOlder = useCallback(async () => {
    if (running.current.older || !hasMore.current) return;
    running.current.older = true;
    setRefreshing(true);
    hasMore.current = await fetchOlder(identity).catch(() => true);
    running.current.older = false;
    setRefreshing(false);
  }, [identity]);

  useEffect(() => {
    hasMore.current = true;
    if (!hasFocus) return undefined;
    const poll = duringStay(() => {
      if (currentAppState() === 'active') void fetchLatest();
    });
    const first = setTimeout(() => {
      poll();
      markRead(identity);
    }, FIRST_AFTER);
    const timer = setInterval(poll, POLL_MS);
    return () => {
      clearTimeout(first);
      clearInterval(timer);
    };
  }, [fetchLatest, hasFocus, identity]);

  return {
    chats,
    refreshing,
    /** Nobody has answered yet whether there is a conversation. */
    isUnknown,
    fetchChats: useCallback((older = true) => (older ? showOlder() : fetchLatest()), [showOlder, fetchLatest]),
  };
}
