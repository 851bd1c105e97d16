/*
 * Lays out the frame that meetings of a list share: start and end on the left, a thin line, the
 * caller's children, and a tick if the meeting is confirmed. The times follow the schedule's time
 * zone from the store, so switching the zone redraws them. A press opens the details.
 */
import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selScheduleTimezone} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {type AnyMeeting, endsAt, isConfirmed, isTable, otherDayIn, startsAt} from '../meetingDays';

/** What all meetings of a list have in common: their times, whether they are settled, and the way to their details. */
export function MeetingRow({meeting, children}: {meeting: AnyMeeting; children: ReactNode}) {
  const {navigate} = useRootNavigation();
  const zone = useAppSelector(selScheduleTimezone);
  // Worked out in the same zone as the two times, so that the three labels agree. When it comes
  // back empty, the red third line is left out.
  const otherDay = otherDayIn(zone, meeting);
  // Table meetings go by their sessionid and personal ones by their id, yet both reach
  // MeetingDetails under the one name id.
  const id = isTable(meeting) ? meeting.sessionid : meeting.id;
  return (
    <CustomButton
      onPress={() => navigate('MeetingDetails', {id})}
      style={[CommonStyles.flexRow, CommonStyles.narrow, styles.row, BackgroundColor()]}
    >
      <View style={styles.times}>
        <SKTextLabel
          text={Common.dateInTimezone(startsAt(meeting), zone)}
          fontType="bold"
          fontSize={SKFontSize.size12}
          textAlign="right"
        />
        <SKTextLabel
          text={Common.dateInTimezone(endsAt(meeting), zone)}
          fontType="medium"
          fontSize={SKFontSize.size12}
          color={SKColors.grey300}
          textAlign="right"
        />
        {otherDay && (
          <SKTextLabel text={otherDay} fontSize={SKFontSize.size12} color={SKColors.red200} textAlign="right" />
        )}
      </View>
      <View style={[styles.line, BackgroundColor(SKColors.grey100)]} />
      <View style={[CommonStyles.flexOne, styles.body]}>{children}</View>
      {isConfirmed(meeting) && (
        <SKIcon icon={SKIconType.tickCircle} size={SKFontSize.size14} color={SKColors.green200} />
      )}
    </CustomButton>
  );
}

/**
 * The fixed width of the times keeps the dividing line at the same place from row to row, whatever
 * the length of the texts. The bottom margin of 1 lets the background show through as a separator.
 */
const styles = StyleSheet.create({
  row: {padding: SKMargin.m16, marginBottom: 1},
  times: {width: 70},
  line: {width: 1, marginHorizontal: SKMargin.m16},
  body: {gap: SKMargin.m4},
});
