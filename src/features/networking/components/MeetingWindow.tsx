/*
 * Shows one weekly window as three dropdown fields, for the day, the start and the end, with a
 * button to remove it. It holds no state: focusing a field calls back to the parent, which is
 * expected to pass in a changed window.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {type MeetingWindowRecord} from '@/core/records/meetingRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKTextInput} from '@/ui/input/SKTextInput';

type MeetingWindowProps = {
  window: MeetingWindowRecord;
  onChooseDay: () => void;
  /**
   * Tells which end of the window was touched, under the same names as the fields of the record.
   */
  onChooseTime: (end: 'from' | 'till') => void;
  onRemove: () => void;
};

/** A weekly time in which the user can be booked. */
export function MeetingWindow({window, onChooseDay, onChooseTime, onRemove}: MeetingWindowProps) {
  const {KSelectWeekday, KFromText, KToText, kDeleteText} = LanguageText.dynamic;
  // A function that returns elements, not a component. A component defined in here would be a new
  // type on each render, and React would mount its input anew each time.
  const time = (end: 'from' | 'till', label: string) => (
    <View style={[CommonStyles.flexOne, CommonStyles.row, styles.time]}>
      <SKTextLabel text={label} fontSize={SKFontSize.size14} />
      <SKTextInput
        type="dropdown"
        accessibilityLabel={label}
        value={Common.convertCustomMinutesIntoTime(window[end])}
        onFocus={() => onChooseTime(end)}
        style={CommonStyles.flexOne}
      />
    </View>
  );
  // The record's day is turned into a name by way of a date in the current week. dayjs counts from
  // 0 for Sunday, so the remainder maps 7 to 0, Sunday, and leaves 1 as Monday; a 0 would be
  // Sunday too.
  return (
    <View style={[CommonStyles.borderRadiusStandard, styles.window, BackgroundColor()]}>
      <View style={CommonStyles.row}>
        <SKTextInput
          type="dropdown"
          accessibilityLabel={KSelectWeekday}
          value={dayjs()
            .day(window.day % 7)
            .format('dddd')}
          onFocus={onChooseDay}
          style={CommonStyles.flexOne}
        />
        <SKButton
          type="text"
          icon={SKIconType.crossCircleFill}
          iconSize={SKFontSize.size20}
          iconStyle={TextColor(SKColors.grey300)}
          accessibilityLabel={kDeleteText}
          onPress={onRemove}
          style={styles.remove}
        />
      </View>
      <View style={[CommonStyles.flexRow, styles.times]}>
        {time('from', KFromText)}
        {time('till', KToText)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: {padding: SKMargin.m12, gap: SKMargin.m12},
  times: {gap: SKMargin.m12},
  time: {gap: SKMargin.m8},
  remove: {paddingStart: SKMargin.m12},
});
