/*
 * Tests `vote` against the real store and a faked back end, which answers from a function and
 * records what was sent. A vote shows in the store before any answer, so the tests first act, then
 * wait with `until` for the store or the toast to settle, and only then compare. They cover an
 * accepted and a refused vote, a lost answer, a deleted post and a poll that is over.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selSocialPostWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {updateSocialPost} from '@/state/appNetworking/appNetworkingSlice';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {vote} from './vote';

const ME = 2;
/**
 * The vote as the back end returns it. Its `pollresultid` sets it apart from the one shown ahead
 * of the answer, which has none.
 */
const created = {pollresultid: 7, appuserid: ME, choice: 'Yes'};
const votes = () => selSocialPostWithId(1)(store.getState())?.socialfeedpollresult_by_socialfeedidfk;

function showPoll(validtill?: string) {
  const poll = {socialfeedid: 1, type: 'social', postedbyid: 5, option1: 'Yes', option2: 'No', validtill} as const;
  store.dispatch(updateSocialPost({...poll, createdon: '', updatedon: ''}));
}

beforeEach(() => {
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  const user = {appuserid: ME, username: 'Ana', session_token: 't', isnetworking: true};
  store.dispatch(updateCurrentUserInfo(user));
});

/**
 * Gives way to timers and pending promises between checks. It has no limit of its own, so a
 * condition that never comes true runs into the test's timeout.
 */
const until = async (isSo: () => boolean) => {
  while (!isSo()) await new Promise(done => setTimeout(done));
};

it.each([
  ['is taken over', {resource: [created]}, [created]],
  ['is taken back when it is refused', new Refusal(500, {error: {code: 500}}), []],
])('a vote shows at once, goes out once and %s', async (_case, reply, expected) => {
  showPoll();
  const sent = fakeBackEnd(() => reply);
  vote(1, 'Yes');
  // Comes while the first vote is still under way, and must neither replace 'Yes' nor cause a
  // second request.
  vote(1, 'No');
  expect(votes()).toEqual([{appuserid: ME, choice: 'Yes'}]);
  // Holds once no vote lacks an id: after the answer replaced it, or after the refusal left the
  // list empty.
  await until(() => !votes()?.some(({pollresultid}) => !pollresultid));
  expect(sent.filter(({path}) => path.endsWith('socialfeedpollresult'))).toHaveLength(1);
  expect(votes()).toEqual(expected);
});

it('shows a vote that was counted though its answer got lost', async () => {
  showPoll();
  const poll = {...selSocialPostWithId(1)(store.getState()), socialfeedpollresult_by_socialfeedidfk: [created]};
  // Voting fails, but the search that follows finds the post with the vote in it.
  fakeBackEnd(({method}) => (method === 'POST' ? new Refusal(500, {error: {code: 500}}) : {resource: [poll]}));
  vote(1, 'Yes');
  await until(() => !!votes()?.[0]?.pollresultid);
  expect(votes()).toEqual([created]);
});

it('says that the post of a poll was deleted, and shows it no longer', async () => {
  const showToast = jest.spyOn(SKToastMsg, 'showToast');
  showPoll();
  // Here the search succeeds with no posts, which is what tells a deleted post from a refused
  // vote.
  fakeBackEnd(({method}) => (method === 'POST' ? new Refusal(400, {error: {code: 400}}) : {resource: []}));
  vote(1, 'Yes');
  await until(() => showToast.mock.calls.length > 0);
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({title: LanguageText.dynamic.kPostDeletedByAdminMsg}));
  expect(selSocialPostWithId(1)(store.getState())).toBeUndefined();
});

it('says that a poll is over', () => {
  const showToast = jest.spyOn(SKToastMsg, 'showToast');
  showPoll('2020-01-01 08:00:00');
  const sent = fakeBackEnd();
  vote(1, 'Yes');
  // No wait is needed: the end of the poll is checked before anything asynchronous starts.
  expect([sent.length, votes()]).toEqual([0, undefined]);
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({type: 'warning'}));
});
