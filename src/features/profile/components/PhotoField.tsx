/*
 * Connects the photo input to useProfileMedia, which gets the current picture and the callback for
 * a new one.
 */
import {type FormInputProps} from '../profileKinds';
import {useProfileMedia} from '../useProfileMedia';
import {ProfilePhotoInput} from './ProfilePhotoInput';

/** The user's own picture, with what else belongs to it. */
export function PhotoField({item, onAnswer, onUploading}: FormInputProps) {
  const {user, change, watch, record} = useProfileMedia({
    picture: String(item.value ?? ''),
    onPicture: onAnswer,
    onUploading,
  });
  if (!user) return null;
  // A read-only picture can't be changed, but a tap still plays the video if there is one; without
  // a video, a tap does the same as pick.
  const pick = item.isreadonly ? () => undefined : change;
  const {videourl} = user;
  return (
    <ProfilePhotoInput
      item={item}
      userInfo={user}
      onPress={pick}
      onTap={videourl ? () => watch(videourl) : pick}
      onRecord={record}
    />
  );
}
