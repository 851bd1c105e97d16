/*
 * Offers up to three ways to reach a booth: dropping a card, writing an email and arranging a
 * meeting. Which of them apply is decided in useBoothActions; here a handler that is missing
 * simply takes its button away.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {device} from '@/platform/device';
import {useBoothActions} from '../useBoothActions';

type BoothActionsProps = {
  type: 'exhibitor' | 'sponsor';
  id: number;
  name: string;
  email: string | null;
  /** Those of the staff who take part in networking. */
  staff: readonly AttendeeRecord[];
};

/** The buttons with which a visitor gets in touch with a booth. */
export function BoothActions(booth: BoothActionsProps) {
  // The hook gets all the props, and each handler it returns serves both as the condition and as
  // the onPress of its button.
  const {dropCard, write, meet} = useBoothActions(booth);
  const {kDropVCard, kEmail, kLetsMeetText} = LanguageText.dynamic;
  // Without this an empty row would still take up its bottom padding.
  if (!dropCard && !write && !meet) return null;
  // Shared by the three buttons. Through flexOne those that remain divide the row evenly: two get
  // half each, less the gap, and a single one fills it.
  const look = {fontSize: SKFontSize.size12, style: [CommonStyles.flexOne, styles.button]};
  const themed = TextColor(SKColors.theme);
  return (
    <View style={[CommonStyles.flexRow, styles.row]}>
      {dropCard && <SKButton {...look} text={kDropVCard} icon={SKIconType.card} onPress={dropCard} />}
      {write && (
        <SKButton
          {...look}
          type="secondary"
          text={kEmail}
          icon={SKIconType.emailFill}
          iconStyle={themed}
          txtStyle={themed}
          onPress={write}
        />
      )}
      {meet && (
        <SKButton {...look} type="secondary" text={kLetsMeetText} icon={SKIconType.calendarAdd} onPress={meet} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m8, paddingHorizontal: SKMargin.m16, paddingBottom: SKMargin.m16},
  button: {height: device.isTablet ? 60 : 36, paddingHorizontal: SKMargin.m8},
});
