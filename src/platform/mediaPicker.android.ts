import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';

import {files} from './files';
import {plainPath} from './localPath';
import {type MediaPickerModule, type MediaRequest} from './mediaPicker.types';
import {middleCut} from './middleCut';
import {keepPickedFile} from './pickedFiles';

function optionsOf({mediaType, crop, duration}: MediaRequest): ImagePickerOptions {
  const mediaTypes: ImagePickerOptions['mediaTypes'] =
    mediaType === 'any' ? ['images', 'videos'] : mediaType === 'photo' ? ['images'] : ['videos'];
  return {
    mediaTypes,
    allowsEditing: Boolean(crop) && mediaType !== 'video',
    aspect: typeof crop === 'object' ? [crop.width, crop.height] : undefined,
    videoMaxDuration: duration && Math.floor(duration / 1000),
  };
}

/** The system's cropper keeps to the shape only; the picture gets its exact size here. */
async function cropTo(size: {width: number; height: number}, {uri, width, height, mimeType}: ImagePickerAsset) {
  const cut = middleCut({width, height}, size);
  const picture = await ImageManipulator.manipulate(uri)
    .crop({originX: cut.x, originY: cut.y, width: cut.width, height: cut.height})
    .resize(size)
    .renderAsync();
  const isPng = mimeType === 'image/png';
  const saved = await picture.saveAsync({format: isPng ? SaveFormat.PNG : SaveFormat.JPEG, compress: 0.9});
  picture.release();
  return {...size, uri: saved.uri, mime: isPng ? 'image/png' : 'image/jpeg'};
}

/** The system leaves its copies in the caches. A kiosk that takes hundreds of photos would fill the device. */
async function removeCopies(addresses: string[]): Promise<void> {
  const copies = addresses.filter(address => plainPath(address).startsWith(`${files.cachesPath}/`));
  await Promise.all(copies.map(copy => files.remove(copy)));
}

/** The system's cropper fails with large pictures: then the user chooses once more, without it. */
async function launch(request: MediaRequest) {
  const pick = request.source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const options = optionsOf(request);
  try {
    return await pick(options);
  } catch (error) {
    if (!options.allowsEditing) throw error;
    return pick({...options, allowsEditing: false});
  }
}

export const pickMedia: MediaPickerModule['pickMedia'] = async request => {
  try {
    const {assets} = await launch(request);
    const asset = assets?.[0];
    if (!asset) return undefined;
    const {uri, width, height, type, fileName} = asset;
    const isVideo = type === 'video';
    // Neither the system's camera nor its gallery keeps to the limit for sure.
    if (isVideo && request.duration && (asset.duration ?? 0) > request.duration + 999) {
      request.onRefused?.('tooLong');
      return undefined;
    }
    const mime = asset.mimeType ?? (isVideo ? 'video/mp4' : 'image/jpeg');
    const taken =
      typeof request.crop === 'object' && !isVideo ? await cropTo(request.crop, asset) : {uri, width, height, mime};
    const path = await keepPickedFile(taken.uri, taken.mime);
    await removeCopies([uri, taken.uri]);
    return {path, mime: taken.mime, width: taken.width, height: taken.height, filename: fileName ?? undefined};
  } catch (error) {
    console.warn('Nothing was picked', error);
    request.onRefused?.('broken');
    return undefined;
  }
};
