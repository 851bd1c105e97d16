/*
 * Wraps `SKTextInput` into a search field that reports its text late. Each change restarts one
 * timer, so `onSearch` gets only the text that has stood for `keystrokeTimeout`. The caller's
 * other props are spread after the defaults and can replace them, but not the change handler or
 * the composed styles.
 */
import {useEffect, useRef} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextInput, type SKTextInputProps} from '@/ui/input/SKTextInput';
import {SearchGlyph} from './SearchGlyph';

export type AppSearchBarProps = Omit<SKTextInputProps, 'onChangeText'> & {
  /** Called with the whole text after a short pause in typing. */
  onSearch: (text: string) => void;
  /** "nav" is the compact field of a header. */
  location?: 'normal' | 'nav';
  containerStyle?: StyleProp<ViewStyle>;
};

/** The search field above lists and in headers. */
export function AppSearchBar({onSearch, location = 'normal', containerStyle, style, ...field}: AppSearchBarProps) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A field that goes during the pause must not report a search afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);
  const isInHeader = location === 'nav';

  return (
    <SKTextInput
      placeholder={LanguageText.dynamic.kSearchByName}
      returnKeyType="search"
      // It would turn names into words.
      autoCorrect={false}
      backgroundColor={isInHeader ? SKColors.grey50 : undefined}
      leftAccessory={<SearchGlyph />}
      {...field}
      onChangeText={text => {
        // Typing "a", "a." and "a.b" without a pause reports "a.b" alone.
        clearTimeout(timer.current);
        // Calls the `onSearch` of the render in which the text was typed, even if a newer one has
        // been passed since.
        timer.current = setTimeout(() => onSearch(text), APP_CONFIGS.keystrokeTimeout);
      }}
      containerStyle={[isInHeader && styles.compact, containerStyle]}
      style={[!isInHeader && styles.normal, style]}
    />
  );
}

const styles = StyleSheet.create({
  normal: {marginHorizontal: SKMargin.m8, marginVertical: SKMargin.m12},
  compact: {padding: SKMargin.m8, minHeight: 0},
});
