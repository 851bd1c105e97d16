/*
 * Shows a session's check-in and check-out counts in a wrapping row, preceded by its capacity when
 * that is above zero; a missing count reads 0.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type SessionCheckinUsersRecord} from '@/core/records/checkinRecords';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type SessionCountsProps = Partial<SessionCheckinUsersRecord['meta']> & {capacity?: number | null};

/** How full a session is. */
export function SessionCounts({capacity, checkin_count, checkout_count}: SessionCountsProps) {
  const {kCapacityText, kCheckedIn, kCheckedOut} = LanguageText.dynamic;
  const counts: [string, number | undefined][] = [
    [kCheckedIn, checkin_count],
    [kCheckedOut, checkout_count],
  ];
  // Null turns into 0 and undefined into NaN, and neither is above 0, so a session without a limit
  // shows two counts. A capacity of 80 goes in front and makes three.
  if (Number(capacity) > 0) counts.unshift([kCapacityText, Number(capacity)]);
  return (
    <View style={styles.row}>
      {counts.map(([text, count]) => (
        <SKTextLabel key={text} text={`${text} : ${count || 0}`} fontType="medium" fontSize={SKFontSize.size14} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: SKMargin.m12,
    paddingHorizontal: SKMargin.m16,
    paddingBottom: SKMargin.m12,
  },
});
