import {type ReactNode} from 'react';
import {Animated, StyleSheet} from 'react-native';

import {useRepeatedMotion} from '@/platform/animation';
import {isRTL} from '@/platform/layoutDirection';

type RunningLineProps = {from: number; to: number; time: number; children: ReactNode};

/** Moves its content along a line over and over, in the direction in which it is read. The way stays as it was at first. */
export function RunningLine({from, to, time, children}: RunningLineProps) {
  const direction = isRTL() ? -1 : 1;
  const motion = useRepeatedMotion([{translateX: from * direction}, {translateX: to * direction}], time);
  return <Animated.View style={[styles.line, motion]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({line: {position: 'absolute', start: 0}});
