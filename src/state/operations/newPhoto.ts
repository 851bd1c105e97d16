import {allOf, atLeast, is} from '@/core/http/filter';
import {kHttpMethod} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type GalleryPostRecord} from '@/core/records/socialRecords';
import {createOnce, type NewThing, type Tries} from '@/state/appDrafts/createOnce';
import {logGamification} from '@/state/gamification/logGamification';
import {isUploadOf} from '@/state/operations/sentFiles';
import {isTaken} from '@/state/operations/showError';
import {addToGallery} from '@/state/operations/socialOperations';
import {ofUser, readTable, writeTable} from '@/state/requests';

type NewPhoto = {apptabid: number; caption: string; path: string};

const hasCaptionOf = ({caption}: GalleryPostRecord, photo: NewPhoto) => (caption ?? '') === photo.caption.trim();

/** A photo that the gallery does not have yet. */
export const newPhoto: NewThing<NewPhoto, GalleryPostRecord, true> = {
  create: async ({caption, path, apptabid}) => (await addToGallery(caption, path, apptabid)) || undefined,
  fetchSince({apptabid}, since) {
    const filter = allOf(ofUser(), is('apptabid', apptabid), atLeast('createon', since));
    return readTable<GalleryPostRecord>(ApiResourcesT.gallery, {filter});
  },
  isSame: (row, photo) => isUploadOf(row.imagepath, photo.path) ?? hasCaptionOf(row, photo),
};

async function correctCaption({id}: GalleryPostRecord, {caption}: NewPhoto): Promise<boolean> {
  return isTaken(await writeTable(kHttpMethod.PATCH, ApiResourcesT.gallery, {caption: caption.trim()}, 'nav', id));
}

/**
 * Adds a photo to a gallery. In the event's game it counts also when only its answer was lost. The same file stays the
 * same photo when its caption was corrected since, so that nobody takes part in a contest twice with it.
 */
export async function sendPhoto(photo: NewPhoto, former?: Tries): Promise<true | undefined> {
  const tried = (former?.contents as NewPhoto[] | undefined)?.filter(({path}) => path === photo.path) ?? [];
  // After the end of the app only a caption tells which photo arrived: one of those that it had then.
  const thing = {...newPhoto, isSame: (row: GalleryPostRecord) => tried.some(each => newPhoto.isSame(row, each))};
  const taken = await createOnce(thing, photo, former && tried.length ? {...former, contents: [photo]} : undefined);
  if (!taken) return undefined;
  if (taken !== true && !hasCaptionOf(taken, photo) && !(await correctCaption(taken, photo))) return undefined;
  logGamification('gallerypost', undefined, undefined, photo.apptabid);
  logGamification('gallerycontest', undefined, undefined, photo.apptabid);
  return true;
}
