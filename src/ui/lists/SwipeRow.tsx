import {type ReactNode, type Ref, useEffect, useImperativeHandle, useRef} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import ReanimatedSwipeable, {type SwipeableMethods} from 'react-native-gesture-handler/ReanimatedSwipeable';

import {ignoreClickOfDrag} from '@/platform/dragClick';
import {isRTL} from '@/platform/layoutDirection';

export type SwipeRowRef = {close: () => void};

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

  // The Tab key reaches the action behind a closed row, which opens for as long as the focus is there.
  const focusProps = {
    onFocus: () => {
      openedByKey.current = !isOpen.current;
      if (isRTL()) row.current?.openLeft();
      else row.current?.openRight();
    },
    onBlur: () => {
      if (openedByKey.current) row.current?.close();
    },
  };
  const renderAction = enabled ? () => <View {...focusProps}>{action}</View> : undefined;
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
      leftThreshold={openAt}
      rightThreshold={openAt}
      renderLeftActions={isRTL() ? renderAction : undefined}
      renderRightActions={isRTL() ? undefined : renderAction}
    >
      {children}
    </ReanimatedSwipeable>
  );
}
