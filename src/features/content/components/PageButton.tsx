/*
 * Draws an icon button for a page header, which turns pale and stops taking touches when its
 * action is not available.
 */
import {StyleSheet} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';

/**
 * The icon has no visible text, so label is what a screen reader says.
 */
type PageButtonProps = {icon: SKIconType; label: string; isOn: boolean; onPress: () => void};

/** A header button that acts on the page below. */
export function PageButton({icon, label, isOn, onPress}: PageButtonProps) {
  // isOn drives both disabled and the colour, so the look and the behaviour cannot drift apart.
  return (
    <CustomButton
      disableEffect
      disabled={!isOn}
      accessibilityLabel={label}
      onPress={onPress}
      style={[CommonStyles.flexCenter, styles.button]}
    >
      <SKIcon icon={icon} size={SKFontSize.size16} color={isOn ? SKColors.grey500 : SKColors.grey200} />
    </CustomButton>
  );
}

/**
 * The minimum size makes the touch area much larger than the small icon.
 */
const styles = StyleSheet.create({button: {minHeight: 60, minWidth: 40, paddingHorizontal: 12}});
