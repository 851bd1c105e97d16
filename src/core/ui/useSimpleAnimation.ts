import {useCallback, useEffect, useMemo, useState} from 'react';
import {Animated, Easing} from 'react-native';

import {nativeDriver} from '@/platform/animation';

type LoopOptions = Animated.LoopAnimationConfig & {
  /** Turns at one speed in place of slowing down towards the end of each run. */
  isLinear?: boolean;
};

/**
 * One animated value with what most animations need. `onEngine` hands its runs to the system, which can move and fade
 * a view but not change its size.
 */
export function useSimpleAnimation(autoStart = true, duration = 800, initial = 0, onEngine = true) {
  const [animSimple] = useState(() => new Animated.Value(initial));
  const useNativeDriver = onEngine && nativeDriver;

  const animateNow = useCallback(
    (toValue = 1, time = duration, noReset = false, onEnd?: () => void) => {
      if (!noReset && toValue !== initial) animSimple.setValue(initial);
      Animated.timing(animSimple, {toValue, duration: time, easing: Easing.linear, useNativeDriver}).start(
        onEnd && (() => onEnd()),
      );
    },
    [animSimple, duration, initial, useNativeDriver],
  );

  const animateLoop = useCallback(
    (toValue = 1, time = duration, {isLinear, ...loop}: LoopOptions = {}) => {
      const easing = isLinear ? Easing.linear : Easing.out(Easing.ease);
      const run = Animated.timing(animSimple, {toValue, duration: time, easing, useNativeDriver, isInteraction: false});
      Animated.loop(run, loop).start();
    },
    [animSimple, duration, useNativeDriver],
  );

  const interpolate = useCallback(
    <Output extends number[] | string[]>(outputRange: Output, inputRange = [0, 1]) =>
      animSimple.interpolate({inputRange, outputRange}),
    [animSimple],
  );

  useEffect(() => {
    if (autoStart) animateNow();
  }, [autoStart, animateNow]);

  return useMemo(
    () => ({animSimple, animateNow, animateLoop, interpolate}),
    [animSimple, animateNow, animateLoop, interpolate],
  );
}
