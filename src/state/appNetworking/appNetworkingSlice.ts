import {createSlice, original, type PayloadAction} from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';

import {Common} from '@/core/common/Common';
import {
  type ChatThreadRecord,
  type CommentKind,
  type CommentRecord,
  type CommunityPostRecord,
  type CommunityRecord,
  type GalleryPostRecord,
  type LikeRecord,
  type LiveQnaPostRecord,
  type PollVoteRecord,
  type PulsePostRecord,
  type ReportedContentRecord,
  type ReportedKind,
  type SocialPostRecord,
} from '@/core/records/socialRecords';
import {CONTENT_COLUMNS, likerOf} from '@/state/appNetworking/contentKinds';
import {
  insertComment,
  keepFirstOfEach,
  moveCount,
  removeComment,
  replaceCopies,
  type Row,
  setOfUser,
  threaded,
  threadedAll,
} from '@/state/appNetworking/postRows';
import {fulfilled, pending, rejected} from '@/state/outcomes';

/** The event's social content. Maps are keyed by the id of the community, gallery tab or session. */
type AppNetworkingState = {
  /** A fetch does not start while its flag is set. */
  loading: {communityPosts: boolean; socialPosts: boolean};
  reported: Record<ReportedKind, ReportedContentRecord[]>;
  communities: CommunityRecord[];
  communityPosts: Record<string, CommunityPostRecord[]>;
  galleryList: Record<string, GalleryPostRecord[]>;
  liveQnaList: Record<string, LiveQnaPostRecord[]>;
  scheduleCommentList: Record<string, CommentRecord[]>;
  /** How many posts, or messages of a chat, the user has seen. */
  communityReadCounts: Record<string, number>;
  chatthreads: ChatThreadRecord[];
  socialPosts: SocialPostRecord[];
  /** Each group holds the stories of one poster. */
  pulsePosts: PulsePostRecord[][];
  usersCount: number;
  interactedSocialPosts: SocialPostRecord[];
  interactedCommunityPosts: CommunityPostRecord[];
  /** Of each list of posts the `updatedon` of the last row received; the next page is asked below it. */
  postCursors: Record<string, string>;
};

/** The networking part of the event set-up's answer. */
export type NetworkingInitInfo = {
  communities?: CommunityRecord[];
  gallery?: Record<string, GalleryPostRecord[]>;
  chatthreads?: ChatThreadRecord[];
  social?: SocialPostRecord[];
  reported_contents?: ReportedContentRecord[];
  users_count?: number;
};

/** Which list of posts: the feed, a community, or those that the user has interacted with. */
export type PostList = {type: 'social' | 'community'; interacted?: boolean; catid?: number};

/** A page of posts. With `merge` it continues the list, otherwise it starts it anew. */
export type PostPage<Post> = {merge: boolean; interacted?: boolean; catid?: number; resource: Post[]};

/** One user's like on a post or comment, or vote in a poll. Without a value it is taken away. */
type ReactionChange = {id: number; userid: number} & (
  | {type: CommentKind; for: 'post' | 'comment'; value?: LikeRecord}
  | {type: 'social'; for: 'vote'; value?: PollVoteRecord}
);

const initialState: AppNetworkingState = {
  loading: {communityPosts: false, socialPosts: false},
  reported: {
    community_post: [],
    community_comment: [],
    social_post: [],
    social_comment: [],
    liveqna_post: [],
    liveqna_comment: [],
    gallery_post: [],
    gallery_comment: [],
    session_comment: [],
  },
  communities: [],
  communityPosts: {},
  galleryList: {},
  liveQnaList: {},
  scheduleCommentList: {},
  communityReadCounts: {},
  chatthreads: [],
  socialPosts: [],
  pulsePosts: [],
  usersCount: 0,
  interactedSocialPosts: [],
  interactedCommunityPosts: [],
  postCursors: {},
};

export function postListKey({type, interacted, catid}: PostList): string {
  if (interacted) return `${type}/interacted`;
  return type === 'social' ? type : `${type}/${catid}`;
}

function groupByType(rows: ReportedContentRecord[]): Partial<AppNetworkingState['reported']> {
  const groups: Partial<AppNetworkingState['reported']> = {};
  rows.forEach(row => (groups[row.type] ??= []).push(row));
  return groups;
}

function cachedLists<Item>(lists: Record<string, Item[]>, id?: number | string): Item[][] {
  if (id === undefined) return Object.values(lists);
  return lists[id] ? [lists[id]] : [];
}

/** Every list that can hold a copy of a post. `listId` narrows the search to one community, gallery or session. */
function listsWithPosts(state: AppNetworkingState, type: CommentKind, listId?: number | string): Row[][] {
  switch (type) {
    case 'social':
      return [state.socialPosts, state.interactedSocialPosts, ...state.pulsePosts];
    case 'community':
      return [...cachedLists(state.communityPosts, listId), state.interactedCommunityPosts];
    case 'gallery':
      return cachedLists(state.galleryList, listId);
    case 'liveqna':
      return cachedLists(state.liveQnaList, listId);
    default:
      return [];
  }
}

function copiesOfPost(state: AppNetworkingState, type: CommentKind, id: number, listId?: number | string): Row[] {
  const {postId} = CONTENT_COLUMNS[type];
  return postId ? listsWithPosts(state, type, listId).flatMap(list => list.filter(post => post[postId] === id)) : [];
}

/** The comment with this id in every list of comments that holds it. */
function copiesOfComment(state: AppNetworkingState, type: CommentKind, id: number, listId?: number | string): Row[] {
  const {comments, commentId} = CONTENT_COLUMNS[type];
  const lists = comments
    ? listsWithPosts(state, type, listId).flatMap(posts => posts.map(post => post[comments] as Row[] | undefined))
    : Object.values(state.scheduleCommentList);
  return lists.flatMap(list => list?.filter(comment => comment[commentId] === id) ?? []);
}

function removePost(state: AppNetworkingState, type: CommentKind, id: number, listId?: number | string) {
  const {postId} = CONTENT_COLUMNS[type];
  if (!postId) return;
  const onlyInFeed = type === 'social' && state.socialPosts.find(post => post.socialfeedid === id)?.type === 'social';
  for (const list of listsWithPosts(state, type, listId)) {
    if (onlyInFeed && (state.pulsePosts as Row[][]).includes(list)) continue;
    for (let index = list.length - 1; index >= 0; index--) {
      if (list[index][postId] === id) list.splice(index, 1);
    }
  }
  if (type === 'social') state.pulsePosts = state.pulsePosts.filter(group => group.length > 0);
}

function noteCursor(state: AppNetworkingState, list: PostList, page: {updatedon: string}[], merge: boolean) {
  const key = postListKey(list);
  const last = page.at(-1)?.updatedon;
  if (last) state.postCursors[key] = last;
  else if (!merge) delete state.postCursors[key];
}

function storeCommunityPosts(state: AppNetworkingState, page: PostPage<CommunityPostRecord>) {
  const {merge, interacted, catid} = page;
  if (!interacted && !catid) return;
  const rows = threadedAll('community', page.resource);
  if (interacted) {
    state.interactedCommunityPosts = merge ? keepFirstOfEach([...state.interactedCommunityPosts, ...rows]) : rows;
  } else if (catid) {
    state.communityPosts[catid] = merge ? keepFirstOfEach([...(state.communityPosts[catid] ?? []), ...rows]) : rows;
  }
  noteCursor(state, {type: 'community', interacted, catid}, rows, merge);
}

function storeSocialPosts(state: AppNetworkingState, page: PostPage<SocialPostRecord>) {
  const {merge, interacted} = page;
  const field = interacted ? 'interactedSocialPosts' : 'socialPosts';
  const rows = threadedAll('social', page.resource);
  state[field] = merge ? [...state[field], ...rows] : rows;
  noteCursor(state, {type: 'social', interacted}, rows, merge);
}

export const appNetworkingSlice = createSlice({
  name: 'appNetworking',
  initialState,
  reducers: {
    setCommunityReadCounts(state, {payload}: PayloadAction<{id: number; value: number}>) {
      state.communityReadCounts[payload.id] = payload.value;
    },
    updateNetworkingInitInfo(state, {payload}: PayloadAction<NetworkingInitInfo>) {
      const {communities, gallery, chatthreads, social, reported_contents, users_count} = payload;
      state.interactedSocialPosts ??= [];
      state.interactedCommunityPosts ??= [];
      if (communities) state.communities = communities;
      if (gallery) {
        state.galleryList = Object.fromEntries(
          Object.entries(gallery).map(([tabid, posts]) => [tabid, threadedAll('gallery', posts)]),
        );
      }
      if (chatthreads) state.chatthreads = chatthreads;
      if (social) storeSocialPosts(state, {merge: false, resource: social});
      if (reported_contents) state.reported = {...initialState.reported, ...groupByType(reported_contents)};
      if (users_count !== undefined) state.usersCount = users_count;
    },
    updateCommunityPost(state, {payload}: PayloadAction<CommunityPostRecord>) {
      const list = (state.communityPosts[payload.communitycategoryidfk] ??= []);
      const post = threaded('community', payload);
      replaceCopies([state.interactedCommunityPosts], 'communitypostid', post);
      if (!replaceCopies([list], 'communitypostid', post)) list.push(payload);
    },
    updateLiveQnaPost(state, {payload}: PayloadAction<LiveQnaPostRecord>) {
      replaceCopies(cachedLists(state.liveQnaList, payload.sessionid), 'qaid', threaded('liveqna', payload));
    },
    /** A post of type "both" stands in the feed and among the stories. */
    updateSocialPost(state, {payload}: PayloadAction<SocialPostRecord>) {
      const post = threaded('social', payload);
      replaceCopies([state.interactedSocialPosts], 'socialfeedid', post);
      if (post.type !== 'pulse' && !replaceCopies([state.socialPosts], 'socialfeedid', post)) {
        state.socialPosts.push(post);
      }
      if (post.type !== 'social') replaceCopies(state.pulsePosts, 'socialfeedid', post);
    },
    resetChatThreadCount(state, {payload}: PayloadAction<number>) {
      const thread = state.chatthreads.find(({chatthreadid}) => chatthreadid === payload);
      if (thread) thread.unreadcount = 0;
    },
    updateGalleryPost(state, {payload: {id, post}}: PayloadAction<{id: number; post: GalleryPostRecord}>) {
      replaceCopies(cachedLists(state.galleryList, id), 'id', threaded('gallery', post));
    },
    updateScheduleCommentList(state, {payload}: PayloadAction<{id: number; comments: CommentRecord[]}>) {
      state.scheduleCommentList[payload.id] = Common.shuffleComments('commentid', [...payload.comments]);
    },
    updateScheduleComment(
      state,
      {payload: {id, index, comment}}: PayloadAction<{id: number; index: number; comment: CommentRecord}>,
    ) {
      const list = state.scheduleCommentList[id];
      if (list?.[index]) list[index] = {...comment};
    },
    addCommentToNetworkingPost(
      state,
      {payload}: PayloadAction<{type: CommentKind; id: number; comment: CommentRecord; apptabid?: number}>,
    ) {
      const {type, id, comment, apptabid} = payload;
      const columns = CONTENT_COLUMNS[type];
      if (type === 'session') insertComment(state.scheduleCommentList[id] ?? [], columns.commentId, comment);
      if (!columns?.comments) return;
      for (const post of copiesOfPost(state, type, id, apptabid)) {
        const list = post[columns.comments] as CommentRecord[] | undefined;
        if (list && insertComment(list, columns.commentId, comment)) moveCount(post, columns.commentCount, 1);
      }
    },
    updateCommentToNetworkingPost(
      state,
      {payload}: PayloadAction<{type: CommentKind; id: number; comment: Partial<CommentRecord>; apptabid?: number}>,
    ) {
      const {type, id, comment, apptabid} = payload;
      if (!CONTENT_COLUMNS[type]) return;
      copiesOfComment(state, type, id, apptabid).forEach(copy => Object.assign(copy, comment));
    },
    /** Finds its target in every list; one that is gone stays gone. Setting the former value again is the undo. */
    setReaction(state, {payload}: PayloadAction<ReactionChange>) {
      const {type, id, userid} = payload;
      const columns = CONTENT_COLUMNS[type];
      if (payload.for === 'vote') {
        for (const post of copiesOfPost(state, type, id) as SocialPostRecord[]) {
          const votes = (post.socialfeedpollresult_by_socialfeedidfk ??= []);
          setOfUser(votes, vote => vote.appuserid === userid, payload.value);
        }
        return;
      }
      const isPost = payload.for === 'post';
      const column = isPost ? columns.postLikes : columns.commentLikes;
      if (!column) return;
      for (const target of isPost ? copiesOfPost(state, type, id) : copiesOfComment(state, type, id)) {
        const likes = (target[column] ??= []) as LikeRecord[];
        const change = setOfUser(likes, like => likerOf(like) === userid, payload.value);
        if (isPost) moveCount(target, columns.postLikeCount, change);
      }
    },
    addToReportedContents(state, {payload}: PayloadAction<ReportedContentRecord[]>) {
      payload.forEach(row => (state.reported[row.type] ??= []).push(row));
    },
    removeDeletedContent(
      state,
      {
        payload,
      }: PayloadAction<{type: CommentKind; for: 'post' | 'comment'; id: number; postid?: number; apptabid?: number}>,
    ) {
      const {type, id, postid = 0, apptabid} = payload;
      const columns = CONTENT_COLUMNS[type];
      if (payload.for === 'post') {
        removePost(state, type, id, apptabid);
      } else if (type === 'session' && state.scheduleCommentList[postid]) {
        state.scheduleCommentList[postid] = removeComment(state.scheduleCommentList[postid], columns.commentId, id);
      } else if (columns?.comments) {
        for (const post of copiesOfPost(state, type, postid, apptabid)) {
          const list = post[columns.comments] as CommentRecord[] | undefined;
          if (!list) continue;
          const rest = removeComment(list, columns.commentId, id);
          moveCount(post, columns.commentCount, rest.length - list.length);
          post[columns.comments] = rest;
        }
      }
    },
  },
  extraReducers: builder => {
    builder
      .addMatcher(fulfilled('exitFromEvent'), () => initialState)
      .addMatcher(
        fulfilled<{res: CommunityRecord[]; insideId?: number}>('appNetworking/fetchCommunities'),
        (state, {payload: {res, insideId}}) => {
          state.loading.communityPosts = false;
          state.communities = res;
          if (insideId) {
            const community = res.find(({communitycategoryid}) => communitycategoryid === insideId);
            state.communityReadCounts[insideId] = community?.postcount ?? 0;
          }
        },
      )
      .addMatcher(fulfilled<ChatThreadRecord[]>('appNetworking/fetchChatThreads'), (state, {payload}) => {
        // They are asked for every few seconds, mostly without news.
        if (!isEqual(original(state)?.chatthreads, payload)) state.chatthreads = payload;
      })
      .addMatcher(pending('appNetworking/fetchCommunityPosts'), state => {
        state.loading.communityPosts = true;
      })
      .addMatcher(fulfilled<PostPage<CommunityPostRecord>>('appNetworking/fetchCommunityPosts'), (state, {payload}) => {
        state.loading.communityPosts = false;
        storeCommunityPosts(state, payload);
      })
      .addMatcher(rejected('appNetworking/fetchCommunityPosts'), state => {
        state.loading.communityPosts = false;
      })
      .addMatcher(pending('appNetworking/fetchSocialPosts'), state => {
        state.loading.socialPosts = true;
      })
      .addMatcher(fulfilled<PostPage<SocialPostRecord>>('appNetworking/fetchSocialPosts'), (state, {payload}) => {
        state.loading.socialPosts = false;
        storeSocialPosts(state, payload);
      })
      .addMatcher(rejected('appNetworking/fetchSocialPosts'), state => {
        state.loading.socialPosts = false;
      })
      .addMatcher(fulfilled<PulsePostRecord[][]>('appNetworking/fetchPulse'), (state, {payload}) => {
        state.pulsePosts = payload.map(group => threadedAll('social', group));
      })
      .addMatcher(fulfilled<AppNetworkingState['galleryList']>('appNetworking/fetchGallery'), (state, {payload}) => {
        for (const [tabid, posts] of Object.entries(payload)) state.galleryList[tabid] = threadedAll('gallery', posts);
      })
      .addMatcher(fulfilled<AppNetworkingState['liveQnaList']>('appNetworking/fetchLiveQnA'), (state, {payload}) => {
        for (const [id, questions] of Object.entries(payload))
          state.liveQnaList[id] = threadedAll('liveqna', questions);
      })
      .addMatcher(fulfilled<ReportedContentRecord[]>('appNetworking/fetchReportedContents'), (state, {payload}) => {
        Object.assign(state.reported, groupByType(payload));
      })
      .addMatcher(
        fulfilled<{categoryid: number; postid?: number; followid?: number}>('appNetworking/followCommunity'),
        (state, {payload: {categoryid, postid, followid}}) => {
          const targets = postid
            ? copiesOfPost(state, 'community', postid, categoryid)
            : state.communities.filter(({communitycategoryid}) => communitycategoryid === categoryid);
          targets.forEach(target => Object.assign(target, {followid}));
        },
      );
  },
});

export const {
  setCommunityReadCounts,
  updateNetworkingInitInfo,
  updateCommunityPost,
  updateLiveQnaPost,
  updateSocialPost,
  resetChatThreadCount,
  updateGalleryPost,
  updateScheduleCommentList,
  updateScheduleComment,
  addCommentToNetworkingPost,
  updateCommentToNetworkingPost,
  setReaction,
  addToReportedContents,
  removeDeletedContent,
} = appNetworkingSlice.actions;
