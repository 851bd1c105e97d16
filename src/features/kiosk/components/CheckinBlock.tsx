/*
 * Puts a bold title above a bordered frame and stacks the children inside it. The title has the
 * header role, so screen readers can find the block by it. The frame's gap keeps the children
 * apart, so they need no margins of their own.
 */
import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** A titled frame of the check-in sheet. */
export function CheckinBlock({title, children}: {title: string; children: ReactNode}) {
  return (
    <View style={styles.block}>
      <SKTextLabel text={title} fontType="bold" accessibilityRole="header" />
      <View style={[CommonStyles.borderRadiusStandard, styles.frame, BorderColor(SKColors.grey100)]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {gap: SKMargin.m8},
  frame: {gap: SKMargin.m8, padding: SKMargin.m8, borderWidth: 1},
});
