/*
 * Draws a turning ring while something loads. A faint full circle and a stronger arc lie on each
 * other in one view, and that view alone turns.
 */
import {Animated, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {BorderColor, SKColors} from '@/core/theme/SKColors';
import {useRepeatedMotion} from '@/platform/animation';

type SpinnerProps = {
  isLoading?: boolean;
  tintColor?: SKColors;
  /** Outer diameter. */
  size?: number;
  style?: StyleProp<ViewStyle>;
};

/**
 * The motion's hook sits in `Ring`, so it is mounted only while loading; `null` takes the ring and
 * its hook away together.
 */
export function Spinner({isLoading = true, ...ring}: SpinnerProps) {
  return isLoading ? <Ring {...ring} /> : null;
}

function Ring({tintColor = SKColors.theme, size = 64, style}: Omit<SpinnerProps, 'isLoading'>) {
  const turning = useRepeatedMotion([{rotate: '0deg'}, {rotate: '360deg'}], 1000);
  const circle = [StyleSheet.absoluteFill, {borderRadius: size / 2, borderWidth: size / 10}];
  // Without its left border the ring has a gap, which makes the turning visible. A size of 64
  // gives a radius of 32 and a border of 6.4.
  const arc = [StyleSheet.absoluteFill, {borderRadius: size / 2, borderWidth: size / 10, borderLeftWidth: 0}];
  return (
    <Animated.View
      accessibilityRole="progressbar"
      accessibilityLabel={LanguageText.dynamic.kLoading}
      style={[{width: size, height: size}, style, turning]}
    >
      <View style={[arc, BorderColor(tintColor)]} />
      <View style={[circle, BorderColor(tintColor, 0.3)]} />
    </Animated.View>
  );
}
