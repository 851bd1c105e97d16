import {type Ref, useEffect, useImperativeHandle, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';

export type PulseProgressRef = {
  /** Shows how much has been played; all of it ends the story. */
  setProgress: (part: number) => void;
  /** Goes on by itself from where it stands. */
  autoProgress: () => void;
  hold: () => void;
};

type PulseProgressProps = {defaultValue?: number; onComplete?: () => void; ref?: Ref<PulseProgressRef>};

const STILL_MS = 8000;
/** A video reports this often. */
const REPORT_MS = 250;

// It tells the time, so it also moves for those who want no motion.
const evenly = (duration: number) => ({duration, easing: Easing.linear, reduceMotion: ReduceMotion.Never});

/** How much of one story has been shown. */
export function PulseProgress({defaultValue = 0, onComplete, ref}: PulseProgressProps) {
  const fill = useSharedValue(defaultValue);
  const filled = useAnimatedStyle(() => ({width: `${fill.value * 100}%`}));
  const end = useRef(onComplete);
  end.current = onComplete;

  useImperativeHandle(ref, () => {
    const complete = () => end.current?.();
    return {
      setProgress: part => {
        fill.value = withTiming(Math.min(part, 1), evenly(REPORT_MS));
        if (part >= 1) setTimeout(complete, 0);
      },
      autoProgress: () => {
        fill.value = withTiming(1, evenly((1 - fill.value) * STILL_MS), isDone => {
          if (isDone) scheduleOnRN(complete);
        });
      },
      hold: () => cancelAnimation(fill),
    };
  }, [fill]);
  useEffect(
    () => () => {
      end.current = undefined;
      cancelAnimation(fill);
    },
    [fill],
  );

  return (
    <View style={[styles.bar, CommonStyles.hideOverflow, BackgroundColor(SKColors.whiteNoChange, 0.4)]}>
      <Animated.View style={[styles.fill, BackgroundColor(SKColors.whiteNoChange), filled]} />
    </View>
  );
}

const styles = StyleSheet.create({bar: {flex: 1, height: 3, borderRadius: 2}, fill: {height: '100%'}});
