import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {ApiFilesLocationsT} from '@/core/http/resources';
import {findRows, updateRows} from '@/core/storage/liveRows';
import {type RowOf} from '@/core/storage/schema';
import {SuppportChatModel} from '@/core/storage/schemas/SuppportChatModel';
import {device} from '@/platform/device';
import {mimeTypeOf} from '@/platform/localPath';
import {createSupportMesssage, fetchSupportMesssages} from '@/state/operations/chatOperations';
import {uploadFile} from '@/state/operations/uploads';
import {type MessageTable, sendMessage} from '../messageStore';

/** Organisers answer at once; others are heard once it is known who they are. */
export const canSend = (useremail: string) => NetworkAPI.userAccess.userIsAdmin || Common.isValidEmail(useremail);

async function create(row: RowOf<typeof SuppportChatModel>) {
  const {useremail, chattype, message} = row;
  if (!canSend(useremail)) return undefined;
  if (chattype === 'text') return createSupportMesssage(row);
  // The message goes on showing the file that the device has.
  const path = await uploadFile(message, ApiFilesLocationsT.supportchat, null, mimeTypeOf(message));
  return path ? createSupportMesssage({...row, message: path}) : undefined;
}

/** Messages between the organisers and one other person, named by an e-mail address or, until that is known, the device. */
export const supportTable: MessageTable<typeof SuppportChatModel> = {
  model: SuppportChatModel,
  columns: {
    conversation: 'useremail',
    id: 'id',
    localId: 'localchatid',
    time: 'senton',
    cursor: 'id',
    sender: 'isadminsent',
    media: 'message',
  },
  ownSender: () => Number(!!NetworkAPI.userAccess.userIsAdmin),
  // Devices and the back end count `unixtimestamp` differently.
  order: ['senton desc', 'unixtimestamp desc'],
  show: ({id, senton, ...row}) => ({...row, chatid: id, sendon: senton, senderid: 0, parentid: null}),
  fetch: fetchSupportMesssages,
  create,
};

/** It is known now who writes: what was written before belongs to the address, and goes out. The app's own prompts stay. */
export function updateChatUserEmail(useremail: string): void {
  const unnamed = {useremail: device.uniqueId};
  const waiting = findRows(SuppportChatModel, {where: {...unnamed, isadminsent: 0}, order: ['id']});
  updateRows(SuppportChatModel, {where: unnamed}, {useremail});
  for (const {localchatid} of waiting) void sendMessage(supportTable, Number(localchatid));
}
