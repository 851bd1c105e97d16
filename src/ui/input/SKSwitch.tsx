import {Switch, type SwitchProps} from 'react-native';

import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';

type SKSwitchProps = Pick<
  SwitchProps,
  'value' | 'onValueChange' | 'disabled' | 'style' | 'accessibilityLabel' | 'testID'
>;

/** Turns one setting on or off. */
export function SKSwitch(props: SKSwitchProps) {
  const thumb = colorWithOpacity(SKColors.whiteNoChange);
  // The browser has a property of its own for the thumb of a switch that is on.
  const inBrowser = {activeThumbColor: thumb};
  return (
    <Switch
      {...inBrowser}
      {...props}
      thumbColor={thumb}
      trackColor={{false: colorWithOpacity(SKColors.grey300), true: colorWithOpacity(SKColors.theme)}}
    />
  );
}
