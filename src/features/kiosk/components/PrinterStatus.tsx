/*
 * Draws a pill with a coloured dot and a text in the bottom corner of its parent, green for online
 * and red for offline. It asks the printer nothing itself: the state is whatever the parent passes
 * in. Touches go through it to the content below.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** Tells the staff that somebody should look at the printer. */
export function PrinterStatus({isOnline}: {isOnline: boolean}) {
  // The state is given in words too, so it doesn't rest on telling green from red.
  const {kPrinterOnline, kPrinterOffline} = LanguageText.dynamic;
  return (
    <View pointerEvents="none" style={[CommonStyles.row, styles.pill, BackgroundColor(SKColors.blackNoChange, 0.6)]}>
      <View style={[styles.dot, BackgroundColor(isOnline ? SKColors.green200 : SKColors.red200)]} />
      <SKTextLabel
        text={isOnline ? kPrinterOnline : kPrinterOffline}
        fontSize={SKFontSize.size14}
        color={SKColors.whiteNoChange}
      />
    </View>
  );
}

/**
 * "end" moves the pill to the left side in right-to-left languages.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    bottom: 20,
    end: 20,
    gap: SKMargin.m8,
    borderRadius: 20,
    paddingHorizontal: SKMargin.m12,
    paddingVertical: SKMargin.m8,
  },
  dot: {width: 14, height: 14, borderRadius: 7},
});
