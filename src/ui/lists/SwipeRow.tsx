import {type ReactNode, type Ref, useEffect, useImperativeHandle, useRef} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import ReanimatedSwipeable, {type SwipeableMethods} from 'react-native-gesture-handler/ReanimatedSwipeable';

import {ignoreClickOfDrag} from '@/platform/dragClick';
import {isRTL} from '@/platform/layoutDirection';

type SwipeRowRef = {close: () => void};

type SwipeRowProps = {
  /** What the row shows: a row that is used again for another item comes back closed. */
  rowId: number | string;
  /** Lies behind the end of the row and shows when the row is dragged towards its start. */
  action: ReactNode;
  /** How far the drag has to go for the row to stay open. */
  openAt?: number;
  enabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  ref?: Ref<SwipeRowRef>;
};

export function SwipeRow({rowId, action, openAt = 40, enabled = true, style, children, ref}: SwipeRowProps) {
  const row = useRef<SwipeableMethods>(null);
  const isOpen = useRef(false);
  const openedByKey = useRef(false);
  useImperativeHandle(ref, () => ({close: () => row.current?.close()}));
  useEffect(() => () => row.current?.reset(), [rowId]);

  const end = isRTL() ? 'Left' : 'Right';
  // The Tab key reaches the action behind a closed row, which opens for as long as the focus is there.
  const focusProps = {
    onFocus: () => {
      openedByKey.current = !isOpen.current;
      row.current?.[`open${end}`]();
    },
    onBlur: () => {
      if (openedByKey.current) row.current?.close();
    },
  };
  return (
    <ReanimatedSwipeable
      ref={row}
      enabled={enabled}
      friction={2}
      overshootFriction={20}
      containerStyle={style}
      onSwipeableOpenStartDrag={ignoreClickOfDrag}
      onSwipeableCloseStartDrag={ignoreClickOfDrag}
      onSwipeableWillOpen={() => (isOpen.current = true)}
      onSwipeableWillClose={() => (isOpen.current = false)}
      {...{[`${end.toLowerCase()}Threshold`]: openAt}}
      {...(enabled && {[`render${end}Actions`]: () => <View {...focusProps}>{action}</View>})}
    >
      {children}
    </ReanimatedSwipeable>
  );
}
