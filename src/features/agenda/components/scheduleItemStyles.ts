import {Dimensions, StyleSheet} from 'react-native';

import {SKMargin} from '@/core/theme/sizes';
import {device} from '@/platform/device';

/** What the cards of the user's own sessions and the bookmark lists share. */
export const scheduleItemStyles = StyleSheet.create({
  scheduleContainer: {
    minHeight: 100,
    borderRadius: 6,
    marginHorizontal: SKMargin.m12,
    marginTop: SKMargin.m12,
    overflow: 'hidden',
  },
  vwSessionDate: {width: 100},
  btnTrackName: {height: 'auto', borderRadius: 4},
  txtSpeakers: {marginTop: SKMargin.m4},
  /** Three tiles fill a row on phones, six on tablets. */
  vwPulse: {width: Dimensions.get('window').width / (device.isTablet ? 6 : 3) - 2, margin: 1},
});
