/*
 * Wraps a CommentThread in a rounded panel of at most four fifths of the window's height, for one
 * post named by type and id. The panel is drawn while that post is in the store.
 */
import {useWindowDimensions, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {CommentThread} from './CommentThread';

export type CommentSheetRequest = {type: 'social' | 'gallery'; postid: number; isCommenting: boolean};

/** The comments of a story or photo, over the screen that shows it. */
export function CommentSheet({type, postid, isCommenting}: CommentSheetRequest) {
  // On a window 800 high the panel asks for 640, and flexShrink lets it give way when its parent
  // has less room.
  const {height} = useWindowDimensions();
  // Selecting a boolean instead of the post keeps this component from rendering again when the
  // post merely changes.
  const isThere = useAppSelector(state => !!selPost(state, {type, id: postid}));
  if (!isThere) return null;
  return (
    <View
      style={[
        CommonStyles.narrow,
        CommonStyles.roundedTop,
        CommonStyles.hideOverflow,
        CommonStyles.paddingTop12,
        BackgroundColor(),
        {height: height * 0.8, flexShrink: 1},
      ]}
    >
      <CommentThread type={type} postid={postid} isCommenting={isCommenting} inSheet showEmpty />
    </View>
  );
}
