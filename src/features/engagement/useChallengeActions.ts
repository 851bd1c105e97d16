/*
 * Decides what a tap on a challenge or its reward leads to. The start is checked first, then
 * `isrecurring`; after that trivia loads its form and opens the survey screen, while other types
 * go to `openChallenge`.
 */
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type GamificationChallengeRecord} from '@/core/records/contentRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {hasYetToStart} from '@/state/appOther/assignment';
import {showNoAnswer} from '@/state/operations/showError';
import {fetchTriviaForm} from '@/state/operations/surveyOperations';
import {useSelectedScreen} from '@/ui/navigation/useSelectedScreen';
import {openChallenge} from './openChallenge';

/** What the buttons of a challenge do. */
export function useChallengeActions() {
  const {navigateToMenuItem} = useSelectedScreen();

  const openTrivia = async ({relatedid, challengedesc}: GamificationChallengeRecord) => {
    // Without a `relatedid` there is no form to ask for and the tap ends quietly, whereas a form
    // that was asked for and did not come is reported.
    if (!relatedid) return undefined;
    const form = await fetchTriviaForm(relatedid);
    if (!form) return showNoAnswer();
    // The description comes after the spread, so the challenge's text replaces the form's.
    return NavigationUtil.navigate('SurveyDetails', {survey: {...form, description: challengedesc}, type: 'trivia'});
  };
  return {
    open: (challenge: GamificationChallengeRecord) => {
      const {challengetype, isrecurring} = challenge;
      if (hasYetToStart(challenge)) {
        return SKToastMsg.showToast({title: LanguageText.dynamic.kChallengeNotStarted});
      }
      // Comes after the start check: a recurring challenge that has yet to start still gives the
      // toast.
      if (isrecurring) return undefined;
      if (challengetype === 'trivia') return void openTrivia(challenge);
      return openChallenge(challenge, navigateToMenuItem);
    },
    viewReward: (award: string | undefined) => {
      const source = Common.isHavingContent(award) ? NetworkAPI.getFilePath(award) : undefined;
      if (!source) return;
      const params = {title: LanguageText.dynamic.kViewReward, source};
      NavigationUtil.navigate('Common', {screen: 'Weblink', params});
    },
  };
}
