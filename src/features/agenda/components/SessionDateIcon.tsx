/*
 * Draws a small calendar tile with the short month in capitals above the day of the month. Both
 * texts come from one parsed date, so they can't disagree.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {dayjs} from '@/core/common/dayjs';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type SessionDateIconProps = {
  /** In the event's own time, as the schedule writes it. */
  datetime: string;
  style?: StyleProp<ViewStyle>;
};

/** The leaf of a calendar with a session's day. */
export function SessionDateIcon({datetime, style}: SessionDateIconProps) {
  // No time zone is asked for here, so the tile keeps to the day that the string names. A datetime
  // of 2024-03-05 09:00 gives MAR and 5 in English: 'D' writes the day without a leading zero.
  const date = dayjs(datetime);
  return (
    <View style={[CommonStyles.borderRadiusSmall, CommonStyles.hideOverflow, styles.tile, style]}>
      <SKTextLabel
        text={date.format('MMM').toLocaleUpperCase()}
        fontType="bold"
        fontSize={SKFontSize.size10}
        textAlign="center"
        color={SKColors.grey50}
        style={[styles.month, BackgroundColor(SKColors.black)]}
      />
      <SKTextLabel
        text={date.format('D')}
        fontType="bold"
        fontSize={SKFontSize.size20}
        textAlign="center"
        style={BackgroundColor(SKColors.grey50)}
      />
    </View>
  );
}

/**
 * The fixed width keeps tiles equally wide whether the day has one digit or two.
 */
const styles = StyleSheet.create({tile: {width: 42}, month: {paddingVertical: 2}});
