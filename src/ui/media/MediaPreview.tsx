/*
 * Fills the window with one picked photo or video, a caption field and a send button. The caption
 * lives in the field itself, which starts from the given text and is read through a ref when the
 * user sends, so typing causes no render here. The send button and the keyboard's submit key share
 * one path, which closes the overlay and hands over the caption once. The cross only closes the
 * overlay and leaves `onSend` uncalled.
 */
import {useRef} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BorderColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {hideKeyboard} from '@/platform/keyboard';
import {SKTextInput, type SKTextInputRef} from '@/ui/input/SKTextInput';
import {MediaItem} from './MediaItem';
import {type PickedMediaRecord} from './showImagePicker';

export type MediaPreviewRequest = {
  /**
   * The `mime` decides how it is shown: "image/jpeg" goes to `AppImage`, while whatever doesn't
   * begin with "image/", such as "video/mp4", goes to `MediaItem`.
   */
  media: Pick<PickedMediaRecord, 'path' | 'mime'>;
  /** What the caption begins with. */
  caption?: string;
  /**
   * Hears of changes while the user types, before any trimming; the trimmed text comes only
   * through `onSend`.
   */
  onChangeCaption?: (caption: string) => void;
  /** The caption may be empty. */
  onSend: (caption: string) => void;
};

/**
 * `modalId` names the overlay to close and is no part of what a caller of `showMediaPreview` has
 * to give.
 */
type MediaPreviewProps = MediaPreviewRequest & {modalId?: string};

export function MediaPreview({media, caption: begun, onChangeCaption, onSend, modalId}: MediaPreviewProps) {
  const {width, height} = useWindowDimensions();
  const {top, bottom} = useSafeAreaInsets();
  const field = useRef<SKTextInputRef>(null);
  const isSent = useRef(false);
  const {kAddCaption, kPhotoText, kSubmitText, kClose} = LanguageText.dynamic;

  const send = () => {
    // The preview can still be touched while it leaves.
    if (isSent.current) return;
    // A ref changes at once, without waiting for a render, so a second tap right after the first
    // already finds it set. It is never set back: one preview sends at most once.
    isSent.current = true;
    hideKeyboard();
    // Has to be read before `ext_clear` empties the field. A caption of blanks only, or a field
    // that is gone, gives ''.
    const caption = field.current?.ext_value().trim() ?? '';
    field.current?.ext_clear();
    ScreenOverlayManager.close(modalId);
    onSend(caption);
  };

  return (
    <View style={[styles.preview, {width, height, paddingTop: top, paddingBottom: bottom}]}>
      <SKButton
        type="text"
        icon={SKIconType.cross}
        iconSize={SKFontSize.size18}
        iconStyle={TextColor(SKColors.whiteNoChange)}
        accessibilityLabel={kClose}
        onPress={() => ScreenOverlayManager.close(modalId)}
        style={[CommonStyles.alignSelfStart, CommonStyles.paddingHorizontal16]}
      />
      {media.mime.startsWith('image/') ? (
        <AppImage source={{uri: media.path}} accessibilityLabel={kPhotoText} style={CommonStyles.flexOne} />
      ) : (
        <MediaItem
          source={media.path}
          mime={media.mime}
          showVideo
          togglePlay
          resizeMode="contain"
          style={CommonStyles.flexOne}
        />
      )}
      <View style={[CommonStyles.row, styles.row]}>
        <SKTextInput
          ref={field}
          defaultValue={begun}
          onChangeText={onChangeCaption}
          placeholder={kAddCaption}
          placeholderTextColor="#aaa"
          backgroundColor={SKColors.blackNoChange}
          textStyle={TextColor(SKColors.whiteNoChange)}
          containerStyle={BorderColor(SKColors.grey300)}
          style={CommonStyles.flexOne}
          onSubmitEditing={send}
        />
        <SKButton
          type="text"
          icon={SKIconType.send}
          iconSize={SKFontSize.size32}
          iconStyle={[TextColor(SKColors.whiteNoChange), CommonStyles.rtlRotate]}
          accessibilityLabel={kSubmitText}
          onPress={send}
        />
      </View>
    </View>
  );
}

/**
 * The preview asks for the full height of the window; `flexShrink` lets it give way where its
 * parent has less room, which React Native views don't do by default.
 */
const styles = StyleSheet.create({
  preview: {flexShrink: 1, borderRadius: 8, backgroundColor: 'rgba(0, 0, 0, 0.6)'},
  row: {gap: SKMargin.m12, padding: SKMargin.m12},
});
