import {type ReactNode, useEffect} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle, useSharedValue, withSpring, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

import {ignoreClickOfDrag} from '@/platform/dragClick';

export type Place = {x: number; y: number};

type DragableViewProps = {
  /** Where its top left corner begins, in the window. */
  x: number;
  y: number;
  /** The last place at which all of it can be seen. It moves there when the window becomes smaller. */
  farthest?: Place;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  onTap?: () => void;
  onDragStart?: () => void;
  /** Gives the place to which the box springs. A worklet: it runs beside the finger. */
  onDragEnd?: (x: number, y: number) => Place;
  children?: ReactNode;
};

/** A box that is touched, dragged about the window and let go. */
export function DragableView({
  x,
  y,
  farthest,
  style,
  accessibilityLabel,
  onTap,
  onDragStart,
  onDragEnd,
  children,
}: DragableViewProps) {
  const left = useSharedValue(x);
  const top = useSharedValue(y);
  /** The way from the corner to the finger that grabbed the box: it runs out as the corner comes to the finger. */
  const gripX = useSharedValue(0);
  const gripY = useSharedValue(0);
  /** The layout begins on the right when texts run from there, but places count from the left. */
  const origin = useSharedValue<number | undefined>(undefined);
  const placed = useAnimatedStyle(() => ({
    opacity: origin.value === undefined ? 0 : 1,
    transform: [{translateX: left.value - gripX.value - (origin.value ?? 0)}, {translateY: top.value - gripY.value}],
  }));

  const [farX, farY] = [farthest?.x ?? Infinity, farthest?.y ?? Infinity];
  useEffect(() => {
    if (left.value > farX) left.value = withSpring(farX);
    if (top.value > farY) top.value = withSpring(farY);
  }, [left, top, farX, farY]);

  const start = () => {
    ignoreClickOfDrag();
    onDragStart?.();
  };
  const tap = Gesture.Tap()
    // A quick drag would count as well.
    .maxDistance(10)
    .onEnd((_event, isDone) => {
      if (isDone && onTap) scheduleOnRN(onTap);
    });
  const pan = Gesture.Pan()
    .onStart(event => {
      gripX.value = event.absoluteX - left.value;
      gripY.value = event.absoluteY - top.value;
      gripX.value = withTiming(0, {duration: 150});
      gripY.value = withTiming(0, {duration: 150});
      scheduleOnRN(start);
    })
    .onUpdate(event => {
      left.value = event.absoluteX;
      top.value = event.absoluteY;
    })
    .onEnd(() => {
      if (!onDragEnd) return;
      const target = onDragEnd(left.value, top.value);
      left.value = withSpring(target.x);
      top.value = withSpring(target.y);
    });

  return (
    <GestureDetector gesture={Gesture.Simultaneous(tap, pan)}>
      <Animated.View
        accessible
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        onAccessibilityTap={onTap}
        onLayout={({nativeEvent}) => {
          origin.value = nativeEvent.layout.x;
        }}
        style={[styles.box, style, placed]}
      >
        {children}
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({box: {position: 'absolute', start: 0, top: 0}});
