/*
 * Shows what a message carries besides plain text: a document tile for the type file, and
 * otherwise a media preview that opens full view on a touch. A caption with content follows
 * beneath, and a spinner covers the whole while the message waits.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageSize, ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Spinner} from '@/core/ui/Spinner';
import {MediaItem} from '@/ui/media/MediaItem';
import {openMedia} from '@/ui/media/openMedia';
import {ChatDocumentItem} from './ChatDocumentItem';

type ChatMediaProps = {
  chattype: string;
  path: string;
  /**
   * Null, missing or empty draws no label, so the margins stay as they are.
   */
  caption?: string | null;
  /**
   * Only turns the caption white; the media itself looks the same on both sides.
   */
  isOwn: boolean;
  isWaiting: boolean;
};

/** The photo, video or document of a message. */
export function ChatMedia({chattype, path, caption, isOwn, isWaiting}: ChatMediaProps) {
  // Whatever is not an image counts as video here, including file, for which the value is never
  // read.
  const type = chattype === 'image' ? 'image' : 'video';
  return (
    <View>
      {chattype === 'file' ? (
        <ChatDocumentItem message={path} />
      ) : (
        <MediaItem
          source={path}
          mime={type}
          showVideo={path.startsWith('file://')}
          onPress={() => openMedia([path])}
          style={styles.media}
        />
      )}
      {Common.isHavingContent(caption) && (
        <SKTextLabel
          text={caption ?? ''}
          fontType="medium"
          fontSize={SKFontSize.size14}
          color={isOwn ? SKColors.white : undefined}
          style={styles.caption}
        />
      )}
      {isWaiting && (
        <View style={[StyleSheet.absoluteFill, CommonStyles.flexCenter, styles.untouched]}>
          <Spinner size={40} tintColor={SKColors.grey100} />
        </View>
      )}
    </View>
  );
}

/**
 * With pointerEvents none the waiting layer lets touches through to the photo or document beneath
 * it.
 */
const styles = StyleSheet.create({
  media: {...ImageWidthHeight(200, 150), margin: SKMargin.m4, borderRadius: 8},
  caption: {padding: SKMargin.m8, maxWidth: ImageSize(200)},
  untouched: {pointerEvents: 'none'},
});
