/*
 * Runs `logGamification` against the real store and a fake back end. `enter` puts an event, its
 * challenges and a user into the store, and `log` waits until the report is over. The first table
 * counts the requests sent; the second follows a reply into the stored log and the
 * `ChallengeCompleted` event.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type GamificationChallengeRecord, type LoggedChallengeType} from '@/core/records/contentRecords';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {updateUserInitInfo} from '@/state/appUser/appUserSlice';
import {logGamification} from '@/state/gamification/logGamification';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';

const challenge = (more: Partial<GamificationChallengeRecord> = {}) =>
  ({
    id: 1,
    challengetype: 'news',
    challengename: 'Read',
    rewardtype: 'point',
    points: 5,
    ...more,
  }) as GamificationChallengeRecord;

/**
 * Carries no `sessioncounter`, so the entry is expected with 0.
 */
const completed = (more = {}) => ({resource: {iscompleted: true, challengeid: '1', points: '7', ...more}});

/**
 * Without `sessioncounter` the log is empty, as before a first completion. The tab is there
 * because nothing is reported unless the event has the gamification feature.
 */
function enter(gamification: GamificationChallengeRecord[], sessioncounter?: number, isSignedIn = true) {
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateEventInitInfo({tabs: [{tabid: 40, name: 'Game', type: 'gamification', taborder: 3}]}));
  store.dispatch(updateOtherInitInfo({gamification}));
  const gamification_log = sessioncounter === undefined ? [] : [{challengeid: 1, sessioncounter, points: 0}];
  const user_info = {appuserid: 2, username: 'Ana', session_token: isSignedIn ? 't' : undefined};
  store.dispatch(updateUserInitInfo({gamification_log, user_info}));
}

/**
 * `done` is called also when nothing is sent, so the promise settles in the signed-out case too.
 */
const log = (type: LoggedChallengeType, relatedid?: number, apptabid?: number) =>
  new Promise<void>(done => logGamification(type, relatedid, undefined, apptabid, done));

// The counter must be below the limit: 2 of "3" is reported, 3 of 3 is not. A missing or
// unreadable rule means a limit of 1, so a counter of 1 ends it. Every case reports from tab 12,
// which a challenge bound to tab 15 ignores.
it.each([
  ['signed out', [challenge()], undefined, false, 0],
  ['the first time', [challenge()], undefined, true, 1],
  ['once it is complete', [challenge()], 1, true, 0],
  ['below its limit', [challenge({trigger_rule: '{"criteria":"3"}'})], 2, true, 1],
  ['at its limit', [challenge({trigger_rule: '{"criteria":3}'})], 3, true, 0],
  ['with a rule that cannot be read', [challenge({trigger_rule: '{'})], 1, true, 0],
  ['when it recurs', [challenge({isrecurring: 1})], 9, true, 1],
  ['from another tab', [challenge({apptabid: 15})], undefined, true, 0],
  ['from its tab', [challenge({apptabid: 12})], undefined, true, 1],
])('reports an interaction or not: %s', async (_case, challenges, counter, isSignedIn, expected) => {
  enter(challenges, counter, isSignedIn);
  const sent = fakeBackEnd();
  await log('news', undefined, 12);
  expect(sent).toHaveLength(expected);
});

describe('a report', () => {
  const celebrated = jest.fn();
  const held = challenge();

  beforeAll(() => Events.subscribe(EventNames.ChallengeCompleted, 'test', celebrated));
  beforeEach(() => jest.clearAllMocks());

  it.each([
    ['completes a challenge', completed(), [{challengeid: 1, sessioncounter: 0, points: 7}]],
    ['completes nothing', {resource: {iscompleted: false}}, []],
    ['is refused', new Refusal(500, {error: {code: 500}}), []],
  ])('%s', async (_case, reply, entries) => {
    // The trivia challenge comes first, so the search has to pass over it to reach `held`.
    enter([challenge({id: 9, challengetype: 'trivia'}), held]);
    const sent = fakeBackEnd(() => reply);
    await log('news');
    expect(sent).toMatchObject([{path: 'gamification_script/challenge_status', body: {userid: 2}}]);
    expect(store.getState().appUser.gamificationLogs).toEqual(entries);
    // One call for each stored entry, hence none when the reply completes nothing or is refused.
    expect(celebrated.mock.calls).toEqual(entries.map(entry => [{reported: held, entry}]));
  });
});
