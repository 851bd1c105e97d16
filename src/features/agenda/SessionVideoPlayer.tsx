/*
 * Shows the video of the route with the session's interaction part below it. Both get the session,
 * but they are renewed separately when the route's params change.
 */
import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {SessionInteraction} from './components/SessionInteraction';
import {SessionScreenVideo} from './components/SessionScreenVideo';

/** Plays a video of a session above the session's questions and polls. */
export function SessionVideoPlayer() {
  const {session, videourl} = useRoute<ScreenRoute<'SessionVideoPlayer'>>().params;
  // The keys differ on purpose. Another video of the same session remounts the player alone and
  // keeps the interaction as it is. Another session remounts the interaction too, so nothing of
  // the previous one stays in its state.
  return (
    <SKKeyboardAvoidingView style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <SessionScreenVideo key={videourl} session={session} videourl={videourl} />
      <SessionInteraction key={session.sessionid} session={session} />
    </SKKeyboardAvoidingView>
  );
}
