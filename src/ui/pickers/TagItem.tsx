/*
 * Draws an interest as a rounded chip with a label and, if wanted, an icon. The same content goes
 * into a plain view or, when `onSelect` is given, into a button. The tag doesn't remember a
 * choice: a touch hands the item to the caller, who passes `selected` back in.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {type InterestRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {type FontType, SKTextLabel} from '@/core/ui/SKTextLabel';

type TagItemProps = {
  item: InterestRecord;
  /** Absent where a touch chooses nothing. */
  selected?: boolean;
  /** Outlined on white, or filled with grey. */
  type?: 'border' | 'fill';
  icon?: SKIconType;
  /**
   * Sizes the icon as well as the label.
   */
  fontSize?: number;
  fontType?: FontType;
  /** Where the tag lies on another ground than its own. */
  color?: SKColors;
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
  /** Without it the tag is a plain label. */
  onSelect?: (item: InterestRecord) => void;
};

export const TagItem = memo(function TagItem({
  item,
  selected,
  type = 'border',
  icon,
  fontSize = SKFontSize.size14,
  fontType,
  color,
  numberOfLines,
  style,
  onSelect,
}: TagItemProps) {
  // A chosen tag looks the same in both types. The filled looks still set a border, in the colour
  // of their ground, so a tag keeps its size when it is chosen.
  const look = selected
    ? [BackgroundColor(SKColors.theme), BorderColor(SKColors.theme)]
    : type === 'border'
      ? [BackgroundColor(), BorderColor(SKColors.grey100)]
      : [BackgroundColor(SKColors.grey50), BorderColor(SKColors.grey50)];
  const chipStyle = [CommonStyles.row, styles.chip, look, style];
  // An explicit `color` beats the colour of a chosen label, but the icon doesn't follow it.
  const content = (
    <>
      <SKTextLabel
        text={item.interest}
        shouldParse
        fontSize={fontSize}
        fontType={fontType}
        numberOfLines={numberOfLines}
        color={color ?? (selected ? colorOnTheme() : undefined)}
        style={styles.label}
      />
      {icon !== undefined && (
        <SKIcon icon={icon} size={fontSize} color={selected ? colorOnTheme() : SKColors.grey300} style={styles.icon} />
      )}
    </>
  );
  // Without a handler `selected` changes only the colours, and no role or checked state is set.
  if (!onSelect) return <View style={chipStyle}>{content}</View>;
  return (
    <CustomButton
      accessibilityRole={selected === undefined ? 'button' : 'checkbox'}
      aria-checked={selected}
      hitSlop={SKMargin.m4}
      onPress={() => onSelect(item)}
      style={chipStyle}
    >
      {content}
    </CustomButton>
  );
});

/**
 * The label may shrink inside a chip that is at most as wide as its parent, which leaves room for
 * the icon beside a long text.
 */
const styles = StyleSheet.create({
  chip: {
    borderRadius: 12,
    borderWidth: 1,
    paddingHorizontal: SKMargin.m12,
    paddingVertical: SKMargin.m4,
    marginVertical: SKMargin.m4,
    marginEnd: SKMargin.m8,
    maxWidth: '100%',
  },
  label: {flexShrink: 1},
  icon: {marginStart: SKMargin.m8},
});
