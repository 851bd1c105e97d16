/*
 * Runs the networking thunks, reducers and selectors together on the real store, with a fake back
 * end in place of the network. A test usually fills the state through fetches or the set-up
 * action, dispatches a change, and then reads the result through the selectors that screens would
 * use. Requests are captured in the order in which they are sent, so tests can also prove that a
 * request was left out. Where replies must overlap, the fake hands out promises that the test
 * resolves itself. The store is shared by all tests, so what one leaves behind matters to the
 * next.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type CommunityPostRecord, type PulsePostRecord, type SocialPostRecord} from '@/core/records/socialRecords';
import {
  selCanEnterCommunity,
  selChatRequests,
  selChatThreads,
  selCommunityPostList,
  selCommunityPostWithId,
  selGalleryPosts,
  selIsReported,
  selLiveQnaPostWithId,
  selPostIds,
  selPostsLoading,
  selPuslePosts,
  selPuslePostWithId,
  selScheduleCommentList,
  selSocialPosts,
  selSocialPostWithId,
  selUnreadChats,
  selUnreadCommunityCount,
} from '@/state/appNetworking/appNetworkingSelectors';
import {
  addCommentToNetworkingPost,
  addToReportedContents,
  removeDeletedContent,
  setCommunityReadCounts,
  setPollVote,
  setReaction,
  updateCommentToNetworkingPost,
  updateCommunityPost,
  updateNetworkingInitInfo,
  updateScheduleCommentList,
  updateSocialPost,
} from '@/state/appNetworking/appNetworkingSlice';
import {
  fetchChatThreads,
  fetchCommunities,
  fetchCommunityPosts,
  fetchGallery,
  fetchLiveQnA,
  fetchMorePosts,
  fetchPulse,
  fetchReportedContents,
  fetchSocialPosts,
  findPosts,
  followCommunity,
} from '@/state/appNetworking/appNetworkingThunks';
import {withoutUnlisted} from '@/state/appNetworking/contentStore';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {addToSeenPulse} from '@/state/appSettings/appSettingsSlice';
import {logout, updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';

/**
 * The signed-in user. The post builders name user 5 as author, so a post belongs to someone else
 * unless a test says otherwise.
 */
const ME = 2;
/**
 * Reads the store at every call, because a state kept in a variable would not show later
 * dispatches.
 */
const state = () => store.getState();
const networking = () => state().appNetworking;

/**
 * Builds a time from a number below 60: time(8) gives '2030-05-13 08:08:00'. The padding keeps the
 * texts in the same order as the times.
 */
const time = (minute: number) => `2030-05-13 08:${String(minute).padStart(2, '0')}:00`;
/**
 * The id also sets the minute of the last update, so a higher id means a newer post and the
 * expected `before` of a next page can be worked out from an id.
 */
const socialPost = (socialfeedid: number, more: Partial<SocialPostRecord> = {}): SocialPostRecord => ({
  socialfeedid,
  type: 'social',
  postedbyid: 5,
  createdon: time(0),
  updatedon: time(socialfeedid),
  ...more,
});
const communityPost = (communitypostid: number, more: Partial<CommunityPostRecord> = {}): CommunityPostRecord => ({
  communitypostid,
  communitycategoryidfk: 6,
  postedby: 5,
  createdon: time(0),
  updatedon: time(communitypostid),
  ...more,
});
/**
 * Without a parentid this is a comment of its own; with one it is a reply to that comment.
 */
const comment = (socialfeedcommentid: number, parentid?: number) => ({
  socialfeedcommentid,
  parentid,
  createdon: time(0),
});

const feed = () => selPostIds(state(), {type: 'social'});
const groups = () => networking().stories;
/**
 * Gives the ids in their stored order, or undefined when the post or its comments are not there.
 */
const commentsOf = (id: number) =>
  selSocialPostWithId(id)(state())?.socialfeedcomments_by_socialfeedid?.map(
    ({socialfeedcommentid}) => socialfeedcommentid,
  );

/** Fills the feed, the list of activities and the stories. */
async function fill(social: SocialPostRecord[], pulse: PulsePostRecord[][] = [], interacted: SocialPostRecord[] = []) {
  // The same fake serves three requests: the path tells the stories apart, and the query the
  // user's own interactions. Query values are texts here, hence 'true' in quotes. The fake stays
  // in place after filling, so later fetches in a test get the same answers until another fake is
  // set.
  fakeBackEnd(({path, query}) => ({
    resource: path.endsWith('mypulse') ? pulse : query.interacted === 'true' ? interacted : social,
  }));
  await store.dispatch(fetchSocialPosts());
  await store.dispatch(fetchSocialPosts({interacted: true}));
  await store.dispatch(fetchPulse());
}

// Leaving the event comes first and the user second, so that every test starts with a signed-in
// user whatever the test before it did, a logout included.
beforeEach(() => {
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, username: 'Ana', session_token: 't'}));
});

describe('pages of posts', () => {
  it('continue a list as it was asked for, until it ends, and a first page starts it anew', async () => {
    // Post 8 comes on two pages with different titles, which shows whose content wins. The empty
    // third page marks the end, and [4] is kept back for the new start.
    const pages = [[9, 8], [8, 7], [], [4]].map(ids => ids.map(id => socialPost(id, {title: `${id} of ${ids[0]}`})));
    const sent = fakeBackEnd(() => ({resource: pages.shift()}));
    await store.dispatch(fetchSocialPosts({search: 'tide', tags: '#sea'}));
    // Five continuations lead to two requests: the first gets [8, 7], the second gets the empty
    // page, and the other three send nothing because the list has ended.
    for (let page = 0; page < 5; page++) await store.dispatch(fetchMorePosts({type: 'social'}));
    expect(sent.map(({query}) => [query.before, query.search, query.tags, query.interacted])).toEqual([
      [undefined, 'tide', '#sea', 'false'],
      [time(8), 'tide', '#sea', 'false'],
      [time(7), 'tide', '#sea', 'false'],
    ]);
    // The repeated post 8 keeps its place but takes the content of the later page, '8 of 8'.
    expect(selSocialPosts(state()).map(({title}) => title)).toEqual(['9 of 9', '8 of 8', '7 of 8']);
    await store.dispatch(fetchSocialPosts());
    expect(feed()).toEqual([4]);
  });

  // Each case starts from the list 7, 6, 5, 4, 3 and names the pages that the renewal receives,
  // its options and the list expected afterwards. A known post on a new page tells where the old
  // list can be joined on. In the second case 6 lies between 7 and 5 but is missing from the page,
  // so it is dropped, while 4 and 3 lie beyond the page and stay.
  it.each<[string, number[][], {search?: string; pinned?: number; renewed?: number}, number[]]>([
    ['what is new comes first, and the rest stays', [[8, 7]], {}, [8, 7, 6, 5, 4, 3]],
    ['what is gone goes', [[7, 5]], {}, [7, 5, 4, 3]],
    ['an old post that was changed leads past no other', [[4, 7]], {renewed: 4}, [4, 7, 6, 5, 3]],
    [
      'a gap is closed',
      [
        [12, 11],
        [10, 9],
        [8, 7],
      ],
      {},
      [12, 11, 10, 9, 8, 7, 6, 5, 4, 3],
    ],
    [
      'a pinned post hides no gap',
      [
        [7, 11],
        [10, 9],
        [8, 6],
      ],
      {pinned: 7},
      [7, 11, 10, 9, 8, 6, 5, 4, 3],
    ],
    [
      'a gap too large starts the list anew',
      [[30, 29], [28, 27], [26, 25], [24, 23], [22]],
      {},
      [30, 29, 28, 27, 26, 25, 24, 23],
    ],
    ['so does another search', [[7, 6]], {search: 'tide'}, [7, 6]],
  ])('first again: %s', async (_case, renewal, {search, pinned, renewed}, expected) => {
    // A pinned post stands at the top whatever its age, so meeting it again does not prove that
    // the pages have reached the old list. With 7 pinned, loading goes on past [7, 11] until 6
    // turns up.
    const post = (id: number) => socialPost(id, {pinorder: id === pinned ? 1 : undefined});
    const pages = [
      [7, 6],
      [5, 4, 3],
    ].map(page => page.map(post));
    // When the prepared pages run out, the answer is an empty page instead of undefined.
    const sent = fakeBackEnd(() => ({resource: pages.shift() ?? []}));
    await store.dispatch(fetchSocialPosts());
    await store.dispatch(fetchMorePosts({type: 'social'}));
    // Added after the first two fetches have used up the old pages. The renewed post 4 gets minute
    // 50, which explains why it leads; 6 and 5 must not be taken for deleted just because 4 came
    // before 7.
    pages.push(
      ...renewal.map(page => page.map(id => (id === renewed ? {...post(id), updatedon: time(50)} : post(id)))),
    );
    // One renewal may send several requests. In the case of the large gap it takes four pages, 30
    // to 23, meets no known post and gives up the old list; [22] is left for the continuation
    // below.
    await store.dispatch(fetchSocialPosts({search}));
    expect(feed()).toEqual(expected);
    await store.dispatch(fetchMorePosts({type: 'social'}));
    // The next page must start at the last post shown, whether the old tail was kept (3) or the
    // list was started anew (23).
    expect(sent.at(-1)?.query.before).toBe(time(expected.at(-1) ?? 0));
  });

  // Three lists of the same type are not mixed: post 3 also belongs to community 6 by its record,
  // yet it shows only in the list of interactions, and the continuation adds 7 to the community's
  // list alone.
  it('stay in the list that they were asked for', async () => {
    const pages = [[9, 8], [3], [7]].map(ids => ids.map(id => communityPost(id)));
    fakeBackEnd(() => ({resource: pages.shift()}));
    await store.dispatch(fetchCommunityPosts({catid: 6}));
    await store.dispatch(fetchCommunityPosts({interacted: true}));
    await store.dispatch(fetchMorePosts({type: 'community', of: 6}));
    const ids = (posts: CommunityPostRecord[]) => posts.map(({communitypostid}) => communitypostid);
    expect(ids(selCommunityPostList(state(), {id: 6}))).toEqual([9, 8, 7]);
    expect(selPostIds(state(), {type: 'community', interacted: true})).toEqual([3]);
  });

  it('of the newest search count, in whatever order the replies come', async () => {
    await fill([socialPost(1)]);
    const replies: Record<string, (reply: object) => void> = {};
    // Keeps the resolver of each request under its search text, so that the test decides the order
    // of the replies. A continuation has no search and is kept as 'more'.
    const sent = fakeBackEnd(({query}) => new Promise(resolve => (replies[query.search ?? 'more'] = resolve)));
    // Five actions, but three requests: the second continuation and the second search for 'ab'
    // repeat what is already under way.
    const asked = [
      fetchMorePosts({type: 'social'}),
      fetchMorePosts({type: 'social'}),
      fetchSocialPosts({search: 'a'}),
      fetchSocialPosts({search: 'ab'}),
      fetchSocialPosts({search: 'ab'}),
    ].map(action => store.dispatch(action as ReturnType<typeof fetchSocialPosts>));
    // Lets the thunks run until their requests are out; before that there are no resolvers to
    // call.
    await new Promise(done => setTimeout(done));
    expect(sent.map(({query}) => query.search)).toEqual([undefined, 'a', 'ab']);
    // The newest search is answered first. The replies to 'a' and to the continuation then come
    // too late and must not replace or extend the feed, which stays [5].
    replies.ab({resource: [socialPost(5)]});
    replies.a({resource: [socialPost(6)]});
    replies.more({resource: [socialPost(7)]});
    await Promise.all(asked);
    expect(feed()).toEqual([5]);
    expect(selPostsLoading(state(), {type: 'social'})).toBe(false);
  });

  it('do not continue a feed that the set-up has started anew', async () => {
    await fill([socialPost(3)]);
    let answer = (_reply: object) => {};
    fakeBackEnd(() => new Promise(resolve => (answer = resolve)));
    const more = store.dispatch(fetchMorePosts({type: 'social'}));
    await new Promise(done => setTimeout(done));
    // The set-up replaces the feed while a page is on its way. That page continued the old feed
    // from 3, so adding its post 2 to [9] would leave an unnoticed gap.
    store.dispatch(updateNetworkingInitInfo({social: [socialPost(9)]}));
    answer({resource: [socialPost(2)]});
    await more;
    expect(feed()).toEqual([9]);
  });

  it('that are refused leave the list and free the way', async () => {
    await fill([socialPost(1)]);
    const refreshes = jest.fn();
    // The subscription is ended again before the checks, so that a failing expectation cannot
    // leave the listener behind for other tests.
    const stopListening = Events.subscribe(EventNames.RefreshAttendees, 'test', refreshes);
    const sent = fakeBackEnd(() => new Refusal(500, {error: {code: 500}}));
    // Two equal fetches at once share one request, and the event is sent once even though that
    // request is refused.
    await Promise.all([store.dispatch(fetchSocialPosts()), store.dispatch(fetchSocialPosts())]);
    stopListening();
    expect(sent).toHaveLength(1);
    expect(refreshes).toHaveBeenCalledTimes(1);
    expect(feed()).toEqual([1]);
    // A loading mark left behind by the refusal would block later fetches of this list.
    expect(selPostsLoading(state(), {type: 'social'})).toBe(false);
  });

  it('are whole again when a search ends, or the app with it, also without a network', async () => {
    await fill([socialPost(5), socialPost(4)]);
    // Both searches find post 4 alone. The second one starts from a list that is itself a search
    // result, and must not take that for the full feed.
    fakeBackEnd(() => ({resource: [socialPost(4)]}));
    await store.dispatch(fetchSocialPosts({search: 't'}));
    await store.dispatch(fetchSocialPosts({search: 'tide'}));
    expect(feed()).toEqual([4]);
    // While the screen shows [4], the state without its search still holds [5, 4]. Post 5 is in no
    // visible list at this point but has to survive, or the feed would come back with a hole.
    expect(withoutUnlisted(networking())).toMatchObject({lists: {social: {ids: [5, 4]}}, social: {5: {}}});
    fakeBackEnd(() => new Refusal(500, {}));
    // The refused request brings nothing, so [5, 4] can come only from what was kept during the
    // search.
    await store.dispatch(fetchSocialPosts());
    expect(feed()).toEqual([5, 4]);
  });

  it('come with the set-up too, but not into a search', async () => {
    await fill([socialPost(4)]);
    store.dispatch(updateNetworkingInitInfo({social: [socialPost(5), socialPost(4)]}));
    expect(feed()).toEqual([5, 4]);
    await store.dispatch(fetchSocialPosts({search: 'tide'}));
    // A set-up that arrives during a search must not put its unfiltered post 6 among the results.
    store.dispatch(updateNetworkingInitInfo({social: [socialPost(6)]}));
    expect(feed()).toEqual([4]);
  });
});

describe('a post is kept once', () => {
  // A post of this type stands in the feed and in the stories at once, which makes it the one to
  // test for copies that drift apart.
  const both = socialPost(1, {type: 'both'});
  const pulse = socialPost(2, {type: 'pulse'});

  it('so that a change shows wherever it stands', async () => {
    await fill([both, socialPost(3)], [[both], [pulse]], [both]);
    store.dispatch(updateSocialPost({...both, title: 'New'}));
    // The feed shows posts 1 and 3, the stories 1 and 2. One update of post 1 has to give the new
    // title in both.
    const shown = [selSocialPosts(state()), selPuslePosts(state()).flat()];
    expect(shown.map(posts => posts.map(({title}) => title))).toEqual([
      ['New', undefined],
      ['New', undefined],
    ]);
  });

  // The last two columns are the feed and the groups of stories after the removal. Removing 1 also
  // removes its group, since no empty group may stay, while removing 4 shortens [2, 4] to [2].
  it.each([
    ['a post of both', 1, [3], [[2, 4]]],
    ['the last of the feed', 3, [1], [[1], [2, 4]]],
    ['one of a group', 4, [1, 3], [[1], [2]]],
    ['an unknown one', 77, [1, 3], [[1], [2, 4]]],
  ])('and is removed everywhere: %s', async (_case, id, inFeed, inGroups) => {
    await fill([both, socialPost(3)], [[both], [pulse, socialPost(4, {type: 'pulse'})]], [both]);
    store.dispatch(removeDeletedContent({type: 'social', for: 'post', id}));
    expect([feed(), groups()]).toEqual([inFeed, inGroups]);
    // The third list, of interactions, held just post 1, so it is empty in that case and unchanged
    // in the others.
    expect(selPostIds(state(), {type: 'social', interacted: true})).toHaveLength(id === 1 ? 0 : 1);
  });

  it('and a reply to an earlier request brings back neither what was deleted nor what was changed', async () => {
    await fill([socialPost(3), socialPost(2), socialPost(1)]);
    const answers: ((reply: object) => void)[] = [];
    fakeBackEnd(() => new Promise(resolve => answers.push(resolve)));
    // A renewal of the feed and a free search are both under way before the changes below. Either
    // reply could carry outdated posts into the shared store.
    const asked = [store.dispatch(fetchSocialPosts()), store.dispatch(findPosts('social', {tags: '#sea'}))];
    await new Promise(done => setTimeout(done));
    const like = {socialfeedlikeid: 8, likedbyid: ME, icon: '-'};
    store.dispatch(setReaction({type: 'social', postid: 2, userid: ME, value: like}));
    store.dispatch(removeDeletedContent({type: 'social', for: 'post', id: 3}));
    // The replies look as if read before the changes: post 3 is still there and post 2 has no
    // like. The new title shows which records were accepted.
    const resource = [3, 2, 1].map(id => socialPost(id, {title: 'Later', socialfeedlikes_by_socialfeedid: []}));
    answers.forEach(answer => answer({resource}));
    await Promise.all(asked);
    // Post 3 stays away and post 2 keeps its like, while the untouched post 1 takes the later
    // title. The match also fails on a surplus post, so it proves that 3 is gone.
    expect(selSocialPosts(state())).toMatchObject([
      {socialfeedid: 2, socialfeedlikes_by_socialfeedid: [like]},
      {socialfeedid: 1, title: 'Later'},
    ]);
    // The same rows now answer a request sent after the changes, so they count in full and even
    // post 3 returns. The protection must not outlast the requests that it is meant for.
    fakeBackEnd(() => ({resource}));
    await store.dispatch(fetchSocialPosts());
    expect(selSocialPosts(state()).map(({title}) => title)).toEqual(['Later', 'Later', 'Later']);
  });
});

describe('comments', () => {
  // The replies 3 and 4 come last here but belong to comment 1, so the stored order becomes 1, 3,
  // 4, 2.
  const threads = [comment(1), comment(2), comment(3, 1), comment(4, 1)];

  // A reply goes behind the last reply to the same comment, so 9 under 1 lands after 4 and before
  // 2. A reply whose comment is unknown is dropped, and a known id is not added twice.
  it.each([
    ['a comment', comment(9), [1, 3, 4, 2, 9]],
    ['a reply below the others', comment(9, 1), [1, 3, 4, 9, 2]],
    ['a first reply', comment(9, 2), [1, 3, 4, 2, 9]],
    ['a reply to an unknown comment', comment(9, 77), [1, 3, 4, 2]],
    ['one that is there already', comment(4, 1), [1, 3, 4, 2]],
  ])('take in %s', async (_case, added, expected) => {
    await fill([socialPost(1, {socialfeedcomments_by_socialfeedid: threads})]);
    store.dispatch(addCommentToNetworkingPost({type: 'social', id: 1, comment: added}));
    // Post 44 does not exist; the action must pass without an error and without touching post 1.
    store.dispatch(addCommentToNetworkingPost({type: 'social', id: 44, comment: added}));
    expect(commentsOf(1)).toEqual(expected);
  });

  it('of a session are one list, and change and go with their replies', () => {
    const rows = [{commentid: 1}, {commentid: 2}, {commentid: 3, parentid: 1}].map(row => ({
      ...row,
      createdon: time(0),
    }));
    store.dispatch(updateScheduleCommentList({id: 8, comments: rows}));
    // The change is merged into the row: the text is added and createdon stays.
    store.dispatch(
      updateCommentToNetworkingPost({type: 'session', postid: 8, commentid: 2, comment: {comment: 'New'}}),
    );
    // Removing comment 1 takes its reply 3 along, which leaves comment 2 as the only row.
    store.dispatch(removeDeletedContent({type: 'session', for: 'comment', id: 1, postid: 8}));
    expect(selScheduleCommentList(state(), {id: 8})).toEqual([{commentid: 2, createdon: time(0), comment: 'New'}]);
  });

  it.each([
    ['asked for before', 0, [1, 3, 2, 9]],
    ['asked for afterwards', 1, [1, 3, 2]],
  ])('written before those of a session came join the others: %s', (_case, later, expected) => {
    const row = (commentid: number, parentid?: number) => ({commentid, parentid, createdon: time(0)});
    const ids = () => selScheduleCommentList(state(), {id: 8}).map(({commentid}) => commentid);
    // Taken before the comment is written. With 0 added the list counts as asked for earlier, so
    // the missing 9 is merely not known to it yet and is kept; with 1 added it counts as asked for
    // afterwards, and the missing 9 is gone.
    const asOf = networking().changes.count + later;
    store.dispatch(addCommentToNetworkingPost({type: 'session', id: 8, comment: row(9)}));
    expect(ids()).toEqual([9]);
    const comments = [row(1), row(2), row(3, 1)];
    store.dispatch(updateScheduleCommentList({id: 8, comments, asOf}));
    expect(ids()).toEqual(expected);
  });

  it('move the count of a community post', () => {
    const list = 'communitypostcomment_by_communitypostidfk';
    const row = (communitypostcommentid: number, parentid?: number) => ({
      communitypostcommentid,
      parentid,
      createdon: '',
    });
    const post = () => selCommunityPostWithId(6, 1)(state());
    // The total follows the thread: 1 at first, 2 with the reply, and 0 after comment 5 is
    // removed, because its reply 6 goes with it and both must be subtracted.
    store.dispatch(updateCommunityPost(communityPost(1, {totalcomment: 1, [list]: [row(5)]})));
    store.dispatch(addCommentToNetworkingPost({type: 'community', id: 1, comment: row(6, 5)}));
    expect(post()?.totalcomment).toBe(2);
    store.dispatch(removeDeletedContent({type: 'community', for: 'comment', id: 5, postid: 1}));
    expect(post()).toMatchObject({totalcomment: 0, [list]: []});
  });
});

describe('one user’s reaction', () => {
  const likes = 'communitypostlike_by_communitypostidfk';
  const like = (likedby: number, icon = '-') => ({communitypostlikeid: likedby, likedby, icon});

  // The total starts at 3 though only one like is in the list, so it has to be moved by the
  // difference and not counted from the rows. A new like makes it 4; another icon from user 5
  // replaces that user's like and leaves 3.
  it.each([
    ['a like', like(ME), 4, [like(5), like(ME)]],
    ['another icon', like(5, '👏'), 3, [like(5, '👏')]],
  ])('is set and taken back: %s', (_case, value, totallike, expected) => {
    const before = communityPost(1, {totallike: 3, [likes]: [like(5)]});
    store.dispatch(updateCommunityPost(before));
    const target = {type: 'community', postid: 1, userid: value.likedby} as const;
    store.dispatch(setReaction({...target, value}));
    expect(selCommunityPostWithId(6, 1)(state())).toMatchObject({totallike, [likes]: expected});
    // Taking back means no value for the user's own new like, and the former like for user 5. In
    // both cases the post must equal the one before, total included.
    store.dispatch(setReaction({...target, value: value.likedby === ME ? undefined : like(5)}));
    expect(selCommunityPostWithId(6, 1)(state())).toEqual(before);
  });

  it('reaches comments and votes, and nothing that is gone', async () => {
    await fill([socialPost(1, {socialfeedcomments_by_socialfeedid: [comment(4)]})]);
    const value = {commentlikesid: 1, likedbyid: ME, icon: '-'};
    const vote = {appuserid: ME, choice: 'Yes'};
    store.dispatch(setReaction({type: 'social', postid: 1, commentid: 4, userid: ME, value}));
    // Comment 5 does not exist. The like must be dropped and not fall through to the post itself,
    // which the last expectation of this test checks.
    store.dispatch(setReaction({type: 'social', postid: 1, commentid: 5, userid: ME, value}));
    store.dispatch(setPollVote({postid: 1, userid: ME, value: vote}));
    store.dispatch(setReaction({type: 'social', postid: 99, userid: ME, value}));
    const [post] = selSocialPosts(state());
    expect(post).toMatchObject({
      socialfeedcomments_by_socialfeedid: [{commentlikes_by_socialfeed_commentid: [value]}],
      socialfeedpollresult_by_socialfeedidfk: [vote],
    });
    expect(post).not.toHaveProperty('socialfeedlikes_by_socialfeedid');
  });
});

describe('communities', () => {
  const community = (communitycategoryid: number, more = {}) => ({
    communitycategoryid,
    postcount: 4,
    commentcount: 10,
    ...more,
  });

  it('count what the user has not seen where they belong', async () => {
    // With the counts 4 and 10 for each community, a group is measured by its comments and the
    // other kind by its posts. Community 3 is neither joined nor followed and so adds nothing to
    // the unread sum.
    const rows = [
      community(1, {ismember: true, type: 'group'}),
      community(2, {followid: 9, type: 'post'}),
      community(3, {type: 'post', isprivate: true}),
      community(4, {ismember: true, type: 'group', isprivate: true}),
    ];
    fakeBackEnd(() => ({resource: rows}));
    await store.dispatch(fetchCommunities(2));
    // The community named in the fetch counts as read up to its present 4 posts.
    expect(networking().communityReadCounts).toEqual({2: 4});
    store.dispatch(setCommunityReadCounts({id: 4, value: 12}));
    // Community 1 adds 10 - 0, community 2 adds 4 - 4, and community 4 adds 0: its 10 - 12 is cut
    // off at zero and must not lower the sum.
    expect(selUnreadCommunityCount(state())).toBe(10);
    // Community 3 is private and not joined. Community 5 is not loaded, so the answer is
    // undefined, which callers can tell apart from a refusal.
    expect([1, 2, 3, 4, 5].map(id => selCanEnterCommunity(state(), {id}))).toEqual([
      true,
      true,
      false,
      true,
      undefined,
    ]);
    store.dispatch(updateCurrentUserInfo({isadmin: true}));
    expect(selCanEnterCommunity(state(), {id: 3})).toBe(true);
  });

  it('and their posts are followed and left', async () => {
    store.dispatch(updateNetworkingInitInfo({communities: [community(6)] as never}));
    store.dispatch(updateCommunityPost(communityPost(1)));
    // The fake returns the same followid for each request, so the community and the post both end
    // up with 31.
    const sent = fakeBackEnd(() => ({resource: [{followid: 31}]}));
    await store.dispatch(followCommunity({categoryid: 6}));
    await store.dispatch(followCommunity({categoryid: 6, postid: 1}));
    expect(networking()).toMatchObject({communities: [{followid: 31}], community: {1: {followid: 31}}});
    // Passing a followid turns the same thunk into leaving: it deletes that row and clears the id
    // on the community.
    await store.dispatch(followCommunity({categoryid: 6, followid: 31}));
    expect(networking().communities[0].followid).toBeUndefined();
    const follow = {useridfk: ME, communitycategoryid: 6};
    // A deletion names its rows in ids, a creation sends them in resource, so one expression reads
    // both.
    expect(sent.map(({method, body}) => [method, body.ids ?? body.resource])).toEqual([
      ['POST', [{eventid: 0, ...follow, type: 'community'}]],
      ['POST', [{eventid: 0, ...follow, communitypostid: 1, type: 'post'}]],
      ['DELETE', [31]],
    ]);
  });
});

it('keeps or empties what a failed fetch was for', async () => {
  // Filled in while the user is signed in, to see afterwards which parts survive.
  const cached = {communities: [{}], chatthreads: [{}], reported_contents: [{type: 'social_post', typeid: 1}]};
  store.dispatch(updateNetworkingInitInfo(cached as never));
  fakeBackEnd(() => ({resource: [{qaid: 1}]}));
  await store.dispatch(fetchLiveQnA({sessionid: 8, onlypublished: true}));
  store.dispatch(logout());
  // This error comes inside an ordinary reply, unlike the Refusal used above.
  const sent = fakeBackEnd(() => ({error: {code: 500}}));
  await store.dispatch(fetchCommunities());
  await store.dispatch(fetchChatThreads({showHud: false}));
  await store.dispatch(fetchReportedContents());
  // Without a user, the first three fetches must not reach the back end at all.
  expect(sent).toEqual([]);
  // Questions and photos are requested even after the logout. The error must not empty the list of
  // questions that was received before.
  await store.dispatch(fetchLiveQnA({sessionid: 8, onlypublished: true}));
  await store.dispatch(fetchGallery({apptabid: 3}));
  expect(sent[0].query.filter).toBe('((eventid=0)AND(sessionid=8)AND(ispublished=1))');
  expect(sent[1].query).not.toHaveProperty('related');
  // The communities end up empty, while the chat threads, the questions and the reports stay as
  // they were.
  expect(networking()).toMatchObject({communities: [], chatthreads: [{}], lists: {'liveqna/8': {ids: [1]}}});
  expect(selLiveQnaPostWithId(8, 1)(state())).toEqual({qaid: 1});
  expect(networking().reported.social_post).toHaveLength(1);
});

it('replaces the reported kinds that an answer names', async () => {
  const row = (type: string, typeid: number) => ({idreported: typeid, type, typeid}) as never;
  store.dispatch(addToReportedContents([row('social_comment', 4), row('gallery_post', 5)]));
  // The answer names gallery posts alone. That kind is replaced, so 5 is no longer reported and 6
  // is, while the social comment 4 stays reported.
  fakeBackEnd(() => ({resource: [row('gallery_post', 6)]}));
  await store.dispatch(fetchReportedContents());
  const isReported = (type: string, id: number, parentid?: number) =>
    selIsReported(state(), {type, id, parentid} as never);
  expect([isReported('gallery_post', 5), isReported('gallery_post', 6)]).toEqual([false, true]);
  // Comment 9 is not reported itself but counts as such when it answers the reported 4. The same
  // id without a parent does not, nor does an id of a kind that has no reports.
  expect([isReported('social_comment', 9, 4), isReported('social_comment', 9), isReported('x', 4)]).toEqual([
    true,
    false,
    false,
  ]);
});

it('shows the winners of a photo contest first, without what was reported', () => {
  const photo = (id: number) => ({id, appuserid: 1, imagepath: '', createon: ''});
  store.dispatch(updateNetworkingInitInfo({gallery: {21: [photo(7), photo(9), photo(12), photo(13)]}}));
  store.dispatch(addToReportedContents([{idreported: 1, type: 'gallery_post', typeid: 13}]));
  // As long as no contest has a result, the photos keep their stored order and have no rank.
  expect(selGalleryPosts(state(), {apptabid: 21})).toEqual([photo(7), photo(9), photo(12)]);
  const contest = {id: 1, challengetype: 'gallerycontest', challengename: '', apptabid: 21, result: '13,12,7'} as const;
  store.dispatch(updateOtherInitInfo({gamification: [contest]}));
  // The reported winner 13 is hidden, but its place is not passed on: 12 keeps rank 2 and 7 keeps
  // rank 3. The photo without a prize follows unranked.
  expect(selGalleryPosts(state(), {apptabid: 21})).toEqual([{...photo(12), rank: 2}, {...photo(7), rank: 3}, photo(9)]);
});

it('puts unwatched stories first and keeps an open one while it does not change', async () => {
  const story = (id: number) => socialPost(id, {type: 'pulse'});
  await fill([], [[story(1)], [story(2), story(3)], [story(4)], [story(5)]]);
  // Names each group by the first post that it shows, so a group's name changes when that post is
  // hidden.
  const order = () => selPuslePosts(state()).map(([{socialfeedid}]) => socialfeedid);
  expect(order()).toEqual([1, 2, 4, 5]);
  store.dispatch(addToSeenPulse([1, 2, 4]));
  // Group [2, 3] still counts as unwatched because 3 has not been seen. It stays in front with 5,
  // and the watched groups follow in their former order.
  expect(order()).toEqual([2, 5, 1, 4]);
  store.dispatch(addToReportedContents([2, 5].map(typeid => ({idreported: typeid, type: 'social_post', typeid}))));
  // With 2 reported its group now begins at 3, and the group of 5 has nothing left to show and
  // disappears.
  expect(order()).toEqual([3, 1, 4]);

  const open = selPuslePostWithId(state(), {id: 3});
  expect(open).toEqual([[story(3)]]);
  // The fake from fill answers with the same stories again. The check with toBe demands the very
  // same object, since a new but equal one would make an open story render anew.
  await store.dispatch(fetchPulse());
  expect(selPuslePostWithId(state(), {id: 3})).toBe(open);
  store.dispatch(removeDeletedContent({type: 'social', for: 'post', id: 3}));
  expect(selPuslePostWithId(state(), {id: 3})).toBeUndefined();
});

it('counts a story that the user reported as watched', async () => {
  const story = (id: number) => socialPost(id, {type: 'pulse'});
  await fill([], [[story(1), story(2)], [story(3)]]);
  store.dispatch(addToSeenPulse([1]));
  store.dispatch(addToReportedContents([{idreported: 2, type: 'social_post', typeid: 2}]));
  // Post 1 is seen and post 2 reported, so nothing is left to watch in their group. It moves
  // behind [3] and shows 1 alone.
  expect(selPuslePosts(state()).map(group => group.map(({socialfeedid}) => socialfeedid))).toEqual([[3], [1]]);
});

it('tells open conversations, own requests and those of others apart', () => {
  const thread = (chatthreadid: number, newrequesterstatus: string, newrequesterid: number, unreadcount?: number) =>
    ({chatthreadid, newrequesterstatus, newrequesterid, unreadcount}) as never;
  // One thread for each situation: an open conversation with two unread messages, the user's own
  // request, a request from user 5, and a denied one, which must appear in none of the lists.
  const chatthreads = [
    thread(1, 'accepted', 5, 2),
    thread(2, 'requested', ME),
    thread(3, 'requested', 5),
    thread(4, 'denied', 5),
  ];
  store.dispatch(updateNetworkingInitInfo({chatthreads}));
  const ids = (threads: {chatthreadid: number}[]) => threads.map(({chatthreadid}) => chatthreadid);
  expect(ids(selChatThreads(state(), {type: 'accepted'}))).toEqual([1]);
  // The filter 'both' adds the user's own waiting request 2, but not 3, which waits for the user's
  // answer and belongs to the requests.
  expect(ids(selChatThreads(state(), {type: 'both'}))).toEqual([1, 2]);
  expect(ids(selChatRequests(state()))).toEqual([3]);
  // Thread 2 passes the filter as well but has no unread count, so it is left out.
  expect(ids(selUnreadChats(state(), {type: 'both'}))).toEqual([1]);
});
