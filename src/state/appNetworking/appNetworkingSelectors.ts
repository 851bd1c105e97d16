import {createSelector} from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {
  type ChatThreadRecord,
  type CommentKind,
  type CommentRecord,
  type CommunityPostRecord,
  type GalleryPostRecord,
  type LikeRecord,
  type PulsePostRecord,
  type ReportedKind,
  type SocialPostRecord,
} from '@/core/records/socialRecords';
import {type ContentTarget} from '@/state/appNetworking/appNetworkingSlice';
import {commentWithId, likerOf, likesOf, type PostOf} from '@/state/appNetworking/contentKinds';
import {listKey, type PostList} from '@/state/appNetworking/contentStore';
import {selGalleryContestChallenge} from '@/state/appOther/appOtherSelectors';
import {keyedSelector, sameEmptyList} from '@/state/keyedSelector';
import {type RootState} from '@/state/store';

const selNetworking = (state: RootState) => state.appNetworking;
const selMe = () => NetworkAPI.userAccess.userId;

/** The posts of a list in the order in which they are shown. */
export const selPostIds = (state: RootState, list: PostList): number[] =>
  sameEmptyList(selNetworking(state).lists[listKey(list)]?.ids);

/** Whether a list has ever been received, empty or not. */
export const selHasPosts = (state: RootState, list: PostList) => !!selNetworking(state).lists[listKey(list)];

/** Whether a list is being loaded; `more` while that continues it. */
export const selPostsLoading = (state: RootState, list: PostList) => !!selNetworking(state).loading[listKey(list)];

const selPosts = keyedSelector(
  (state, list: PostList) => [selPostIds(state, list), selNetworking(state)[list.type]],
  ([ids, posts]): object[] => ids.flatMap(id => posts[id] ?? []),
  isEqual,
);

/** A post, a photo, a question, or the discussion of a session. */
export const selPost = <Kind extends CommentKind>(
  state: RootState,
  {type, id}: {type: Kind; id: number | undefined},
): PostOf[Kind] | undefined => (selNetworking(state)[type] as Record<string, PostOf[Kind]>)[id ?? 0];

export const selComment = (state: RootState, {type, postid, commentid}: ContentTarget) =>
  commentWithId(type, selPost(state, {type, id: postid}), commentid);

/** The user's own like on a post or comment. */
export function selOwnLike(state: RootState, target: ContentTarget): LikeRecord | undefined {
  const post = selPost(state, {type: target.type, id: target.postid});
  const comment = selComment(state, target);
  if (target.commentid && !comment) return undefined;
  const me = selMe();
  return likesOf(target.type, post, comment).find(like => likerOf(like) === me);
}

// Communities

export const selCommunityWithId = (id: number | undefined) => (state: RootState) =>
  selNetworking(state).communities.find(({communitycategoryid}) => communitycategoryid === id);

/** Whether the user may enter the community; nothing while it is not loaded. */
export function selCanEnterCommunity(state: RootState, {id}: {id: number | undefined}): boolean | undefined {
  const community = selCommunityWithId(id)(state);
  return community && (!community.isprivate || !!community.ismember || !!state.appUser.userInfo?.isadmin);
}

export const selCommunityPostList = (state: RootState, {id}: {id: number}) =>
  selPosts(state, {type: 'community', of: id}) as CommunityPostRecord[];

export const selCommunityPostWithId =
  (communityid: number | undefined, id: number | undefined) => (state: RootState) => {
    const post = selPost(state, {type: 'community', id});
    return post?.communitycategoryidfk === communityid ? post : undefined;
  };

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

export const selSocialPosts = (state: RootState) => selPosts(state, {type: 'social'}) as SocialPostRecord[];

export const selSocialPostWithId = (id: number | undefined) => (state: RootState) =>
  selPost(state, {type: 'social', id});

/** The stories that the user has not reported, those with an unwatched post first. */
export const selPuslePosts = keyedSelector(
  state => [
    selNetworking(state).stories,
    selNetworking(state).social,
    state.appSettings.seenPulses,
    selNetworking(state).reported.social_post,
  ],
  ([stories, posts, seenPulses, reported]): PulsePostRecord[][] => {
    const seen = new Set(seenPulses);
    const hidden = new Set(reported?.map(({typeid}) => typeid));
    const isWatched = (group: number[]) => group.every(id => seen.has(id) || hidden.has(id));
    return [...stories.filter(group => !isWatched(group)), ...stories.filter(isWatched)]
      .map(group => group.flatMap(id => (hidden.has(id) ? [] : (posts[id] ?? []))))
      .filter(group => group.length);
  },
  isEqual,
);

/** One post in the form of the stories: a list of one group. It stays the same object while its content does. */
export const selPuslePostWithId = keyedSelector(
  (state, {id}: {id: number}) => [selPost(state, {type: 'social', id})],
  ([post]): PulsePostRecord[][] | undefined => post && [[post]],
);

// Live questions and session comments

export const selLiveQnaPostWithId = (sessionid: number | undefined, id: number | undefined) => (state: RootState) =>
  selPostIds(state, {type: 'liveqna', of: sessionid}).includes(id ?? 0)
    ? selPost(state, {type: 'liveqna', id})
    : undefined;

export const selScheduleCommentList = (state: RootState, {id}: {id: number}): CommentRecord[] =>
  sameEmptyList(selPost(state, {type: 'session', id})?.comments);

// Gallery

export const selGalleryPostWithId = (state: RootState, {id}: {apptabid?: number; id: number}) =>
  selPost(state, {type: 'gallery', id});

/** The photos without the reported ones; the winners of the tab's photo contest come first, with their rank. */
export const selGalleryPosts = keyedSelector(
  (state, {apptabid}: {apptabid: number}) => [
    selPosts(state, {type: 'gallery', of: apptabid}) as GalleryPostRecord[],
    selNetworking(state).reported.gallery_post,
    selGalleryContestChallenge(state, {apptabid})?.result,
  ],
  ([posts, reported, result]): GalleryPostRecord[] => {
    const hidden = new Set(reported?.map(({typeid}) => typeid));
    const shown = posts.filter(({id}) => !hidden.has(id));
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
