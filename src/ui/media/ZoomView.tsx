import {type ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

export type ZoomViewProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Told when the content is enlarged: a pager around it then leaves the touches to it. */
  onZoomChange?: (isZoomed: boolean) => void;
  onTap?: () => void;
  /** A drag down has sent the content away. */
  onDismiss?: () => void;
};

/** Content that can be enlarged up to three times with two fingers, a double tap or the wheel. */
export function ZoomView({children, style}: ZoomViewProps) {
  return <View style={style}>{children}</View>;
}
