import {type ReactNode} from 'react';
import {type StyleProp, type ViewStyle} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';

/** The ground of what slides up from the lower edge of the screen. `ScreenOverlayManager` shows it. */
export function Sheet({style, children}: {style?: StyleProp<ViewStyle>; children: ReactNode}) {
  return (
    <SafeAreaView
      edges={['bottom']}
      style={[CommonStyles.roundedTop, CommonStyles.hideOverflow, CommonStyles.narrow, BackgroundColor(), style]}
    >
      {children}
    </SafeAreaView>
  );
}
