/*
 * Lists the advice for a printer's settings in a coloured box, or draws nothing if there is none.
 * The advice is worked out on each render, so it follows a changed setting at once.
 */
import {StyleSheet, View} from 'react-native';

import {type PrinterSettingsRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {brotherAdvice} from '@/platform/printers/brotherAdvice';

/** What would otherwise only be found out while people wait for their badges. */
export function PrinterAdvice({printer}: {printer: PrinterSettingsRecord}) {
  // Other types get an empty list, which the next line turns into no box at all. The texts serve
  // as keys below, so no two may be alike.
  const advice = printer.type === 'brother' ? brotherAdvice(printer) : [];
  if (!advice.length) return null;
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[CommonStyles.borderRadiusStandard, styles.advice, BackgroundColor(SKColors.orange100)]}
    >
      {advice.map(text => (
        <SKTextLabel key={text} text={text} fontSize={SKFontSize.size14} color={SKColors.blackNoChange} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({advice: {gap: SKMargin.m8, padding: SKMargin.m12}});
