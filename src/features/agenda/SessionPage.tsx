/*
 * Puts a session's page together around a comment thread. Cover, info, speakers, tags,
 * description, videos and files form the thread's header, and the footer for polls and questions
 * goes below its input box. The hooks each gather one part: details with check-in, map and
 * unanswered polls, then the survey, and the questions. The details are read in three places, by
 * the screen header, the info block and the footer.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {CommentThread} from '@/features/social/components/CommentThread';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selScheduleCommentList} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {SessionDescription} from './components/SessionDescription';
import {SessionDiscussions} from './components/SessionDiscussions';
import {SessionFiles} from './components/SessionFiles';
import {SessionFooter} from './components/SessionFooter';
import {SessionInfoHeader} from './components/SessionInfoHeader';
import {SessionSpeakerList} from './components/SessionSpeakerList';
import {SessionTagView} from './components/SessionTagView';
import {SessionVideos} from './components/SessionVideos';
import {saveSessionToCalendar} from './saveSessionToCalendar';
import {useScheduleDetails} from './useScheduleDetails';
import {useSessionHeader} from './useSessionHeader';
import {useSessionQuestions} from './useSessionQuestions';
import {useSessionSurvey} from './useSessionSurvey';

/** Everything about one session, and below it what people say about it. */
export function SessionPage({session}: {session: SessionRecord}) {
  const {sessionid, coverimage, allowdiscussion} = session;
  // Read as a single value, so other changes to the event's settings do not redraw the page.
  const eventFormid = useAppSelector(state => selEventSettings(state)?.sesseionratingformid);
  // The session's own rating form goes first. With || an id of 0 or an empty one counts as
  // missing: 0 on the session and 12 on the event gives 12.
  const details = useScheduleDetails(sessionid, session.sessionratingid || eventFormid);
  // Reduced to a boolean, so a further comment does not redraw the whole page. It changes when the
  // first comment comes or the last one goes.
  const hasComments = useAppSelector(state => selScheduleCommentList(state, {id: sessionid}).length > 0);
  const {hasSurvey, takeSurvey} = useSessionSurvey(sessionid);
  // The whole result is spread into the footer, so a field added in that hook reaches
  // SessionFooter as a prop. The footer appears when there are polls or live questions, otherwise
  // belowBox is undefined.
  const questions = useSessionQuestions(session);
  // Needs the details from above, so it has to come after useScheduleDetails.
  useSessionHeader(session, details);

  // allowdiscussion governs two things. Without it the input box is hidden, and the discussions
  // part is left out even if comments exist. With it, that part still waits for the first comment.
  // The double negation matters there: a bare 0 would be drawn as a number, which React Native
  // does not allow outside a text.
  return (
    <SKKeyboardAvoidingView style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <CommentThread
        type="session"
        postid={sessionid}
        hideBox={!allowdiscussion}
        header={
          <>
            {Common.isHavingContent(coverimage) && (
              <AppImage source={NetworkAPI.getFilePath(coverimage)} resizeMode="cover" style={styles.cover} />
            )}
            <View style={[CommonStyles.narrow, CommonStyles.paddingAverage]}>
              <SessionInfoHeader
                session={session}
                sessionMap={details.sessionMap}
                hasSurvey={hasSurvey}
                checkinstatus={details.checkInStatus}
                checkInUser={details.checkInUser}
                onPressCancelRSVP={details.cancelRSVP}
                onPressTakeSurvey={takeSurvey}
                onPressMap={map =>
                  NavigationUtil.navigate('InteractiveMap', {map, redirecttype: 'session', redirectid: sessionid})
                }
                onPressExportToCalender={() => saveSessionToCalendar(session)}
              />
              <SessionSpeakerList speakerids={session.speakerids} />
              <SessionTagView tags={session.tags} />
              <SessionDescription description={session.description} />
              <SessionVideos session={session} />
              <SessionFiles session={session} />
            </View>
            {!!allowdiscussion && hasComments && <SessionDiscussions />}
          </>
        }
        belowBox={
          questions.hasPolls || questions.hasLiveQA ? (
            <SessionFooter {...questions} unansweredPolls={details.unansweredPolls} />
          ) : undefined
        }
      />
      <AccessDenied menu="schedule" tabid={session.apptabid} />
    </SKKeyboardAvoidingView>
  );
}

/**
 * The cover is half as high as it is wide, 200 at a width of 400. From a width of 600 on, the
 * maximum holds it at 300.
 */
const styles = StyleSheet.create({
  cover: {width: '100%', aspectRatio: 2, maxHeight: 300},
});
