/*
 * Puts an icon and a small line of text side by side in one colour, grey unless the caller gives
 * another.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type IconTextProps = {icon: SKIconType; text: string; color?: SKColors};

/** A place, a time or a track behind its glyph. */
export function IconText({icon, text, color = SKColors.grey400}: IconTextProps) {
  return (
    <View style={[CommonStyles.row, styles.line]}>
      <SKIcon icon={icon} size={SKFontSize.size14} color={color} />
      <SKTextLabel text={text} shouldParse fontSize={SKFontSize.size12} color={color} style={styles.text} />
    </View>
  );
}

/**
 * Both the row and its text may shrink. React Native doesn't shrink views by default, so without
 * this a long place could run past the edge of its parent.
 */
const styles = StyleSheet.create({line: {flexShrink: 1, gap: SKMargin.m4}, text: {flexShrink: 1}});
