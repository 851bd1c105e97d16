/*
 * Shows one feed post, expanded, as the header of its comment thread. The post's type decides what
 * happens: while it is unknown nothing is drawn, a 'pulse' post is handed over to the story
 * player, and any other type gets the thread. Pulling to refresh fetches this post by its id.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect} from 'react';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch} from '@/state/hooks';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {CommentThread} from './components/CommentThread';
import {SocialPost} from './components/SocialPost';
import {usePostOfPage} from './usePostOfPage';

/** A post of the feed with all its comments. */
export function SocialPostDetails() {
  const {id, replyTo, isCommenting} = useRoute<ScreenRoute<'SocialPostDetails'>>().params;
  useFocusAnalytics('socialfeed', id);
  const dispatch = useAppDispatch();
  const {navigate, goBack} = useRootNavigation();
  // Undefined as long as the post has not been found, which keeps both the effect and the page
  // below idle.
  const type = usePostOfPage('social', id)?.type;
  // This screen closes before the player opens. In the other order goBack would close the player,
  // and without it the user would come back from the story to an empty page.
  useEffect(() => {
    if (type !== 'pulse') return;
    goBack();
    navigate('Common', {screen: 'PulsePlayer', params: {id, index: 0}});
  }, [goBack, id, navigate, type]);

  // Stands below the hooks, because React needs them to run in the same order on every render.
  if (!type || type === 'pulse') return null;
  return (
    <SKKeyboardAvoidingView style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <CommentThread
        key={id}
        type="social"
        postid={id}
        header={<SocialPost id={id} isExpanded />}
        replyTo={replyTo}
        isCommenting={isCommenting}
        onRefresh={() => void dispatch(findPosts('social', {ids: id}))}
      />
      <AccessDenied menu="social" />
    </SKKeyboardAvoidingView>
  );
}
