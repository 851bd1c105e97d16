import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {interpolate, type SharedValue, useAnimatedStyle, useSharedValue} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {ignoreClickOfDrag} from '@/platform/dragClick';
import {isRTL} from '@/platform/layoutDirection';

type CustomScrollProps = {
  /** The card at a depth: 0 lies in front. Nothing when there is none. */
  renderItem: (depth: 0 | 1 | 2) => ReactNode;
  /** The front card is gone: the next call of `renderItem` gives those behind it. */
  onSwipe: () => void;
};

/** Over this way the cards behind take the places before them. */
const WAY = 300;
const ENOUGH = 100;
const FAST = 300;

type Place = {scale: number; down: number; turn: number};

const places: Place[] = [
  {scale: 1, down: 25, turn: 0},
  {scale: 0.92, down: 20, turn: 2},
  {scale: 0.82, down: 0, turn: -1},
];

/** Up to three cards, of which the front one is swiped away to where reading begins. */
export function CustomScroll({renderItem, onSwipe}: CustomScrollProps) {
  /** How far the front card has been dragged towards the start of a line, as a negative number. */
  const drag = useSharedValue(0);
  const direction = isRTL() ? -1 : 1;
  const next = () => {
    LayoutAnimationUtil.animateEaseInOut(true);
    onSwipe();
  };
  const pan = Gesture.Pan()
    // A list that is scrolled with a slant stays a scrolled list.
    .activeOffsetX(direction === 1 ? [-10, 500] : [-500, 10])
    .failOffsetY([-15, 15])
    .onStart(() => {
      scheduleOnRN(ignoreClickOfDrag);
    })
    .onUpdate(({translationX}) => {
      drag.value = translationX * direction;
    })
    .onEnd(({translationX, velocityX}) => {
      if (translationX * direction < -ENOUGH || velocityX * direction < -FAST) scheduleOnRN(next);
    })
    .onFinalize(() => {
      drag.value = 0;
    });
  const front = useAnimatedStyle(() => ({transform: [{translateX: drag.value * direction}]}));

  const [first, second, third] = [renderItem(0), renderItem(1), renderItem(2)];
  return (
    <View style={CommonStyles.hideOverflow}>
      {third && (
        <>
          <View style={[styles.behind, resting]}>{third}</View>
          <Behind drag={drag} from={places[2]} to={places[1]}>
            {third}
          </Behind>
        </>
      )}
      {second && (
        <Behind drag={drag} from={{...places[1], down: 0}} to={places[0]} style={styles.lower}>
          {second}
        </Behind>
      )}
      <GestureDetector gesture={pan} touchAction="pan-y">
        <Animated.View style={[CommonStyles.marginHorizontal12, styles.front, third ? styles.roomAbove : null, front]}>
          {first}
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

type BehindProps = {
  drag: SharedValue<number>;
  from: Place;
  to: Place;
  style?: object;
  children: ReactNode;
};

/** Moves to the place before it as the front card leaves. */
function Behind({drag, from, to, style, children}: BehindProps) {
  const moving = useAnimatedStyle(() => {
    const between = (start: number, end: number) => interpolate(drag.value, [-WAY, 0], [end, start], 'clamp');
    return {
      transform: [
        {translateY: between(from.down, to.down)},
        {rotate: `${between(from.turn, to.turn)}deg`},
        {scale: between(from.scale, to.scale)},
      ],
    };
  });
  return (
    <Animated.View aria-hidden pointerEvents="none" style={[styles.behind, style, moving]}>
      {children}
    </Animated.View>
  );
}

const resting = {transform: [{rotate: '-1deg'}, {scale: 0.82}]};

const styles = StyleSheet.create({
  behind: {position: 'absolute', top: 0, start: 12, end: 12},
  lower: {top: 20},
  front: {marginBottom: 4},
  roomAbove: {marginTop: 45},
});
