/*
 * Shows the message being answered in two forms that share `Quote`: a bar with a close button
 * above the input, and a small pressable block for the top of a bubble. Both take a message spread
 * into their props, gather it again and hand it to `Quote` with their own colours and sizes.
 * `showActions` means something different in each: in the bar it is the press on the cross, in the
 * preview the press on the quote itself.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import Animated, {FadeInDown, FadeOutUp} from 'react-native-reanimated';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {MediaItem} from '@/ui/media/MediaItem';
import {ProfileName} from '@/ui/people/ProfileName';
import {mediaOf, messageSummary, type ShownMessage} from '../messageTexts';

/**
 * `showActions` takes no argument here, unlike in `AppChatCell`. `ChatComposer` passes one that
 * drops the answered message from the draft.
 */
type ReplyProps = ShownMessage & {showActions: () => void};

type QuoteProps = {
  message: ShownMessage;
  nameColor: SKColors;
  textColor: SKColors;
  /** The name leads to the person's profile. */
  canOpen?: boolean;
  /**
   * Laid over the column of name and text; the picture has `mediaStyle`, since the two lie side by
   * side in the row of the caller.
   */
  style: StyleProp<ViewStyle>;
  mediaStyle: StyleProp<ViewStyle>;
};

/** Who wrote a message, its beginning and its picture. */
function Quote({message, nameColor, textColor, canOpen = false, style, mediaStyle}: QuoteProps) {
  // Empty for a plain text, which then shows its summary without a picture.
  const media = mediaOf(message);
  return (
    <>
      <View style={[styles.texts, style]}>
        <ProfileName
          appuserid={message.senderid ?? 0}
          disabled={!canOpen}
          fontSize={SKFontSize.size10}
          color={nameColor}
        />
        <SKTextLabel text={messageSummary(message)} fontSize={SKFontSize.size12} color={textColor} numberOfLines={1} />
      </View>
      {media && message.chattype !== 'file' && (
        <MediaItem source={media} mime={message.chattype} showVideo={media.startsWith('file://')} style={mediaStyle} />
      )}
    </>
  );
}

/** The bar above the input: which message is being answered. */
export function AppChatReply({showActions, ...message}: ReplyProps) {
  // Slides in and out by itself when `ChatComposer` starts or stops rendering it. The name can be
  // pressed here, as the bar around it is no button.
  return (
    <Animated.View entering={FadeInDown} exiting={FadeOutUp} style={[CommonStyles.row, CommonStyles.paddingAverage]}>
      <View
        style={[
          CommonStyles.flexOne,
          CommonStyles.flexRow,
          CommonStyles.borderRadiusSmall,
          CommonStyles.hideOverflow,
          BackgroundColor(SKColors.grey50),
        ]}
      >
        <Quote
          message={message}
          nameColor={SKColors.theme}
          textColor={SKColors.grey400}
          canOpen
          style={[CommonStyles.flexOne, styles.answered]}
          mediaStyle={styles.thumb}
        />
      </View>
      <CustomButton
        accessibilityLabel={LanguageText.dynamic.kClose}
        hitSlop={SKMargin.m16}
        onPress={showActions}
        style={CommonStyles.paddingHorizontal8}
      >
        <SKIcon icon={SKIconType.crossCircleFill} size={SKFontSize.size14} color={SKColors.grey400} />
      </CustomButton>
    </Animated.View>
  );
}

/** The message that a bubble answers, small at its top. */
export function AppChatReplyPreview({showActions, ...message}: ReplyProps) {
  // The whole quote is one button, so `canOpen` stays false and the name does not compete for the
  // press.
  return (
    <CustomButton
      onPress={showActions}
      style={[CommonStyles.row, CommonStyles.borderRadiusStandard, styles.quote, BackgroundColor(SKColors.grey50)]}
    >
      <Quote
        message={message}
        nameColor={SKColors.grey400}
        textColor={SKColors.grey300}
        style={styles.quoted}
        mediaStyle={[styles.small, CommonStyles.borderRadiusSmall]}
      />
    </CustomButton>
  );
}

/**
 * `minWidth` keeps a quote readable above a very short answer, while `quoted` lets its text shrink
 * beside the picture.
 */
const styles = StyleSheet.create({
  texts: {gap: SKMargin.m4},
  answered: {marginVertical: SKMargin.m8, paddingHorizontal: SKMargin.m8},
  thumb: {width: 50, height: 50},
  quote: {margin: SKMargin.m4, padding: SKMargin.m8, gap: SKMargin.m8, minWidth: 180},
  quoted: {flexShrink: 1, flexGrow: 1},
  small: {width: 30, height: 30},
});
