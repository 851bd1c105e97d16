import {type ReactNode} from 'react';
import {View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {isRTL} from '@/platform/layoutDirection';

/** A browser mirrors styles such as `marginEnd` only below a view that names the direction. */
const direction = {dir: isRTL() ? 'rtl' : 'ltr'};

/** The outermost view of the app. */
export function RootView({children}: {children: ReactNode}) {
  return (
    <View {...direction} style={CommonStyles.flexOne}>
      {children}
    </View>
  );
}
