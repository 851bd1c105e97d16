/*
 * Shows a lead from the queue on the device, with its name if one is known and the time it was
 * added. The row itself cannot be pressed. While online it offers a button that hands the queued
 * lead to onPress, and the button's icon tells whether the lead is marked as failed.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {parseRecord} from '@/core/common/parseJson';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {type QueuedLead} from '@/state/operations/leadQueue';
import {displayName} from '../leadInfo';

type OfflineLeadCellProps = {item: QueuedLead; isonline: boolean; onPress: (lead: QueuedLead) => void};

/** A lead that waits on the device. */
export const OfflineLeadCell = memo(function OfflineLeadCell({item, isonline, onPress}: OfflineLeadCellProps) {
  // A failed lead keeps its button: icon, colour and spoken label change, but the press does the
  // same, so it can be handed over again.
  const {additionalInfo, addedon, failed} = item;
  const {kOfflineLead, kScanedAAt, kSyncAll, kSyncFailed} = LanguageText.dynamic;
  // Details are stored as text and may be absent. With no details, or details that yield an empty
  // name, the row falls back to the general kOfflineLead title.
  const name = additionalInfo ? displayName(parseRecord(additionalInfo)) : '';
  // The button has an icon and no text, so the accessibility label is what a screen reader has to
  // go by. Offline it is left out altogether, and the texts take the full width.
  return (
    <View style={[CommonStyles.row, styles.row, BackgroundColor()]}>
      <View style={[CommonStyles.flexOne, styles.texts]}>
        <SKTextLabel text={name || kOfflineLead} fontType="medium" fontSize={SKFontSize.size14} numberOfLines={1} />
        <SKTextLabel
          text={`${kScanedAAt} ${Common.toLocalDateTime(new Date(addedon), 'lll')}`}
          fontSize={SKFontSize.size12}
          color={SKColors.grey400}
        />
      </View>
      {isonline && (
        <SKButton
          type="text"
          icon={failed ? SKIconType.exclamationCircle : SKIconType.repeat}
          iconSize={SKFontSize.size20}
          iconStyle={failed ? TextColor(SKColors.red200) : undefined}
          accessibilityLabel={failed ? kSyncFailed : kSyncAll}
          onPress={() => onPress(item)}
          style={styles.button}
        />
      )}
    </View>
  );
});

/**
 * The button's side padding is set to 0 so that the icon has the full width of 48 to itself.
 */
const styles = StyleSheet.create({
  row: {minHeight: 72, padding: SKMargin.m12, marginBottom: SKMargin.m8, borderRadius: 8},
  texts: {gap: SKMargin.m4},
  button: {width: 48, height: 48, paddingHorizontal: 0},
});
