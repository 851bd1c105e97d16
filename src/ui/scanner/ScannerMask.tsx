/*
 * Lays dim bands around a clear square and moves a line down and up inside it. `maskGeometry`
 * turns the size of the view into the measures of the bands and the window, and the window's
 * height is also the distance the line travels. One shared value holds the line's place, and its
 * loop starts afresh when the window or `isMoving` changes.
 */
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {maskGeometry} from './maskGeometry';

const SWEEP = {duration: 3000};

/** Dims all of the camera's picture but a window, through which a line moves while codes are read. */
export function ScannerMask({width, height, isMoving}: {width: number; height: number; isMoving: boolean}) {
  const {side, top, window} = maskGeometry(width, height);
  const offset = useSharedValue(0);
  const moved = useAnimatedStyle(() => ({transform: [{translateY: offset.value}]}));

  useEffect(() => {
    cancelAnimation(offset);
    // Puts the line back at the window's upper edge, where it rests when stopped and where each
    // round of the loop begins and ends.
    offset.value = 0;
    // The -1 repeats without end; one round takes 3 seconds down and 3 seconds up.
    if (isMoving && window > 0)
      offset.value = withRepeat(withSequence(withTiming(window, SWEEP), withTiming(0, SWEEP)), -1);
    return () => cancelAnimation(offset);
  }, [offset, isMoving, window]);

  // Before the first layout the size is 0 by 0 and there is nothing to draw. This has to stay
  // below the hooks, which must run at every render.
  if (window <= 0) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.mask]}>
      <View style={[styles.band, {height: top}]} />
      <View style={[CommonStyles.flexRow, CommonStyles.flexOne]}>
        <View style={[styles.band, {width: side}]} />
        <View style={CommonStyles.flexOne}>
          <Animated.View style={[styles.line, BackgroundColor(SKColors.theme), moved]} />
        </View>
        <View style={[styles.band, {width: side}]} />
      </View>
      <View style={[styles.band, {height: top}]} />
    </View>
  );
}

const styles = StyleSheet.create({
  mask: {pointerEvents: 'none'},
  band: {backgroundColor: 'rgba(0,0,0,0.4)'},
  line: {height: 2},
});
