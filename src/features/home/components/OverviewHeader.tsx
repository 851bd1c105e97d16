import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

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
  hideViewAll?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The heading of a card or section of the dashboard. */
export function OverviewHeader({text, color, hideViewAll = false, onPress, style}: OverviewHeaderProps) {
  return (
    <View style={[CommonStyles.row, CommonStyles.marginTopStandard, styles.row, style]}>
      <SKTextLabel
        text={text}
        shouldParse
        fontType="medium"
        color={color}
        accessibilityRole="header"
        style={CommonStyles.flexOne}
      />
      {!hideViewAll && (
        <SKButton
          type="text"
          text={LanguageText.dynamic.kViewAllText}
          fontSize={SKFontSize.size14}
          txtStyle={color !== undefined && TextColor(color)}
          onPress={onPress}
          style={styles.button}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {minHeight: 48, paddingHorizontal: 12, gap: 12},
  button: {height: 44},
});
