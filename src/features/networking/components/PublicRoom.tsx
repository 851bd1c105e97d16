/*
 * Draws a room as a pressable row with an icon, its name, a count of its people and an arrow. It
 * doesn't navigate by itself: a press hands the whole room back to the caller, which decides where
 * to go.
 */
import {StyleSheet, View} from 'react-native';

import {fillText, LanguageText} from '@/core/language/LanguageText';
import {type PublicRoomRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** A room with the number of people who can be met there. */
export function PublicRoom({room, onPress}: {room: PublicRoomRecord; onPress: (room: PublicRoomRecord) => void}) {
  // Of the users just the number is needed here, but the list has to be present, since its length
  // is read without a check.
  const {name, users} = room;
  // Two wordings for the count: 0 and 1 take kMeetingCount, 2 and more take kMeetingsCount. The
  // number itself is filled in for COUNT.
  const {kMeetingCount, kMeetingsCount} = LanguageText.dynamic;
  return (
    <CustomButton
      onPress={() => onPress(room)}
      style={[CommonStyles.row, CommonStyles.narrow, styles.row, BackgroundColor()]}
    >
      <View
        style={[
          CommonStyles.flexCenter,
          CommonStyles.borderRadiusStandard,
          styles.tile,
          BackgroundColor(SKColors.grey50),
        ]}
      >
        <SKIcon icon={SKIconType.rooms} size={SKFontSize.size20} />
      </View>
      <View style={CommonStyles.flexOne}>
        <SKTextLabel text={name} shouldParse fontType="medium" fontSize={SKFontSize.size14} />
        <SKTextLabel
          text={fillText(users.length > 1 ? kMeetingsCount : kMeetingCount, {COUNT: users.length})}
          fontSize={SKFontSize.size12}
          color={SKColors.grey400}
        />
      </View>
      <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size12} color={SKColors.grey200} />
    </CustomButton>
  );
}

/**
 * The bottom margin of 1 separates neighbouring rows by letting the background through.
 */
const styles = StyleSheet.create({
  row: {padding: SKMargin.m12, gap: SKMargin.m12, marginBottom: 1},
  tile: {width: 48, height: 48},
});
