/*
 * Moves a view through its frames with one animated value that runs evenly from 0 to 1 in a native
 * loop. Style and value are made once, on the first render; later changes of duration, delay or
 * times only start a new loop.
 */
import {useEffect, useState} from 'react';
import {Animated, Easing, type ViewStyle} from 'react-native';

import {type AnimationModule, type MotionFrame} from './animation.types';

export const nativeDriver: AnimationModule['nativeDriver'] = true;

export const useRepeatedMotion: AnimationModule['useRepeatedMotion'] = (frames, duration, delay = 0, times = -1) => {
  const [progress] = useState(() => new Animated.Value(0));
  const [style] = useState(() => {
    // Spreads the frames evenly: three of them lie at 0, 0.5 and 1. At least two are needed.
    const inputRange = frames.map((_frame, place) => place / (frames.length - 1));
    const members = Object.keys(frames[0]) as (keyof MotionFrame)[];
    const transform = members.map(member => ({
      [member]: progress.interpolate({inputRange, outputRange: frames.map(frame => frame[member]) as number[]}),
    }));
    return {transform} as unknown as ViewStyle;
  });

  useEffect(() => {
    const motion = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        useNativeDriver: true,
        isInteraction: false,
      }),
      {iterations: times},
    );
    // The delay comes once before the loop, not between its rounds.
    const timer = setTimeout(() => motion.start(), delay);
    return () => {
      clearTimeout(timer);
      motion.stop();
    };
  }, [progress, duration, delay, times]);

  return style;
};
