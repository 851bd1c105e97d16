/*
 * Draws a picture upside down on a canvas and stores it as a PNG under the second path.
 */
import {localSource} from './files';
import {fileStore} from './fileStore';
import {type TurnPictureModule} from './turnPicture.types';

export const turnPicture: TurnPictureModule['turnPicture'] = async (from, to) => {
  const bitmap = await createImageBitmap(await (await fetch(localSource(from))).blob());
  const {width, height} = bitmap;
  const canvas = Object.assign(document.createElement('canvas'), {width, height});
  const context = canvas.getContext('2d');
  context?.rotate(Math.PI);
  // After the half turn, (-width, -height) lies in the bottom right corner, and the picture fills
  // the canvas from there.
  context?.drawImage(bitmap, -width, -height);
  const turned = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/png'));
  if (!turned) throw new Error('The picture could not be turned');
  fileStore.write(to, turned);
};
