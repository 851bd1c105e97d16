/*
 * Tells in a coloured panel where a meeting stands: begun, confirmed, or still waiting for an
 * answer. The caller works out both flags; the texts follow from the two together, the colours and
 * the icon from the confirmation alone.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type MeetingStatusBoxProps = {
  /**
   * PersonalMeetingDetails passes true for the status 'accepted' and nothing else, so any other
   * status is drawn as unconfirmed.
   */
  ismeetingConfirmed: boolean;
  /** The meeting has begun. */
  dateTimeOver: boolean;
};

/** How far a meeting has come. */
export function MeetingStatusBox({ismeetingConfirmed, dateTimeOver}: MeetingStatusBoxProps) {
  const texts = LanguageText.dynamic;
  // The time is asked first, so it outranks the confirmation. A confirmed meeting that has begun
  // reads KMeetingDateTimeOver but keeps its green panel and calendar icon; an unconfirmed one
  // reads the same on orange.
  const [status, description] = dateTimeOver
    ? [texts.KMeetingDateTimeOver, texts.KMeetingDateTimeOverDesc]
    : ismeetingConfirmed
      ? [texts.KMeetingConfirmedText, texts.KMeetindScheduleandConfirm]
      : [texts.KMeetingRequestSent, texts.KYouWillBeNotified];
  return (
    <View
      style={[
        CommonStyles.row,
        CommonStyles.borderRadiusStandard,
        styles.panel,
        BackgroundColor(ismeetingConfirmed ? SKColors.green50 : SKColors.orange50),
      ]}
    >
      <View
        style={[
          CommonStyles.flexCenter,
          styles.badge,
          BackgroundColor(ismeetingConfirmed ? SKColors.green300 : SKColors.deepSaffron),
        ]}
      >
        <SKIcon
          icon={ismeetingConfirmed ? SKIconType.calendar : SKIconType.calendarAdd}
          size={SKFontSize.size24}
          color={SKColors.whiteNoChange}
        />
      </View>
      <View style={[CommonStyles.flexOne, styles.texts]}>
        <View style={[CommonStyles.borderRadiusSmall, styles.chip, BackgroundColor(SKColors.grey400)]}>
          <SKTextLabel text={status} fontSize={SKFontSize.size12} color={SKColors.white} />
        </View>
        <SKTextLabel text={description} fontSize={SKFontSize.size14} color={SKColors.blackNoChange} />
      </View>
    </View>
  );
}

/**
 * The badge is a circle because its radius of 23 is half of its side of 46. The chip aligns to the
 * start, so it hugs its text instead of filling the column.
 */
const styles = StyleSheet.create({
  panel: {padding: SKMargin.m12, gap: SKMargin.m12},
  badge: {width: 46, height: 46, borderRadius: 23},
  texts: {gap: SKMargin.m4},
  chip: {alignSelf: 'flex-start', paddingHorizontal: SKMargin.m8, paddingVertical: 2},
});
