import {type Ref, useImperativeHandle, useState} from 'react';
import {Animated, ScrollView, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {nativeDriver} from '@/platform/animation';
import {SegmentTab, type SegmentTabItem} from './SegmentTab';
import {useTabStrip} from './useTabStrip';

export type ScrollableSegmentRef = {
  /** Brings a tab to the start of the strip. Parents call it just before they select the tab. */
  ext_updateIndex: (index: number) => void;
};

type ScrollableSegmentProps<Item extends SegmentTabItem> = {
  data?: readonly Item[];
  selectedIndex?: number;
  onPress?: (index: number, item: Item) => void;
  normalColor?: SKColors;
  textSelectedColor?: SKColors;
  /** Of the line under the selected tab. */
  selectedColor?: SKColors;
  isBorder?: boolean;
  /** A mark in the colour of its record before every tab but the first. */
  icons?: boolean;
  /** The same width for every tab, in place of that of its text, unless the text needs more. */
  customWidth?: number;
  textAligin?: TextStyle['textAlign'];
  style?: StyleProp<ViewStyle>;
  ref?: Ref<ScrollableSegmentRef>;
};

/** The strip of tabs above the sections of a screen. */
export function ScrollableSegment<Item extends SegmentTabItem>({
  data = [],
  selectedIndex = 0,
  onPress,
  normalColor = SKColors.grey300,
  textSelectedColor = SKColors.grey700,
  selectedColor = SKColors.theme,
  isBorder = true,
  icons = false,
  customWidth = 0,
  textAligin,
  style,
  ref,
}: ScrollableSegmentProps<Item>) {
  const [pulse] = useState(() => new Animated.Value(1));
  const startPulse = () => {
    pulse.setValue(0.8);
    Animated.spring(pulse, {toValue: 1, bounciness: 10, speed: 10, useNativeDriver: nativeDriver}).start();
  };
  const {stripProps, noteTab, showTab} = useTabStrip(selectedIndex, startPulse);

  useImperativeHandle(ref, () => ({
    ext_updateIndex: index => {
      if (index === selectedIndex) return;
      startPulse();
      showTab(index);
    },
  }));

  return (
    <ScrollView {...stripProps} style={[CommonStyles.noFlex, styles.strip, BackgroundColor(), style]}>
      {data.map((item, index) => {
        const isSelected = index === selectedIndex;
        return (
          <SegmentTab
            key={index}
            item={item}
            isSelected={isSelected}
            onPress={() => onPress?.(index, item)}
            onLayout={noteTab(index)}
            color={isSelected ? textSelectedColor : normalColor}
            lineColor={isBorder ? selectedColor : undefined}
            hasIcon={icons && index > 0}
            textAlign={textAligin}
            contentStyle={isSelected && {transform: [{scale: pulse}]}}
            style={customWidth > 0 && [styles.even, {minWidth: customWidth}]}
          />
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({strip: {height: 50}, even: {paddingHorizontal: 8}});
