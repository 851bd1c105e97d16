import isEqual from 'fast-deep-equal';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {allOf, anyOf, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type HudMode} from '@/core/records/apiRecords';
import {
  type ChatThreadRecord,
  type CommunityPostRecord,
  type CommunityRecord,
  type GalleryPostRecord,
  type LiveQnaPostRecord,
  type PulsePostRecord,
  type ReportedContentRecord,
  type SocialPostRecord,
} from '@/core/records/socialRecords';
import {type PostsRequest, removeDeletedContent, updatePosts} from '@/state/appNetworking/appNetworkingSlice';
import {CONTENT_KINDS, type Row} from '@/state/appNetworking/contentKinds';
import {listKey, type PostFilter, type PostList, type PostPage, relationTo} from '@/state/appNetworking/contentStore';
import {createFetch, createOperation} from '@/state/createOperation';
import {
  hasSession,
  ofEvent,
  ofUser,
  readRows,
  readTable,
  required,
  rowsOf,
  runScript,
  writeRow,
  writeTable,
} from '@/state/requests';
import {type AppDispatch, type RootState} from '@/state/store';

type PostsQuery = PostFilter & {
  /** The community whose posts are asked for. */
  catid?: number;
  /** Only what is older than this `updatedon`. */
  before?: string;
  /** Only posts that the user has interacted with. */
  interacted?: boolean;
  /** One post. */
  ids?: number;
};

/** The names and pictures of posters come from the directory. */
const refreshAttendees = () => Events.trigger(EventNames.RefreshAttendees);

/** Fetches posts without storing them. */
export async function cfetchCommunityPosts(query: PostsQuery = {}): Promise<CommunityPostRecord[] | undefined> {
  const {catid, before, search, tags, interacted = false, ids, sort} = query;
  return readRows<CommunityPostRecord>(
    kRequestType.PULSE,
    ApiResourcesT.communitypost,
    {catid, before, search, tags, interacted, ids, sort},
    before ? 'none' : 'nav',
  );
}

/** Fetches posts without storing them. */
export async function cfetchSocialPosts(query: PostsQuery = {}): Promise<SocialPostRecord[] | undefined> {
  const {before, search, tags, interacted = false, ids} = query;
  return readRows<SocialPostRecord>(
    kRequestType.PULSE,
    ApiResourcesT.socialfeed,
    {before, search, tags, interacted, ids},
    before ? 'none' : 'nav',
  );
}

async function fetchPhotos(apptabid: number): Promise<GalleryPostRecord[] | undefined> {
  const related = {
    related: 'comments_by_galleryid,gallerylikes_by_galleryid',
    'comments_by_galleryid.fields': 'commentid,commentbyid,parentid,mediapath,comment,createdon,updatedon',
    'gallerylikes_by_galleryid.fields': 'likeid,likedby,icon',
  };
  return readTable<GalleryPostRecord>(ApiResourcesT.gallery, {
    filter: allOf(ofEvent(), is('apptabid', apptabid)),
    fields: 'id,apptabid,appuserid,imagepath,thumbpath,caption,createon',
    ...(NetworkAPI.userAccess.userId && related),
    eventid: EVENT_CONSTANTS.eventid,
    order: 'displayorder asc, createon desc',
  });
}

/** They are asked for every few seconds, so only the first time shows. */
async function fetchQuestions(
  sessionid: number,
  onlypublished = false,
  hud: HudMode = 'nav',
): Promise<LiveQnaPostRecord[] | undefined> {
  const query = {
    fields: 'qaid,sessionid,question,questionedby,nickname,isimportant,ispublished,totallikes,totalcomments,createdon',
    related: 'live_qa_likes_by_qaid,live_qa_reply_by_qaid',
    'live_qa_likes_by_qaid.fields': 'likeid,icon,likedby',
    'live_qa_reply_by_qaid.fields': 'replyid,replyby,reply,nickname,mediapath,parentid,createdon,updatedon',
    filter: allOf(ofEvent(), is('sessionid', sessionid), onlypublished ? is('ispublished', 1) : undefined),
    order: 'isimportant DESC,totallikes DESC,totalcomments DESC,displayorder DESC,createdon',
  };
  return readTable<LiveQnaPostRecord>(ApiResourcesT.live_qa, query, hud);
}

function fetchRows({type, of = 0, interacted}: PostList, filter: PostFilter, before?: string, isKnown = false) {
  switch (type) {
    case 'social':
      refreshAttendees();
      return cfetchSocialPosts({...filter, interacted, before});
    case 'community':
      refreshAttendees();
      return cfetchCommunityPosts({...filter, catid: of || undefined, interacted, before});
    case 'gallery':
      return fetchPhotos(of);
    case 'liveqna':
      return fetchQuestions(of, filter.onlypublished, isKnown ? 'none' : 'nav');
  }
}

/** So many pages at most close the gap between what is new and what a list holds. */
const MOST_PAGES = 4;

/**
 * One request at a time for each list, but whoever asks for it anew with another search or filter needs not wait:
 * the former request no longer counts then.
 */
const fetchPosts = createOperation(
  'appNetworking/fetchPosts',
  async ({list, filter = {}, more}: PostsRequest, {getState}): Promise<PostPage> => {
    const {lists, changes} = getState().appNetworking;
    const known = lists[listKey(list)];
    const rows: object[] = required(await fetchRows(list, filter, more ? known?.cursor : undefined, !!known));
    // Somebody may be reading further down, and keeps their place only if nothing is missing above it.
    for (let pages = 1; !more && pages < MOST_PAGES && relationTo(known, {list, filter, rows}) === 'apart'; pages++) {
      const further = await fetchRows(list, filter, (rows.at(-1) as {updatedon: string}).updatedon);
      if (!further?.length) break;
      rows.push(...further);
    }
    return {list, filter, more, rows, asOf: changes.count};
  },
  {
    condition({list, filter, more, anew}, {getState}) {
      if (anew) return true;
      const {loading, lists} = getState().appNetworking;
      const running = loading[listKey(list)];
      if (more) return !running && !!lists[listKey(list)]?.cursor;
      return !running || !!running.more || !isEqual(running.filter, filter);
    },
  },
);

export type FetchPosts = typeof fetchPosts;

/** Starts the feed anew, or the list of posts that the user has interacted with. */
export const fetchSocialPosts = ({interacted, ...filter}: PostFilter & {interacted?: boolean} = {}) =>
  fetchPosts({list: {type: 'social', interacted}, filter});

/** Starts the list of a community anew, or that of the posts that the user has interacted with. */
export const fetchCommunityPosts = ({
  catid,
  interacted,
  ...filter
}: PostFilter & {catid?: number; interacted?: boolean}) =>
  fetchPosts({list: {type: 'community', of: catid, interacted}, filter});

export const fetchGallery = ({apptabid, anew}: {apptabid: number; anew?: boolean}) =>
  fetchPosts({list: {type: 'gallery', of: apptabid}, anew});

type QuestionsRequest = {sessionid: number; onlypublished: boolean; anew?: boolean};

export const fetchLiveQnA = ({sessionid, onlypublished, anew}: QuestionsRequest) =>
  fetchPosts({list: {type: 'liveqna', of: sessionid}, filter: {onlypublished}, anew});

/** Brings what is new into a list, in the way in which it was asked for. */
export const refreshPosts = (list: PostList) => (dispatch: AppDispatch, getState: () => RootState) =>
  dispatch(fetchPosts({list, filter: getState().appNetworking.lists[listKey(list)]?.filter}));

/** Continues a list in the way in which it was asked for. Does nothing at its end or while it is being loaded. */
export const fetchMorePosts = (list: PostList) => (dispatch: AppDispatch, getState: () => RootState) =>
  dispatch(fetchPosts({list, filter: getState().appNetworking.lists[listKey(list)]?.filter, more: true}));

/**
 * Fetches posts for a screen that holds a list of its own: one post, or those with a hashtag. They are stored, and
 * their ids given; nothing when the request was refused.
 */
export const findPosts =
  (type: 'social' | 'community', query: PostsQuery) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<number[] | undefined> => {
    const asOf = getState().appNetworking.changes.count;
    const rows = type === 'social' ? await cfetchSocialPosts(query) : await cfetchCommunityPosts(query);
    if (!rows) return undefined;
    dispatch(updatePosts({type, rows, asOf}));
    const found = rows.map(row => (row as Row)[CONTENT_KINDS[type].postId] as number);
    const {ids: id} = query;
    // Deleted since: its page closes, and no list goes on showing it.
    if (id && !found.includes(id)) dispatch(removeDeletedContent({type, for: 'post', id}));
    return found;
  };

/** `insideId` is the community that the user is looking at: its posts count as seen. */
export const fetchCommunities = createFetch('appNetworking/fetchCommunities', async (insideId: number | undefined) => {
  if (!hasSession()) return {res: []};
  refreshAttendees();
  const rows = await readTable<CommunityRecord>(ApiResourcesT.communitycategory, {
    filter: ofEvent(),
    fields:
      'communitycategoryid,categoryname,description,categoryicon,type,postcount,commentcount,totalmember,' +
      'enableuserposting,enableusercomment,isprivate,questionaire,updatedon,visibility',
    caller: 'app',
    order: 'updatedon DESC',
    userid: NetworkAPI.userAccess.userId,
  });
  return {res: required(rows), insideId};
});

export const fetchChatThreads = createFetch('appNetworking/fetchChatThreads', async ({showHud}: {showHud: boolean}) => {
  const {userId} = NetworkAPI.userAccess;
  if (!hasSession() || !userId) throw new Error('Nobody is signed in');
  return readTable<ChatThreadRecord>(
    ApiResourcesT.chatthread,
    {
      filter: allOf(ofEvent(), anyOf(ofUser('senderid'), ofUser('receiverid'))),
      order: 'updateon DESC',
      include_unreadcount: true,
    },
    showHud ? 'nav' : 'none',
  );
});

/** Follows a community or one of its posts; with the `followid` of an earlier call it ends that. */
export const followCommunity = createOperation(
  'appNetworking/followCommunity',
  async (target: {categoryid: number; postid?: number; followid?: number}) => {
    const {categoryid, postid, followid} = target;
    const table = ApiResourcesT.communityfollower;
    const followed = {communitycategoryid: categoryid, communitypostid: postid, type: postid ? 'post' : 'community'};
    const row = {useridfk: NetworkAPI.userAccess.userId, ...followed};
    const reply = followid
      ? await writeTable<{followid: number}>(kHttpMethod.DELETE, table, {ids: [followid]}, 'nav')
      : await writeRow<{followid: number}>(kHttpMethod.POST, table, row, 'nav');
    const rows = required(rowsOf(reply));
    return {categoryid, postid, followid: followid ? undefined : required(rows[0]).followid};
  },
);

export const fetchPulse = createFetch('appNetworking/fetchPulse', async (_: void, {getState}) => {
  refreshAttendees();
  const {appSettings, appNetworking} = getState();
  const reply = await runScript<{resource: PulsePostRecord[][]}>(kRequestType.PULSE, ApiResourcesT.mypulse, {
    seen: appSettings.seenPulses,
  });
  return {groups: required(rowsOf(reply)), asOf: appNetworking.changes.count};
});

export const fetchReportedContents = createFetch('appNetworking/fetchReportedContents', async () => {
  const {userId} = NetworkAPI.userAccess;
  if (!hasSession() || !userId) return [];
  return readTable<ReportedContentRecord>(
    ApiResourcesT.reported_contents,
    {fields: 'idreported,type,typeid', filter: allOf(ofEvent(), ofUser('reported_by'))},
    'none',
  );
});
