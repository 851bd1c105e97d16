/*
 * Lays out the days of an event as a horizontal strip of tabs. The parent owns the selection: a
 * press reports the index through onSelect, and the new selectedIndex comes back to both the tabs
 * and useTabStrip. Each tab also reports its layout to that hook under the same index.
 */
import {ScrollView, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {type DateTabItemRecord} from '@/core/records/contentRecords';
import {memo} from '@/core/theme/memo';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {useTabStrip} from '@/ui/tabs/useTabStrip';
import {DateTabDay} from './DateTabDay';

type DateTabProps = {
  daysOfEvent: readonly DateTabItemRecord[];
  selectedIndex: number;
  onSelect: (index: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** The strip of an event's days. */
export const DateTab = memo(function DateTab({daysOfEvent, selectedIndex, onSelect, style}: DateTabProps) {
  const {stripProps, noteTab} = useTabStrip(selectedIndex);
  // One decision for the whole strip: days in months 05, 05 and 06 make a set of two, so every tab
  // shows its month.
  const hasMonths = new Set(daysOfEvent.map(({mm}) => mm)).size > 1;
  return (
    <View style={[BackgroundColor(), style]}>
      <ScrollView {...stripProps} bounces={false} contentContainerStyle={styles.days}>
        {daysOfEvent.map((day, index) => (
          <DateTabDay
            key={day.date}
            day={day}
            hasMonth={hasMonths}
            isSelected={index === selectedIndex}
            onPress={() => onSelect(index)}
            onLayout={noteTab(index)}
          />
        ))}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  days: {flexGrow: 1, justifyContent: 'center', padding: SKMargin.m8, gap: SKMargin.m8},
});
