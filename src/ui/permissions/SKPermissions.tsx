/*
 * Draws a card with an icon in a themed circle, a title, a subtitle and a single button to
 * continue. It keeps no state and doesn't close itself: the button hands its answer to `onPress`,
 * and whoever shows the card has to take it away.
 */
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type SKPermissionsProps = {
  title: string;
  subtitle: string;
  icon: SKIconType;
  /**
   * The card passes nothing but `true`. One that goes without a press reports nothing, so the
   * caller has to start from a no.
   */
  onPress: (answer: boolean) => void;
};

const ROOM_BESIDE = 32;
const WIDEST = 440;

/** Says why the app needs a permission, before the system asks for it. */
export function SKPermissions({title, subtitle, icon, onPress}: SKPermissionsProps) {
  // Follows the window when it turns: 360 gives 360 - 2 * 32 = 296, while 800 would give 736 and
  // is held at 440.
  const width = Math.min(useWindowDimensions().width - 2 * ROOM_BESIDE, WIDEST);
  return (
    <View style={[CommonStyles.alignCenter, styles.card, {width}, BackgroundColor()]}>
      <View style={[CommonStyles.flexCenter, styles.circle, BackgroundColor(SKColors.theme)]}>
        <SKIcon icon={icon} size={SKFontSize.size24} color={colorOnTheme()} />
      </View>
      <SKTextLabel text={title} fontType="medium" textAlign="center" style={CommonStyles.marginTopStandard} />
      <SKTextLabel
        text={subtitle}
        fontSize={SKFontSize.size14}
        color={SKColors.grey500}
        textAlign="center"
        style={CommonStyles.marginTop8}
      />
      <SKButton
        text={LanguageText.dynamic.kContinueText}
        onPress={() => onPress(true)}
        style={[CommonStyles.alignSelfStretch, CommonStyles.marginTopDouble]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {alignSelf: 'center', padding: SKMargin.m24, borderRadius: 16},
  circle: {width: 48, height: 48, borderRadius: 24},
});
