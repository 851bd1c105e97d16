/*
 * Shows the state of the device's own printer in a panel: a heading, the model and a pill that is
 * green when `ready` is set and red otherwise. It holds no state and offers nothing to press; both
 * values come in as props.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type SunmiPOSRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** A device with a printer of its own prints there alone: nothing has to be chosen. */
export function BuiltInPrinter({model, ready}: SunmiPOSRecord) {
  const {kInbuiltPrinterConnected, kPrinterModel, kConnected, kDisconnected} = LanguageText.dynamic;
  // A missing model and one made of spaces both show as "-": `trim()` leaves an empty text, which
  // `||` replaces and `??` would not. " AB " shows as "AB".
  return (
    <View style={[CommonStyles.alignCenter, CommonStyles.borderRadiusStandard, styles.panel, BackgroundColor()]}>
      <SKTextLabel text={kInbuiltPrinterConnected} fontType="medium" textAlign="center" />
      <SKTextLabel text={`${kPrinterModel} - ${model?.trim() || '-'}`} fontSize={SKFontSize.size14} />
      <View style={[styles.pill, BackgroundColor(ready ? SKColors.green300 : SKColors.red300)]}>
        <SKTextLabel
          text={ready ? kConnected : kDisconnected}
          fontSize={SKFontSize.size14}
          color={SKColors.whiteNoChange}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {padding: SKMargin.m16, gap: SKMargin.m8},
  pill: {paddingHorizontal: SKMargin.m12, paddingVertical: SKMargin.m4, borderRadius: 16},
});
