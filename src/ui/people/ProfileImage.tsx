import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {memo} from '@/core/theme/memo';
import {AppImage} from '@/core/ui/AppImage';
import {PictureBox} from './PictureBox';
import {useAttendee} from './useAttendee';
import {UserImageView, type UserImageViewProps} from './UserImageView';

export type ProfileImageProps = Omit<UserImageViewProps, 'user' | 'size' | 'radius' | 'hasRing'> & {
  /** A picture of the server, the web or the device, shown whoever it is of. */
  uri?: string;
  size?: number;
  /** Stays as it is when only the size changes; null makes a disc of any size. */
  radius?: number | null;
  /** A moving ring around people who have a profile video, and around every picture given by `uri`. */
  showRing?: boolean;
  /** Neither the user's own frame nor that of `frameurl`, which takes its place. */
  hideFrame?: boolean;
  /** Shown when the directory doesn't know the user. */
  userInfo?: AttendeeRecord;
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
        hasRing={showRing && Common.isHavingContent(user?.videourl)}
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
