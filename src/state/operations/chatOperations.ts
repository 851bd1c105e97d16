import {above, allOf, anyOf, atLeast, below, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {type ApiResource, ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {type HudMode} from '@/core/records/apiRecords';
import {type Declared} from '@/core/records/columns';
import {
  type ChatMessageRecord,
  type ChatThreadRecord,
  type CommunityChatMessageRecord,
  type ConnectionStatus,
} from '@/core/records/socialRecords';
import {type RowOf} from '@/core/storage/schema';
import {type SuppportChatModel} from '@/core/storage/schemas/SuppportChatModel';
import {type SuppportChatThreadModel} from '@/core/storage/schemas/SuppportChatThreadModel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {logGamification} from '@/state/gamification/logGamification';
import {isRefused} from '@/state/operations/noAnswerTexts';
import {showError} from '@/state/operations/showError';
import {
  hasSession,
  ofEvent,
  ofUser,
  postCommon,
  readTable,
  rowsOf,
  runScript,
  writeRow,
  writeTable,
} from '@/state/requests';
import {store} from '@/state/store';

const PAGE = 30;

/** Columns that only the device's copy of a message has. */
const DEVICE_COLUMNS = ['issent', 'senddate', 'sendtime', 'deletedby'];

/**
 * Sends a message that the device has written down, and gives it as the back end stored it. One that is refused stays
 * unsent, and the user hears why.
 */
async function sendMessage<Message extends Declared<Message>>(
  table: ApiResource,
  message: object,
  refusal?: string,
): Promise<Message | undefined> {
  const row = Object.fromEntries(Object.entries(message).filter(([column]) => !DEVICE_COLUMNS.includes(column)));
  const reply = await writeTable<Message>(kHttpMethod.POST, table, {resource: [row]}, 'none');
  if (refusal && isRefused(reply)) showError(refusal);
  return rowsOf(reply)?.[0];
}

// Threads and connections

/** The first message to somebody, or with `needsApproval` the request for it. Gives the created thread. */
export async function createChatThread(
  receiverid: number,
  needsApproval = false,
): Promise<ChatThreadRecord | undefined> {
  const {userId} = NetworkAPI.userAccess;
  const newrequesterstatus: ConnectionStatus = needsApproval ? 'requested' : 'accepted';
  const row = {senderid: userId, receiverid, newrequesterid: userId, newrequesterstatus};
  const rows = rowsOf(await writeRow<ChatThreadRecord>(kHttpMethod.POST, ApiResourcesT.chatthread, row, 'nav'));
  if (rows) logGamification('makeconnection');
  return rows?.[0];
}

/** Two users can block a thread: each has a slot of their own. */
function connectionChange(action: ConnectionStatus | 'block' | 'unblock', firstSlot: boolean): object {
  const {userId} = NetworkAPI.userAccess;
  const slot = firstSlot ? 'blockby' : 'blockby2';
  if (action === 'block') return {blockstatus: 'yes', [slot]: userId};
  if (action === 'unblock') return {blockstatus: firstSlot ? 'no' : 'yes', [slot]: null};
  return {newrequesterstatus: action, ...(action === 'requested' && {newrequesterid: userId})};
}

export async function updateConnectionRequestStatus(
  chatthreadid: number,
  action: ConnectionStatus | 'block' | 'unblock',
  firstSlot = false,
): Promise<boolean> {
  const row = {chatthreadid, ...connectionChange(action, firstSlot)};
  return NetworkAPI.isValidResponse(await writeRow(kHttpMethod.PATCH, ApiResourcesT.chatthread, row, 'nav'));
}

// Messages between two users

/** Messages sent before the cursor, or what is new or changed since it. The newest come first. */
export async function fetchMesssages(
  chatthreadid: number,
  cursor?: string,
  older = true,
): Promise<ChatMessageRecord[] | undefined> {
  if (!hasSession()) return undefined;
  const since =
    cursor && (older ? below('sendon', cursor) : anyOf(atLeast('sendon', cursor), atLeast('updatedon', cursor)));
  return readTable<ChatMessageRecord>(
    ApiResourcesT.chat,
    {
      filter: allOf(ofEvent(), is('chatthreadid', chatthreadid), since),
      order: 'chatid DESC,sendon DESC',
      limit: PAGE,
      chatthreadid,
    },
    older ? 'nav' : 'none',
  );
}

async function readChanged<Message extends Declared<Message>>(
  table: ApiResource,
  conversation: Record<string, number>,
  time: string,
  since: string,
) {
  if (!hasSession()) return undefined;
  const [[column, id]] = Object.entries(conversation);
  const filter = allOf(ofEvent(), is(column, id), below(time, since), atLeast('updatedon', since));
  return readTable<Message>(table, {filter, ...conversation}, 'none');
}

/** Messages sent before that time and changed since, as by their deletion. */
export const fetchChangedMesssages = (chatthreadid: number, since: string) =>
  readChanged<ChatMessageRecord>(ApiResourcesT.chat, {chatthreadid}, 'sendon', since);

export async function createMesssage(message: {
  chatthreadid?: number;
  [column: string]: unknown;
}): Promise<ChatMessageRecord | undefined> {
  if (!hasSession()) return undefined;
  const thread = store
    .getState()
    .appNetworking.chatthreads.find(({chatthreadid}) => chatthreadid === message.chatthreadid);
  const {kAwaitingApproval, kUserNotAvailableForNetworking} = LanguageText.dynamic;
  const isAsked = thread?.newrequesterstatus === 'requested';
  return sendMessage(ApiResourcesT.chat, message, isAsked ? kAwaitingApproval : kUserNotAvailableForNetworking);
}

export async function deleteMesssage(id: number, type: 'chat' | 'community' = 'chat'): Promise<boolean> {
  if (!hasSession() || !id) return false;
  const reply = await postCommon<{success?: unknown}>(ApiResourcesT.chat, {id, type}, 'none');
  return NetworkAPI.isValidResponse(reply, 'success') && !!reply.success;
}

/** Marks what the user has received in the thread as read. */
export async function updateUnreadChat(chatthreadid: number): Promise<void> {
  const {userId} = NetworkAPI.userAccess;
  if (!hasSession() || !userId) return;
  const filter = allOf(is('chatthreadid', chatthreadid), ofUser('receiverid'), is('isread', 0));
  await writeRow(kHttpMethod.PATCH, ApiResourcesT.chat, {isread: 1}, 'none', {filter});
}

/** Clears the conversation for the user alone. */
export async function clearMesssages(chatthreadid: number): Promise<boolean> {
  if (!hasSession()) return false;
  const reply = await NetworkAPI.request(
    kHttpMethod.PATCH,
    kRequestType.COMMONPOST,
    {[ApiResourcesT.chat]: null},
    {type: 'chatthread', id: chatthreadid, clear: true},
    'none',
  );
  return NetworkAPI.isValidResponse(reply);
}

// Messages of a community

export async function createCommunityMesssage(message: object): Promise<CommunityChatMessageRecord | undefined> {
  return hasSession()
    ? sendMessage(ApiResourcesT.communitypostcomment, message, LanguageText.dynamic.kAccessDenied)
    : undefined;
}

type CommunityMessages = {resource: CommunityChatMessageRecord[]; meta?: {totalcount?: number}};

/** Messages written before the cursor, or what is new or changed since it. The newest come first. */
export async function fetchCommunityMesssages(
  communitycategoryidfk: number,
  cursor?: string,
  older = true,
): Promise<CommunityMessages | undefined> {
  if (!hasSession()) return undefined;
  const since =
    cursor && (older ? below('createdon', cursor) : anyOf(above('createdon', cursor), above('updatedon', cursor)));
  const reply = await NetworkAPI.request<CommunityMessages>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    {[ApiResourcesT.communitypostcomment]: null},
    {
      filter: allOf(ofEvent(), is('communitycategoryidfk', communitycategoryidfk), since),
      order: 'communitypostcommentid DESC,createdon DESC',
      limit: PAGE,
      include_total_count: true,
      communitycategoryidfk,
    },
    older ? 'nav' : 'none',
  );
  return rowsOf(reply) && (reply as CommunityMessages);
}

/** Messages written before that time and changed since, as by their deletion. */
export const fetchChangedCommunityMesssages = (communitycategoryidfk: number, since: string) =>
  readChanged<CommunityChatMessageRecord>(
    ApiResourcesT.communitypostcomment,
    {communitycategoryidfk},
    'createdon',
    since,
  );

// Support chat: it also works without a session. `useremail` names the conversation.

/** What the back end sends of a message is what its table here keeps, but for the columns of the device alone. */
type SupportMessage = Omit<RowOf<typeof SuppportChatModel>, 'issent' | 'senddate' | 'sendtime'>;
type SupportThread = RowOf<typeof SuppportChatThreadModel>;

const askSupport = <Reply extends Declared<Reply>>(body: object, hud: HudMode) =>
  runScript<Reply>(kRequestType.SUPPORTCHAT, null, body, hud);

/** All conversations, for admins alone. */
export async function fetchSupportChatThreads(): Promise<SupportThread[] | undefined> {
  if (!hasSession() || !NetworkAPI.userAccess.userIsAdmin) return undefined;
  return rowsOf(await askSupport<{resource: SupportThread[]}>({requesttype: 'thread'}, 'nav'));
}

export async function createSupportMesssage(message: object): Promise<SupportMessage | undefined> {
  return sendMessage(ApiResourcesT.supportchat, message);
}

/** Messages before the one with this id, or those after it. The newest come first; nothing after a refusal. */
export async function fetchSupportMesssages(
  useremail: string,
  cursorId = 0,
  older = true,
): Promise<SupportMessage[] | undefined> {
  const since = older ? (cursorId > 0 ? below('id', cursorId) : undefined) : above('id', cursorId);
  return readTable<SupportMessage>(
    ApiResourcesT.supportchat,
    {filter: allOf(ofEvent(), is('useremail', useremail), since), order: 'id DESC,senton DESC', limit: PAGE},
    older ? 'nav' : 'none',
  );
}

/** Marks what the other side has sent as read. */
export async function updateSupportUnreadChat(useremail: string): Promise<void> {
  const isadminsent = NetworkAPI.userAccess.userIsAdmin ? 0 : 1;
  const filter = allOf(is('useremail', useremail), is('isadminsent', isadminsent), is('isread', 0));
  await writeRow(kHttpMethod.PATCH, ApiResourcesT.supportchat, {isread: 1}, 'none', {filter});
}

export async function fetchSupportUnreadCount(useremail: string): Promise<number> {
  const who = NetworkAPI.userAccess.userIsAdmin ? {admin: 1} : {admin: 0, email: useremail};
  const reply = await askSupport<{resource?: {count?: number}}>({requesttype: 'fetchunread', ...who}, 'none');
  return (NetworkAPI.isValidResponse(reply) && reply.resource?.count) || 0;
}

/** Closes a conversation. The reply's `code` is 200 when that was done. */
export async function resolveSupportChat(emails: string): Promise<{code?: number | string} | undefined> {
  const reply = await askSupport<{resource?: unknown; code?: number | string}>(
    {requesttype: 'resolvechat', emails},
    'full',
  );
  if (!NetworkAPI.isValidResponse(reply)) return undefined;
  if (Number(reply.code) === 200) SKToastMsg.showToast({title: LanguageText.dynamic.kClosed, type: 'success'});
  return reply;
}
