/*
 * Draws one tab of the day strip with its weekday or number lines and, if asked, the month.
 * Selection comes from the parent, while the pressed state is local and only dims the tab. Layout
 * events are passed on unchanged for the strip to use.
 */
import {useState} from 'react';
import {type LayoutChangeEvent, StyleSheet} from 'react-native';

import {type DateTabItemRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type DateTabDayProps = {
  day: DateTabItemRecord;
  /**
   * The same for all tabs of a strip, so that they keep the same number of lines.
   */
  hasMonth: boolean;
  isSelected: boolean;
  onPress: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
};

/** One day of a `DateTab`. */
export function DateTabDay({day: {D, dd, mm}, hasMonth, isSelected, onPress, onLayout}: DateTabDayProps) {
  // The button's own effect is disabled, so this state, fed by onActiveStateChange, is what halves
  // the opacity during a press.
  const [isPressed, setPressed] = useState(false);
  const labelColor = isSelected ? colorOnTheme() : SKColors.grey400;
  return (
    <CustomButton
      disableEffect
      accessibilityRole="tab"
      aria-selected={isSelected}
      onPress={onPress}
      onLayout={onLayout}
      onActiveStateChange={setPressed}
      style={[
        CommonStyles.flexCenter,
        CommonStyles.borderRadiusStandard,
        styles.day,
        BackgroundColor(isSelected ? SKColors.theme : SKColors.white),
        isPressed && styles.pressed,
      ]}
    >
      <SKTextLabel text={dd} fontType="medium" fontSize={SKFontSize.size12} color={labelColor} />
      <SKTextLabel text={D} fontType="bold" color={isSelected ? colorOnTheme() : SKColors.grey700} />
      {hasMonth && <SKTextLabel text={mm} fontSize={SKFontSize.size12} color={labelColor} />}
    </CustomButton>
  );
}

/**
 * The sizes are minimums, so a third line for the month can make the tab taller.
 */
const styles = StyleSheet.create({
  day: {minWidth: 56, minHeight: 52, paddingHorizontal: 8, paddingVertical: 4},
  pressed: {opacity: 0.5},
});
