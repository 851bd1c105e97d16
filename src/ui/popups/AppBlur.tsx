import {type ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {BackgroundColor, SKColors} from '@/core/theme/SKColors';

type AppBlurProps = {
  /** 33 lets nothing through. */
  blurAmount?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The dark layer behind what should stand out. */
export function AppBlur({blurAmount = 27, style, children}: AppBlurProps) {
  return <View style={[BackgroundColor(SKColors.blackNoChange, blurAmount / 33), style]}>{children}</View>;
}
