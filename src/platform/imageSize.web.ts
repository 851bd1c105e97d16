/*
 * Lets the browser load the picture into an image element outside the page, and settles the
 * promise from its load or error event.
 */
import {localSource} from './files';
import {type ImageSizeModule} from './imageSize.types';

export const getImageSize: ImageSizeModule['getImageSize'] = address =>
  new Promise((resolve, reject) => {
    const image = new Image();
    image.onload = () => resolve({width: image.naturalWidth, height: image.naturalHeight});
    image.onerror = () => reject(new Error('The picture can’t be read'));
    image.src = localSource(address);
  });
