/*
 * Writes the event's name sideways into whatever room the side bar leaves. The outer view reports
 * its size, and from that comes a line with width and height swapped, placed so that a quarter
 * turn makes it fill the area.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {colorOnTheme} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {buildValue} from '@/platform/buildConfig';
import {isRTL} from '@/platform/layoutDirection';
import {useAppSelector} from '@/state/hooks';

/** The event's name along the side bar, read from the bottom up. */
export function DrawerEventName() {
  const name = useAppSelector(state => state.appEvent.eventInfo?.eventname);
  const [area, setArea] = useState({width: 0, height: 0});
  // The line is as long as the area is high, and turns about the middle of both.
  const line = {
    width: area.height,
    height: area.width,
    start: (area.width - area.height) / 2,
    top: (area.height - area.width) / 2,
  };
  return (
    <View
      pointerEvents="none"
      onLayout={({nativeEvent}) => setArea(nativeEvent.layout)}
      style={[CommonStyles.flexOne, CommonStyles.alignSelfStretch, CommonStyles.hideOverflow]}
    >
      {area.height > 0 && (
        <View style={[CommonStyles.absolute, CommonStyles.justifyCenter, styles.line, line]}>
          <SKTextLabel
            text={Common.parseCurrentLanguageContent(name ?? '').toLocaleUpperCase()}
            fontFamily={buildValue('CUSTOM_FONT_NAME') ? 'custom' : 'bebas'}
            fontSize={SKFontSize.size24}
            color={colorOnTheme()}
            textAlign={isRTL() ? 'left' : 'right'}
            numberOfLines={1}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The turn goes against the clock, so the line's right end comes out on top. It is made about the
 * line's own middle, on which the offsets above rely.
 */
const styles = StyleSheet.create({
  line: {opacity: 0.39, paddingHorizontal: SKMargin.m8, transform: [{rotate: '-90deg'}]},
});
