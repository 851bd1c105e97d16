/*
 * Decides how a completed challenge is celebrated. The store's record of it is looked up first: if
 * that asks for a popup, the card opens; otherwise a reward of points shows the pill, and any
 * other reward shows nothing. The card's leaderboard button leads to the gamification tab.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CompletedChallengeRecord} from '@/core/records/contentRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {setSelectedMenu} from '@/state/appTemp/appTempSlice';
import {store} from '@/state/store';
import {GamificationChallengeComplete} from './GamificationChallengeComplete';
import {GamificationPointsPopup} from './GamificationPointsPopup';

function openLeaderboard(isAsked: boolean): void {
  const tab = store.getState().appEvent.appTabs.find(({taborder, type}) => taborder < 99 && type === 'gamification');
  // Without such a tab there is nowhere to go, so the request ends here.
  if (!isAsked || !tab) return;
  const {tabid, type, name} = tab;
  const params = {title: name, navId: `${tabid}`};
  NavigationUtil.navigate('Home', {screen: 'Gamification', params}, {pop: true});
  store.dispatch(setSelectedMenu({tabid, type}));
}

/** Shows the card of a completed challenge, or the points that it brought. */
export function celebrateChallenge({reported, entry}: CompletedChallengeRecord): void {
  const completed = store.getState().appOther.gamification.find(({id}) => id === entry.challengeid);
  if (completed?.showpopup) {
    // Undefined lets the card fall back to the challenge's own points.
    const points = completed.challengetype === 'trivia' ? entry.points : undefined;
    ScreenOverlayManager.showCustomComponent(
      GamificationChallengeComplete,
      {challenge: completed, points, onClose: openLeaderboard},
      true,
      {justifyContent: 'center', label: LanguageText.dynamic.kCongratulations},
    );
  } else if (reported.rewardtype === 'point') {
    const points = reported.challengetype === 'trivia' ? entry.points : undefined;
    // A challenge that the store doesn't hold is still celebrated, from the reported record.
    GamificationPointsPopup.showGamification(completed ?? reported, points);
  }
}
