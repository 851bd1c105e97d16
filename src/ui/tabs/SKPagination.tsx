import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';

type SKPaginationProps = {
  count: number;
  current?: number;
  activeColor?: SKColors;
  inactiveColor?: SKColors;
  /** Bars that fill up to the current one, in place of dots. */
  showAsBar?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** As many dots as the smallest phone has room for. */
const MOST_DOTS = 18;

/** Shows which of several pages is open. Of very many, only those around the open one have a dot. */
export function SKPagination({
  count,
  current = 0,
  activeColor = SKColors.theme,
  inactiveColor = SKColors.grey200,
  showAsBar = false,
  style,
}: SKPaginationProps) {
  const shown = showAsBar ? count : Math.min(count, MOST_DOTS);
  const first = Math.max(0, Math.min(current - Math.floor(shown / 2), count - shown));
  return (
    <View
      aria-hidden
      pointerEvents="none"
      style={[
        CommonStyles.flexRow,
        CommonStyles.justifyCenter,
        CommonStyles.hideOverflow,
        CommonStyles.paddingVertical12,
        !showAsBar && CommonStyles.paddingHorizontal12,
        style,
      ]}
    >
      {Array.from({length: shown}, (_mark, place) => {
        const index = first + place;
        const isActive = showAsBar ? index <= current : index === current;
        return (
          <View
            key={index}
            style={[
              styles.mark,
              showAsBar ? CommonStyles.flexOne : styles.dot,
              BackgroundColor(isActive ? activeColor : inactiveColor),
            ]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  mark: {height: 8, borderRadius: 4, marginHorizontal: 4},
  dot: {width: 8},
});
