/*
 * Draws a day's heading in the itinerary beside its piece of the time line. The first heading has
 * no line, as nothing comes before it.
 */
import {StyleSheet, View} from 'react-native';

import {dayjs} from '@/core/common/dayjs';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {TimeLine} from './TimeLine';

/** The heading of a day of the itinerary. What has no time stands under an empty one. */
export const ItineraryDay = memo(function ItineraryDay({day, isFirst}: {day: string; isFirst: boolean}) {
  // An empty day is passed on as it is, since dayjs would format it as "Invalid Date". In English,
  // "2030-05-14" becomes "TUESDAY, 14 MAY 2030".
  return (
    <View style={CommonStyles.flexRow}>
      <TimeLine hasLine={!isFirst} />
      <SKTextLabel
        text={day && dayjs(day).format('dddd, DD MMM YYYY').toLocaleUpperCase()}
        fontType="bold"
        fontSize={SKFontSize.size14}
        color={SKColors.black}
        accessibilityRole="header"
        style={[CommonStyles.flexOne, styles.text]}
      />
    </View>
  );
});

const styles = StyleSheet.create({text: {paddingTop: SKMargin.m20, paddingBottom: SKMargin.m12}});
