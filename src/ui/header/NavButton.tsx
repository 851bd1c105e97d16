import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {getButtonLabel, getButtonText, NavButtonType} from './NavButtonType';

/** Of a button with a glyph. */
export const NAV_BUTTON_WIDTH = 40;

type NavButtonProps = {
  type?: NavButtonType;
  onPress: (type: NavButtonType) => void;
  color?: SKColors;
  /** For screen readers, where the usual name says too little, such as not whom it blocks. */
  label?: string;
  /** Stands in place of the glyph. */
  text?: string;
  /** Stands on a dark ground, to be seen on every picture. */
  isOverPicture?: boolean;
};

export function NavButton({type = NavButtonType.None, onPress, color, label, text, isOverPicture}: NavButtonProps) {
  if (type === NavButtonType.None) return null;
  return (
    <CustomButton
      disableEffect
      accessibilityLabel={label ?? text ?? getButtonLabel(type)}
      onPress={() => onPress(type)}
      style={[CommonStyles.flexCenter, styles.button]}
    >
      {isOverPicture && <View style={[styles.ground, BackgroundColor(SKColors.blackNoChange, 0.45)]} />}
      <SKTextLabel
        text={text ?? getButtonText(type)}
        fontFamily={text === undefined ? 'icon' : undefined}
        fontSize={SKFontSize.size16}
        color={color ?? (text === undefined ? undefined : SKColors.theme)}
      />
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  button: {minHeight: 60, minWidth: NAV_BUTTON_WIDTH, paddingHorizontal: 12},
  ground: {position: 'absolute', width: 36, height: 36, borderRadius: 18},
});
