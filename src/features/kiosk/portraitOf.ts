import {Common} from '@/core/common/Common';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';

/** The smaller copy of a picture that badges and lists show without a network. */
export function thumbnailOf(path: string) {
  const thumbnail = Common.createThumbFilePath(path);
  return {path: thumbnail, name: thumbnail.slice(thumbnail.lastIndexOf('/') + 1)};
}

/** Where an attendee's picture is drawn from: a photo of this device stays where it is. */
export function portraitOf(path: string | null | undefined, hasPictures: boolean): string | undefined {
  if (!path?.startsWith('morvella/')) return path || undefined;
  const thumbnail = thumbnailOf(path);
  return hasPictures ? `file://${APP_CONFIGS.mainPath}${thumbnail.name}` : NetworkAPI.getFilePath(thumbnail.path)?.uri;
}
