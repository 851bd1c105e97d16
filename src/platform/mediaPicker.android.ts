import {File} from 'expo-file-system';
import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import {Image} from 'react-native';

import {files} from './files';
import {keyValueStore} from './keyValueStore';
import {mimeTypeOf} from './localPath';
import {type MediaPickerModule, type MediaRequest, type PickedMedia} from './mediaPicker.types';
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

/** These also tell where they were taken, and how the phone was held. */
const TELLING = /^image\/(jpe?g|hei[cf])$/;

/** Puts a photo into a file of its own that shows it upright and tells nothing else about it. */
async function writeAnew({uri, width, height, mimeType}: ImagePickerAsset, size?: {width: number; height: number}) {
  const changes = ImageManipulator.manipulate(uri);
  if (size) {
    // The system's cropper keeps to the shape only.
    const cut = middleCut({width, height}, size);
    changes.crop({originX: cut.x, originY: cut.y, width: cut.width, height: cut.height}).resize(size);
  }
  const picture = await changes.renderAsync();
  const isPng = mimeType === 'image/png';
  const saved = await picture.saveAsync({format: isPng ? SaveFormat.PNG : SaveFormat.JPEG, compress: 0.9});
  picture.release();
  return {uri: saved.uri, width: saved.width, height: saved.height, mime: isPng ? 'image/png' : 'image/jpeg'};
}

/** Where the system's picker hands over copies. It also leaves the photo from before the cut there. */
const COPIES = `${files.cachesPath}/ImagePicker`;

/** With a restart of the app the picker deletes its copies. What must outlive that is moved here. */
const RESCUED = `${files.cachesPath}/rescued`;

const filesIn = async (folder: string) => ((await files.exists(folder)) ? files.list(folder) : []);
const copies = async () => [...(await filesIn(RESCUED)), ...(await filesIn(COPIES))];

// A kiosk that takes hundreds of photos would fill the device.
const removeCopies = async () => Promise.all((await copies()).map(copy => files.remove(copy)));

/** Says for whom the camera is open, also to the next process of the app. */
const OPEN_CAMERA = 'openCamera';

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

async function take(asset: ImagePickerAsset, request: MediaRequest): Promise<PickedMedia | undefined> {
  const {uri, width, height, type, fileName} = asset;
  const isVideo = type === 'video';
  // Neither the system's camera nor its gallery keeps to the limit for sure.
  if (isVideo && request.duration && (asset.duration ?? 0) > request.duration + 999) {
    request.onRefused?.('tooLong');
    return undefined;
  }
  const mime = asset.mimeType ?? (isVideo ? 'video/mp4' : 'image/jpeg');
  const size = typeof request.crop === 'object' && !isVideo ? request.crop : undefined;
  const asItIs = {uri, width, height, mime};
  const taken =
    size || TELLING.test(mime)
      ? await writeAnew(asset, size).catch(error => {
          // The memory can be too small for the largest photos. Those of the gallery come without their place.
          if (size || request.source === 'camera') throw error;
          return asItIs;
        })
      : asItIs;
  const path = await keepPickedFile(taken.uri, taken.mime);
  return {path, mime: taken.mime, width: taken.width, height: taken.height, filename: fileName ?? undefined};
}

/** The copies belong to one at a time, who removes them all in the end. */
let isOpen = false;
export const isPickerOpen: MediaPickerModule['isPickerOpen'] = () => isOpen;

export const pickMedia: MediaPickerModule['pickMedia'] = async request => {
  const {source, mediaType, crop, place} = request;
  // As after a double tap. The files belong to the first one.
  if (isOpen) return undefined;
  isOpen = true;
  try {
    await removeCopies();
    if (place && source === 'camera') keyValueStore.set(OPEN_CAMERA, JSON.stringify({source, mediaType, crop, place}));
    const {assets} = await launch(request);
    return assets?.[0] && (await take(assets[0], request));
  } catch (error) {
    console.warn('Nothing was picked', error);
    request.onRefused?.('broken');
    return undefined;
  } finally {
    keyValueStore.remove(OPEN_CAMERA);
    await removeCopies();
    isOpen = false;
  }
};

/** The file into which the camera wrote; it is empty when the user took nothing. */
const findTaken = async () => (await copies()).map(path => `file://${path}`).find(address => new File(address).size);

export const rescueMedia: MediaPickerModule['rescueMedia'] = async () => {
  try {
    const taken = await findTaken();
    if (!taken) return;
    await files.makeFolder(RESCUED);
    await files.move(taken, taken.replace(COPIES, RESCUED));
  } catch (error) {
    console.warn('What the camera took is lost', error);
  }
};

/**
 * The package has a function for results that come after the app's end. But the answer comes before it listens, and gets
 * lost. What stays is the file.
 */
export const takeLateMedia: MediaPickerModule['takeLateMedia'] = async () => {
  // The dashboard can ask while the camera is open: then it is this process that waits for the photo.
  const kept = isOpen ? undefined : keyValueStore.get(OPEN_CAMERA);
  if (!kept) return undefined;
  isOpen = true;
  keyValueStore.remove(OPEN_CAMERA);
  try {
    const request = JSON.parse(kept) as MediaRequest & {place: string};
    const uri = await findTaken();
    if (!uri) return undefined;
    const isVideo = request.mediaType === 'video';
    const size = isVideo ? {width: 0, height: 0} : await Image.getSize(uri);
    const asset: ImagePickerAsset = {uri, ...size, type: isVideo ? 'video' : 'image', mimeType: mimeTypeOf(uri)};
    const media = await take(asset, request);
    return media && {place: request.place, media};
  } catch (error) {
    console.warn('A photo from before the end of the app was lost', error);
    return undefined;
  } finally {
    await removeCopies();
    isOpen = false;
  }
};
