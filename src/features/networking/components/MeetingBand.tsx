/*
 * Sets its children centred and evenly spaced on a grey band; the padding and gap are the band's
 * own, so children need no outer margins.
 */
import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';

/** The head of a step, over the whole width. */
export function MeetingBand({children}: {children: ReactNode}) {
  return <View style={[CommonStyles.alignCenter, styles.band, BackgroundColor(SKColors.grey50)]}>{children}</View>;
}

const styles = StyleSheet.create({band: {padding: SKMargin.m16, gap: SKMargin.m8}});
