/*
 * Loads the whole picture through expo-image to learn its size; a failed load rejects the promise.
 */
import {Image} from 'expo-image';

import {localSource} from './files';
import {type ImageSizeModule} from './imageSize.types';

export const getImageSize: ImageSizeModule['getImageSize'] = async address => {
  const {width, height} = await Image.loadAsync(localSource(address));
  return {width, height};
};
