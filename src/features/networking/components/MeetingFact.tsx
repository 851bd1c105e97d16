/*
 * Lays out one fact as a round icon with a small label beside it and the given children beneath
 * that label. The children can be several lines or a link, since they are drawn as they come.
 */
import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** Something to know about a meeting, beside its sign. */
export function MeetingFact({icon, label, children}: {icon: SKIconType; label: string; children: ReactNode}) {
  return (
    <View style={[CommonStyles.flexRow, styles.fact]}>
      <View style={[CommonStyles.flexCenter, styles.sign, BackgroundColor(SKColors.grey50)]}>
        <SKIcon icon={icon} size={SKFontSize.size16} color={SKColors.grey500} />
      </View>
      <View style={CommonStyles.flexOne}>
        <SKTextLabel text={label} fontSize={SKFontSize.size12} color={SKColors.grey500} />
        {children}
      </View>
    </View>
  );
}

/**
 * A radius of 18, half of the 36 for width and height, makes the sign a circle.
 */
const styles = StyleSheet.create({fact: {gap: SKMargin.m12}, sign: {width: 36, height: 36, borderRadius: 18}});
