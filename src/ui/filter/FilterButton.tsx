/*
 * Draws a text button with a filter glyph and hangs a CountBadge on its corner. A press navigates
 * to the AppFilter screen with the given `filter` as its params, and does nothing while there is
 * none. The remaining button props are spread after the defaults, so a caller can replace the
 * icon, the label or the press itself.
 */
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommonScreens} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton, type SKButtonProps} from '@/core/ui/SKButton';
import {CountBadge} from './CountBadge';

type FilterButtonProps = SKButtonProps & {count: number; filter?: CommonScreens['AppFilter']};

/** Opens a list's filter and counts what is set in it. */
export function FilterButton({count, filter, style, ...button}: FilterButtonProps) {
  // Only screen readers get this fallback; an empty `text` falls back too, hence `||`. With a
  // count of 3 they hear the label followed by ", 3".
  const label = button.text || LanguageText.dynamic.kFilter;
  return (
    <SKButton
      type="text"
      icon={SKIconType.filterCap}
      iconStyle={TextColor(SKColors.grey700)}
      accessibilityLabel={count > 0 ? `${label}, ${count}` : label}
      onPress={() => filter && NavigationUtil.navigate('Common', {screen: 'AppFilter', params: filter})}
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
