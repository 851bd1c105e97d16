import {type ReactNode, use, useLayoutEffect, useMemo, useRef} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {NewDataContext} from './NewData';

type LateProps = {
  /** The id of the item that the row shows. */
  of: number;
  style?: StyleProp<ViewStyle>;
  /** The size of the empty place before the part has ever been drawn. */
  room?: ViewStyle;
  children: ReactNode;
};

/**
 * A part of a row that follows in the next frame when the list gets other data, as with each letter of a search. Until then
 * its place is empty.
 */
export function Late({of, style, room, children}: LateProps) {
  const drawn = useRef<{of?: number; children?: ReactNode}>({});
  const isLate = drawn.current.of !== of && use(NewDataContext);
  const shown = isLate ? drawn.current.children : children;
  useLayoutEffect(() => {
    if (!isLate) drawn.current = {of, children};
  }, [isLate, of, children]);
  const look = isLate ? (shown ? styles.empty : room) : undefined;
  // Made anew only for new rows: the news reaches all that were new before as well.
  return useMemo(
    () => (
      // A phone would otherwise take what it holds out and in again each time that it comes late.
      <View collapsable={false} style={[style, look]}>
        {shown}
      </View>
    ),
    [style, look, shown],
  );
}

const styles = StyleSheet.create({empty: {opacity: 0}});
