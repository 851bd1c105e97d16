/*
 * Draws a track's name as a header with an icon before it, on a grey band. The name goes through
 * trackTitle, as it does in the strip of tracks, so both show a track under the same title.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {trackTitle} from '@/features/agenda/scheduleTracks';

/** Stands over the sessions of a track where several tracks are listed together. */
export const TrackHeading = memo(function TrackHeading({trackname}: {trackname: string}) {
  // The label takes the width that the icon leaves, and a long title is held to two lines.
  return (
    <View style={[CommonStyles.row, styles.heading, BackgroundColor(SKColors.grey50)]}>
      <SKIcon icon={SKIconType.blaze} size={SKFontSize.size14} color={SKColors.theme} />
      <SKTextLabel
        text={trackTitle(trackname)}
        shouldParse
        fontType="medium"
        fontSize={SKFontSize.size14}
        numberOfLines={2}
        accessibilityRole="header"
        style={CommonStyles.flexOne}
      />
    </View>
  );
});

/**
 * Padding, not a fixed height, lets the band grow with a second line.
 */
const styles = StyleSheet.create({
  heading: {gap: SKMargin.m8, paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m12},
});
