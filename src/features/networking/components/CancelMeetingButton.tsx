/*
 * A red button with a cross that passes its press on and shows a loader while `isSending` is true;
 * the cancelling and that state belong to the caller.
 */
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';

/** Takes the user out of a meeting. */
export function CancelMeetingButton({isSending, onPress}: {isSending: boolean; onPress: () => void}) {
  return (
    <SKButton
      icon={SKIconType.cross}
      iconSize={SKFontSize.size10}
      iconStyle={TextColor(SKColors.whiteNoChange)}
      text={LanguageText.dynamic.KCancleMeeting}
      fontSize={SKFontSize.size14}
      txtStyle={TextColor(SKColors.whiteNoChange)}
      showLoader={isSending}
      onPress={onPress}
      style={[styles.button, BackgroundColor(SKColors.red300)]}
    />
  );
}

/**
 * `flex: 1` makes it fill its share of the row, so a neighbour with the same flex gets equal
 * width.
 */
const styles = StyleSheet.create({button: {flex: 1, paddingHorizontal: SKMargin.m8}});
