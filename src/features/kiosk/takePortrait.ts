import {NetworkAPI} from '@/core/http/NetworkAPI';
import {updateRealmObjectWithID} from '@/core/storage/database';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {files} from '@/platform/files';
import {showImagePicker} from '@/ui/media/showImagePicker';

const SIDE = 512;

/** Photographs an attendee whose badge shows a picture. The photo stays on the device. */
export async function takePortrait(appuserid: number): Promise<boolean> {
  const crop = {width: SIDE, height: SIDE};
  const photo = await showImagePicker({mediaType: 'photo', pickerType: 'camera', crop});
  const copy = photo && (await NetworkAPI.copyLocalFileToDocument(photo.path, photo.path, photo.mime));
  if (photo) await files.remove(photo.path);
  if (copy) updateRealmObjectWithID(KioskUserModel, appuserid, {profileurl: copy.uri});
  return Boolean(copy);
}
