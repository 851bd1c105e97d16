/*
 * Chooses between a session's quizzes and its surveys by one event setting, tells whether there is
 * anything to take, and opens the matching list.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selGamificationListingChallenges, selSurveyBySession} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';

/** The surveys of a session, or its quizzes where the event asks those. */
export function useSessionSurvey(sessionid: number) {
  // The same flag steers hasSurvey and takeSurvey, so the two agree. Where it is on, a session
  // with surveys but no quizzes counts as having nothing to take.
  const hasQuizzes = useAppSelector(state => Boolean(selEventSettings(state)?.custom_settings.session_quizzes));
  const quizzes = useAppSelector(state => selGamificationListingChallenges(state, {sessionid}));
  const surveys = useAppSelector(state => selSurveyBySession(state, {id: sessionid}));

  const takeSurvey = () => {
    // Read at the press and not during render, so a sign-in since the last render counts.
    if (!NetworkAPI.userAccess.userId) return Events.trigger(EventNames.OpenSignIn);
    if (hasQuizzes) return NavigationUtil.navigate('GamificationList', {challengeids: quizzes.map(({id}) => id)});
    // Quizzes travel as an array, surveys as one text: forms 4 and 9 are passed as '4,9'.
    return NavigationUtil.navigate('SurveyList', {surveyids: surveys.map(({formid}) => formid).join(',')});
  };
  return {
    hasSurvey: hasQuizzes ? quizzes.length > 0 : surveys.length > 0,
    takeSurvey,
  };
}
