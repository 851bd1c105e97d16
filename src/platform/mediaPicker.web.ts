/*
 * Picks a photo or video through the browser's file dialog and keeps it with `keepPickedBlob`. A
 * video is measured first and refused when it is longer than the request allows; a photo is
 * decoded and, if it needs a cut or is a JPEG, drawn anew on a canvas. A failure after the file is
 * chosen ends in one place, which reports `broken` and gives nothing.
 */
import {chooseFile} from './chooseFile';
import {type MediaPickerModule} from './mediaPicker.types';
import {middleCut} from './middleCut';
import {keepPickedBlob} from './pickedBlob';

const accepted = {photo: 'image/*', video: 'video/*', any: 'image/*,video/*'};

/** Length in milliseconds and size of a video; all 0 when the browser can't play its kind. */
function readVideo(file: File): Promise<{width: number; height: number; duration: number}> {
  const video = document.createElement('video');
  const address = URL.createObjectURL(file);
  return new Promise(resolve => {
    // Serves success and failure alike, so the promise settles either way and the object address
    // is given back. Without metadata the duration is NaN, which becomes 0, so such a video is not
    // refused as too long.
    const finish = () => {
      URL.revokeObjectURL(address);
      resolve({width: video.videoWidth, height: video.videoHeight, duration: (video.duration || 0) * 1000});
    };
    video.onloadedmetadata = finish;
    video.onerror = finish;
    video.src = address;
  });
}

/**
 * Fills the whole target from the middle of the picture. For 4000 by 3000 cut to 300 by 300 the
 * scale is 10, so the part is 3000 by 3000 and starts at x 500, y 0.
 */
async function cropTo(size: {width: number; height: number}, picture: ImageBitmap, mime: string): Promise<Blob> {
  const canvas = document.createElement('canvas');
  canvas.width = size.width;
  canvas.height = size.height;
  const cut = middleCut(picture, size);
  canvas.getContext('2d')?.drawImage(picture, cut.x, cut.y, cut.width, cut.height, 0, 0, size.width, size.height);
  const cropped = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, mime, 0.9));
  // `toBlob` gives null when it can't encode; the throw leads to the `broken` answer in
  // `pickMedia`.
  if (!cropped) throw new Error('The picture could not be cropped');
  return cropped;
}

export const pickMedia: MediaPickerModule['pickMedia'] = async ({source, mediaType, crop, duration, onRefused}) => {
  const capture = source === 'camera' ? 'environment' : undefined;
  const file = await chooseFile({accept: accepted[mediaType], capture});
  if (!file) return undefined;
  try {
    if (file.type.startsWith('video/')) {
      const video = await readVideo(file);
      if (duration && video.duration > duration) {
        onRefused?.('tooLong');
        return undefined;
      }
      const path = await keepPickedBlob(file);
      return {path, mime: file.type, width: video.width, height: video.height, filename: file.name};
    }
    const picture = await createImageBitmap(file);
    // `free` names no size, so here such a photo keeps its full width and height.
    const {width, height} = typeof crop === 'object' ? crop : picture;
    // A photo's file also tells where it was taken. Drawn anew it doesn't.
    const isDrawn = typeof crop === 'object' || file.type === 'image/jpeg';
    // A cut PNG stays PNG, which keeps its transparency; any other drawn kind, such as WebP,
    // becomes JPEG. An undrawn file keeps its own type.
    const mime = isDrawn && file.type !== 'image/png' ? 'image/jpeg' : file.type;
    const path = await keepPickedBlob(isDrawn ? await cropTo({width, height}, picture, mime) : file, file.name);
    return {path, mime, width, height, filename: file.name};
  } catch (error) {
    console.warn('Nothing was picked', error);
    onRefused?.('broken');
    return undefined;
  }
};

// A page waits for its file dialog.
export const isPickerOpen: MediaPickerModule['isPickerOpen'] = () => false;
export const rescueMedia: MediaPickerModule['rescueMedia'] = async () => {};
export const takeLateMedia: MediaPickerModule['takeLateMedia'] = async () => undefined;
