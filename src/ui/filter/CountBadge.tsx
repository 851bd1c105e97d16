import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** How many filters are set; nothing when there are none. */
export function CountBadge({count, fontSize, style}: {count: number; fontSize: number; style?: StyleProp<ViewStyle>}) {
  if (count <= 0) return null;
  return (
    <View
      style={[
        CommonStyles.borderRadiusSmall,
        CommonStyles.flexCenter,
        styles.badge,
        BackgroundColor(SKColors.red200),
        style,
      ]}
    >
      <SKTextLabel text={`${count}`} fontFamily="bebas" fontSize={fontSize} color={SKColors.whiteNoChange} />
    </View>
  );
}

// The font's digits stand high in their line.
const styles = StyleSheet.create({badge: {paddingHorizontal: 5, paddingTop: 2, minWidth: 16}});
