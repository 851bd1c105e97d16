/*
 * Draws a pill in the theme colour with the word for booth and the booth's own text in the current
 * language.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** Where an exhibitor stands; nothing for one without a booth. */
export function BoothTag({booth}: {booth: string | null}) {
  // An empty string ends here as well as null, so the word for booth never stands alone.
  if (!booth) return null;
  return (
    <View style={[styles.pill, BackgroundColor(SKColors.theme)]}>
      <SKTextLabel
        text={`${LanguageText.dynamic.kBoothText} ${Common.parseCurrentLanguageContent(booth)}`}
        fontType="medium"
        fontSize={SKFontSize.size10}
        color={colorOnTheme()}
        numberOfLines={1}
      />
    </View>
  );
}

/**
 * Shrinking lets a long booth text give way to its neighbours in a row; the label then cuts it to
 * one line.
 */
const styles = StyleSheet.create({
  pill: {flexShrink: 1, borderRadius: 10, paddingHorizontal: SKMargin.m8, paddingVertical: 3},
});
