import {Common} from '@/core/common/Common';
import {ApiFilesLocationsT} from '@/core/http/resources';
import {uploadFile} from '@/state/operations/uploads';

export type PickedFile = {path: string; mime?: string; name: string};

const {gallery, videoGallery, documents, otherfiles, appuser, speaker, files} = ApiFilesLocationsT;

/** By the name of the field. */
const folders: Record<string, string> = {galleryimages: gallery, galleryvideos: videoGallery, documents};

/**
 * Sends a file for a profile's form and gives its path on the server, or an empty text when that failed.
 *
 * @param place the name of the field, or a folder of its own
 */
export async function uploadToProfile(
  {path, mime, name}: PickedFile,
  profileType: string,
  place: {field?: string; folder?: string},
): Promise<string> {
  const [prefix] = Common.getCleanfileName(name).split('.');
  const [folder, key] =
    profileType === 'personal'
      ? [appuser, files]
      : profileType === 'speaker' && !place.folder
        ? [speaker, files]
        : [place.folder ?? folders[place.field ?? ''] ?? otherfiles, `files/${profileType}s`];
  const stored = await uploadFile(path, folder, key, mime, prefix, 'full');
  return stored.includes('morvella') ? stored : '';
}
