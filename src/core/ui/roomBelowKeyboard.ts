import {Dimensions} from 'react-native';
import {initialWindowMetrics} from 'react-native-safe-area-context';

import {type KeyboardFrame} from '@/platform/keyboard.types';

/** The window's height with all that the system draws in it. It is measured at the start, and a tablet can be turned. */
function fullHeight({width, height}: {width: number; height: number}): number {
  const now = Dimensions.get('window');
  return now.width > now.height === width > height ? height : width;
}

/** What the system draws between the keyboard and the window's end; a thin bar there counts twice. */
export function roomBelowKeyboard({screenY, height}: KeyboardFrame): number {
  if (!initialWindowMetrics) return 0;
  const room = Math.max(0, fullHeight(initialWindowMetrics.frame) - screenY - height);
  return room < 30 ? room * 2 : room;
}
