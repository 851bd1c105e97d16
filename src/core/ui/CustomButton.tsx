/*
 * Wraps `Pressable` so that touchables share one highlight and one way of giving their role. The
 * role, selection and toggle state go through `useButtonRole`, the remaining props pass straight
 * on, and the press events are turned into a single callback.
 */
import {type ReactNode} from 'react';
import {Pressable, type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {useButtonRole} from '@/platform/focus';
import {type ButtonRoleProps} from '@/platform/focus.types';

/**
 * Props that this component declares itself or handles inside; leaving them out of
 * `PressableProps` stops callers from passing press handlers that would be overwritten.
 */
type OwnProps = 'children' | 'style' | 'onPressIn' | 'onPressOut' | keyof ButtonRoleProps;

export type CustomButtonProps = Omit<PressableProps, OwnProps> &
  ButtonRoleProps & {
    children?: ReactNode;
    /**
     * A plain style, not the function of the pressed state that `Pressable` would also take.
     */
    style?: StyleProp<ViewStyle>;
    /** No highlight while it is pressed. */
    disableEffect?: boolean;
    /**
     * Gets true when a press begins and false when it ends.
     */
    onActiveStateChange?: (isPressed: boolean) => void;
  };

/** The app's touchable: every row, card and icon that reacts to a touch. */
export function CustomButton({
  children,
  disableEffect = false,
  onActiveStateChange,
  ref,
  accessibilityRole,
  'aria-selected': isSelected,
  'aria-pressed': isOn,
  ...rest
}: CustomButtonProps) {
  const role = useButtonRole({accessibilityRole, ref, 'aria-selected': isSelected, 'aria-pressed': isOn});
  // The order of the props matters: a `tabIndex` from the caller replaces the one derived from
  // `focusable`, while the role and the press handlers come after `rest` and win over it. The
  // highlight is drawn after the children, so it lies on top of them, and lets touches through.
  return (
    <Pressable
      // A browser heeds `focusable` nowhere else.
      tabIndex={rest.focusable === false ? -1 : undefined}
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
