import {useState} from 'react';
import {StyleSheet, type ViewStyle} from 'react-native';

import {type AnimationModule} from './animation.types';

export const nativeDriver: AnimationModule['nativeDriver'] = false;

/** The browser moves the view by itself; a script that did it would draw the view again for every frame. */
export const useRepeatedMotion: AnimationModule['useRepeatedMotion'] = (frames, duration, delay = 0, times) => {
  const [{motion}] = useState(() => {
    const steps = frames.map((frame, place) => [
      `${(100 * place) / (frames.length - 1)}%`,
      {
        transform: Object.entries(frame)
          .map(([member, value]) => `${member}(${value}${member === 'translateX' ? 'px' : ''})`)
          .join(' '),
      },
    ]);
    return StyleSheet.create({
      motion: {
        // An animated view loses a record inside a style, but keeps a list.
        animationKeyframes: [Object.fromEntries(steps)],
        animationDuration: `${duration}ms`,
        animationDelay: `${delay}ms`,
        animationIterationCount: times ?? 'infinite',
        animationTimingFunction: 'linear',
      } as ViewStyle,
    });
  });
  return motion;
};
