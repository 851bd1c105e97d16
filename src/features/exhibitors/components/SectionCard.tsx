import {type ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';

/** What lies under the title of a section. */
export function SectionCard({children, style}: {children: ReactNode; style?: StyleProp<ViewStyle>}) {
  return (
    <View
      style={[
        CommonStyles.hideOverflow,
        CommonStyles.borderRadiusStandard,
        CommonStyles.paddingStandard,
        BackgroundColor(),
        style,
      ]}
    >
      {children}
    </View>
  );
}
