import {type Ref, useContext, useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import {
  Animated,
  type LayoutRectangle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {nativeDriver} from '@/platform/animation';
import {isRTL} from '@/platform/layoutDirection';
import {scrollOffset, useScrollRest} from '@/platform/pagerRest';
import {SegmentTab, type SegmentTabItem} from './SegmentTab';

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
  /** The same width for every tab, in place of that of its text. */
  customWidth?: number;
  textAligin?: TextStyle['textAlign'];
  style?: StyleProp<ViewStyle>;
  ref?: Ref<ScrollableSegmentRef>;
};

/** By then the screen that the strip belongs to has been laid out. */
const FIRST_SCROLL = 300;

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
  useContext(ThemeContext);
  const [pulse] = useState(() => new Animated.Value(1));
  const strip = useRef<ScrollView>(null);
  const tabs = useRef<LayoutRectangle[]>([]);
  const size = useRef({view: 0, content: 0, scrolled: 0});

  const {onLayout, ...restProps} = useScrollRest(({x}) => {
    size.current.scrolled = x;
  });

  const startPulse = () => {
    pulse.setValue(0.8);
    Animated.spring(pulse, {toValue: 1, bounciness: 10, speed: 10, useNativeDriver: nativeDriver}).start();
  };
  const showTab = (index: number, evenInView = true) => {
    const tab = tabs.current[index];
    if (!tab) return;
    const {view, content, scrolled} = size.current;
    const start = isRTL() ? content - tab.x - tab.width : tab.x;
    if (!evenInView && start >= scrolled && start + tab.width <= scrolled + view) return;
    const room = Math.max(0, content - view);
    strip.current?.scrollTo({x: scrollOffset(Math.min(start, room), room), animated: true});
  };

  useImperativeHandle(ref, () => ({
    ext_updateIndex: index => {
      if (index === selectedIndex) return;
      startPulse();
      showTab(index);
    },
  }));

  const isFirst = useRef(true);
  const showSelected = useEffectEvent(() => {
    if (!isFirst.current) {
      startPulse();
      showTab(selectedIndex, false);
    }
    isFirst.current = false;
  });
  useEffect(() => showSelected(), [selectedIndex]);

  const showFirst = useEffectEvent(() => {
    startPulse();
    showTab(selectedIndex);
  });
  useEffect(() => {
    const timer = setTimeout(() => showFirst(), FIRST_SCROLL);
    return () => clearTimeout(timer);
  }, []);

  return (
    <ScrollView
      ref={strip}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...restProps}
      onLayout={event => {
        size.current.view = event.nativeEvent.layout.width;
        onLayout?.(event);
      }}
      onContentSizeChange={width => {
        size.current.content = width;
      }}
      style={[CommonStyles.noFlex, styles.strip, BackgroundColor(), style]}
    >
      {data.map((item, index) => {
        const isSelected = index === selectedIndex;
        return (
          <SegmentTab
            key={index}
            item={item}
            isSelected={isSelected}
            onPress={() => onPress?.(index, item)}
            onLayout={({nativeEvent}) => {
              tabs.current[index] = nativeEvent.layout;
            }}
            color={isSelected ? textSelectedColor : normalColor}
            lineColor={isBorder ? selectedColor : undefined}
            hasIcon={icons && index > 0}
            textAlign={textAligin}
            contentStyle={isSelected && {transform: [{scale: pulse}]}}
            style={customWidth > 0 && {width: customWidth}}
          />
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({strip: {height: 50}});
