/*
 * Shows a switch labelled with the time zone in use and stores the user's choice in the app
 * settings, from where the rows of the list read their zone.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {SmallSwitch} from '@/features/agenda/components/SmallSwitch';
import {timeZone} from '@/platform/locale';
import {selScheduleTimezone} from '@/state/appSettings/appSettingsSelectors';
import {setScheduleTimezoneEvent} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';

/** On which clocks the times below are, and the switch between the event's and the device's. */
export function MeetingZone() {
  const dispatch = useAppDispatch();
  const isEventZone = useAppSelector(state => state.appSettings.scheduleTimezoneEvent);
  // Event info that hasn't arrived counts as no permission to switch.
  const canSwitch = useAppSelector(state => Boolean(state.appEvent.eventInfo?.showconvertedtimezone));
  const zone = useAppSelector(selScheduleTimezone);
  const {KMyTimeZone, kEventTimezone} = LanguageText.dynamic;
  // Without permission the label names the event's zone even if the stored choice is false, and
  // the switch gets no handler. Where the selector gives no zone, the device's own stands in the
  // brackets.
  const isOwn = canSwitch && !isEventZone;
  return (
    <View style={[CommonStyles.flexRow, styles.line]}>
      <SmallSwitch
        label={isOwn ? `${KMyTimeZone} (${timeZone()})` : `${kEventTimezone} (${zone ?? timeZone()})`}
        value={isEventZone}
        onChange={canSwitch ? value => dispatch(setScheduleTimezoneEvent(value)) : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({line: {justifyContent: 'flex-end', paddingHorizontal: SKMargin.m12}});
