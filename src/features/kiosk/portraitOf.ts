import {Common} from '@/core/common/Common';
import {isServerPath} from '@/core/common/isServerPath';
import {pause} from '@/core/common/pause';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type FileAddress} from '@/core/http/serverFiles';

/** The smaller copy of a picture that badges and lists show without a network. */
function thumbnailOf(path: string) {
  const thumbnail = Common.createThumbFilePath(path);
  return {path: thumbnail, name: thumbnail.slice(thumbnail.lastIndexOf('/') + 1)};
}

/** Brings the smaller copy onto the device, if it isn't there yet. */
export function fetchThumbnail(picture: string): Promise<FileAddress | undefined> {
  const {path, name} = thumbnailOf(picture);
  return NetworkAPI.downloadFile(path, name);
}

/** People are waiting. */
const PICTURE_LIMIT = 2000;

/** The same for a badge, which is made without a picture that takes too long. */
export const fetchForBadge = (picture: string): Promise<FileAddress | undefined> =>
  Promise.race([fetchThumbnail(picture), pause(PICTURE_LIMIT).then(() => undefined)]);

/** Where an attendee's picture is drawn from: a photo of this device stays where it is. */
export function portraitOf(path: string | null | undefined, hasPictures: boolean): string | undefined {
  if (!isServerPath(path)) return path || undefined;
  const thumbnail = thumbnailOf(path);
  return hasPictures ? `file://${APP_CONFIGS.mainPath}${thumbnail.name}` : NetworkAPI.getFilePath(thumbnail.path)?.uri;
}
