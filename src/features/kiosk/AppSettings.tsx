/*
 * Shows one panel of check-in settings on a scrollable page. The route's type parameter picks the
 * form; the page holds no state of its own and leaves reading and changing the settings to that
 * form.
 */
import {useRoute} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {AttendeeCheckinSettings} from './components/AttendeeCheckinSettings';
import {SessionCheckinSettings} from './components/SessionCheckinSettings';

/** How this device treats scanned codes, at the event's door or at that of a session. */
export function AppSettings() {
  // Only 'attendee-checkin' leads to the attendee form. Any other type gets the session form, so a
  // further kind of check-in needs its own branch below.
  const {type} = useRoute<ScreenRoute<'AppSettings'>>().params;
  return (
    <SKKeyboardAwareScrollView
      style={BackgroundColor(SKColors.grey50)}
      contentContainerStyle={[CommonStyles.narrow, CommonStyles.paddingStandard]}
    >
      <View style={[CommonStyles.borderRadiusStandard, styles.panel, BackgroundColor()]}>
        {type === 'attendee-checkin' ? <AttendeeCheckinSettings /> : <SessionCheckinSettings />}
      </View>
    </SKKeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  panel: {padding: SKMargin.m16, gap: SKMargin.m12},
});
