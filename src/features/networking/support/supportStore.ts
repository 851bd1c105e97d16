import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {ApiFilesLocationsT} from '@/core/http/resources';
import {onePerKey} from '@/core/onePerKey';
import {type SupportMessageRecord} from '@/core/records/socialRecords';
import {createRealmObjects, safeRealmTransaction} from '@/core/storage/database';
import {deleteRows, findRows, updateRows} from '@/core/storage/liveRows';
import {type RowOf} from '@/core/storage/schema';
import {SuppportChatModel} from '@/core/storage/schemas/SuppportChatModel';
import {device} from '@/platform/device';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';
import {createSupportMesssage, fetchSupportMesssages, updateSupportUnreadChat} from '@/state/operations/chatOperations';
import {isOnServer} from '@/state/operations/uploadName';
import {uploadFile} from '@/state/operations/uploads';
import {shownTime} from '../messageStore';
import {isOwnMessage} from '../messageTexts';
import {PAGE, readBack} from '../readBack';

export type SupportMessage = RowOf<typeof SuppportChatModel>;

/** The messages of a conversation. */
export const ofConversation = (useremail: string) => ({useremail, eventid: EVENT_CONSTANTS.eventid});

/** Organisers answer at once; others are heard once it is known who they are. */
export const canSend = (useremail: string) => NetworkAPI.userAccess.userIsAdmin || Common.isValidEmail(useremail);

/** Takes over messages from the back end: each stands once, whichever way and however often it comes. */
function merge(useremail: string, rows: readonly SupportMessageRecord[]): void {
  safeRealmTransaction(() => {
    for (const row of rows) {
      const {id, localchatid} = row;
      const conversation = ofConversation(useremail);
      const [held] = findRows(SuppportChatModel, {where: {...conversation, id}, limit: 1});
      if (held) continue;
      const own = localchatid ? {...conversation, localchatid} : undefined;
      const [waiting] = own ? findRows(SuppportChatModel, {where: own, limit: 1}) : [];
      if (own && waiting) updateRows(SuppportChatModel, {where: own}, {id, issent: 1});
      else createRealmObjects(SuppportChatModel, [{...row, ...shownTime(row.senton), issent: 1}]);
    }
  });
}

/** The back end's id of the first or last message that the device holds, of both sides or of one; 0 without any. */
function edgeOf(useremail: string, order: 'id' | 'id desc', side: {isadminsent?: number} = {}): number {
  const where = {...ofConversation(useremail), ...side, issent: 1};
  return findRows(SuppportChatModel, {where, order: [order], limit: 1})[0]?.id ?? 0;
}

/** Stores what is new, without a gap. Tells whether the other side has written. */
export async function fetchNews(useremail: string): Promise<boolean> {
  // The user's own messages are stored when they are sent, whatever else has come meanwhile.
  const newest = edgeOf(useremail, 'id desc', {isadminsent: NetworkAPI.userAccess.userIsAdmin ? 0 : 1});
  const known = newest || edgeOf(useremail, 'id');
  const news = await readBack<SupportMessageRecord>({
    read: former => fetchSupportMesssages(useremail, former?.at(-1)?.id ?? newest, !!former),
    isKnown: ({id}) => !known || id <= known,
  });
  if (!news) return false;
  const rows = news.rows.filter(({id}) => id > newest);
  safeRealmTransaction(() => {
    const before = {...ofConversation(useremail), issent: 1, id: {below: rows.at(-1)?.id ?? 0}};
    if (news.isCut) deleteRows(SuppportChatModel, {where: before});
    merge(useremail, rows);
  });
  return rows.some(({isadminsent}) => !isOwnMessage({isadminsent: Number(isadminsent)}));
}

/** Stores the page before the oldest message. Tells whether there can be more, as there can after a refusal. */
export async function fetchOlder(useremail: string): Promise<boolean> {
  const rows = await fetchSupportMesssages(useremail, edgeOf(useremail, 'id'), true);
  if (!rows) return true;
  merge(useremail, rows);
  return rows.length === PAGE;
}

/** The user has seen the conversation, on this device and for the other side. */
export function markRead(useremail: string): void {
  updateRows(SuppportChatModel, {where: {...ofConversation(useremail), isread: 0}}, {isread: 1});
  void updateSupportUnreadChat(useremail);
}

type NewMessage = Parameters<(typeof SuppportChatModel)['generate']>[0];

/** Writes a message down, where it shows at once, and gives its local id. */
export function storeMessage(message: NewMessage): number {
  const row = SuppportChatModel.generate(message);
  createRealmObjects(SuppportChatModel, [row]);
  return row.localchatid;
}

async function withFile(message: SupportMessage): Promise<SupportMessage | undefined> {
  const {chattype, message: path} = message;
  if (chattype === 'text' || isOnServer(path)) return message;
  const stored = await uploadFile(path, ApiFilesLocationsT.supportchat);
  return isOnServer(stored) ? {...message, message: stored} : undefined;
}

const inTurn = onePerKey<number>();

/** Sends a message that is written down, with its file. One that can't be sent stays as unsent. */
export const sendMessage = (localchatid: number) =>
  inTurn(localchatid, async () => {
    const where = {localchatid, eventid: EVENT_CONSTANTS.eventid, issent: 0};
    const [message] = findRows(SuppportChatModel, {where, limit: 1});
    const ready = message && (await withFile(message));
    const saved = ready && (await createSupportMesssage(ready));
    if (!saved?.id) return;
    updateRows(SuppportChatModel, {where}, {id: saved.id, issent: 1});
    MRVCustomModule.playLikeSound();
  });

/** It is known now who writes: what was written before belongs to the address, and goes out. The app's own prompts stay. */
export function nameConversation(useremail: string): void {
  const {eventid} = EVENT_CONSTANTS;
  updateRows(SuppportChatModel, {where: {useremail: device.uniqueId, eventid}}, {useremail});
  const waiting = findRows(SuppportChatModel, {where: {useremail, eventid, issent: 0, isadminsent: 0}, order: ['id']});
  for (const {localchatid} of waiting) if (localchatid) void sendMessage(localchatid);
}
