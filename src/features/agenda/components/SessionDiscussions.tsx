/*
 * Draws a heading on a band whose colour runs from the theme colour into a second, fainter end. It
 * takes no props and has no logic beyond the choice of colours.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {SKMargin} from '@/core/theme/sizes';
import {colorOnTheme, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** The heading over what people say about a session. It fades into the first comment. */
export function SessionDiscussions() {
  return (
    <LinearGradient colors={[colorWithOpacity(SKColors.theme), colorWithOpacity()]} style={styles.band}>
      <SKTextLabel
        text={LanguageText.dynamic.kSessionDiscussion}
        fontType="medium"
        color={colorOnTheme()}
        accessibilityRole="header"
      />
    </LinearGradient>
  );
}

/**
 * The bottom padding is far larger than the top one, 56 against SKMargin.m12. That leaves the
 * gradient room to run out below the text, so a smaller value would make the fade abrupt.
 */
const styles = StyleSheet.create({
  band: {marginTop: SKMargin.m16, padding: SKMargin.m16, paddingTop: SKMargin.m12, paddingBottom: 56},
});
