import {type ReactNode, type Ref} from 'react';
import {Pressable, type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {useButtonRef} from '@/platform/focus';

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
  const isButton = accessibilityRole === undefined || accessibilityRole === 'button';
  const buttonRef = useButtonRef(ref, isButton);
  return (
    <Pressable
      {...rest}
      ref={buttonRef}
      accessibilityRole={isButton ? undefined : accessibilityRole}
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
