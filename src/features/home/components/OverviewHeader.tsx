/*
 * Draws a row with a title that takes the free width and, when onPress is given, a button at its
 * end. The title is announced to screen readers as a header, and the button's spoken label
 * includes the title to tell it from the same button in other sections.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {type SKColors, TextColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type OverviewHeaderProps = {
  text?: string;
  /** Of the title and the button. */
  color?: SKColors;
  /** Leads to all that the section has; missing where the card shows everything. */
  onPress?: () => void;
};

/** The heading of a card or section of the dashboard. */
export function OverviewHeader({text, color, onPress}: OverviewHeaderProps) {
  const {kViewAllText} = LanguageText.dynamic;
  // filter(Boolean) drops an empty title, so the label is then the button text alone, with no
  // stray colon. The colour is compared with undefined and not tested for truth, so that a falsy
  // colour value would still reach the button.
  return (
    <View style={[CommonStyles.row, CommonStyles.marginTopStandard, styles.row]}>
      <SKTextLabel
        text={text}
        shouldParse
        fontType="medium"
        color={color}
        accessibilityRole="header"
        style={CommonStyles.flexOne}
      />
      {onPress && (
        <SKButton
          type="text"
          text={kViewAllText}
          accessibilityLabel={[kViewAllText, Common.parseCurrentLanguageContent(text)].filter(Boolean).join(': ')}
          fontSize={SKFontSize.size14}
          txtStyle={color !== undefined && TextColor(color)}
          onPress={onPress}
          style={styles.button}
        />
      )}
    </View>
  );
}

/**
 * The 44 high button fits into the minimum of 48, so a one-line heading doesn't change height when
 * the button is missing.
 */
const styles = StyleSheet.create({
  row: {minHeight: 48, paddingHorizontal: 12, gap: 12},
  button: {height: 44},
});
