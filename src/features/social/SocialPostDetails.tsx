import {useRoute} from '@react-navigation/native';
import {useEffect} from 'react';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {selIsReported, selSocialPostWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {CommentThread} from './components/CommentThread';
import {SocialPost} from './components/SocialPost';
import {useMissingPost} from './useMissingPost';

/** A post of the feed with all its comments. */
export function SocialPostDetails() {
  const {id, replyTo, isCommenting} = useRoute<ScreenRoute<'SocialPostDetails'>>().params;
  useFocusAnalytics('socialfeed', id);
  const dispatch = useAppDispatch();
  const {navigate, goBack} = useRootNavigation();
  const type = useAppSelector(state => selSocialPostWithId(id)(state)?.type);
  const isReported = useAppSelector(state => selIsReported(state, {type: 'social_post', id}));

  useMissingPost('social', id, !type && !isReported);
  useEffect(() => {
    if (isReported) return goBack();
    if (type !== 'pulse') return undefined;
    goBack();
    return navigate('Common', {screen: 'PulsePlayer', params: {id, index: 0}});
  }, [goBack, id, isReported, navigate, type]);

  if (!type || type === 'pulse' || isReported) return null;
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
