/*
 * Draws a rounded, shadowed surface around its children: a plain view or, when `onPress` is given,
 * one large button with the same look.
 */
import {type ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';

type PanelProps = {
  style?: StyleProp<ViewStyle>;
  /** The whole panel can be touched. */
  onPress?: () => void;
  children?: ReactNode;
};

/** The ground of a card on the dashboard. */
export function Panel({style, onPress, children}: PanelProps) {
  // `style` comes last, so a caller's values win over the shared margin, radius and background.
  const look = [
    CommonStyles.borderRadiusStandard,
    CommonStyles.shadow,
    CommonStyles.marginHorizontal12,
    BackgroundColor(),
    style,
  ];
  if (!onPress) return <View style={look}>{children}</View>;
  return (
    <CustomButton onPress={onPress} style={look}>
      {children}
    </CustomButton>
  );
}
