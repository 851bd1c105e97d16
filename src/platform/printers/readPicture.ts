import {files} from '../files';
import {type GreyPicture, greysFromPng} from './greyPicture';

/** The badge as it was drawn. */
export async function readPicture(file: string): Promise<GreyPicture> {
  const base64 = await files.readBase64(file);
  return greysFromPng(Uint8Array.from(atob(base64), sign => sign.charCodeAt(0)));
}
