/*
 * Draws a pressable row with an icon before or after its text. The caller owns the selection and
 * the data; the row merely colours itself by `selected` and returns `data` on a press, which lets
 * a list share one handler among its rows.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {CustomIconImage} from '@/ui/icons/CustomIconImage';

/**
 * `Data` is inferred from `data`, and `onPress` has to accept the same type.
 */
type DrawerMenuItemProps<Data> = {
  icon?: SKIconType;
  /** Takes the place of `icon`: a server path, or a text that names an icon. */
  customIcon?: string;
  /**
   * Left out, the icon stands before the text.
   */
  iconPosition?: 'suffix';
  iconStyle?: StyleProp<ViewStyle>;
  text: string;
  fontsize?: number;
  /** The entry whose screen is shown. */
  selected?: boolean;
  /** Handed back to `onPress`. */
  data: Data;
  onPress: (data: Data) => void;
  style?: StyleProp<ViewStyle>;
};

/** A row of the side menu. */
export function DrawerMenuItem<Data>({
  icon,
  customIcon,
  iconPosition,
  iconStyle,
  text,
  fontsize,
  selected = false,
  data,
  onPress,
  style,
}: DrawerMenuItemProps<Data>) {
  // In dark mode white replaces the theme colour for the text and icon; the tint behind them
  // remains the theme's.
  const selectedColor = EVENT_CONSTANTS.isDarkMode ? SKColors.whiteNoChange : SKColors.theme;
  const isAfter = iconPosition === 'suffix';
  // An icon after the text is smaller, paler and has no column of its own. `selected` goes before
  // the position when the colour is chosen, so it applies to both kinds.
  const glyph = (
    <View style={!isAfter && styles.icon}>
      <CustomIconImage
        source={customIcon}
        icon={icon}
        size={isAfter ? SKFontSize.size10 : SKFontSize.size16}
        color={selected ? selectedColor : isAfter ? SKColors.grey300 : SKColors.grey400}
        style={iconStyle}
      />
    </View>
  );
  // The caller's `style` comes after the tint and can override it. The text takes up the free
  // width, which pushes a trailing icon to the far edge.
  return (
    <CustomButton
      aria-selected={selected}
      onPress={() => onPress(data)}
      style={[
        CommonStyles.row,
        CommonStyles.borderRadiusStandard,
        styles.row,
        selected && BackgroundColor(SKColors.theme, 0.1),
        style,
      ]}
    >
      {!isAfter && glyph}
      <SKTextLabel
        text={text}
        shouldParse
        fontType="medium"
        fontSize={fontsize}
        color={selected ? selectedColor : SKColors.grey700}
        style={CommonStyles.flexOne}
      />
      {isAfter && glyph}
    </CustomButton>
  );
}

/**
 * The icon's column is 20 wide even if there is no icon to show, so the texts of such rows line up
 * with the others. `minHeight` lets a long name that wraps make the row taller.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    gap: SKMargin.m12,
    marginHorizontal: SKMargin.m8,
    paddingHorizontal: SKMargin.m12,
    paddingVertical: SKMargin.m8,
  },
  icon: {width: 20, alignItems: 'center'},
});
