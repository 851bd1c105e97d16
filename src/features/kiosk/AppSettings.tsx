import {useRoute} from '@react-navigation/native';
import {StyleSheet} from 'react-native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {AttendeeCheckinSettings} from './components/AttendeeCheckinSettings';
import {SessionCheckinSettings} from './components/SessionCheckinSettings';

/** How this device treats scanned codes, at the event's door or at that of a session. */
export function AppSettings() {
  const {type} = useRoute<ScreenRoute<'AppSettings'>>().params;
  return (
    <SKKeyboardAwareScrollView
      style={BackgroundColor(SKColors.grey50)}
      contentContainerStyle={[CommonStyles.narrow, styles.content]}
    >
      {type === 'attendee-checkin' && <AttendeeCheckinSettings />}
      {type === 'session-checkin' && <SessionCheckinSettings />}
    </SKKeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({content: {padding: SKMargin.m16}});
