/*
 * Shows a checkbox for accepting the terms and, beside it, their name as a text to press. The tick
 * belongs to the parent: a press only calls onToggle, and the icon follows when isAccepted comes
 * back changed. The name lies outside the checkbox button, so opening the terms does not toggle
 * the box.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type TermsRowProps = {isAccepted: boolean; onToggle: () => void; onOpenTerms: () => void};

export function TermsRow({isAccepted, onToggle, onOpenTerms}: TermsRowProps) {
  // Both texts also form the checkbox's label, as its visible text alone would not tell a screen
  // reader's user what is being accepted.
  const {kPleaseAcceptThe, kTermsAndConditions} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.row, styles.row]}>
      <CustomButton
        accessibilityRole="checkbox"
        accessibilityLabel={`${kPleaseAcceptThe}${kTermsAndConditions}`}
        aria-checked={isAccepted}
        onPress={onToggle}
        style={[CommonStyles.row, styles.box]}
      >
        <SKIcon
          icon={isAccepted ? SKIconType.checkboxChecked : SKIconType.checkbox}
          size={SKFontSize.size20}
          color={SKColors.theme}
          style={CommonStyles.adjacentGapMedium}
        />
        <SKTextLabel text={kPleaseAcceptThe} fontSize={SKFontSize.size14} />
      </CustomButton>
      <SKTextLabel
        text={kTermsAndConditions}
        fontType="medium"
        fontSize={SKFontSize.size14}
        color={SKColors.theme}
        onPress={onOpenTerms}
        style={CommonStyles.paddingVertical12}
      />
    </View>
  );
}

/**
 * The minimum height gives the small icon a larger area to press, and wrapping moves the name to a
 * second line where the row is narrow.
 */
const styles = StyleSheet.create({
  row: {flexWrap: 'wrap'},
  box: {minHeight: 44},
});
