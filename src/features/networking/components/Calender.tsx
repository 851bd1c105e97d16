/*
 * Lays out one month as a grid of seven columns, with arrows to the months before and after. The
 * shown month is its own state, in milliseconds, while the chosen day and the bookable days come
 * from the caller in seconds. `monthGrid` turns the month into cells, and `CalenderDay` reports a
 * press straight to `onPress`, so choosing a day changes nothing here until `selected` comes back.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {monthGrid} from '../monthGrid';
import {type WizardPosition} from '../useMeetingSchedule';
import {CalenderDay} from './CalenderDay';

type CalenderProps = {
  /** The chosen day, or 0. */
  selected: number;
  /** The days that can be chosen, each as the unix second of its 00:00 UTC. */
  slots: readonly number[] | undefined;
  /**
   * Receives the day together with the step of the wizard that follows it.
   */
  onPress: (position: WizardPosition) => void;
};

const GAP = 12;
const WEEK = 7;
/** On tablets the month still fits under the person's name. */
const WIDEST = 460;
/**
 * In dayjs 0 is Sunday, so the headings run from Sunday to Saturday. The cells of `monthGrid` have
 * to come in the same order to stand under the right names.
 */
const weekdays = [0, 1, 2, 3, 4, 5, 6];

/** A month to choose a day from. It opens at the chosen day, else at the first that can be. */
export function Calender({selected, slots, onPress}: CalenderProps) {
  // Worked out at the first render alone. Slots that arrive or change later do not move the month,
  // so they should be there when this mounts.
  const [month, setMonth] = useState(() => {
    // Without slots the chosen day is ignored too, and the current month is shown.
    const shown = slots?.length ? selected || slots[0] : undefined;
    // Slots are seconds, dayjs wants milliseconds. `utc(true)` keeps the local clock reading: at
    // 00:30 on 1 May in UTC+2 it is still April in UTC, yet May is opened.
    return shown ? shown * 1000 : dayjs().utc(true).valueOf();
  });
  const width = Math.min(useAppSelector(selWindowWidth), WIDEST);
  // Seven squares, six gaps and the padding on both sides have to fit. Were the padding 16, a
  // width of 460 would give (460 - 72 - 32) / 7 = 50.8, so 50. Rounding up could push the seventh
  // day onto the next line.
  const size = Math.floor((width - (WEEK - 1) * GAP - 2 * SKMargin.m16) / WEEK);
  const square = {width: size, height: size};

  const {kSelectDatePlaceholder, kPreviousText, kNextText} = LanguageText.dynamic;
  // Counts from the start of the held month, so 31 January leads to 1 February. The updater form
  // lets quick presses add up.
  const handleMonths = (way: 'next' | 'previous') =>
    setMonth(held =>
      dayjs
        .utc(held)
        .startOf('month')
        .add(way === 'next' ? 1 : -1, 'month')
        .valueOf(),
    );
  const arrow = (way: 'next' | 'previous') => (
    <SKButton
      type="text"
      icon={way === 'next' ? SKIconType.chevronRight : SKIconType.chevronLeft}
      iconSize={SKFontSize.size12}
      accessibilityLabel={way === 'next' ? kNextText : kPreviousText}
      hitSlop={SKMargin.m8}
      onPress={() => handleMonths(way)}
      style={[CommonStyles.borderWidth1, BorderColor(SKColors.grey100), styles.arrow]}
    />
  );

  // Header and grid share the width 7 * (size + GAP) - GAP, the exact room of seven squares, so
  // the arrows line up with the outer columns.
  return (
    <View style={[CommonStyles.alignCenter, styles.calendar]}>
      <SKTextLabel text={kSelectDatePlaceholder} fontType="medium" fontSize={SKFontSize.size18} />
      <View style={[CommonStyles.row, {width: WEEK * (size + GAP) - GAP}]}>
        {arrow('previous')}
        <SKTextLabel
          text={dayjs.utc(month).format('MMMM YYYY')}
          textAlign="center"
          accessibilityLiveRegion="polite"
          style={CommonStyles.flexOne}
        />
        {arrow('next')}
      </View>
      <View style={[CommonStyles.flexRow, styles.grid, {width: WEEK * (size + GAP) - GAP}]}>
        {weekdays.map(day => (
          <View key={day} style={[CommonStyles.flexCenter, square]}>
            <SKTextLabel
              text={dayjs().day(day).format('ddd')}
              fontType="medium"
              fontSize={SKFontSize.size14}
              color={SKColors.grey300}
              numberOfLines={1}
            />
          </View>
        ))}
        {monthGrid(month).map(({key, day, date}) => (
          <CalenderDay
            key={key}
            day={day}
            size={size}
            date={date}
            isSelected={date === selected}
            isBookable={date !== undefined && slots?.includes(date) === true}
            onPress={onPress}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  calendar: {padding: SKMargin.m16, gap: SKMargin.m16},
  grid: {flexWrap: 'wrap', gap: GAP},
  arrow: {width: 30, height: 30},
});
