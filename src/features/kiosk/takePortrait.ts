import {NetworkAPI} from '@/core/http/NetworkAPI';
import {updateRealmObjectWithID} from '@/core/storage/database';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {files} from '@/platform/files';
import {type PickedMediaRecord, showImagePicker} from '@/ui/media/showImagePicker';

const SIDE = 512;

/** Gives an attendee this picture on the device, and tells whether that worked. */
export async function keepPortrait(appuserid: number, {path, mime}: PickedMediaRecord): Promise<boolean> {
  const copy = await NetworkAPI.copyLocalFileToDocument(path, path, mime);
  await files.remove(path);
  if (copy) updateRealmObjectWithID(KioskUserModel, appuserid, {profileurl: copy.uri});
  return Boolean(copy);
}

/** Photographs an attendee whose badge shows a picture. The photo stays on the device. */
export async function takePortrait(appuserid: number): Promise<boolean> {
  const crop = {width: SIDE, height: SIDE};
  const photo = await showImagePicker({
    mediaType: 'photo',
    pickerType: 'camera',
    crop,
    part: `portrait/${appuserid}`,
  });
  return photo ? keepPortrait(appuserid, photo) : false;
}
