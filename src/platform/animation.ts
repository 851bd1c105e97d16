import {useEffect, useState} from 'react';
import {Animated, Easing, type ViewStyle} from 'react-native';

import {type AnimationModule} from './animation.types';

export const nativeDriver: AnimationModule['nativeDriver'] = true;

export const useTurning: AnimationModule['useTurning'] = () => {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: 1000,
        easing: Easing.linear,
        useNativeDriver: true,
        isInteraction: false,
      }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn]);
  const rotate = turn.interpolate({inputRange: [0, 1], outputRange: ['0deg', '360deg']});
  return {transform: [{rotate}]} as unknown as ViewStyle;
};
