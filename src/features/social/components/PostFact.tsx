/*
 * Lays out one fact as a row, with an icon on a grey tile and beside it a small caption over the
 * value. It keeps no state, and the value alone goes through the text detector.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/**
 * An undefined value still draws the icon and the caption, so a caller who wants no empty row has
 * to leave the component out.
 */
type PostFactProps = {icon: SKIconType; caption: string; value: string | undefined; style?: StyleProp<ViewStyle>};

/** The time, the place or the kind of a meet-up or job, above its comments. */
export function PostFact({icon, caption, value, style}: PostFactProps) {
  // The caller's style comes last and so wins over the row's own.
  return (
    <View style={[CommonStyles.row, styles.fact, style]}>
      <View style={[CommonStyles.padding8, CommonStyles.borderRadiusSmall, BackgroundColor(SKColors.grey50)]}>
        <SKIcon icon={icon} size={SKFontSize.size20} color={SKColors.grey500} />
      </View>
      <View style={CommonStyles.flexOne}>
        <SKTextLabel text={caption} fontSize={SKFontSize.size12} color={SKColors.grey500} />
        <SKTextDetector text={value} fontType="medium" fontSize={SKFontSize.size14} dataDetectorType="all" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({fact: {gap: SKMargin.m12}});
