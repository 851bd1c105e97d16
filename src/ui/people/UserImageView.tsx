import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {fullNameOf} from './fullNameOf';
import {initialsOfName, initialsOfUser} from './initials';
import {PictureBox} from './PictureBox';
import {isShownToOthers} from './useAttendee';

export type UserImageViewProps = {
  /** 0 for somebody who is not in the directory. */
  appuserid?: number;
  user?: AttendeeRecord;
  size: number;
  radius: number;
  hasRing: boolean;
  /** Server path of a picture to lay over the photo. */
  frameurl?: string;
  isAnonymous?: boolean;
  /** Gives the initials when there is no user at all. */
  fallbackName?: string;
  /** Shows also those who hide from others. */
  force?: boolean;
  /** Leaves touches to what lies around it. */
  disabled?: boolean;
  /** Takes the place of opening the profile. */
  onPress?: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
};

/** A user's photo, or initials where there is none or it may not be shown. */
export function UserImageView({
  appuserid,
  user,
  size,
  radius,
  hasRing,
  frameurl,
  isAnonymous = false,
  fallbackName,
  force = false,
  disabled,
  onPress,
  accessibilityLabel,
  style,
}: UserImageViewProps) {
  const isShown = !isAnonymous && Boolean(user && (force || isShownToOthers(user)));
  const photo = isShown ? user?.profileurl : undefined;
  const canOpen = photo ? true : !isAnonymous && Boolean(user && isShownToOthers(user));
  const {kAnonymousShort, kAnonymousText, kGuestUserShort, kGuestUser} = LanguageText.dynamic;
  const name = isAnonymous ? kAnonymousText : isShown && user ? fullNameOf(user) : kGuestUser;

  function initials(): string {
    if (isAnonymous) return kAnonymousShort;
    if (isShown && user) return initialsOfUser(user);
    if (!fallbackName) return kGuestUserShort;
    return user ? initialsOfUser(user) : initialsOfName(fallbackName);
  }

  const letters = photo ? '' : initials().toLocaleUpperCase();
  const userid = user?.appuserid ?? appuserid;
  const open = () => {
    if (onPress) onPress();
    else if (userid) Events.trigger(EventNames.OpenUserProfile, {userid});
  };

  return (
    <PictureBox
      size={size}
      radius={radius}
      rim={hasRing ? 2 : 0}
      frameurl={frameurl}
      disabled={disabled}
      onPress={canOpen ? open : undefined}
      accessibilityLabel={accessibilityLabel ?? name}
      style={style}
    >
      {photo ? (
        <AppImage
          source={NetworkAPI.getImagePath(photo)}
          resizeMode="cover"
          style={[styles.fill, BackgroundColor(SKColors.white)]}
        />
      ) : (
        <View style={[styles.fill, CommonStyles.flexCenter, BackgroundColor(SKColors.black)]}>
          <SKTextLabel
            text={letters && `${letters}.`}
            fontType="medium"
            fontSize={size / 3}
            color={SKColors.white}
            numberOfLines={1}
          />
        </View>
      )}
    </PictureBox>
  );
}

const styles = StyleSheet.create({fill: {width: '100%', height: '100%'}});
