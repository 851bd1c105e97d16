/*
 * Lays two buttons of equal width side by side, the secondary one for going back first, with texts
 * and handlers that the step passes in.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {SKButton, type SKButtonProps} from '@/core/ui/SKButton';

/**
 * With type and style left out, a step can't override the look that the row gives its buttons.
 */
type Choice = Pick<SKButtonProps, 'text' | 'fontSize' | 'disabled' | 'showLoader' | 'onPress'>;

/** The way back and the way on, below a step. */
export function StepButtons({back, next}: {back: Choice; next: Choice}) {
  return (
    <View style={[CommonStyles.narrow, CommonStyles.flexRow, styles.row]}>
      <SKButton type="secondary" {...back} style={styles.button} />
      <SKButton {...next} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m12, padding: SKMargin.m16},
  button: {flex: 1, paddingHorizontal: SKMargin.m8},
});
