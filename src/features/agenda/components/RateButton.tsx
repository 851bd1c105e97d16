import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';

type RateButtonProps = {text?: string; isRated: boolean; onPress: () => void};

/** Stands in the header of a session or a meeting that can be rated. */
export function RateButton({text = LanguageText.dynamic.kRateThisSessionText, isRated, onPress}: RateButtonProps) {
  return (
    <SKButton
      type="secondary"
      icon={isRated ? SKIconType.starFill : SKIconType.star}
      text={text}
      fontSize={SKFontSize.size12}
      onPress={onPress}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  // A long text takes two lines before it breaks the title beside it.
  button: {height: 36, maxWidth: '45%', paddingHorizontal: SKMargin.m12, marginEnd: SKMargin.m8, flexShrink: 1},
});
