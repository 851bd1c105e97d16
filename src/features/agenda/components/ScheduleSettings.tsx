/*
 * Draws a row with two places for small switches that set how the schedule is shown. The values
 * live in the appSettings slice: a selector reads each one and its switch dispatches the matching
 * action, so this component holds no state and its parent need not pass the values on.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {setScheduleHidePastSessions, setScheduleTimezoneEvent} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {SmallSwitch} from './SmallSwitch';

/** How the schedule shows its times and, where that counts, what has ended. */
export function ScheduleSettings({canHidePast}: {canHidePast: boolean}) {
  const dispatch = useAppDispatch();
  // This is read even when canHidePast is false. The choice then stays in the store untouched, and
  // just its switch is left out.
  const hidesPast = useAppSelector(state => state.appSettings.scheduleHidePastSessions);
  const isEventZone = useAppSelector(state => state.appSettings.scheduleTimezoneEvent);
  // Without eventInfo both this and canSwitchZone are undefined. The label then stands without
  // brackets and the switch gets no onChange, so it shows the stored value but dispatches nothing.
  const zone = useAppSelector(state => state.appEvent.eventInfo?.eventtimezone);
  const canSwitchZone = useAppSelector(state => state.appEvent.eventInfo?.showconvertedtimezone);
  const {kHidePastSessions, kEventTimezone} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.row, styles.row]}>
      <View style={styles.side}>
        {canHidePast && (
          <SmallSwitch
            label={kHidePastSessions}
            value={hidesPast}
            onChange={value => dispatch(setScheduleHidePastSessions(value))}
          />
        )}
      </View>
      <View style={styles.side}>
        <SmallSwitch
          label={zone ? `${kEventTimezone} (${zone})` : kEventTimezone}
          value={isEventZone}
          onChange={canSwitchZone ? value => dispatch(setScheduleTimezoneEvent(value)) : undefined}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {justifyContent: 'space-between', gap: SKMargin.m8, paddingHorizontal: SKMargin.m12},
  side: {flexShrink: 1},
});
