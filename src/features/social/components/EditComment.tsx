/*
 * Shows a comment in a grey box above an input that is filled with its text. The comment is read
 * from the store by its target, commentRow turns it into text and media, and PostCommentBox gets
 * the ids and the text for the change. Once the box reports success, the sheet closes itself by
 * its modalId.
 */
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selComment} from '@/state/appNetworking/appNetworkingSelectors';
import {type ContentTarget} from '@/state/appNetworking/appNetworkingSlice';
import {useAppSelector} from '@/state/hooks';
import {MediaItem} from '@/ui/media/MediaItem';
import {commentRow} from '../commentRow';
import {PostCommentBox} from './PostCommentBox';
import {PostDescText} from './PostDescText';

/** The sheet of `showEditComment`: the comment as it is, and the box that changes it. */
export function EditComment({modalId, ...target}: Required<ContentTarget> & {modalId?: string}) {
  // The rest pattern has taken modalId out, so target carries just what identifies the comment.
  const {type, postid, commentid} = target;
  const comment = useAppSelector(state => selComment(state, target));
  // Nothing is drawn while the store has no such comment. The check stands after the selector
  // hook, because hooks must run in the same order on each render.
  if (!comment) return null;
  // The kind of content goes along with the comment, since commentRow needs both to give the text
  // and the optional media.
  const {text, uri, mime} = commentRow(type, comment);
  return (
    <View style={CommonStyles.narrow}>
      <View
        style={[
          CommonStyles.padding8,
          CommonStyles.marginHorizontal12,
          CommonStyles.borderRadiusStandard,
          styles.former,
          BackgroundColor(SKColors.grey200),
        ]}
      >
        <View style={[CommonStyles.row, styles.label]}>
          <SKIcon icon={SKIconType.editPencil} size={SKFontSize.size12} />
          <SKTextLabel text={LanguageText.dynamic.kEditing} fontSize={SKFontSize.size12} />
        </View>
        <PostDescText desc={text} parseMentions limitDesc style={styles.text} />
        {uri && (
          <MediaItem
            source={uri}
            mime={mime}
            style={[CommonStyles.imgThumb, CommonStyles.borderRadiusStandard, CommonStyles.marginTop8]}
          />
        )}
      </View>
      <SafeAreaView
        edges={['bottom']}
        style={[CommonStyles.padding8, CommonStyles.marginTopStandard, BackgroundColor()]}
      >
        <PostCommentBox
          type={type}
          id={postid}
          editing={commentid}
          text={text}
          autoFocus
          onSuccess={() => ScreenOverlayManager.close(modalId)}
        />
      </SafeAreaView>
    </View>
  );
}

/**
 * The quoted comment takes no touches, so mentions and media in it do not react while it is being
 * edited. The text drops its side padding to line up with the label above it.
 */
const styles = StyleSheet.create({
  former: {pointerEvents: 'none'},
  label: {gap: SKMargin.m4},
  text: {paddingHorizontal: 0, paddingTop: SKMargin.m4},
});
