/*
 * Draws a card of fixed size for one attendee, with photo, name, institution and a button. The
 * parent passes just the id; the record is looked up in the store. Touching the card or its button
 * triggers the same event with the user's id, and whoever listens to that event opens the profile.
 */
import {StyleSheet} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {device} from '@/platform/device';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';

/** Somebody to meet. Nothing for people who hide, or whom the directory doesn't know yet. */
export const SuggestedAttendeeItem = memo(function SuggestedAttendeeItem({appuserid}: {appuserid: number}) {
  // The record serves the check below and the institution; photo and name are given the id alone.
  const attendee = useAppSelector(selAttendeeById(appuserid));
  // An id without a record draws nothing for the time being. Once the record is in the store, the
  // selector's result changes and the card appears.
  if (!attendee || attendee.isinvisible) return null;
  const open = () => Events.trigger(EventNames.OpenUserProfile, {userid: appuserid});
  return (
    <CustomButton
      onPress={open}
      style={[
        CommonStyles.alignCenter,
        CommonStyles.borderRadiusStandard,
        CommonStyles.shadow,
        styles.card,
        BackgroundColor(),
      ]}
    >
      <ProfileImage appuserid={appuserid} size={52} radius={26} showRing disabled />
      <ProfileName appuserid={appuserid} disabled textAlign="center" numberOfLines={2} style={styles.name} />
      <SKTextLabel
        text={attendee.institution}
        shouldParse
        fontSize={SKFontSize.size12}
        color={SKColors.grey400}
        textAlign="center"
        numberOfLines={1}
      />
      <SKButton
        type="secondary"
        text={LanguageText.dynamic.kSayHiText}
        fontSize={SKFontSize.size12}
        onPress={open}
        style={[CommonStyles.marginTopAuto, CommonStyles.alignSelfStretch, styles.button]}
      />
    </CustomButton>
  );
});

/**
 * On tablets the card is about one and a half times as large, 158 by 285 against 105 by 190. The
 * fixed height keeps neighbouring cards equal whether a name takes one line or two.
 */
const styles = StyleSheet.create({
  card: {width: device.isTablet ? 158 : 105, height: device.isTablet ? 285 : 190, padding: SKMargin.m8, gap: 2},
  name: {marginTop: SKMargin.m4},
  button: {height: 36, paddingHorizontal: SKMargin.m4},
});
