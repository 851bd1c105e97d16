/*
 * Draws a small dark box with a date and the numbers of people checked in and out, in the top
 * corner of its parent. The values come straight from the record given as props, and no state is
 * kept.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type LiveUserCountRecord} from '@/core/records/checkinRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel, type SKTextLabelProps} from '@/core/ui/SKTextLabel';

/**
 * The caller's props are spread last, so they win over the size and colour set here.
 */
const Line = (label: SKTextLabelProps) => (
  <SKTextLabel fontSize={SKFontSize.size12} color={SKColors.whiteNoChange} {...label} />
);

/** A day's figures, over the picture of the camera. */
export function LiveCounts({date, checkedin, checkedout}: LiveUserCountRecord) {
  const {kCheckedIn, kCheckedOut} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.borderRadiusStandard, styles.box]}>
      <Line text={date} fontType="bold" />
      <Line text={`${kCheckedIn}: `}>
        <Line text={checkedin} fontType="bold" />
      </Line>
      <Line text={`${kCheckedOut}: `}>
        <Line text={checkedout} fontType="bold" />
      </Line>
    </View>
  );
}

/**
 * Touches pass through the box to whatever lies under it. "end" is the right side in left-to-right
 * languages and the left side in the others.
 */
const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: 0,
    end: SKMargin.m8,
    padding: SKMargin.m8,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
    pointerEvents: 'none',
  },
});
