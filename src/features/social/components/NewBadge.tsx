/*
 * Draws a small red pill with a short text and, if wanted, an icon before it. The caller supplies
 * the finished text; nothing is counted here.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type NewBadgeProps = {text: string; icon?: SKIconType};

/** Counts what the user has not seen in a community. */
export function NewBadge({text, icon}: NewBadgeProps) {
  return (
    <View style={[CommonStyles.row, styles.badge, BackgroundColor(SKColors.red200)]}>
      {icon !== undefined && <SKIcon icon={icon} size={SKFontSize.size10} color={SKColors.whiteNoChange} />}
      <SKTextLabel
        text={text}
        fontType="bold"
        fontSize={SKFontSize.size10}
        color={SKColors.whiteNoChange}
        numberOfLines={1}
        style={styles.text}
      />
    </View>
  );
}

/**
 * The radius is half the height, which makes the ends round; change both together. The text may
 * shrink, so a long one is cut to its single line.
 */
const styles = StyleSheet.create({
  badge: {height: 16, borderRadius: 8, paddingHorizontal: SKMargin.m8, gap: SKMargin.m4},
  text: {flexShrink: 1},
});
