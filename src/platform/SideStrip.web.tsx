import {StyleSheet, View, type ViewStyle} from 'react-native';

import {type SideStripProps} from './SideStrip.types';

/** The toolkit's scroll view would lay each strip onto a surface of its own, which a browser draws slowly. */
export const SideStrip = ({style, children}: SideStripProps) => <View style={[styles.strip, style]}>{children}</View>;

const styles = StyleSheet.create({
  strip: {flexDirection: 'row', overflowX: 'auto', overflowY: 'hidden', scrollbarWidth: 'none'} as ViewStyle,
});
