import {useCallback, useEffect, useMemo, useState} from 'react';
import {Animated} from 'react-native';

import {nativeDriver} from '@/platform/animation';

/** One animated value that springs. By itself it pops in from the start value to 1 when its user is mounted. */
export function useSpringAnimation(autoStart = true, initial = 1) {
  const [animSpring] = useState(() => new Animated.Value(initial));

  /** Starts over from the start value, or with `noReset` from where the value stands. */
  const animateNow = useCallback(
    (toValue = 1, noReset = false) => {
      if (!noReset && toValue !== initial) animSpring.setValue(initial);
      Animated.spring(animSpring, {toValue, bounciness: 15, speed: 10, useNativeDriver: nativeDriver}).start();
    },
    [animSpring, initial],
  );

  useEffect(() => {
    if (autoStart) animateNow();
  }, [autoStart, animateNow]);

  return useMemo(() => ({animSpring, animateNow}), [animSpring, animateNow]);
}
