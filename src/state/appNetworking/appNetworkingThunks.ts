import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {allOf, anyOf, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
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
import {type PostPage} from '@/state/appNetworking/appNetworkingSlice';
import {createOperation} from '@/state/createOperation';
import {hasSession, ofEvent, ofUser, required, rowsOf, writeTable} from '@/state/requests';

type PostsQuery = {
  /** The community whose posts are asked for. */
  catid?: number;
  /** The cursor of the list (`selPostCursor`): asks for its next page. */
  before?: string;
  search?: string;
  /** Hashtags joined by ",". */
  tags?: string;
  /** Only posts that the user has interacted with. */
  interacted?: boolean;
  /** One post. */
  ids?: number;
  /** Community posts only. */
  sort?: 'all' | 'trend' | 'most_like' | 'most_comment';
};

const isNextPage = (query: PostsQuery | undefined) => Common.isHavingContent(query?.before);

/** The names and pictures of posters come from the directory. */
const refreshAttendees = () => Events.trigger(EventNames.RefreshAttendees);

/** Fetches posts without storing them. */
export async function cfetchCommunityPosts(query: PostsQuery = {}): Promise<CommunityPostRecord[] | undefined> {
  const {catid, before, search, tags, interacted = false, ids, sort} = query;
  const reply = await NetworkAPI.request<{resource: CommunityPostRecord[]}>(
    kHttpMethod.GET,
    kRequestType.PULSE,
    {[ApiResourcesT.communitypost]: null},
    {catid, before, search, tags, interacted, ids, sort},
    isNextPage(query) ? 'none' : 'nav',
  );
  return rowsOf(reply);
}

/** Fetches posts without storing them. */
export async function cfetchSocialPosts(query: PostsQuery = {}): Promise<SocialPostRecord[] | undefined> {
  const {before, search, tags, interacted = false, ids} = query;
  const reply = await NetworkAPI.request<{resource: SocialPostRecord[]}>(
    kHttpMethod.GET,
    kRequestType.PULSE,
    {[ApiResourcesT.socialfeed]: null},
    {before, search, tags, interacted, ids},
    isNextPage(query) ? 'none' : 'nav',
  );
  return rowsOf(reply);
}

/** `insideId` is the community that the user is looking at: its posts count as seen. */
export const fetchCommunities = createOperation(
  'appNetworking/fetchCommunities',
  async (insideId: number | undefined) => {
    if (!hasSession()) return {res: []};
    refreshAttendees();
    const reply = await NetworkAPI.request<{resource: CommunityRecord[]}>(
      kHttpMethod.GET,
      kRequestType.INSIGHTS,
      {[ApiResourcesT.communitycategory]: null},
      {
        filter: ofEvent(),
        fields:
          'communitycategoryid,categoryname,description,categoryicon,type,postcount,commentcount,totalmember,' +
          'enableuserposting,enableusercomment,isprivate,questionaire,updatedon,visibility',
        caller: 'app',
        order: 'updatedon DESC',
        userid: NetworkAPI.userAccess.userId,
      },
      'nav',
    );
    const rows = rowsOf(reply);
    return rows ? {res: rows, insideId} : {res: []};
  },
);

export const fetchChatThreads = createOperation(
  'appNetworking/fetchChatThreads',
  async ({showHud}: {showHud: boolean}) => {
    const {userId} = NetworkAPI.userAccess;
    if (!hasSession() || !userId) throw new Error('Nobody is signed in');
    const reply = await NetworkAPI.request<{resource: ChatThreadRecord[]}>(
      kHttpMethod.GET,
      kRequestType.INSIGHTS,
      {[ApiResourcesT.chatthread]: null},
      {
        filter: allOf(ofEvent(), anyOf(ofUser('senderid'), ofUser('receiverid'))),
        order: 'updateon DESC',
        include_unreadcount: true,
      },
      showHud ? 'nav' : 'none',
    );
    return required(rowsOf(reply));
  },
);

export const fetchCommunityPosts = createOperation(
  'appNetworking/fetchCommunityPosts',
  async (query: PostsQuery | undefined): Promise<PostPage<CommunityPostRecord>> => {
    refreshAttendees();
    const resource = required(await cfetchCommunityPosts(query));
    return {merge: isNextPage(query), interacted: query?.interacted, catid: query?.catid, resource};
  },
  {condition: (_query, {getState}) => !getState().appNetworking.loading.communityPosts},
);

export const fetchSocialPosts = createOperation(
  'appNetworking/fetchSocialPosts',
  async (query: PostsQuery | undefined): Promise<PostPage<SocialPostRecord>> => {
    refreshAttendees();
    const resource = required(await cfetchSocialPosts(query));
    return {merge: isNextPage(query), interacted: query?.interacted, resource};
  },
  {condition: (_query, {getState}) => !getState().appNetworking.loading.socialPosts},
);

/** Follows a community or one of its posts; with the `followid` of an earlier call it ends that. */
export const followCommunity = createOperation(
  'appNetworking/followCommunity',
  async (target: {categoryid: number; postid?: number; followid?: number}) => {
    const {categoryid, postid, followid} = target;
    const reply = await writeTable<{followid: number}>(
      followid ? kHttpMethod.DELETE : kHttpMethod.POST,
      ApiResourcesT.communityfollower,
      followid
        ? {ids: [followid]}
        : {
            resource: [
              {
                eventid: EVENT_CONSTANTS.eventid,
                useridfk: NetworkAPI.userAccess.userId,
                communitycategoryid: categoryid,
                communitypostid: postid,
                type: postid ? 'post' : 'community',
              },
            ],
          },
      'nav',
    );
    const rows = required(rowsOf(reply));
    return {categoryid, postid, followid: followid ? undefined : required(rows[0]).followid};
  },
);

export const fetchPulse = createOperation('appNetworking/fetchPulse', async (_: void, {getState}) => {
  refreshAttendees();
  const reply = await NetworkAPI.request<{resource: PulsePostRecord[][]}>(
    kHttpMethod.POST,
    kRequestType.PULSE,
    {[ApiResourcesT.mypulse]: null},
    {seen: getState().appSettings.seenPulses},
    'nav',
  );
  return required(rowsOf(reply));
});

export const fetchGallery = createOperation('appNetworking/fetchGallery', async ({apptabid}: {apptabid: number}) => {
  const related = {
    related: 'comments_by_galleryid,gallerylikes_by_galleryid',
    'comments_by_galleryid.fields': 'commentid,commentbyid,parentid,mediapath,comment,createdon,updatedon',
    'gallerylikes_by_galleryid.fields': 'likeid,likedby,icon',
  };
  const reply = await NetworkAPI.request<{resource: GalleryPostRecord[]}>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    {[ApiResourcesT.gallery]: null},
    {
      filter: allOf(ofEvent(), is('apptabid', apptabid)),
      fields: 'id,appuserid,imagepath,thumbpath,caption,createon',
      ...(NetworkAPI.userAccess.userId && related),
      eventid: EVENT_CONSTANTS.eventid,
      order: 'displayorder asc, createon desc',
    },
    'nav',
  );
  return {[apptabid]: required(rowsOf(reply))};
});

export const fetchLiveQnA = createOperation(
  'appNetworking/fetchLiveQnA',
  async ({sessionid, onlypublished}: {sessionid: number; onlypublished: boolean}) => {
    const reply = await NetworkAPI.request<{resource: LiveQnaPostRecord[]}>(
      kHttpMethod.GET,
      kRequestType.INSIGHTS,
      {[ApiResourcesT.live_qa]: null},
      {
        fields:
          'qaid,sessionid,question,questionedby,nickname,isimportant,ispublished,totallikes,totalcomments,createdon',
        related: 'live_qa_likes_by_qaid,live_qa_reply_by_qaid',
        'live_qa_likes_by_qaid.fields': 'likeid,icon,likedby',
        'live_qa_reply_by_qaid.fields': 'replyid,replyby,reply,nickname,mediapath,parentid,createdon,updatedon',
        filter: allOf(ofEvent(), is('sessionid', sessionid), onlypublished ? is('ispublished', 1) : undefined),
        order: 'isimportant DESC,totallikes DESC,totalcomments DESC,displayorder DESC,createdon',
      },
      'nav',
    );
    return {[sessionid]: rowsOf(reply) ?? []};
  },
);

export const fetchReportedContents = createOperation('appNetworking/fetchReportedContents', async () => {
  const {userId} = NetworkAPI.userAccess;
  if (!hasSession() || !userId) return [];
  const reply = await NetworkAPI.request<{resource: ReportedContentRecord[]}>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    {[ApiResourcesT.reported_contents]: null},
    {fields: 'idreported,type,typeid', filter: allOf(ofEvent(), ofUser('reported_by'))},
    'none',
  );
  return rowsOf(reply) ?? [];
});
