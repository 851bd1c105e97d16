/*
 * Lays a dark cover with a refresh icon over a player, as one large button. `VideoPlayer` and
 * `YouTubePlayer` render it last, on top of their content, and their `onRetry` gives the player a
 * new key, so that it is mounted anew and the cover goes.
 */
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** Covers a player that can't play: a touch tries again. */
export function PlaybackFailure({onRetry}: {onRetry: () => void}) {
  // What is seen says only that opening failed and leaves the retry to the icon, so the label
  // speaks both.
  const {kUnableToOpen, kTryAgain} = LanguageText.dynamic;
  return (
    <CustomButton
      onPress={onRetry}
      accessibilityLabel={`${kUnableToOpen}. ${kTryAgain}`}
      style={[StyleSheet.absoluteFill, CommonStyles.flexCenter, styles.cover]}
    >
      <SKIcon icon={SKIconType.refresh} size={SKFontSize.size24} color={SKColors.whiteNoChange} />
      <SKTextLabel
        text={kUnableToOpen}
        fontSize={SKFontSize.size12}
        textAlign="center"
        color={SKColors.whiteNoChange}
      />
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  cover: {gap: SKMargin.m4, padding: SKMargin.m4, backgroundColor: 'rgba(0, 0, 0, 0.7)'},
});
