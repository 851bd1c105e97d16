import {memo} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {isHavingContent} from '@/core/common/text';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {AppImage} from '@/core/ui/AppImage';
import {PictureBox} from './PictureBox';
import {useAttendee} from './useAttendee';
import {UserImageView} from './UserImageView';

export type ProfileImageProps = {
  /** 0 for somebody who is not in the directory. */
  appuserid?: number;
  /** A picture of the server, the web or the device, shown whoever it is of. */
  uri?: string;
  size?: number;
  /** Stays as it is when only the size changes; null makes a disc of any size. */
  radius?: number | null;
  /** A moving ring around people who have a profile video, and around every picture given by `uri`. */
  showRing?: boolean;
  /** Server path of a picture to lay over it, in place of the user's own frame. */
  frameurl?: string;
  hideFrame?: boolean;
  isAnonymous?: boolean;
  /** Shown when the directory doesn't know the user. */
  userInfo?: AttendeeRecord;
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

/** The picture of a user, wherever the app shows one. */
export const ProfileImage = memo(function ProfileImage({
  uri,
  size = 42,
  radius: givenRadius = 21,
  showRing = false,
  frameurl,
  hideFrame = false,
  userInfo,
  ...props
}: ProfileImageProps) {
  const {appuserid, isAnonymous, disabled, onPress, accessibilityLabel, style} = props;
  const attendee = useAttendee(appuserid, isAnonymous);
  const radius = givenRadius ?? size / 2;

  if (!uri) {
    const user = attendee ?? userInfo;
    return (
      <UserImageView
        {...props}
        user={user}
        size={size}
        radius={radius}
        hasRing={showRing && isHavingContent(attendee?.videourl)}
        frameurl={hideFrame ? undefined : frameurl || user?.frameurl}
      />
    );
  }
  return (
    <PictureBox
      size={size}
      radius={radius}
      rim={showRing ? 3 : 0}
      frameurl={hideFrame ? undefined : frameurl || attendee?.frameurl}
      disabled={disabled || !onPress}
      onPress={onPress}
      accessibilityLabel={accessibilityLabel}
      style={style}
    >
      <AppImage source={NetworkAPI.getImagePath(uri)} resizeMode="cover" style={styles.picture} />
    </PictureBox>
  );
});

const styles = StyleSheet.create({picture: {width: '100%', height: '100%'}});
