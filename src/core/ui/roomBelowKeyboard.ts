import {initialWindowMetrics} from 'react-native-safe-area-context';

import {type KeyboardFrame} from '@/platform/keyboard.types';

/** What the system draws between the keyboard and the window's end; a thin bar there counts twice. */
export function roomBelowKeyboard({screenY, height}: KeyboardFrame): number {
  if (!initialWindowMetrics) return 0;
  const room = Math.max(0, initialWindowMetrics.frame.height - screenY - height);
  return room < 30 ? room * 2 : room;
}
