/*
 * Lets a bubble be dragged a short way in reading direction to reply, and held to open its
 * actions. Both gestures race, so one press never does both. While the finger moves, one animated
 * offset shifts the bubble and fades in the glyph behind it.
 */
import {type ReactNode, useMemo, useState} from 'react';
import {Animated, StyleSheet} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';

import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {ignoreClickOfDrag} from '@/platform/dragClick';
import {isRTL} from '@/platform/layoutDirection';

type SwipeToReplyProps = {onLongPress: () => void; onReply: () => void; children: ReactNode};

/** How far the finger moves before the bubble follows it, and how far that goes. */
const START = 30;
const FARTHEST = 20;
/**
 * Measured on the finger's whole path, not on the bubble: at 40 the bubble has moved only 40 - 30
 * = 10.
 */
const ENOUGH = 40;

/** A bubble that a swipe in reading direction answers, and that a long press opens the actions for. */
export function SwipeToReply({onLongPress, onReply, children}: SwipeToReplyProps) {
  const [offset] = useState(() => new Animated.Value(0));
  const way = isRTL() ? -1 : 1;
  const gesture = useMemo(() => {
    const longPress = Gesture.LongPress()
      .minDuration(300)
      .runOnJS(true)
      .onStart(() => {
        ignoreClickOfDrag();
        onLongPress();
      });
    const pan = Gesture.Pan()
      .activeOffsetX(way * START)
      // A list that scrolls doesn't swipe.
      .failOffsetY([-15, 15])
      .runOnJS(true)
      .onStart(ignoreClickOfDrag)
      .onUpdate(({translationX}) => {
        const distance = translationX * way;
        // Moving 45 shifts the bubble by 15, and from 50 on it stays at 20. From right to left,
        // -45 gives a distance of 45 and a shift of -15.
        if (distance >= 0) offset.setValue(way * Math.min(FARTHEST, Math.max(0, distance - START)));
      })
      .onEnd(({translationX}) => {
        if (translationX * way >= ENOUGH) onReply();
      })
      .onFinalize(() => offset.setValue(0));
    return Gesture.Race(pan, longPress);
  }, [offset, way, onLongPress, onReply]);

  // An inputRange has to ascend, so for right to left both ranges are turned round: -20 still
  // gives 1, and 0 gives 0.
  const shown = offset.interpolate({
    inputRange: way > 0 ? [0, FARTHEST] : [-FARTHEST, 0],
    outputRange: way > 0 ? [0, 1] : [1, 0],
  });
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View>
        <Animated.View aria-hidden style={[styles.glyph, {opacity: shown, transform: [{scale: shown}]}]}>
          <SKIcon icon={SKIconType.reverse} size={SKFontSize.size16} color={SKColors.grey400} />
        </Animated.View>
        <Animated.View style={{transform: [{translateX: offset}]}}>{children}</Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  glyph: {position: 'absolute', start: 0, height: '90%', justifyContent: 'center', pointerEvents: 'none'},
});
