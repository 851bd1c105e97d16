/*
 * Draws one waiting check-in as a row with the person's picture, name, email and time, and a tag
 * that marks it as pending. The queue record holds just the id and the time, so the person is
 * looked up in the kiosk's storage on the device. The row only shows the entry and does nothing to
 * send it.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type KioskCheckinQueueRecord} from '@/core/records/deviceRecords';
import {useLiveRow} from '@/core/storage/liveRows';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {portraitOf} from '../portraitOf';

/** A check-in that still has to reach the back end. */
export const QueuedCheckin = memo(function QueuedCheckin({appuserid, checkintime}: KioskCheckinQueueRecord) {
  // There may be no row for this id, so every use below allows for undefined.
  const user = useLiveRow(KioskUserModel, appuserid);
  // Tells portraitOf whether the pictures are kept offline; a flag that was never set counts as
  // false.
  const hasPictures = useAppSelector(state => Boolean(state.appOther.isKioskProfileImagesOffline));
  // An empty username falls back as well, which ?? would let through: id 57 without a name becomes
  // "User #57". The picture uses the same name as its fallback.
  const name = user?.username || `User #${appuserid}`;
  // Shown in local time on a 12-hour clock, so 14:07 reads 2:07 PM.
  const time = Common.toLocalDateTime(checkintime, 'MMM D, YYYY h:mm A');
  return (
    <View style={[CommonStyles.row, styles.row, BackgroundColor()]}>
      <ProfileImage
        uri={portraitOf(user?.profileurl, hasPictures)}
        fallbackName={name}
        size={48}
        radius={null}
        disabled
      />
      <View style={CommonStyles.flexOne}>
        <SKTextLabel text={name} fontType="medium" numberOfLines={1} />
        {user?.email ? (
          <SKTextLabel text={user.email} fontSize={SKFontSize.size12} color={SKColors.grey300} numberOfLines={1} />
        ) : null}
        <SKTextLabel
          text={`${LanguageText.dynamic.kCheckin}: ${time}`}
          fontSize={SKFontSize.size12}
          color={SKColors.grey400}
        />
      </View>
      <View style={[styles.tag, BackgroundColor(SKColors.orange50)]}>
        <SKTextLabel
          text={LanguageText.dynamic.kPendingText}
          fontSize={SKFontSize.size12}
          color={SKColors.blackNoChange}
        />
      </View>
    </View>
  );
});

/**
 * The gap between rows is part of the row itself, so a list needs no separators.
 */
const styles = StyleSheet.create({
  row: {gap: SKMargin.m12, padding: SKMargin.m12, marginBottom: SKMargin.m8, borderRadius: 12},
  tag: {paddingHorizontal: SKMargin.m8, paddingVertical: SKMargin.m4, borderRadius: 8},
});
