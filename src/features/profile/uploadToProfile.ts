import {ApiFilesLocationsT} from '@/core/http/resources';
import {uploadFile} from '@/state/operations/uploads';

export type PickedFile = {path: string; mime?: string; name: string};

const {gallery, videoGallery, documents, otherfiles, appuser, speaker, files} = ApiFilesLocationsT;

/** By the name of the field for which the file is. */
const folders: Record<string, string> = {galleryimages: gallery, galleryvideos: videoGallery, documents};

function placeOf(profileType: string, fieldName = ''): [folder: string, key: string] {
  if (profileType === 'personal') return [appuser, files];
  if (profileType === 'speaker') return [speaker, files];
  return [folders[fieldName] ?? otherfiles, `${files}/${profileType}s`];
}

/** Gives the file's path on the server, or an empty text when it did not get there. */
async function send({path, mime, name}: PickedFile, [folder, key]: [string, string]): Promise<string> {
  // The whole name: "catalogue_en" and "catalogue_de" are to be told apart. Its first dot would end it when it is shown.
  const prefix = name
    .slice(name.lastIndexOf('/') + 1)
    .replace(/\.[^.]*$/, '')
    .replaceAll('.', '_');
  const stored = await uploadFile(path, folder, key, mime, prefix, 'full');
  return stored.includes('morvella') ? stored : '';
}

/** Sends a file of a profile's form, as `send` does. */
export const uploadToProfile = (file: PickedFile, profileType: string, fieldName?: string) =>
  send(file, placeOf(profileType, fieldName));

/** Sends a picture of a product, deal or coupon, as `send` does. */
export const uploadEntryPicture = (path: string, profileType: string) =>
  send({path, name: path}, [ApiFilesLocationsT.productimages, `${files}/${profileType}s`]);
