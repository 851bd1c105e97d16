import {type ReactNode, useContext} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';

/** What lies under the title of a section. */
export function SectionCard({children, style}: {children: ReactNode; style?: StyleProp<ViewStyle>}) {
  useContext(ThemeContext);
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
