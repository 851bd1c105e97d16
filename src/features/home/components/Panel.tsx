import {type ReactNode, useContext} from 'react';
import {type StyleProp, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {CustomButton} from '@/core/ui/CustomButton';

type PanelProps = {
  style?: StyleProp<ViewStyle>;
  /** The whole panel can be touched. */
  onPress?: () => void;
  children?: ReactNode;
};

/** The ground of a card on the dashboard. */
export function Panel({style, onPress, children}: PanelProps) {
  useContext(ThemeContext);
  return (
    <CustomButton
      disabled={!onPress}
      accessibilityRole={onPress ? undefined : 'none'}
      focusable={Boolean(onPress)}
      onPress={onPress}
      style={[
        CommonStyles.borderRadiusStandard,
        CommonStyles.shadow,
        CommonStyles.marginHorizontal12,
        BackgroundColor(),
        style,
      ]}
    >
      {children}
    </CustomButton>
  );
}
