/*
 * Shows one question with its comment thread, and leaves by itself once the question can't be
 * shown. The route's ids select the post from the store; the same selection decides between
 * drawing the thread and starting a short timer that goes back. Whether the user controls the
 * session decides both the moderation options and what a refresh fetches.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect} from 'react';

import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {CommentThread} from '@/features/social/components/CommentThread';
import {selIsReported, selLiveQnaPostWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchLiveQnA} from '@/state/appNetworking/appNetworkingThunks';
import {selCurUserCanControlLiveQASession} from '@/state/appOther/appOtherSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {LiveQACell} from './components/LiveQACell';

/**
 * In milliseconds, the time a question may be missing before the screen closes.
 */
const CLOSE_AFTER = 300;

/** A question of a session with all that was answered. */
export function LiveQnADetails() {
  const {id, replyTo, isCommenting, ...params} = useRoute<ScreenRoute<'LiveQnADetails'>>().params;
  // Pushes can bring it as a text.
  const sessionid = Number(params.sessionid);
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  const isAdmin = useAppSelector(state => selCurUserCanControlLiveQASession(state, {id: sessionid}));
  // Both conditions must hold: the post is in the store and this user has not reported it.
  // Reporting it from this screen therefore closes the screen too.
  const isShown = useAppSelector(
    state => !!selLiveQnaPostWithId(sessionid, id)(state) && !selIsReported(state, {type: 'liveqna_post', id}),
  );

  // The cleanup cancels the timer when the question turns up within 300 ms or the screen unmounts,
  // so goBack doesn't run late and close another screen.
  useEffect(() => {
    if (isShown) return undefined;
    const timer = setTimeout(goBack, CLOSE_AFTER);
    return () => clearTimeout(timer);
  }, [goBack, isShown]);

  if (!isShown) return null;
  return (
    <SKKeyboardAvoidingView style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <CommentThread
        key={id}
        type="liveqna"
        postid={id}
        header={<LiveQACell id={id} isAdmin={isAdmin} isExpanded />}
        replyTo={replyTo}
        isCommenting={isCommenting}
        canModerate={isAdmin}
        onRefresh={() => void dispatch(fetchLiveQnA({sessionid, onlypublished: !isAdmin}))}
      />
    </SKKeyboardAvoidingView>
  );
}
