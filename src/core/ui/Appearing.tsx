import {type ReactNode} from 'react';
import {Animated, type StyleProp, View, type ViewStyle} from 'react-native';

import {animatesLayouts} from '@/platform/layoutAnimation';
import {useSimpleAnimation} from './useSimpleAnimation';

type AppearingProps = {children: ReactNode; style?: StyleProp<ViewStyle>};

/** Fades its content in where a change of the layout brings no motion of its own, as on a phone. */
export const Appearing = animatesLayouts ? View : Fading;

function Fading({children, style}: AppearingProps) {
  const {animSimple} = useSimpleAnimation(true, 200);
  return <Animated.View style={[style, {opacity: animSimple}]}>{children}</Animated.View>;
}
