/*
 * Checks how a reaction is worked out and how it is sent. nextReaction is tried alone; react is
 * run against a faked back end, once refused and once accepted, on a photo and on a comment. The
 * store is shared, so its state is prepared before each case.
 */
import {selOwnLike, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {updatePosts} from '@/state/appNetworking/appNetworkingSlice';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {nextReaction, react} from './react';

const ME = 2;
const refusal = new Refusal(500, {error: {code: 500}});
const photo = {type: 'gallery', postid: 1} as const;
const comment = {type: 'gallery', postid: 1, commentid: 4} as const;
const held = (target: typeof photo | typeof comment) => selOwnLike(store.getState(), target)?.icon;

/** A photo and a comment below it, both with the user's reaction, if there is one. */
function show(icon?: string) {
  // The two kinds of like name their id and user differently: likeid and likedby, against
  // commentlikesid and likedbyid.
  const like = {likeid: 7, likedby: ME, icon};
  const commentLike = {commentlikesid: 8, likedbyid: ME, icon};
  // Somebody else's like is always on the photo, so a lookup that ignored the user would show up.
  const others = {likeid: 6, likedby: 5, icon: '👏'};
  const row = {
    id: 1,
    gallerylikes_by_galleryid: icon ? [others, like] : [others],
    comments_by_galleryid: [{commentid: 4, commentlikes_by_common_commentid: icon ? [commentLike] : []}],
  };
  store.dispatch(updatePosts({type: 'gallery', rows: [row]}));
}

beforeEach(() => {
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  // The id must be that of the likes above, or they would not count as the user's own.
  store.dispatch(updateCurrentUserInfo({appuserid: ME, username: 'Ana', session_token: 't'}));
});

// Choosing the held reaction again takes it away, and so does ‘-’ while an emoji is held. With
// nothing held, ‘-’ is a reaction like the others.
it.each([
  [undefined, '-', '-'],
  [undefined, '🔥', '🔥'],
  ['-', '-', undefined],
  ['-', '🔥', '🔥'],
  ['🔥', '🔥', undefined],
  ['🔥', '-', undefined],
  ['🔥', '👏', '👏'],
])('with %s held, %s gives %s', (before, chosen, after) => expect(nextReaction(before, chosen)).toBe(after));

// The ids 7 and 8 are those that show gives to the user's likes.
describe.each([
  ['a photo', photo, 'gallerylikes', 7],
  ['a comment', comment, 'commentlikes', 8],
] as const)('on %s', (_what, target, table, likeid) => {
  it.each([
    ['a new one', undefined, '👏', 'POST'],
    ['another one', '-', '👏', 'PATCH'],
    ['none any more', '👏', '-', 'DELETE'],
  ])('%s shows at once, is sent once, and goes back when it is refused', async (_case, before, icon, method) => {
    show(before);
    const after = nextReaction(before, icon);
    // Kept from before the reaction, to compare the whole post after the refusal.
    const former = selPost(store.getState(), {type: 'gallery', id: 1});
    const sent = fakeBackEnd(() => refusal);
    const refused = react(target, icon);
    // Nothing has been awaited yet, so this proves that the change shows before the answer.
    expect(held(target)).toBe(after);
    // The second reaction comes while the first is under way and must send nothing: one request is
    // expected for both calls.
    await Promise.all([refused, react(target, '🎉')]);
    expect(sent.map(request => `${request.method} ${request.path}`)).toEqual([
      expect.stringMatching(`${method} morvella/_table/${table}`),
    ]);
    expect(selPost(store.getState(), {type: 'gallery', id: 1})).toEqual(former);

    // The refusal has restored the start, so the same reaction can be tried again. The row carries
    // both names of the id and thus serves either table.
    fakeBackEnd(() => ({resource: [{likeid, commentlikesid: likeid, likedbyid: ME, icon}]}));
    await react(target, icon);
    expect(held(target)).toBe(after);
  });
});
