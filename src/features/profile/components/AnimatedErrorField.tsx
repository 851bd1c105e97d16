/*
 * Wraps its children in an animated view that a parent can shake through the ref handle. The
 * movement is visible only while isError is true; otherwise the shift is fixed at 0.
 */
import {type ReactNode, type Ref, useImperativeHandle} from 'react';
import {Animated, type StyleProp, type View, type ViewStyle} from 'react-native';

import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';

export type AnimatedErrorFieldRef = {shake: () => void};

type AnimatedErrorFieldProps = {
  isError: boolean;
  style?: StyleProp<ViewStyle>;
  /** Gets the view, to measure it. */
  onRef?: (view: View | null) => void;
  ref?: Ref<AnimatedErrorFieldRef>;
  children?: ReactNode;
};

/**
 * Pairs with shifts by place: at 0.14 of the run the field stands 10 to the right, at 0.28 it
 * stands 10 to the left. Both lists need the same length, and the zeros at the ends leave the
 * field at rest.
 */
const moments = [0, 0.14, 0.28, 0.42, 0.56, 0.7, 0.84, 1];
const shifts = [0, 10, -10, 8, -8, 5, -5, 0];

/** Holds an input, and shakes it to show where something is missing. */
export function AnimatedErrorField({isError, style, onRef, ref, children}: AnimatedErrorFieldProps) {
  const {animateNow, interpolate} = useSimpleAnimation(false, 350);
  useImperativeHandle(ref, () => ({shake: () => animateNow()}), [animateNow]);
  return (
    <Animated.View ref={onRef} style={[style, {transform: [{translateX: isError ? interpolate(shifts, moments) : 0}]}]}>
      {children}
    </Animated.View>
  );
}
