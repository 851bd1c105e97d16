import {Animated, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BorderColor, SKColors} from '@/core/theme/SKColors';
import {useTurning} from '@/platform/animation';

export type SpinnerProps = {
  isLoading?: boolean;
  tintColor?: SKColors;
  /** Outer diameter. */
  size?: number;
  style?: StyleProp<ViewStyle>;
};

export function Spinner({isLoading = true, ...ring}: SpinnerProps) {
  return isLoading ? <Ring {...ring} /> : null;
}

function Ring({tintColor = SKColors.theme, size = 64, style}: Omit<SpinnerProps, 'isLoading'>) {
  const turning = useTurning();
  const circle = {borderRadius: size / 2, borderWidth: size / 10};
  return (
    <Animated.View accessibilityRole="progressbar" style={[CommonStyles.aspectRatio1, {width: size}, style, turning]}>
      <View style={[StyleSheet.absoluteFill, circle, styles.arc, BorderColor(tintColor)]} />
      <View style={[StyleSheet.absoluteFill, circle, BorderColor(tintColor, 0.3)]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({arc: {borderLeftWidth: 0}});
