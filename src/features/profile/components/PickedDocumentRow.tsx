/*
 * Draws one row for a chosen document: an icon, its name and a trash button. The row holds no
 * state, and a press on the button only calls onRemove, so the caller decides what removal means.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** A document that waits to be sent. */
export function PickedDocumentRow({name, onRemove}: {name: string; onRemove: () => void}) {
  // The label takes the spare width, so a long name is cut to one line instead of pushing the
  // button out. The button has no text, so its accessibility label joins the delete word with the
  // name, which tells several rows apart.
  return (
    <View style={[CommonStyles.row, CommonStyles.borderRadiusStandard, styles.row, BackgroundColor(SKColors.grey50)]}>
      <SKIcon icon={SKIconType.docFill} size={SKFontSize.size20} color={SKColors.grey400} />
      <SKTextLabel text={name} fontSize={SKFontSize.size14} numberOfLines={1} style={CommonStyles.flexOne} />
      <SKButton
        type="text"
        icon={SKIconType.trash}
        iconStyle={TextColor(SKColors.red200)}
        accessibilityLabel={`${LanguageText.dynamic.kDeleteText} ${name}`}
        onPress={onRemove}
        style={CommonStyles.paddingHorizontal12}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m12, paddingStart: SKMargin.m12},
});
