/*
 * Draws a red, rounded pill with a pulsing dot before the live text; it holds no state, so whoever
 * renders it decides when something counts as live.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {LiveDot} from './LiveDot';

/** Marks what is running now. */
export function LiveIndicatorView({style}: {style?: StyleProp<ViewStyle>}) {
  return (
    <View style={[CommonStyles.row, CommonStyles.alignSelfStart, styles.pill, BackgroundColor(SKColors.red200), style]}>
      <LiveDot size={20} color={SKColors.whiteNoChange} />
      <SKTextLabel text={LanguageText.dynamic.kLiveText} fontSize={SKFontSize.size10} color={SKColors.whiteNoChange} />
    </View>
  );
}

/**
 * Padding is needed at the end only: the 8-point dot is centred in a 20-point box, which already
 * leaves 6 free at the start.
 */
const styles = StyleSheet.create({pill: {borderRadius: 10, paddingEnd: 8}});
