import {type ReactNode, type Ref} from 'react';
import {Pressable, type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {useButtonRole} from '@/platform/focus';

export type CustomButtonProps = Omit<PressableProps, 'children' | 'style' | 'onPressIn' | 'onPressOut'> & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** No highlight while it is pressed. */
  disableEffect?: boolean;
  onActiveStateChange?: (isPressed: boolean) => void;
  ref?: Ref<View>;
};

/** The app's touchable: every row, card and icon that reacts to a touch. */
export function CustomButton({
  children,
  disableEffect = false,
  onActiveStateChange,
  ref,
  accessibilityRole,
  ...rest
}: CustomButtonProps) {
  const role = useButtonRole(accessibilityRole, ref);
  return (
    <Pressable
      {...rest}
      {...role}
      onPressIn={() => onActiveStateChange?.(true)}
      onPressOut={() => onActiveStateChange?.(false)}
    >
      {({pressed}) => (
        <>
          {children}
          {pressed && !disableEffect && (
            <View
              pointerEvents="none"
              style={[
                StyleSheet.absoluteFill,
                CommonStyles.borderRadiusStandard,
                BackgroundColor(SKColors.theme, 0.02),
              ]}
            />
          )}
        </>
      )}
    </Pressable>
  );
}
