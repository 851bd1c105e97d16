/*
 * Draws a card with a retry button and, if the caller passes onLeave, a button to go back. It
 * keeps no state and starts no timer: the presses go straight to the caller, who also decides when
 * the card comes and goes.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {noAnswerTexts} from '@/state/operations/noAnswerTexts';

/** The way on when the start takes too long. */
export function SplashTrouble({onRetry, onLeave}: {onRetry: () => void; onLeave?: () => void}) {
  const {kTryAgain, kGoBack} = LanguageText.dynamic;
  const {title, subtitle} = noAnswerTexts();
  // The polite live region lets Android's screen reader announce the card without cutting off what
  // it is saying.
  return (
    <View accessibilityLiveRegion="polite" style={[CommonStyles.shadow, styles.card, BackgroundColor()]}>
      <SKTextLabel text={title} fontType="medium" textAlign="center" />
      <SKTextLabel text={subtitle} fontSize={SKFontSize.size14} color={SKColors.grey500} textAlign="center" />
      <View style={[CommonStyles.flexRow, styles.buttons]}>
        {onLeave && <SKButton type="secondary" text={kGoBack} onPress={onLeave} style={CommonStyles.flexOne} />}
        <SKButton text={kTryAgain} onPress={onRetry} style={CommonStyles.flexOne} />
      </View>
    </View>
  );
}

/**
 * Takes the full width up to 480 and is centred beyond that: 360 wide in a space of 360, but 480
 * with 160 on either side in a space of 800.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480,
    gap: SKMargin.m4,
    padding: SKMargin.m16,
    borderRadius: 8,
  },
  buttons: {gap: SKMargin.m12, marginTop: SKMargin.m12},
});
