/*
 * Draws a narrow card with an arrow on a disc in its middle, which as a whole is the button for
 * `onPress`. It shows no words, so the accessibility label has to carry them.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';

/** Ends a strip of cards that has more to show. `title` is the strip's. */
export function ViewAllCard({title, onPress}: {title: string; onPress: () => void}) {
  // The strip's title is part of the label because a dashboard can hold several such cards, which
  // would otherwise all sound the same.
  return (
    <CustomButton
      accessibilityLabel={`${LanguageText.dynamic.kViewAllText}: ${Common.parseCurrentLanguageContent(title)}`}
      onPress={onPress}
      style={[
        CommonStyles.flexCenter,
        CommonStyles.borderRadiusStandard,
        CommonStyles.shadow,
        styles.card,
        BackgroundColor(),
      ]}
    >
      <View style={[CommonStyles.flexCenter, styles.disc, BackgroundColor(SKColors.theme)]}>
        <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size12} color={colorOnTheme()} />
      </View>
    </CustomButton>
  );
}

/**
 * The card's height is left to the layout around it. A radius of half the side makes the disc
 * round.
 */
const styles = StyleSheet.create({card: {width: 72}, disc: {width: 30, height: 30, borderRadius: 15}});
