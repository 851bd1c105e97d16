/*
 * Turns a coloured square box of `size` round and round, while a pale flash inside it grows and
 * shrinks once a turn. The picture drawn over it leaves only the rim in sight.
 */
import {Animated, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {useRepeatedMotion} from '@/platform/animation';
import {type MotionFrame} from '@/platform/animation.types';

type ProfileRingProps = {size: number; color: SKColors; style?: StyleProp<ViewStyle>};

const TURN = 2500;
const START_DELAY = 500;

const turning: MotionFrame[] = [{rotate: '0deg'}, {rotate: '180deg'}, {rotate: '360deg'}];

/** Lies behind a picture: a flash of light runs around the rim that shows, and swells on its way. */
export function ProfileRing({size, color, style}: ProfileRingProps) {
  const turn = useRepeatedMotion(turning, TURN, START_DELAY);
  // The flash is `size / 2` high, so this scale leaves 3 of its height whatever the size; its
  // width is nothing.
  const rest = {scaleX: 0, scaleY: 6 / size};
  // Shares duration and delay with the turn, so that both start over together.
  const swelling = useRepeatedMotion([rest, {scaleX: 1, scaleY: 1}, rest], TURN, START_DELAY);
  return (
    <Animated.View
      pointerEvents="none"
      style={[CommonStyles.hideOverflow, {width: size, height: size}, style, BackgroundColor(color), turn]}
    >
      <Animated.View
        style={[
          styles.flash,
          {width: size / 2, height: size / 2},
          BackgroundColor(SKColors.whiteNoChange, 0.4),
          swelling,
        ]}
      />
    </Animated.View>
  );
}

/**
 * Scaling from the top keeps the flash at the rim; from its middle it would shrink away behind the
 * picture.
 */
const styles = StyleSheet.create({flash: {alignSelf: 'center', transformOrigin: 'top'}});
