/*
 * Draws a small plus button for changing a picture and leaves the press to the caller's handler.
 */
import {type StyleProp, type ViewStyle} from 'react-native';

import {phrase} from '@/core/language/LanguageText';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {ProfileFormStyles} from '@/ui/form/ProfileFormStyles';

/** Lies on a picture and lets the user choose another one. */
export function PlusButton({style, onPress}: {style?: StyleProp<ViewStyle>; onPress: () => void}) {
  // The icon measures only 10, so hitSlop widens the touch area by 8 on each side. The caller's
  // style stands last in the array and therefore wins over the shared look.
  return (
    <SKButton
      type="text"
      icon={SKIconType.plus}
      iconSize={10}
      accessibilityLabel={phrase('kEditPhoto')}
      hitSlop={8}
      onPress={onPress}
      style={[ProfileFormStyles.plusButton, BackgroundColor(), BorderColor(SKColors.grey100), style]}
    />
  );
}
