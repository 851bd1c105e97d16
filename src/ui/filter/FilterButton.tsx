import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton, type SKButtonProps} from '@/core/ui/SKButton';
import {CountBadge} from './CountBadge';

/** Opens a list's filter and counts what is set in it. */
export function FilterButton({count, style, ...button}: SKButtonProps & {count: number}) {
  const label = button.text || LanguageText.dynamic.kFilter;
  return (
    <SKButton
      type="text"
      icon={SKIconType.filterCap}
      iconStyle={TextColor(SKColors.grey700)}
      accessibilityLabel={count > 0 ? `${label}, ${count}` : label}
      {...button}
      // A glyph alone would be hard to hit.
      style={[CommonStyles.paddingHorizontal12, style]}
    >
      <CountBadge
        count={count}
        fontSize={SKFontSize.size12}
        style={[styles.badge, Boolean(button.text) && styles.besideText]}
      />
    </SKButton>
  );
}

const styles = StyleSheet.create({
  badge: {position: 'absolute', top: -10, end: -8},
  besideText: {end: -16},
});
