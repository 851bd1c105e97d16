/*
 * Shows a red badge with a day and, beside it, a sentence that names the same day. The component
 * doesn't compare dates: its callers pass the otherDay they get from useSessionTimes, and its
 * presence alone decides whether the warning shows.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** Warns that a session falls on another day where the user is. Without a day it shows nothing. */
export function SessionDayChange({day}: {day?: string}) {
  // An empty string counts as no day too, so callers can pass the value on without a check of
  // their own.
  if (!day) return null;
  const {kThisSessionIsOn, kAsPerYourTimeZone} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.row, CommonStyles.marginTop8, styles.row]}>
      <View style={[CommonStyles.borderRadiusSmall, CommonStyles.paddingHorizontal4, BackgroundColor(SKColors.red200)]}>
        <SKTextLabel text={day} fontSize={SKFontSize.size12} color={SKColors.whiteNoChange} />
      </View>
      <SKTextLabel
        text={`${kThisSessionIsOn} ${day} ${kAsPerYourTimeZone}`}
        fontSize={SKFontSize.size10}
        color={SKColors.red200}
        style={styles.text}
      />
    </View>
  );
}

/**
 * The sentence may shrink, so a long translation wraps beside the badge instead of running out of
 * the row.
 */
const styles = StyleSheet.create({
  row: {gap: SKMargin.m8},
  text: {flexShrink: 1},
});
