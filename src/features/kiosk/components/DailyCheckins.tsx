/*
 * Lists the days it is given, each as a row with a control for check-in, check-out or both. A
 * press, a correction and a reset all leave through `onChange` with the action and the day, and
 * differ only in an added `datetime` or `reset`. Nothing is kept here: a control turns to done
 * once `days` arrives with the change.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {type CheckinActionType, type CheckinDayRecord} from '@/core/records/checkinRecords';
import {type CheckinAccessMode} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {showDatePicker} from '@/ui/dates/SKDatePicker';
import {type ChangeCheckin} from '../useCheckinDays';
import {CheckinBlock} from './CheckinBlock';
import {CheckinControl} from './CheckinControl';

type DailyCheckinsProps = {days: CheckinDayRecord[]; accessMode?: CheckinAccessMode; onChange: ChangeCheckin};

/** A check-in and a check-out for each day of the event. */
export function DailyCheckins({days, accessMode, onChange}: DailyCheckinsProps) {
  const {kCheckIn, kCheckOutText, kSpecificDateCheckinCheckout} = LanguageText.dynamic;
  if (!days.length) return null;
  const texts = {checkin: kCheckIn, checkout: kCheckOutText};
  // No mode counts as 'all' here, and 'checkin' leaves the first column alone. Headings and rows
  // both run through this list, which keeps the columns in line.
  const actions = (['checkin', 'checkout'] as const).filter(
    action => !accessMode || accessMode === 'all' || accessMode === action,
  );

  // The stored time is read as UTC: at UTC+2 a stored 08:00 becomes the moment that is 10:00 on
  // the device. Read as local time, it would be off by two hours. Without a stored time the picker
  // gets no date.
  const edit = (day: CheckinDayRecord, action: CheckinActionType) => {
    const time = action === 'checkin' ? day.checkindatetime : day.checkoutdatetime;
    const onConfirm = (date: Date) =>
      onChange('daily', action, {day, datetime: Common.toMySqlDateTime(dayjs(date), true, true)});
    showDatePicker({date: time ? dayjs.utc(time).toDate() : undefined, onConfirm});
  };

  return (
    <CheckinBlock title={kSpecificDateCheckinCheckout}>
      {accessMode && (
        <View style={[CommonStyles.flexRow, styles.row]}>
          {actions.map(action => (
            <SKTextLabel
              key={action}
              text={texts[action]}
              fontSize={SKFontSize.size14}
              color={SKColors.grey400}
              style={CommonStyles.flexOne}
            />
          ))}
        </View>
      )}
      {days.map(day => {
        // A date without a time is the same day everywhere.
        const date = Common.toLocalDateTime(day.scheduledate, 'DD MMM YYYY', 0, undefined, true);
        // Correcting needs the mode 'all' itself; with no mode both controls appear, but without
        // the pencil. The label names the action because both controls of a row show the same
        // date.
        return (
          <View key={day.scheduledateid} style={[CommonStyles.flexRow, styles.row]}>
            {actions.map(action => (
              <CheckinControl
                key={action}
                text={date}
                label={`${texts[action]}, ${date}`}
                isDone={Boolean(action === 'checkin' ? day.checkedin : day.checkedout)}
                onPress={() => onChange('daily', action, {day})}
                onEdit={accessMode === 'all' ? () => edit(day, action) : undefined}
                onReset={() => onChange('daily', action, {day, reset: true})}
              />
            ))}
          </View>
        );
      })}
    </CheckinBlock>
  );
}

const styles = StyleSheet.create({row: {gap: SKMargin.m8}});
