/*
 * Draws a single tab from either a plain text or a record, with an optional mark before the text
 * and a badge behind it. Which tab is selected, its colours and its animation come from the strip
 * through props; the only state held here is whether the tab is being pressed. Layout events go
 * back to the strip, which needs them to scroll the tab into view.
 */
import {type ComponentProps, useState} from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** A text, or a record with more; its colour is one of the app's or any colour text. */
export type SegmentTabItem = string | {name: string; color?: SKColors | string; badgecount?: number};

type SegmentTabProps = {
  item: SegmentTabItem;
  isSelected: boolean;
  onPress: () => void;
  /**
   * Hangs on the button and not on its content, so the strip measures the whole tab with its
   * padding.
   */
  onLayout: (event: LayoutChangeEvent) => void;
  color: SKColors;
  /** Of the line under the selected tab. */
  lineColor?: SKColors;
  hasIcon: boolean;
  textAlign?: TextStyle['textAlign'];
  /** Of what the tab holds. */
  contentStyle: ComponentProps<typeof Animated.View>['style'];
  style?: StyleProp<ViewStyle>;
};

/** One tab of a `ScrollableSegment`. */
export function SegmentTab({
  item,
  isSelected,
  onPress,
  onLayout,
  color,
  lineColor,
  hasIcon,
  textAlign,
  contentStyle,
  style,
}: SegmentTabProps) {
  // A plain text becomes a record without colour or count, so the code below has one shape to
  // read.
  const tab = typeof item === 'string' ? {name: item} : item;
  const [isPressed, setPressed] = useState(false);
  // A missing count is taken as 0, and 0 draws no badge.
  const badge = tab.badgecount ?? 0;
  return (
    <CustomButton
      disableEffect
      accessibilityRole="tab"
      aria-selected={isSelected}
      onPress={onPress}
      onLayout={onLayout}
      onActiveStateChange={setPressed}
      style={[
        CommonStyles.justifyCenter,
        styles.tab,
        lineColor !== undefined && [styles.line, isSelected && BorderColor(lineColor)],
        isPressed && styles.pressed,
        style,
      ]}
    >
      <Animated.View style={[CommonStyles.flexRow, CommonStyles.flexCenter, contentStyle]}>
        {hasIcon && (
          <SKIcon
            icon={SKIconType.radio}
            size={SKFontSize.size10}
            style={[CommonStyles.adjacentGapMedium, {color: colourText(tab.color)}]}
          />
        )}
        <SKTextLabel
          text={tab.name}
          shouldParse
          fontType="medium"
          fontSize={SKFontSize.size14}
          color={color}
          textAlign={textAlign}
          numberOfLines={1}
          style={styles.label}
        />
        {badge > 0 && (
          <View style={[CommonStyles.flexCenter, styles.badge, BackgroundColor(SKColors.red200)]}>
            <SKTextLabel text={`${badge}`} fontSize={SKFontSize.size10} color={SKColors.white} />
          </View>
        )}
      </Animated.View>
    </CustomButton>
  );
}

/**
 * The default applies to a plain text or a record without a colour, whose mark then gets the theme
 * colour.
 */
function colourText(color: SKColors | string = SKColors.theme): string {
  // A number is taken as a member of `SKColors`, a text is looked up as the name of one: 'grey200'
  // finds `SKColors.grey200`, while '#ff0000' finds nothing and is passed on unchanged as a colour
  // text.
  const member = typeof color === 'number' ? color : SKColors[color as keyof typeof SKColors];
  return member === undefined ? `${color}` : colorWithOpacity(member);
}

const styles = StyleSheet.create({
  tab: {height: '100%', paddingHorizontal: 16},
  // The others keep its place, so that no text moves.
  line: {borderBottomWidth: 2, borderColor: 'transparent'},
  pressed: {opacity: 0.9},
  label: {flexShrink: 1},
  badge: {minWidth: 20, height: 20, borderRadius: 10, paddingHorizontal: 4, marginStart: SKMargin.m4},
});
