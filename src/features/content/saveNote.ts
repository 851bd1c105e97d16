import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {
  type NoteContent,
  type NotePictureRecord,
  type NoteRecord,
  type NoteSubjectRecord,
} from '@/core/records/userRecords';
import {createOnce, isSameContent, type NewThing, type Tries} from '@/state/appDrafts/createOnce';
import {fetchUserNotes} from '@/state/appUser/appUserThunks';
import {hasLoaded} from '@/state/createOperation';
import {changesOf} from '@/state/forms/ownChanges';
import {addNote, updateNote} from '@/state/operations/noteOperations';
import {areUploadsOf} from '@/state/operations/sentFiles';
import {showNoAnswer} from '@/state/operations/showError';
import {uploadFile} from '@/state/operations/uploads';
import {store} from '@/state/store';
import {contentOf, picturesOf} from './notePictures';
import {subjectOf} from './noteSubject';

/** A note as it was written: with how it was opened when it is stored already, otherwise with what it is about. */
export type WrittenNote = Pick<NoteRecord, 'note'> & {
  opened?: NoteRecord;
  associate?: NoteSubjectRecord;
  pictures: NotePictureRecord[];
};

/** What is stored of the note; nothing when one of its pictures did not arrive, which the user is told. */
async function sendPictures({note = '', pictures}: WrittenNote): Promise<NoteContent | undefined> {
  const paths: string[] = [];
  for (const {path, uri = '', mime} of pictures) {
    const sent = path ?? (await uploadFile(uri, ApiFilesLocationsT.notes, ApiResourcesT.images, mime));
    if (!sent) {
      showNoAnswer();
      return undefined;
    }
    paths.push(sent);
  }
  return contentOf(note, paths);
}

/** A note that is not there yet. */
export const newNote: NewThing<WrittenNote, NoteRecord, true> = {
  async create(written) {
    const content = await sendPictures(written);
    const {id, type} = written.associate ?? {};
    const isAdded = content && (await addNote(content.note, content.image, id, type, content.additional_attachments));
    return isAdded || undefined;
  },
  async fetchSince(_written, since) {
    if (!hasLoaded(await store.dispatch(fetchUserNotes()))) return undefined;
    return store.getState().appUser.notes.filter(({updatedon = ''}) => updatedon >= since);
  },
  isSame(row, {note, associate, pictures}) {
    const subject = subjectOf(row);
    const isAbout = subject?.id === associate?.id && subject?.type === associate?.type;
    return (
      isAbout &&
      row.note === note &&
      areUploadsOf(
        picturesOf(row),
        pictures.map(({uri}) => uri),
      )
    );
  },
};

const partsOf = (row: Partial<NoteContent>) => ({note: row.note ?? '', pictures: picturesOf(row)});

/**
 * Only what the user changed of a stored note: the rest can have been changed on another device since. Nothing when the
 * back end does not tell what it has by now, which the user is told.
 */
async function changesOfNote(opened: NoteRecord, content: NoteContent): Promise<Partial<NoteContent> | undefined> {
  const [before, now] = [opened, content].map(partsOf);
  // All pictures are stored as one value.
  if (!isSameContent(before.pictures, now.pictures) && !hasLoaded(await store.dispatch(fetchUserNotes()))) {
    showNoAnswer();
    return undefined;
  }
  const newest = store.getState().appUser.notes.find(({id}) => id === opened.id) ?? opened;
  const {note, pictures} = changesOf(before, now, partsOf(newest));
  return pictures ? {...contentOf('', pictures), note} : {note};
}

/** Saves a note with its pictures, new or changed, or tells why that was not possible. */
export async function saveNote(written: WrittenNote, former?: Tries): Promise<true | undefined> {
  const {opened} = written;
  if (!opened) {
    const isStored = !!(await createOnce(newNote, written, former));
    // The list then shows what is there although its answer was lost.
    if (!isStored) void store.dispatch(fetchUserNotes());
    return isStored || undefined;
  }
  const content = await sendPictures(written);
  if (!content) return undefined;
  const changes = await changesOfNote(opened, content);
  if (!changes) return undefined;
  return (await updateNote(opened.id, changes.note, changes.image, changes.additional_attachments)) || undefined;
}
