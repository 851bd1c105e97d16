import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {Spinner} from '@/core/ui/Spinner';

/** Covers a page until there is something to see. */
export function PageLoading() {
  return (
    <View style={[StyleSheet.absoluteFill, CommonStyles.flexCenter, BackgroundColor(SKColors.grey10)]}>
      <Spinner size={30} />
    </View>
  );
}
