/*
 * Checks which celebration a completed challenge gets: the pill, the card or none. Each case puts
 * a challenge into the real store, celebrates it and compares the calls that two spies recorded.
 */
import {type GamificationChallengeRecord} from '@/core/records/contentRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {store} from '@/state/store';
import {celebrateChallenge} from './celebrateChallenge';
import {GamificationPointsPopup} from './GamificationPointsPopup';

const challenge = (more: Partial<GamificationChallengeRecord> = {}) =>
  ({id: 1, challengetype: 'news', rewardtype: 'point', points: 5, ...more}) as GamificationChallengeRecord;
/**
 * The entry below brings 7 points and the challenge has 5, so the rows show which of them is
 * passed on.
 */
const trivia = {challengetype: 'trivia', relatedid: 30} as const;

// The last two columns are the arguments of each call for the pill, and the points given to each
// card.
it.each([
  ['points', challenge(), [[challenge(), undefined]], []],
  ['the points of a trivia', challenge(trivia), [[challenge(trivia), 7]], []],
  ['the card of a challenge', challenge({showpopup: 1}), [], [undefined]],
  ['the card of a trivia', challenge({...trivia, showpopup: 1}), [], [7]],
  ['nothing for a rank', challenge({rewardtype: 'rank'}), [], []],
])('shows %s', (_case, held, pills, cards) => {
  const showPoints = jest.spyOn(GamificationPointsPopup, 'showGamification');
  const showCard = jest.spyOn(ScreenOverlayManager, 'showCustomComponent');
  // The spies outlive a case, so calls from earlier rows have to be dropped.
  jest.clearAllMocks();
  store.dispatch(updateOtherInitInfo({gamification: [held]}));
  celebrateChallenge({reported: held, entry: {challengeid: 1, sessioncounter: 0, points: 7}});
  expect(showPoints.mock.calls).toEqual(pills);
  expect(showCard.mock.calls.map(([, props]) => (props as {points?: number}).points)).toEqual(cards);
});
