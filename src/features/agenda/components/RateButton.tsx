import {useContext} from 'react';
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {SKButton} from '@/core/ui/SKButton';

/** Stands in the header of a session that can be rated. */
export function RateButton({isRated, onPress}: {isRated: boolean; onPress: () => void}) {
  useContext(ThemeContext);
  return (
    <SKButton
      type="secondary"
      icon={isRated ? SKIconType.starFill : SKIconType.star}
      text={LanguageText.dynamic.kRateThisSessionText}
      fontSize={SKFontSize.size12}
      onPress={onPress}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  button: {height: 36, paddingHorizontal: SKMargin.m12, marginEnd: SKMargin.m8, flexShrink: 1},
});
