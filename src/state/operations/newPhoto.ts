import {allOf, atLeast, is} from '@/core/http/filter';
import {ApiResourcesT} from '@/core/http/resources';
import {type GalleryPostRecord} from '@/core/records/socialRecords';
import {createOnce, type NewThing, type Tries} from '@/state/appDrafts/createOnce';
import {logGamification} from '@/state/gamification/logGamification';
import {addToGallery} from '@/state/operations/socialOperations';
import {ofUser, readTable} from '@/state/requests';

type NewPhoto = {apptabid: number; caption: string; path: string};

/** A photo that the gallery does not have yet. */
export const newPhoto: NewThing<NewPhoto, GalleryPostRecord, true> = {
  create: async ({caption, path, apptabid}) => (await addToGallery(caption, path, apptabid)) || undefined,
  fetchSince({apptabid}, since) {
    const filter = allOf(ofUser(), is('apptabid', apptabid), atLeast('createon', since));
    return readTable<GalleryPostRecord>(ApiResourcesT.gallery, {filter});
  },
  isSame: (row, {caption}) => (row.caption ?? '') === caption.trim(),
};

/** Adds a photo to a gallery. In the event's game it counts also when only its answer was lost. */
export async function sendPhoto(photo: NewPhoto, former?: Tries): Promise<true | undefined> {
  if (!(await createOnce(newPhoto, photo, former))) return undefined;
  logGamification('gallerypost', undefined, undefined, photo.apptabid);
  logGamification('gallerycontest', undefined, undefined, photo.apptabid);
  return true;
}
