import {useCallback, useEffect, useMemo, useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {serverNow} from '@/core/http/serverTime';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {duringStay} from '@/core/stay';
import {updateRows, useLiveRows} from '@/core/storage/liveRows';
import {type Model, type RowOf} from '@/core/storage/schema';
import {currentAppState} from '@/platform/appState';
import {uploadFile} from '@/state/operations/uploads';
import {
  type ConversationName,
  type Cursor,
  fetchNewMessages,
  fetchOlder,
  findVisible,
  idBefore,
  knownUntil,
  type MessageTable,
  sendMessage,
  storeMessage,
  type TalkMessage,
} from './messageStore';

const POLL_MS = 5000;

const shown = new WeakMap<object, TalkMessage>();

/** The same object for as long as nothing in the message changes, so that it isn't drawn anew. */
function shownMessage(table: MessageTable, row: RowOf<Model>): TalkMessage {
  const message = shown.get(row) ?? table.show(row);
  shown.set(row, message);
  return message;
}

/**
 * The messages of one conversation, kept on the device and up to date while its screen shows. Screens give another
 * conversation a component of its own. 0 stands for one that doesn't exist yet.
 *
 * @param clearedUntil the user sees only what was written after it
 */
export function useMessages(table: MessageTable, conversation: ConversationName, clearedUntil = '') {
  const {model, columns} = table;
  const [firstId, setFirstId] = useState(() => idBefore(table, conversation));
  const rows = useLiveRows<Model>(model, {
    where: {
      [columns.conversation]: conversation,
      [columns.id]: {atLeast: firstId},
      [columns.time]: {above: clearedUntil},
      deletedby: {isEmpty: true},
    },
    order: table.order ?? [`${columns.id} desc`],
  });
  const chats = useMemo(() => rows.map(row => shownMessage(table, row)), [table, rows]);
  const [refreshing, setRefreshing] = useState(!!conversation && !chats.length);
  const [isKnown, setKnown] = useState(!conversation);
  const hasFocus = useScreenFocus();
  const running = useRef({news: false, older: false});
  const newsSince = useRef<Cursor>(undefined);
  /** Null at the beginning of the conversation. */
  const olderCursor = useRef<Cursor | null>(undefined);

  const fetchLatest = useCallback(async () => {
    if (running.current.news || !conversation) return;
    running.current.news = true;
    // The back end's clock decides what is new; a message can still be on its way into the second that ends now.
    const mark = columns.cursor === columns.time ? Common.toMySqlDateTime(dayjs(serverNow() - 1000)) : undefined;
    const since = newsSince.current ?? knownUntil(table, conversation);
    const news = await fetchNewMessages(table, conversation, since);
    if (news) {
      newsSince.current = mark;
      setKnown(true);
    }
    // The way back begins anew at what the device still has.
    if (news?.isCut) olderCursor.current = undefined;
    running.current.news = false;
    setRefreshing(running.current.older);
  }, [table, columns, conversation]);

  const showOlder = useCallback(async () => {
    if (running.current.older || !conversation) return;
    if (firstId) return setFirstId(idBefore(table, conversation, firstId));
    if (olderCursor.current === null) return;
    running.current.older = true;
    setRefreshing(true);
    const cursor = await fetchOlder(table, conversation, olderCursor.current);
    if (cursor !== undefined) olderCursor.current = cursor;
    running.current.older = false;
    setRefreshing(false);
  }, [table, conversation, firstId]);

  useEffect(() => {
    if (!conversation || !hasFocus) return undefined;
    // The conversation can have got another name.
    olderCursor.current = undefined;
    // Whoever asks for messages has read them, which nobody does while the app lies in the background.
    const poll = duringStay(() => {
      if (currentAppState() === 'active') void fetchLatest();
    });
    poll();
    const timer = setInterval(poll, POLL_MS);
    return () => clearInterval(timer);
  }, [conversation, hasFocus, fetchLatest]);

  return {
    /** The newest first. */
    chats,
    refreshing,
    /** False until it is clear whether anything was ever said. */
    isKnown,
    fetchChats: useCallback((older = true) => (older ? showOlder() : fetchLatest()), [showOlder, fetchLatest]),
    /** A message that the user may see, by either of its ids: an answer can be older than the sending of its question. */
    findMessage: useCallback(
      (id: number) =>
        chats.find(({chatid, localchatid}) => chatid === id || localchatid === id) ??
        findVisible(table, conversation, id, clearedUntil),
      [table, conversation, clearedUntil, chats],
    ),
    /** Brings an older stored message into the list. */
    reveal: useCallback((id: number) => setFirstId(held => Math.min(held, id)), []),
    sendChat: useCallback(
      (message: object, mode: ChatSendMode = ChatSendMode.storeAndSend) => postMessage(table, message, mode),
      [table],
    ),
  };
}

export const ChatSendMode = {store: 0, sendStored: 1, storeAndSend: 2} as const;
export type ChatSendMode = (typeof ChatSendMode)[keyof typeof ChatSendMode];

/** Writes a message of the user's own down and sends it, or does one of the two. False when it could not be kept. */
export function postMessage(table: MessageTable, message: object, mode: ChatSendMode): boolean {
  if (mode !== ChatSendMode.sendStored && !storeMessage(table, message)) return false;
  const localId = (message as Record<string, unknown>)[table.columns.localId];
  if (mode !== ChatSendMode.store) void sendMessage(table, Number(localId));
  return true;
}

/**
 * Shows a picked file as a message at once, and sends that as soon as the file is on the server. False when the device
 * could not write it down.
 */
export async function sendFile(
  table: MessageTable,
  path: string,
  mime: string,
  write: (kind: string, media: string) => object,
): Promise<boolean> {
  const {model, columns, files} = table;
  const copy = await NetworkAPI.copyLocalFileToDocument(path, path, mime);
  if (!copy) return false;
  const message = write(/^(image|video)/.exec(mime)?.[0] ?? 'file', copy.uri) as Record<string, unknown>;
  if (!files) return postMessage(table, message, ChatSendMode.storeAndSend);
  if (!postMessage(table, message, ChatSendMode.store)) return false;
  const localId = Number(message[columns.localId]);
  void uploadFile(path, files.folder, files.key, mime, `${message[columns.conversation]}T`).then(uploaded => {
    if (!uploaded) return;
    updateRows(model, {where: {[columns.localId]: localId, issent: 0}}, {[columns.media]: uploaded});
    postMessage(table, message, ChatSendMode.sendStored);
  });
  return true;
}
