import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {ApiFilesLocationsT} from '@/core/http/resources';
import {serverNow} from '@/core/http/serverTime';
import {type CommunityChatMessageRecord} from '@/core/records/socialRecords';
import {ofStay} from '@/core/stay';
import {findRows} from '@/core/storage/liveRows';
import {type RowOf} from '@/core/storage/schema';
import {CommunityChatModel} from '@/core/storage/schemas/CommunityChatModel';
import {setCommunityReadCounts} from '@/state/appNetworking/appNetworkingSlice';
import {
  createCommunityMesssage,
  deleteMesssage,
  fetchChangedCommunityMesssages,
  fetchCommunityMesssages,
} from '@/state/operations/chatOperations';
import {store} from '@/state/store';
import {type MessageTable} from './messageStore';
import {useMessages} from './useMessages';

type Row = RowOf<typeof CommunityChatModel>;

/** Ids made on a device lie far above everything that the back end counts, its times in seconds included. */
const isLocal = (id: number | null | undefined): id is number => !!id && id > 1e13;

const utcMs = (time: string) => dayjs.utc(time).valueOf();

/** A message that waits for longer was refused; the same text from then on is another one. */
const LONGEST_WAY_MS = 300_000;

/** The back end gives no local ids back. What it took while its answer got lost is known again by its content. */
function localIdOf(saved: CommunityChatMessageRecord): number | undefined {
  const {communitycategoryidfk, commentedby, createdon, ...content} = saved;
  const waiting = findRows(CommunityChatModel, {
    where: {communitycategoryidfk, commentedby, issent: 0},
    order: ['communitypostcommentid desc'],
  });
  const clockError = serverNow() - Date.now();
  const isSame = (row: Row) =>
    row.mediatype === content.mediatype &&
    (row.comments ?? '') === (content.comments ?? '') &&
    (row.media ?? '') === (content.media ?? '') &&
    // Each file has a name of its own.
    (!!row.media || Math.abs(utcMs(row.createdon) + clockError - utcMs(createdon)) < LONGEST_WAY_MS);
  return waiting.find(isSame)?.unixtimestamp;
}

async function fetchMessages(
  id: number,
  cursor: string | undefined,
  older: boolean,
): Promise<CommunityChatMessageRecord[] | undefined> {
  // The back end leaves out the second that it is asked from.
  const since = cursor && !older ? Common.toMySqlDateTime(dayjs.utc(cursor).subtract(1, 'second')) : cursor;
  const reply = await fetchCommunityMesssages(id, since, older);
  if (!reply) return undefined;
  const {resource, meta} = reply;
  if (meta?.totalcount !== undefined) store.dispatch(setCommunityReadCounts({id, value: meta.totalcount}));
  return resource.map(row => ({
    ...row,
    mediatype: row.mediatype?.trim() || 'text',
    unixtimestamp: row.unixtimestamp ?? utcMs(row.createdon) / 1000,
  }));
}

const sending = ofStay(new Map<number, Promise<CommunityChatMessageRecord | undefined>>());

/** An answer names its question by the back end's id, which that gets when it is sent. */
async function parentOf({parentid}: Row): Promise<number | null | undefined> {
  if (!isLocal(parentid)) return parentid;
  const sent = await sending.get(parentid);
  const [question] = findRows(CommunityChatModel, {where: {unixtimestamp: parentid, issent: 1}});
  return sent?.communitypostcommentid ?? question?.communitypostcommentid;
}

async function create(row: Row): Promise<CommunityChatMessageRecord | undefined> {
  const sent = parentOf(row).then(parentid => createCommunityMesssage({...row, parentid}));
  sending.set(row.unixtimestamp, sent);
  const saved = await sent;
  sending.delete(row.unixtimestamp);
  // Whoever leaves before the next poll must not find their own message as new.
  if (saved) {
    const id = row.communitycategoryidfk;
    const seen = store.getState().appNetworking.communityReadCounts[id] ?? 0;
    store.dispatch(setCommunityReadCounts({id, value: seen + 1}));
  }
  return saved;
}

/** Messages of a community that is one long conversation. */
export const communityChatTable: MessageTable<typeof CommunityChatModel> = {
  model: CommunityChatModel,
  columns: {
    conversation: 'communitycategoryidfk',
    id: 'communitypostcommentid',
    localId: 'unixtimestamp',
    time: 'createdon',
    cursor: 'createdon',
    sender: 'commentedby',
    media: 'media',
  },
  show({comments, media, mediatype, unixtimestamp, senddate, sendtime, issent, deletedby, parentid, ...row}) {
    const isText = mediatype === 'text';
    return {
      chatid: row.communitypostcommentid,
      localchatid: isLocal(unixtimestamp) ? unixtimestamp : null,
      senderid: row.commentedby,
      chattype: mediatype,
      message: (isText ? comments : media) ?? '',
      mediacaption: isText ? null : (comments ?? ''),
      sendon: row.createdon,
      ...{senddate, sendtime, issent, deletedby, parentid},
    };
  },
  files: {folder: ApiFilesLocationsT.communitycomments, key: 'images'},
  fetch: fetchMessages,
  fetchChanged: fetchChangedCommunityMesssages,
  create,
  remove: id => deleteMesssage(id, 'community'),
  localIdOf,
  action: 'conversationer',
};

/** The conversation of a community. */
export const useCommunityChatInfo = (id: number) => useMessages(communityChatTable, id);
