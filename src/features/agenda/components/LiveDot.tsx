import {useContext, useEffect} from 'react';
import {Animated, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, type SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';

const BEAT = 1500;

/** A dot that pulses for as long as it shows. */
export function LiveDot({size, color}: {size: number; color: SKColors}) {
  useContext(ThemeContext);
  const {animSimple, animateLoop} = useSimpleAnimation(false, BEAT);
  useEffect(() => {
    animateLoop(2);
    return () => animSimple.stopAnimation();
  }, [animSimple, animateLoop]);

  const dot = [{width: 0.4 * size, height: 0.4 * size, borderRadius: 0.2 * size}, BackgroundColor(color)];
  return (
    <View style={[CommonStyles.flexCenter, {width: size, height: size}]}>
      <View style={dot} />
      <Animated.View style={[dot, CommonStyles.absolute, {opacity: 0.3, transform: [{scale: animSimple}]}]} />
    </View>
  );
}
