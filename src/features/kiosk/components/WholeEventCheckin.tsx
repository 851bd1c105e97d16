/*
 * Shows the check-in and check-out that count for the event as a whole, next to each other in one
 * block. The access mode and the present state decide which of the two appear. Presses and resets
 * go to onChange, and the block changes when new info comes back through the props.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type AttendeeCheckinInfoRecord} from '@/core/records/checkinRecords';
import {type CheckinAccessMode} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {type ChangeCheckin} from '../useCheckinDays';
import {CheckinBlock} from './CheckinBlock';
import {CheckinControl} from './CheckinControl';

type WholeEventCheckinProps = {
  /**
   * Without info the person counts as neither checked in nor checked out.
   */
  info?: AttendeeCheckinInfoRecord;
  accessMode?: CheckinAccessMode;
  /**
   * Called with 'whole' in the place of a single day; a reset is the same call with an extra
   * option.
   */
  onChange: ChangeCheckin;
};

/**
 * A 24-hour clock with a two-digit year keeps the time short enough to stand by a button.
 */
const timeOf = (time: string | null | undefined) => Common.toLocalDateTime(time, 'D MMM YY, HH:mm');

/** One check-in and one check-out for all days together. */
export function WholeEventCheckin({info, accessMode, onChange}: WholeEventCheckinProps) {
  const {kCheckIn, kCheckOutText, kWholeEventCheckinCheckout} = LanguageText.dynamic;
  // The flags are numbers, and only 1 counts as done; 0, null and a missing record all give false.
  const isIn = info?.checkedin === 1;
  const isOut = info?.checkedout === 1;
  // Nobody can be checked out before being checked in, so for staff with check-out access alone
  // the block would be empty. With 'all', the check-out likewise appears only after the check-in,
  // and only this mode can reset a check-out.
  if (accessMode === 'checkout' && !isIn) return null;
  return (
    <CheckinBlock title={kWholeEventCheckinCheckout}>
      <View style={[CommonStyles.flexRow, styles.row]}>
        {(accessMode === 'checkin' || accessMode === 'all') && (
          <CheckinControl
            isFilled
            text={kCheckIn}
            time={isIn ? timeOf(info?.checkintime) : undefined}
            isDone={isIn}
            onPress={() => onChange('whole', 'checkin')}
            onReset={() => onChange('whole', 'checkin', {reset: true})}
          />
        )}
        {isIn && (accessMode === 'checkout' || accessMode === 'all') && (
          <CheckinControl
            isFilled
            text={kCheckOutText}
            time={isOut ? timeOf(info?.checkedouttime) : undefined}
            isDone={isOut}
            onPress={() => onChange('whole', 'checkout')}
            onReset={accessMode === 'all' ? () => onChange('whole', 'checkout', {reset: true}) : undefined}
          />
        )}
      </View>
    </CheckinBlock>
  );
}

const styles = StyleSheet.create({row: {gap: SKMargin.m12}});
