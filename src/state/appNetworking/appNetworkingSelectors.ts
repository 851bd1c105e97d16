import {createSelector} from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {
  type ChatThreadRecord,
  type CommentRecord,
  type CommunityPostRecord,
  type GalleryPostRecord,
  type PulsePostRecord,
  type ReportedKind,
  type SocialPostRecord,
} from '@/core/records/socialRecords';
import {type PostList, postListKey} from '@/state/appNetworking/appNetworkingSlice';
import {selGalleryContestChallenge} from '@/state/appOther/appOtherSelectors';
import {keyedSelector, sameEmptyList} from '@/state/keyedSelector';
import {type RootState} from '@/state/store';

const selNetworking = (state: RootState) => state.appNetworking;
const selMe = () => NetworkAPI.userAccess.userId;

/** Each id once: at the place where it first stands, as it was last received. */
function lastOfEach<Post>(posts: Post[], idOf: (post: Post) => number): Map<number, Post> {
  return new Map(posts.map(post => [idOf(post), post]));
}

// Communities

export const selCommunityWithId = (id: number | undefined) => (state: RootState) =>
  selNetworking(state).communities.find(({communitycategoryid}) => communitycategoryid === id);

/** Whether the user may enter the community; nothing while it is not loaded. */
export function selCanEnterCommunity(state: RootState, {id}: {id: number | undefined}): boolean | undefined {
  const community = selCommunityWithId(id)(state);
  return community && (!community.isprivate || !!community.ismember || !!state.appUser.userInfo?.isadmin);
}

export const selCommunityPostList = keyedSelector(
  (state, {id}: {id: number}) => [selNetworking(state).communityPosts[id]],
  ([posts]): CommunityPostRecord[] => [...lastOfEach(posts ?? [], post => post.communitypostid).values()],
);

export const selInteractedCommunityPosts = createSelector(
  [(state: RootState) => selNetworking(state).interactedCommunityPosts],
  posts => sameEmptyList([...lastOfEach(posts, post => post.communitypostid).values()]),
);

export const selCommunityPostWithId = (communityid: number | undefined, id: number | undefined) => (state: RootState) =>
  selNetworking(state).communityPosts[communityid ?? 0]?.find(post => post.communitypostid === id);

/** Posts, and messages of chats, that the user has not seen in the communities that they joined or follow. */
export const selUnreadCommunityCount = createSelector(
  [
    (state: RootState) => selNetworking(state).communities,
    (state: RootState) => selNetworking(state).communityReadCounts,
  ],
  (communities, readCounts) =>
    communities
      .filter(({ismember, followid}) => ismember || followid)
      .reduce((sum, {communitycategoryid, type, postcount, commentcount}) => {
        const seen = readCounts[communitycategoryid] ?? 0;
        return sum + Math.max(0, (type === 'group' ? commentcount : postcount) - seen);
      }, 0),
);

// Social feed and stories

const selFeedIndex = createSelector([(state: RootState) => selNetworking(state).socialPosts], posts =>
  lastOfEach(posts, post => post.socialfeedid),
);

export const selSocialPosts = createSelector([selFeedIndex], (index): SocialPostRecord[] =>
  sameEmptyList([...index.values()]),
);

export const selInteractedSocialPosts = createSelector(
  [(state: RootState) => selNetworking(state).interactedSocialPosts],
  posts => sameEmptyList([...lastOfEach(posts, post => post.socialfeedid).values()]),
);

export const selSocialPostWithId = (id: number | undefined) => (state: RootState) => selFeedIndex(state).get(id ?? 0);

/** What to ask the next page of a list with (`before`); nothing before the first page came. */
export const selPostCursor = (state: RootState, list: PostList): string | undefined =>
  selNetworking(state).postCursors[postListKey(list)];

/** The stories, those with an unwatched post first. */
export const selPuslePosts = createSelector(
  [(state: RootState) => selNetworking(state).pulsePosts, (state: RootState) => state.appSettings.seenPulses],
  (groups, seenPulses): PulsePostRecord[][] => {
    if (!seenPulses.length) return groups;
    const seen = new Set(seenPulses);
    const isWatched = (group: PulsePostRecord[]) => group.every(({socialfeedid}) => seen.has(socialfeedid));
    return [...groups.filter(group => !isWatched(group)), ...groups.filter(isWatched)];
  },
);

/** One post in the form of the stories: a list of one group. It stays the same object while its content does. */
export const selPuslePostWithId = keyedSelector(
  (state, _args: {id: number}) => [selNetworking(state).pulsePosts],
  ([groups], {id}): PulsePostRecord[][] | undefined => {
    const post = groups.flat().findLast(({socialfeedid}) => socialfeedid === id);
    return post && [[post]];
  },
  isEqual,
);

// Live questions and session comments

export const selLiveQnaPostWithId = (sessionid: number | undefined, id: number | undefined) => (state: RootState) =>
  selNetworking(state).liveQnaList[sessionid ?? 0]?.find(({qaid}) => qaid === id);

export const selScheduleCommentList = (state: RootState, {id}: {id: number}): CommentRecord[] =>
  sameEmptyList(selNetworking(state).scheduleCommentList[id]);

// Gallery

export const selGalleryPostWithId = (state: RootState, {apptabid, id}: {apptabid: number; id: number}) =>
  selNetworking(state).galleryList[apptabid]?.find(post => post.id === id);

/** The photos without the reported ones; the winners of the tab's photo contest come first, with their rank. */
export const selGalleryPosts = keyedSelector(
  (state, {apptabid}: {apptabid: number}) => [
    selNetworking(state).galleryList[apptabid],
    selNetworking(state).reported.gallery_post,
    selGalleryContestChallenge(state, {apptabid})?.result,
  ],
  ([posts, reported, result]): GalleryPostRecord[] => {
    const hidden = new Set(reported?.map(({typeid}) => typeid));
    const shown = posts?.filter(({id}) => !hidden.has(id)) ?? [];
    if (!result) return shown;
    const winners = result.split(',').map(Number);
    const ranked = shown
      .filter(({id}) => winners.includes(id))
      .map(post => ({...post, rank: winners.indexOf(post.id) + 1}));
    return [...ranked.sort((a, b) => a.rank - b.rank), ...shown.filter(({id}) => !winners.includes(id))];
  },
);

// Reports

const selReportedIds = createSelector(
  [(state: RootState) => selNetworking(state).reported],
  reported => new Map(Object.entries(reported).map(([type, rows]) => [type, new Set(rows.map(({typeid}) => typeid))])),
);

/** A reply also counts as reported when the comment that it answers is. */
export function selIsReported(
  state: RootState,
  {type, id, parentid}: {type: ReportedKind; id: number; parentid?: number | null},
): boolean {
  const ids = selReportedIds(state).get(type);
  return !!ids && (ids.has(id) || (!!parentid && ids.has(parentid)));
}

// Chats

/** Only open conversations, or both these and the user's own requests that wait for an answer. */
type ChatFilter = {type: 'accepted' | 'both'};

/** The list holds only the user's own threads, so this is the one with that user. */
export const selChatThreadsByUser = (userid: number | undefined) => (state: RootState) =>
  selNetworking(state).chatthreads.find(({senderid, receiverid}) => senderid === userid || receiverid === userid);

export const selChatThreads = keyedSelector(
  (state, _args: ChatFilter) => [selNetworking(state).chatthreads, selMe()],
  ([threads, me], {type}): ChatThreadRecord[] =>
    threads.filter(
      ({newrequesterstatus, newrequesterid}) =>
        newrequesterstatus === 'accepted' ||
        (type !== 'accepted' && newrequesterstatus === 'requested' && newrequesterid === me),
    ),
);

/** Requests that wait for the user's answer. */
export const selChatRequests = createSelector(
  [(state: RootState) => selNetworking(state).chatthreads, selMe],
  (threads, me) =>
    sameEmptyList(
      threads.filter(
        ({newrequesterstatus, newrequesterid}) => newrequesterstatus === 'requested' && newrequesterid !== me,
      ),
    ),
);

export const selUnreadChats = keyedSelector(
  (state, args: ChatFilter) => [selChatThreads(state, args)],
  ([threads]): ChatThreadRecord[] => threads.filter(({unreadcount}) => unreadcount),
);
