/*
 * Draws one coloured tile with an icon above a text of at most two lines. The caller decides on
 * colours, border and action; the tile holds no state and hands onPress on as it is.
 */
import {StyleSheet} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, type SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type DashBoardButtonProps = {
  icon: SKIconType;
  text: string;
  backgroundColor: SKColors;
  /** Of the glyph and the text. */
  color: SKColors;
  /**
   * Falls back to 0, so a tile without this prop has no border even if a borderColor is given.
   */
  borderWidth?: number;
  borderColor?: SKColors;
  onPress: () => void;
};

/** An action of the lead dashboard. */
export function DashBoardButton({
  icon,
  text,
  backgroundColor,
  color,
  borderWidth = 0,
  borderColor,
  onPress,
}: DashBoardButtonProps) {
  // Later entries of the style list win, so the caller's background and border are put after the
  // shared tile style. Without a borderColor the last entry is false, which React Native skips.
  return (
    <CustomButton
      onPress={onPress}
      style={[
        CommonStyles.flexOne,
        CommonStyles.shadow,
        styles.tile,
        BackgroundColor(backgroundColor),
        {borderWidth},
        borderColor !== undefined && BorderColor(borderColor),
      ]}
    >
      <SKIcon icon={icon} size={SKFontSize.size20} color={color} />
      <SKTextLabel text={text} fontType="medium" fontSize={SKFontSize.size14} color={color} numberOfLines={2} />
    </CustomButton>
  );
}

/**
 * The fixed height keeps tiles level whether their text takes one line or two; space-between then
 * pushes the icon to the top and the text to the bottom.
 */
const styles = StyleSheet.create({
  tile: {
    height: 95,
    padding: SKMargin.m12,
    borderRadius: SKMargin.m8,
    alignItems: 'flex-start',
    justifyContent: 'space-between',
  },
});
