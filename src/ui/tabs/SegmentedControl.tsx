import {useEffect, useRef, useState} from 'react';
import {Animated, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {isRTL} from '@/platform/layoutDirection';
import {useScreenWidth} from '@/ui/navigation/useScreenWidth';
import {useSpringAnimation} from './useSpringAnimation';

type SegmentedControlProps = {
  tabs: readonly string[];
  currentIndex: number;
  /** Not called for the current one. */
  onChange: (index: number) => void;
  /** With the room beside the control. */
  width?: number;
  height?: number;
  activeTextColor?: SKColors;
  /** Unless set it can be read on the event's colour, which greys often can't. */
  textColor?: SKColors;
  style?: StyleProp<ViewStyle>;
};

/** Room around the thumb. */
const EDGE = 2;
/** As wide as the lists and forms of a tablet. */
const WIDEST = CommonStyles.narrow.maxWidth;

/** Switches between two or three lists of a screen. */
export function SegmentedControl({
  tabs,
  currentIndex,
  onChange,
  width,
  height = 45,
  activeTextColor,
  textColor = colorOnTheme(),
  style,
}: SegmentedControlProps) {
  const windowWidth = useScreenWidth();
  const [barWidth, setBarWidth] = useState(0);
  const {animSpring, animateNow} = useSpringAnimation(false, 0);
  const segment = Math.max(0, barWidth - 2 * EDGE) / tabs.length;
  const offset = segment * currentIndex * (isRTL() ? -1 : 1);

  // The thumb springs to another segment, but takes its place at once when the bar gets its width.
  const placedFor = useRef(0);
  useEffect(() => {
    if (placedFor.current === segment) animateNow(offset, true);
    else animSpring.setValue(offset);
    placedFor.current = segment;
  }, [animSpring, animateNow, offset, segment]);

  return (
    <View
      role="tablist"
      onLayout={({nativeEvent}) => setBarWidth(nativeEvent.layout.width)}
      style={[
        CommonStyles.flexRow,
        CommonStyles.borderRadiusStandard,
        CommonStyles.hideOverflow,
        {width: (width ?? Math.min(windowWidth, WIDEST)) - 2 * SKMargin.m16, height},
        BackgroundColor(SKColors.theme),
        style,
      ]}
    >
      <Animated.View
        style={[
          CommonStyles.borderRadiusStandard,
          CommonStyles.shadow,
          styles.thumb,
          {width: segment || 50, transform: [{translateX: animSpring}]},
          BackgroundColor(),
        ]}
      />
      {tabs.map((tab, index) => (
        <CustomButton
          key={index}
          disableEffect
          accessibilityRole="tab"
          aria-selected={index === currentIndex}
          onPress={() => {
            if (index !== currentIndex) onChange(index);
          }}
          style={[CommonStyles.flexOne, CommonStyles.flexCenter, CommonStyles.paddingHorizontal4]}
        >
          <SKTextLabel
            text={tab}
            shouldParse
            fontType="bold"
            fontSize={SKFontSize.size14}
            textAlign="center"
            numberOfLines={2}
            color={index === currentIndex ? activeTextColor : textColor}
          />
        </CustomButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({thumb: {position: 'absolute', top: EDGE, bottom: EDGE, start: EDGE}});
