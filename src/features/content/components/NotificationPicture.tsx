/*
 * Picks the picture beside a notification: the profile of the poster if there is one, else the
 * notification's image, else that of its target, else the icon of the event.
 */
import {StyleSheet, View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type NotificationRecord} from '@/core/records/userRecords';
import {AppImage} from '@/core/ui/AppImage';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {notificationIcon} from '../notificationKinds';
import {useTargetPicture} from '../useTargetPicture';

/**
 * Half of it, 26, makes a full circle.
 */
const SIZE = 52;
/**
 * The corner radius of pictures that are not round.
 */
const SQUARE = 5;

/** Who caused a notification, or what it leads to. */
export function NotificationPicture({item, showIcon}: {item: NotificationRecord; showIcon: boolean}) {
  const eventIcon = useAppSelector(state => state.appEvent.eventInfo?.imgpaths.icon);
  const target = useTargetPicture(item);
  const {postedbyuserid, postedbyusername, image} = item;
  const icon = showIcon ? notificationIcon(item) : undefined;
  // An empty image string falls through to the target, which ?? would not do.
  const picture = image || target;
  // A poster with a name gets a round profile image, one without a name a radius of 5. With no
  // poster, a found picture has the radius of 5 and the event icon is round.
  return (
    <View style={styles.picture}>
      {postedbyuserid ? (
        <ProfileImage appuserid={postedbyuserid} size={SIZE} radius={postedbyusername ? SIZE / 2 : SQUARE} />
      ) : (
        <AppImage
          source={NetworkAPI.getImagePath(picture || eventIcon, 30)}
          resizeMode="cover"
          style={[styles.picture, {borderRadius: picture ? SQUARE : SIZE / 2}]}
        />
      )}
      {icon !== undefined && <AppImage source={icon} isAsset style={styles.icon} />}
    </View>
  );
}

/**
 * The small icon hangs 4 over the bottom corner, at the end side, so it changes sides with the
 * reading direction.
 */
const styles = StyleSheet.create({
  picture: {width: SIZE, height: SIZE},
  icon: {position: 'absolute', end: -4, bottom: -4, width: 20, height: 20},
});
