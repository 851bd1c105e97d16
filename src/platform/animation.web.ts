import {StyleSheet, type ViewStyle} from 'react-native';

import {type AnimationModule} from './animation.types';

export const nativeDriver: AnimationModule['nativeDriver'] = false;

export const useTurning: AnimationModule['useTurning'] = () => styles.turning;

// The browser turns it by itself; a script that does it would draw the view again for every frame.
const styles = StyleSheet.create({
  turning: {
    animationKeyframes: {from: {transform: 'rotate(0deg)'}, to: {transform: 'rotate(360deg)'}},
    animationDuration: '1s',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle,
});
