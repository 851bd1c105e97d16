/*
 * Draws a small bold caption that screen readers announce as a header.
 */
import {StyleSheet} from 'react-native';

import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** Names a part of the menu list. */
export function DrawerHeading({text}: {text: string}) {
  // Capitals follow the device's language: a Turkish one turns `i` into a dotted capital.
  return (
    <SKTextLabel
      text={text.toLocaleUpperCase()}
      fontType="bold"
      fontSize={SKFontSize.size10}
      color={SKColors.grey300}
      accessibilityRole="header"
      style={styles.heading}
    />
  );
}

const styles = StyleSheet.create({heading: {marginHorizontal: SKMargin.m20, marginVertical: SKMargin.m4}});
