import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {createRealmObjects, safeRealmTransaction} from '@/core/storage/database';
import {deleteRows, findRows, updateRows} from '@/core/storage/liveRows';
import {type Model, type RowOf} from '@/core/storage/schema';
import {type ChatModel} from '@/core/storage/schemas/ChatModel';
import {logGamification} from '@/state/gamification/logGamification';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';
import {PAGE, readBack} from './readBack';

/** A message as every conversation shows it, whichever table it is kept in. */
export type TalkMessage = Omit<RowOf<typeof ChatModel>, 'chatthreadid' | 'receiverid' | 'isread' | 'eventid'> & {
  isadminsent?: number;
};

/** The id of a thread or group, or the address of the one whom the organisers talk with. */
export type ConversationName = number | string;

/** The time of a message, or its id. */
export type Cursor = string | number;

/** What one kind of chat keeps and asks for. Its table also has the columns `issent`, `deletedby`, and the shown time. */
export type MessageTable<M extends Model = Model> = {
  model: M;
  columns: {
    /** Holds the name of the conversation that a message belongs to. */
    conversation: string;
    id: string;
    /** The id that a message got on the device where it was written. The back end gives it back. */
    localId: string;
    time: string;
    /** What the back end is asked from: the time or the id. */
    cursor: string;
    sender: string;
    /** Holds the path of a file. */
    media: string;
  };
  /** What the user's own messages have as their sender, where that isn't the user's id. */
  ownSender?(): number;
  /** Where messages that are never sent keep their place among the others, and don't stay the newest. */
  order?: string[];
  show(row: RowOf<M>): TalkMessage;
  /** Where the back end keeps the files, and the key under which it takes them; missing where `create` sends them. */
  files?: {folder: string; key?: string};
  /** The latest messages before the cursor, or what is new or changed since it; the newest first. */
  fetch(conversation: ConversationName, cursor: Cursor | undefined, older: boolean): Promise<object[] | undefined>;
  create(message: object): Promise<object | undefined>;
  /** Messages from before a time that were changed since, as by their deletion. */
  fetchChanged?(conversation: ConversationName, since: Cursor): Promise<object[] | undefined>;
  /** Missing where nothing is deleted or answered. */
  remove?(id: number): Promise<boolean>;
  /** Where the back end gives no local ids back: that of the waiting message which a saved one is the copy of. */
  localIdOf?(saved: object): number | undefined;
  /** The action that a sent message counts as in the event's game. */
  action?: Parameters<typeof logGamification>[0];
};

type Message = Record<string, unknown>;

const idOf = ({columns}: MessageTable, message: Message | undefined) => Number(message?.[columns.id]) || 0;
const cursorOf = ({columns}: MessageTable, message: object | undefined) =>
  ((message as Message | undefined)?.[columns.cursor] ?? '') as Cursor;
const ownSender = (table: MessageTable) => table.ownSender?.() ?? NetworkAPI.userAccess.userId ?? 0;

function find(table: MessageTable, where: object, order: string[] = [], limit = 1): Message[] {
  return findRows(table.model, {where, order, limit});
}

/** In the time zone and the language of the moment. */
export function shownTime(time: string): {senddate: string; sendtime: string} {
  const [senddate = '', sendtime = ''] = Common.toLocalDateTime(time, 'DD MMM, YYYY|hh:mm a').split('|');
  return {senddate, sendtime};
}

/** Deletes a message that the other side may have got by now. It shows again when that fails. */
async function takeBack(table: MessageTable, id: number): Promise<void> {
  const deletedby = (await table.remove?.(id)) ? NetworkAPI.userAccess.userId : null;
  updateRows(table.model, {where: {[table.columns.id]: id}}, {deletedby});
}

/** Turns the message that waits under this local id into the one that the back end has. False when none waits. */
function confirm(table: MessageTable, localId: number, saved: Message): boolean {
  const {model, columns} = table;
  const where = {[columns.localId]: localId, issent: 0};
  const [waiting] = localId ? find(table, where) : [];
  if (!waiting) return false;
  const id = idOf(table, saved);
  if (find(table, {[columns.id]: id}).length) {
    deleteRows(model, {where});
  } else {
    const cursor = cursorOf(table, saved) || cursorOf(table, waiting);
    updateRows(model, {where}, {[columns.id]: id, [columns.cursor]: cursor, issent: 1});
  }
  if (waiting.deletedby) void takeBack(table, id);
  return true;
}

/** Takes over messages from the back end: each stands once, whichever way and however often it comes. */
export function mergeMessages(table: MessageTable, rows: readonly object[]): void {
  const {model, columns} = table;
  safeRealmTransaction(() => {
    for (const row of rows as readonly Message[]) {
      const where = {[columns.id]: idOf(table, row)};
      const deletedby = row.deletedby ?? null;
      const [stored] = find(table, where);
      if (stored) {
        if (stored.deletedby !== deletedby || !stored.issent) updateRows(model, {where}, {deletedby, issent: 1});
        continue;
      }
      const isOwn = row[columns.sender] === ownSender(table);
      const localId = isOwn && (table.localIdOf ? table.localIdOf(row) : Number(row[columns.localId]));
      if (localId && confirm(table, localId, row)) {
        if (deletedby) updateRows(model, {where}, {deletedby});
        continue;
      }
      createRealmObjects(model, [{...row, ...shownTime(String(row[columns.time])), issent: 1}]);
    }
  });
}

/** Writes down a message of the user's own. False when the device refuses, so that its text can be kept elsewhere. */
export function storeMessage(table: MessageTable, message: object): boolean {
  createRealmObjects(table.model, [message]);
  return find(table, {[table.columns.localId]: (message as Message)[table.columns.localId]}).length > 0;
}

/** Sends a message that is written down. One that can't be sent stays as unsent; it never goes out by itself. */
export async function sendMessage(table: MessageTable, localId: number): Promise<void> {
  const [message] = find(table, {[table.columns.localId]: localId, issent: 0});
  if (!message || message.deletedby) return;
  const saved = (await table.create(message)) as Message | undefined;
  if (!idOf(table, saved)) return;
  if (table.action) logGamification(table.action);
  safeRealmTransaction(() => confirm(table, localId, saved as Message));
  MRVCustomModule.playLikeSound();
}

/** Deletes a message for both sides. It can have been sent, and have got another id, since the user chose it. */
export async function deleteMessage(table: MessageTable, id: number, localId?: number | null): Promise<void> {
  const {model, columns} = table;
  const [own] = localId ? find(table, {[columns.localId]: localId, [columns.sender]: ownSender(table)}) : [];
  const message = own ?? find(table, {[columns.id]: id})[0];
  if (!message) return;
  const where = {[columns.id]: idOf(table, message)};
  const isDeleted = !message.issent || (await table.remove?.(idOf(table, message)));
  if (isDeleted) updateRows(model, {where}, {deletedby: NetworkAPI.userAccess.userId});
}

/** Several messages can share a second, also over the end of a page: the next page begins with that second again. */
function cursorAfter(table: MessageTable, page: readonly object[], asked?: Cursor): Cursor {
  const oldest = cursorOf(table, page.at(-1));
  if (typeof oldest === 'number') return oldest;
  const next = Common.toMySqlDateTime(dayjs.utc(oldest).add(1, 'second'));
  return asked && next >= asked ? oldest : next;
}

/**
 * Up to where the device has all messages. The user's own say nothing about that: they are stored when they are sent,
 * whatever else has come meanwhile.
 */
export function knownUntil(table: MessageTable, conversation: ConversationName): Cursor | undefined {
  const {columns} = table;
  const others = {[columns.conversation]: conversation, issent: 1, [columns.sender]: {isNot: ownSender(table)}};
  const [message] = find(table, others, [`${columns.id} desc`]);
  return message && cursorOf(table, message);
}

/**
 * Stores what is new or changed since a time, without a gap. Nothing when it failed; `isCut` says that it was too much,
 * and that the device has forgotten what came before.
 */
export async function fetchNewMessages(
  table: MessageTable,
  conversation: ConversationName,
  since?: Cursor,
): Promise<{isCut: boolean} | undefined> {
  const {columns, model} = table;
  const sent = {[columns.conversation]: conversation, issent: 1};
  const known = since ?? cursorOf(table, find(table, sent, [columns.id])[0]);
  let cursor: Cursor | undefined;
  const news = await readBack<object>({
    read(former) {
      if (former) cursor = cursorAfter(table, former, cursor);
      return table.fetch(conversation, cursor ?? since, !!cursor);
    },
    isKnown: row => !known || cursorOf(table, row) < known,
  });
  if (!news) return undefined;
  const {rows, isCut} = news;
  // A full page leaves out what was changed further back.
  const changed =
    since && table.fetchChanged && rows.length >= PAGE ? await table.fetchChanged(conversation, since) : [];
  if (!changed) return undefined;
  // There a message that the device doesn't have would pass for the beginning of what it has, and hide the gap after it.
  const isWanted = (row: object) =>
    !since || cursorOf(table, row) >= since || find(table, {[columns.id]: idOf(table, row as Message)}).length;
  safeRealmTransaction(() => {
    const before = {...sent, [columns.id]: {below: idOf(table, rows.at(-1) as Message)}};
    if (isCut) deleteRows(model, {where: before});
    mergeMessages(table, [...rows, ...changed].filter(isWanted));
  });
  return {isCut};
}

/** Stores the page before the oldest message. Gives the cursor of the next one, null after the last, else nothing. */
export async function fetchOlder(
  table: MessageTable,
  conversation: ConversationName,
  asked?: Cursor,
): Promise<Cursor | null | undefined> {
  const {columns} = table;
  const oldest = find(table, {[columns.conversation]: conversation, issent: 1}, [columns.id]);
  const cursor = asked ?? (oldest.length ? cursorAfter(table, oldest) : undefined);
  const page = await table.fetch(conversation, cursor, true);
  if (!page) return undefined;
  mergeMessages(table, page);
  return page.length < PAGE ? null : cursorAfter(table, page, cursor);
}

/** The id from which on the conversation shows when it goes back by some messages; 0 for its beginning. */
export function idBefore(table: MessageTable, conversation: ConversationName, id?: number): number {
  const {columns} = table;
  const where = {[columns.conversation]: conversation, deletedby: null, ...(id && {[columns.id]: {below: id}})};
  return idOf(table, find(table, where, [`${columns.id} desc`], SHOWN).at(SHOWN - 1));
}

const SHOWN = 60;

/** A stored message by the back end's id, unless it is deleted or cleared. */
export function findVisible(
  table: MessageTable,
  conversation: ConversationName,
  id: number,
  clearedUntil: string,
): TalkMessage | undefined {
  const {columns} = table;
  const [message] = find(table, {[columns.id]: id, [columns.conversation]: conversation, deletedby: null});
  return message && String(message[columns.time]) > clearedUntil ? table.show(message as RowOf<Model>) : undefined;
}
