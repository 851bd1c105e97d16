import {StyleSheet} from 'react-native';
import {initialWindowMetrics} from 'react-native-safe-area-context';

import {SKMargin} from '@/core/theme/sizes';
import {device} from '@/platform/device';

export const BUTTON_SIZE = device.isTablet ? 60 : 36;
/** Between the floating button and the window's lower edge. */
export const BUTTON_FOOT = (initialWindowMetrics?.insets.bottom ? 130 : 90) + (device.isTablet ? 50 : 0);

const room = BUTTON_FOOT + BUTTON_SIZE + SKMargin.m8;
const BAR_HEIGHT = 60;

/** The end of a list, whose last row can be scrolled clear of the floating button. */
export const clearOfButton = StyleSheet.create({
  aboveBar: {paddingBottom: room - BAR_HEIGHT},
  atFoot: {paddingBottom: room},
});
