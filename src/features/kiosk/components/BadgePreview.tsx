import {useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {type BadgePageSize} from '@/core/records/badgeRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {badgeFile} from '@/platform/badgeFile';
import {device} from '@/platform/device';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {useAppSelector} from '@/state/hooks';
import {type PreparedBadge} from '../useBadgeDesk';
import {ClosingIn} from './ClosingIn';
import {DeskCard} from './DeskCard';
import {ProfileCard} from './ProfileCard';

type BadgePreviewProps = {
  badge: PreparedBadge;
  isPrinting: boolean;
  /** It is printed without a press of the button. */
  isAutomatic: boolean;
  closeText?: TextKey;
  onPrint: () => void;
  onCancel: () => void;
  onEdit?: (appuserid: number) => void;
};

const USUAL_TIMEOUT = 10;
/** Left to the search field, the header and the buttons. */
const AROUND = 210;

/** As large as the window has room for, in the badge's own shape. */
function useBadgeBox({pageWidth, pageHeight}: BadgePageSize) {
  const room = useWindowDimensions();
  const isUprightTablet = device.isTablet && room.height > room.width;
  const [widest, highest] = isUprightTablet ? [512, 1024] : [402, 700];
  const boxWidth = Math.min(room.width, widest) - 52;
  const ratio = pageWidth / pageHeight;
  const height = Math.min(boxWidth / ratio, Math.min(room.height, highest) - AROUND - 100);
  return {width: Math.min(boxWidth, height * ratio), height};
}

/** The badge as it will come out of the printer. Give each badge its own `key`. */
export function BadgePreview({
  badge,
  isPrinting,
  isAutomatic,
  closeText,
  onPrint,
  onCancel,
  onEdit,
}: BadgePreviewProps) {
  const seconds = useAppSelector(state => state.appOther.kiosksettings?.print_timeout ?? USUAL_TIMEOUT);
  const hasProfile = useAppSelector(state => Boolean(state.appSettings.printerSettings.showUserCategory));
  const name = useAppSelector(selAttendeeById(badge.appuserid))?.username;
  const box = useBadgeBox(badge.pageSize);
  // All badges lie in the same file: the one before must not be shown again, not even after a restart.
  const [stamp] = useState(() => Date.now());
  const {kPrintBadge, kCancel, kEdit} = LanguageText.dynamic;
  const high = {height: device.isTablet ? 60 : 48};
  return (
    <DeskCard says={[name, kPrintBadge].filter(Boolean).join(': ')}>
      {hasProfile && <ProfileCard appuserid={badge.appuserid} />}
      <AppImage
        source={{uri: `file://${badgeFile('front')}?t=${stamp}`}}
        showPlaceholder={false}
        noRetry
        style={[styles.badge, box]}
      />
      {!isAutomatic && seconds > 0 && (
        <View style={styles.countdown}>{!isPrinting && <ClosingIn seconds={seconds} onEnd={onCancel} />}</View>
      )}
      <View style={[CommonStyles.flexRow, styles.buttons]}>
        <SKButton
          type="secondary"
          {...(closeText
            ? {text: LanguageText.dynamic[closeText]}
            : {icon: SKIconType.cross, accessibilityLabel: kCancel})}
          onPress={onCancel}
          style={high}
        />
        {onEdit && !isPrinting && (
          <SKButton
            type="secondary"
            icon={SKIconType.editPencil}
            accessibilityLabel={kEdit}
            onPress={() => onEdit(badge.appuserid)}
            style={high}
          />
        )}
        {!isAutomatic && (
          <SKButton text={kPrintBadge} showLoader={isPrinting} onPress={onPrint} style={[styles.print, high]} />
        )}
      </View>
    </DeskCard>
  );
}

const styles = StyleSheet.create({
  badge: {borderRadius: 8, borderWidth: 1, borderColor: 'rgba(0, 0, 0, 0.12)'},
  // The card keeps its size while the badge is printed.
  countdown: {height: 20},
  // The narrowest phones have no room for all of them.
  buttons: {gap: SKMargin.m12, maxWidth: '100%'},
  print: {width: 200, flexShrink: 1},
});
