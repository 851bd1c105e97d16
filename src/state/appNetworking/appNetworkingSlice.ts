/*
 * Holds an event's social content in one Redux slice: posts of five kinds with their comments,
 * likes and poll votes, besides communities, chat threads and reported rows. Column names differ
 * by kind, so the reducers look them up in `CONTENT_KINDS` instead of branching. Fetched rows
 * enter through `storePosts` and `storePage`, often with `asOf`, the change count read before the
 * request went out. What the user does passes through `changing` or `noteChange`, against which
 * that count is weighed. A request for a list is entered in `loading` when it starts, and its
 * reply counts only while that entry still bears its id.
 */
import {createSlice, original, type PayloadAction} from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';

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
  type ReportedContentRecord,
  type ReportedKind,
  type SocialPostRecord,
} from '@/core/records/socialRecords';
import {
  type fetchChatThreads,
  type fetchCommunities,
  type FetchPosts,
  type fetchPulse,
  type fetchReportedContents,
  type followCommunity,
} from '@/state/appNetworking/appNetworkingThunks';
import {CONTENT_KINDS, likerOf, type Row} from '@/state/appNetworking/contentKinds';
import {
  type ContentState,
  isNarrowed,
  isSearched,
  listKey,
  noteChange,
  type PostFilter,
  type PostList,
  removePost,
  storePage,
  storePosts,
} from '@/state/appNetworking/contentStore';
import {insertComment, moveCount, removeDeletedComments, setOfUser} from '@/state/appNetworking/postRows';
import {type LeaveOperation} from '@/state/exit/exitFromEvent';
import {fulfilled, pending, rejected} from '@/state/outcomes';

export type AppNetworkingState = ContentState & {
  /**
   * Each kind of reported content has its own array, from which the reducers append or replace by
   * the `type` of the row.
   */
  reported: Record<ReportedKind, ReportedContentRecord[]>;
  communities: CommunityRecord[];
  /** How many posts, or messages of a chat, the user has seen. */
  communityReadCounts: Record<string, number>;
  chatthreads: ChatThreadRecord[];
  usersCount: number;
};

/** The networking part of the event set-up's answer. */
export type NetworkingInitInfo = {
  communities?: CommunityRecord[];
  /**
   * Keyed by the id of the gallery tab, which arrives as a string because it is an object key.
   */
  gallery?: Record<string, GalleryPostRecord[]>;
  chatthreads?: ChatThreadRecord[];
  social?: SocialPostRecord[];
  reported_contents?: ReportedContentRecord[];
  users_count?: number;
};

/** A post, or with `commentid` one of its comments. */
export type ContentTarget = {type: CommentKind; postid: number; commentid?: number};

/** What a list of posts is asked for with. */
export type PostsRequest = {
  list: PostList;
  /**
   * Compared by value with the filter of the running request: the same one is not sent twice, a
   * different one supersedes it.
   */
  filter?: PostFilter;
  /**
   * Continues from the list's cursor. Such a request is not sent when the list has no cursor or is
   * already being loaded, unless `anew` is set.
   */
  more?: boolean;
  /** Asks also while the same request runs, whose reply may not know of what the user has just written. */
  anew?: boolean;
};

/**
 * Serves again when the user leaves the event, and its empty `reported` groups fill the gaps in a
 * new set-up answer, so a new field needs its empty value here.
 */
const initialState: AppNetworkingState = {
  social: {},
  community: {},
  gallery: {},
  liveqna: {},
  session: {},
  lists: {},
  stories: [],
  loading: {},
  changes: {count: 0, of: {}},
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
  communityReadCounts: {},
  chatthreads: [],
  usersCount: 0,
};

/**
 * A type without rows gets no key at all, not an empty array. Two rows of `social_post` and one of
 * `gallery_post` give an object with just those two keys, and the callers differ in what they do
 * about the rest.
 */
function groupByType(rows: ReportedContentRecord[]): Partial<AppNetworkingState['reported']> {
  const groups: Partial<AppNetworkingState['reported']> = {};
  rows.forEach(row => (groups[row.type] ??= []).push(row));
  return groups;
}

/** The post for a change of it or of its comments, so that replies to earlier requests can't undo that. */
function changing(state: AppNetworkingState, type: CommentKind, id: number, running?: boolean): Row | undefined {
  const post = (state[type] as Record<string, Row> | undefined)?.[id];
  // Only a post that is held gets noted; callers receive undefined for one that is not and then
  // change nothing.
  if (post) noteChange(state, type, id, running);
  return post;
}

/**
 * Gives the comment as it stands inside the draft, so assigning to the result changes the state. A
 * missing post, column or comment gives undefined.
 */
function commentIn(post: Row | undefined, {type, commentid}: ContentTarget): Row | undefined {
  const {comments, commentId} = CONTENT_KINDS[type];
  return (post?.[comments] as Row[] | undefined)?.find(comment => comment[commentId] === commentid);
}

export const appNetworkingSlice = createSlice({
  name: 'appNetworking',
  initialState,
  reducers: {
    setCommunityReadCounts(state, {payload}: PayloadAction<{id: number; value: number}>) {
      state.communityReadCounts[payload.id] = payload.value;
    },
    updateNetworkingInitInfo(state, {payload}: PayloadAction<NetworkingInitInfo & {asOf?: number}>) {
      // Each part is optional, and one that is absent leaves the state as it was.
      const {communities, gallery, chatthreads, social, reported_contents, users_count, asOf} = payload;
      if (communities) state.communities = communities;
      for (const [tabid, rows] of Object.entries(gallery ?? {})) {
        storePage(state, {list: {type: 'gallery', of: Number(tabid)}, rows: rows ?? [], asOf});
      }
      if (chatthreads) state.chatthreads = chatthreads;
      // A search in the feed goes on.
      if (social && !isNarrowed(state.lists.social)) storePage(state, {list: {type: 'social'}, rows: social, asOf});
      // Starting from the empty groups clears the types that the answer does not mention.
      if (reported_contents) state.reported = {...initialState.reported, ...groupByType(reported_contents)};
      // Compared with undefined so that a count of 0 is taken over too.
      if (users_count !== undefined) state.usersCount = users_count;
    },
    /** Takes over posts of any kind. With `asOf`, those that were changed here since then stay as they are. */
    updatePosts(state, {payload}: PayloadAction<{type: CommentKind; rows: object[]; asOf?: number}>) {
      storePosts(state, payload.type, payload.rows, payload.asOf);
    },
    updateCommunityPost(state, {payload}: PayloadAction<CommunityPostRecord>) {
      storePosts(state, 'community', [payload]);
    },
    updateLiveQnaPost(state, {payload}: PayloadAction<LiveQnaPostRecord>) {
      storePosts(state, 'liveqna', [payload]);
    },
    updateSocialPost(state, {payload}: PayloadAction<SocialPostRecord>) {
      storePosts(state, 'social', [payload]);
    },
    updateGalleryPost(state, {payload}: PayloadAction<{post: GalleryPostRecord}>) {
      storePosts(state, 'gallery', [payload.post]);
    },
    updateScheduleCommentList(
      state,
      {payload: {id, comments, asOf}}: PayloadAction<{id: number; comments: CommentRecord[]; asOf?: number}>,
    ) {
      // The discussion is dressed as a row with the two columns that `CONTENT_KINDS` names for
      // sessions, so it is stored in the same way as a post.
      storePosts(state, 'session', [{sessionid: id, comments}], asOf);
    },
    resetChatThreadCount(state, {payload}: PayloadAction<number>) {
      const thread = state.chatthreads.find(({chatthreadid}) => chatthreadid === payload);
      // Holds until fetched threads that differ from these replace the whole array.
      if (thread) thread.unreadcount = 0;
    },
    /** `id` is the post's, for a session's discussion the session's. */
    addCommentToNetworkingPost(
      state,
      {payload: {type, id, comment}}: PayloadAction<{type: CommentKind; id: number; comment: CommentRecord}>,
    ) {
      // Has to come before `changing`, which finds only what exists. For the other kinds a comment
      // on a post that is not held is dropped.
      if (type === 'session') state.session[id] ??= {sessionid: id, comments: [], isBegun: true};
      const post = changing(state, type, id);
      if (!post) return;
      const {comments, commentId, commentCount} = CONTENT_KINDS[type];
      const list = (post[comments] ??= []) as CommentRecord[];
      // The count moves only if `insertComment` reports an insertion. Social posts, photos and
      // sessions name no count column.
      if (insertComment(list, commentId, comment)) moveCount(post, commentCount, 1);
    },
    updateCommentToNetworkingPost(
      state,
      {payload}: PayloadAction<ContentTarget & {commentid: number; comment: Partial<CommentRecord>}>,
    ) {
      const comment = commentIn(changing(state, payload.type, payload.postid), payload);
      // Merges, so columns left out of the payload keep their values.
      if (comment) Object.assign(comment, payload.comment);
    },
    /**
     * Sets one user's like on a post or comment, or without a value takes it away. One whose target is gone is lost.
     * `running` says that the back end does not know of it yet.
     */
    setReaction(
      state,
      {payload}: PayloadAction<ContentTarget & {userid: number; value?: LikeRecord; running?: boolean}>,
    ) {
      const {type, postid, commentid, userid, value, running} = payload;
      const post = changing(state, type, postid, running);
      const target = commentid ? commentIn(post, payload) : post;
      const {postLikes, postLikeCount, commentLikes} = CONTENT_KINDS[type];
      // For a photo this is `gallerylikes_by_galleryid`, for a comment on it
      // `commentlikes_by_common_commentid`. A session itself has no column for likes, so a like
      // without `commentid` ends at the next check.
      const column = commentid ? commentLikes : postLikes;
      if (!target || !column) return;
      const likes = (target[column] ??= []) as LikeRecord[];
      const change = setOfUser(likes, like => likerOf(like) === userid, value);
      // Only posts can have a like count column, which community posts and questions do; comments
      // have none.
      if (!commentid) moveCount(target, postLikeCount, change);
    },
    /** Sets one user's vote in the poll of a post, or without a value takes it away. */
    setPollVote(
      state,
      {payload}: PayloadAction<{postid: number; userid: number; value?: PollVoteRecord; running?: boolean}>,
    ) {
      const {postid, userid, value, running} = payload;
      const post = changing(state, 'social', postid, running) as SocialPostRecord | undefined;
      if (post) {
        setOfUser((post.socialfeedpollresult_by_socialfeedidfk ??= []), vote => vote.appuserid === userid, value);
      }
    },
    /** Takes over what the user has changed of a post. `running` says that the back end does not know of it yet. */
    changePost(
      state,
      {payload}: PayloadAction<{type: CommentKind; postid: number; changes: object; running?: boolean}>,
    ) {
      const {type, postid, changes, running} = payload;
      const post = changing(state, type, postid, running);
      // The merge is shallow: a nested array in `changes` replaces the former one entirely.
      if (post) Object.assign(post, changes);
    },
    addToReportedContents(state, {payload}: PayloadAction<ReportedContentRecord[]>) {
      payload.forEach(row => (state.reported[row.type] ??= []).push(row));
    },
    /** `id` is the post's or the comment's; `postid` is the post of a comment. */
    removeDeletedContent(
      state,
      {payload}: PayloadAction<{type: CommentKind; for: 'post' | 'comment'; id: number; postid?: number}>,
    ) {
      const {type, id, postid} = payload;
      if (payload.for === 'post') {
        // Called directly because `changing` passes over posts that are not held, while a deletion
        // must be noted for those as well.
        noteChange(state, type, id);
        // `removePost` must return nothing: Immer throws when a reducer both changes the draft and
        // returns another value.
        return removePost(state, type, id);
      }
      const post = changing(state, type, postid ?? 0);
      const {comments, commentId, commentCount} = CONTENT_KINDS[type];
      const list = post?.[comments] as CommentRecord[] | undefined;
      if (!post || !list) return;
      const rest = removeDeletedComments(list, commentId, id);
      // The difference is zero or negative: if 2 of 5 comments remain, the count moves by -3.
      moveCount(post, commentCount, rest.length - list.length);
      post[comments] = rest;
    },
  },
  extraReducers: builder => {
    // The matchers name the thunks by string and import only their types, because the thunks' own
    // file imports actions from this one and a value import would close a circle.
    builder
      .addMatcher(fulfilled<LeaveOperation>('exitFromEvent'), () => initialState)
      .addMatcher(
        fulfilled<typeof fetchCommunities>('appNetworking/fetchCommunities'),
        (state, {payload: {res, insideId}}) => {
          state.communities = res;
          if (insideId) {
            const community = state.communities.find(({communitycategoryid}) => communitycategoryid === insideId);
            // With a `postcount` of 12 the read count becomes 12, so nothing in the open community
            // counts as new. A community missing from the reply gets 0.
            state.communityReadCounts[insideId] = community?.postcount ?? 0;
          }
        },
      )
      .addMatcher(fulfilled<typeof fetchChatThreads>('appNetworking/fetchChatThreads'), (state, {payload}) => {
        // They are asked for every few seconds, mostly without news.
        if (!isEqual(original(state)?.chatthreads, payload)) state.chatthreads = payload;
      })
      .addMatcher(pending<FetchPosts>('appNetworking/fetchPosts'), (state, {meta: {requestId, arg}}) => {
        const key = listKey(arg.list);
        // Overwrites the entry of a request still running for this list, which thereby loses its
        // claim to be stored.
        state.loading[key] = {requestId, filter: arg.filter, more: arg.more};
        const {whole} = state.lists[key] ?? {};
        // Whoever clears a search sees the list at once, also without a network.
        if (whole && !isSearched(arg.filter)) state.lists[key] = whole;
      })
      .addMatcher(fulfilled<FetchPosts>('appNetworking/fetchPosts'), (state, {payload, meta}) => {
        const key = listKey(meta.arg.list);
        // If request A runs and B with another search follows, the entry holds B's id. A's reply
        // then stops here and leaves the entry for B's.
        if (state.loading[key]?.requestId !== meta.requestId) return;
        delete state.loading[key];
        storePage(state, payload);
      })
      .addMatcher(rejected<FetchPosts>('appNetworking/fetchPosts'), (state, {meta}) => {
        const key = listKey(meta.arg.list);
        // A late failure of a superseded request must not clear its successor's entry. The current
        // one must be cleared, or the same request would be held back as still running.
        if (state.loading[key]?.requestId === meta.requestId) delete state.loading[key];
      })
      .addMatcher(fulfilled<typeof fetchPulse>('appNetworking/fetchPulse'), (state, {payload: {groups, asOf}}) => {
        // The posts go into the common store and a story keeps only their ids: groups giving [7,
        // 8], [] and [9] become [[7, 8], [9]].
        const stories = groups.map(group => storePosts(state, 'social', group, asOf)).filter(ids => ids.length);
        // `original` gives the plain state, sparing the comparison a walk through Immer's proxies.
        // Equal stories keep their old array, so selectors of it see no change.
        if (!isEqual(original(state)?.stories, stories)) state.stories = stories;
      })
      .addMatcher(
        fulfilled<typeof fetchReportedContents>('appNetworking/fetchReportedContents'),
        (state, {payload}) => {
          // Replaces the groups found in the reply and leaves the others alone, unlike the set-up
          // answer. An empty reply, as given when nobody is signed in, changes nothing.
          Object.assign(state.reported, groupByType(payload));
        },
      )
      .addMatcher(
        fulfilled<typeof followCommunity>('appNetworking/followCommunity'),
        (state, {payload: {categoryid, postid, followid}}) => {
          // Without a `postid` the community itself is followed, and that is not noted as a change
          // of content.
          const target = postid
            ? changing(state, 'community', postid)
            : state.communities.find(({communitycategoryid}) => communitycategoryid === categoryid);
          // After unfollowing, `followid` is undefined, and assigning it overwrites the old id.
          if (target) Object.assign(target, {followid});
        },
      );
  },
});

export const {
  setCommunityReadCounts,
  updateNetworkingInitInfo,
  updatePosts,
  updateCommunityPost,
  updateLiveQnaPost,
  updateSocialPost,
  updateGalleryPost,
  updateScheduleCommentList,
  resetChatThreadCount,
  addCommentToNetworkingPost,
  updateCommentToNetworkingPost,
  setReaction,
  setPollVote,
  changePost,
  addToReportedContents,
  removeDeletedContent,
} = appNetworkingSlice.actions;
