import {type FormFieldRecord} from '@/core/records/formRecords';
import {useProfileMedia} from '../useProfileMedia';
import {ProfilePhotoInput} from './ProfilePhotoInput';

type PhotoFieldProps = {
  item: FormFieldRecord;
  onPicture: (path: string, mime: string) => void;
  onUploading: (isRunning: boolean) => void;
};

/** The user's own picture, with what else belongs to it. */
export function PhotoField({item, onPicture, onUploading}: PhotoFieldProps) {
  const {user, change, watch, record} = useProfileMedia({picture: String(item.value ?? ''), onPicture, onUploading});
  if (!user) return null;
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
