/*
 * Draws a single square of the month and makes it a button if the day can be booked. Other squares
 * are plain views of the same size, so the grid keeps its shape.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {type WizardPosition} from '../useMeetingSchedule';

type CalenderDayProps = {
  day: number;
  /** Absent for a day of another month. */
  date: number | undefined;
  size: number;
  isSelected: boolean;
  isBookable: boolean;
  onPress: (position: WizardPosition) => void;
};

export function CalenderDay({day, date, size, isSelected, isBookable, onPress}: CalenderDayProps) {
  // The first match wins: chosen, bookable, another month, then a day of this month that is not
  // free. Undefined leaves the colour to `SKTextLabel`.
  const color = isSelected
    ? SKColors.whiteNoChange
    : isBookable
      ? undefined
      : date === undefined
        ? SKColors.grey100
        : SKColors.grey300;
  const style = [
    CommonStyles.flexCenter,
    CommonStyles.borderRadiusStandard,
    {width: size, height: size},
    isSelected ? BackgroundColor(SKColors.blue200) : isBookable && BackgroundColor(SKColors.blue100, 0.2),
  ];
  const label = <SKTextLabel text={`${day}`} fontType="medium" fontSize={SKFontSize.size14} color={color} />;
  // The check for undefined also narrows `date` for the code below, which multiplies it and passes
  // it on.
  if (date === undefined || !isBookable) return <View style={style}>{label}</View>;
  // The label reads the date in UTC because the day is the second of its 00:00 UTC; local time
  // could name the day before.
  return (
    <CustomButton
      accessibilityLabel={Common.utcDateInFormat(date * 1000, 'LL')}
      aria-selected={isSelected}
      hitSlop={styles.reach}
      onPress={() => onPress({date, step: 1})}
      style={style}
    >
      {label}
    </CustomButton>
  );
}

/**
 * Half of the 12 between the squares in `Calender`, so neighbouring touch areas meet without
 * overlapping.
 */
const styles = StyleSheet.create({reach: {top: 6, bottom: 6, left: 6, right: 6}});
