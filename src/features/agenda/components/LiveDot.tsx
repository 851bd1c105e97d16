import {Animated, Easing, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, type SKColors} from '@/core/theme/SKColors';
import {useWantsCalm} from '@/core/ui/useWantsCalm';
import {useRepeatedMotion} from '@/platform/animation';
import {type MotionFrame} from '@/platform/animation.types';

const BEAT = 1500;
const FRAMES = 16;
/** Of the halo against the dot, when it is widest. */
const WIDEST = 2;

/** The halo slows down as it widens. */
const widening = (): MotionFrame[] =>
  Array.from({length: FRAMES + 1}, (_value, frame) => {
    const scale = WIDEST * Easing.out(Easing.ease)(frame / FRAMES);
    return {scaleX: scale, scaleY: scale};
  });

/** A dot that pulses for as long as it shows, or has a halo at rest for who wants no motion. */
export function LiveDot({size, color}: {size: number; color: SKColors}) {
  const isCalm = useWantsCalm();
  const pulse = useRepeatedMotion(widening(), BEAT);
  const dot = [{width: 0.4 * size, height: 0.4 * size, borderRadius: 0.2 * size}, BackgroundColor(color)];
  return (
    <View style={[CommonStyles.flexCenter, {width: size, height: size}]}>
      <View style={dot} />
      <Animated.View
        style={[dot, CommonStyles.absolute, {opacity: 0.3}, isCalm ? {transform: [{scale: WIDEST}]} : pulse]}
      />
    </View>
  );
}
