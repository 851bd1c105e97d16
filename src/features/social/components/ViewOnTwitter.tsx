/*
 * Draws a separating line and below it a bordered pill with an icon and a label joined from two
 * language texts. It takes no props and has no press handler of its own, so a touch is left to
 * whatever surrounds it.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** The foot of a post that was brought in from outside, where its reactions and comments stand. */
export function ViewOnTwitter() {
  // Read during the render and not at module load, so each render takes the texts as they stand
  // then.
  const {kViewOnText, kTwitterText} = LanguageText.dynamic;
  return (
    <>
      <View style={[CommonStyles.vwSeparator, CommonStyles.marginTopStandard, BackgroundColor(SKColors.grey100)]} />
      <View
        style={[
          CommonStyles.row,
          CommonStyles.alignSelfStart,
          CommonStyles.borderWidth1,
          styles.pill,
          BorderColor(SKColors.grey100),
        ]}
      >
        <AppImage source={images.exhibitoricon.twitter} isAsset style={CommonStyles.smallIcon} />
        <SKTextLabel text={`${kViewOnText} ${kTwitterText}`} fontSize={SKFontSize.size12} />
      </View>
    </>
  );
}

/**
 * Spacing and rounding are particular to this pill; its border width, direction and colour come
 * from the shared styles.
 */
const styles = StyleSheet.create({
  pill: {
    gap: SKMargin.m8,
    margin: SKMargin.m12,
    borderRadius: 20,
    paddingVertical: SKMargin.m4,
    paddingHorizontal: SKMargin.m12,
  },
});
