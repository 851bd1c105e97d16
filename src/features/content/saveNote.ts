import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod} from '@/core/http/requestTypes';
import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {
  type NoteContent,
  type NoteDraftRecord,
  type NotePictureRecord,
  type NoteSubjectRecord,
} from '@/core/records/userRecords';
import {ofStay} from '@/core/stay';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {forgetNoteDraft, keepNoteDraft} from '@/state/appUser/appUserSlice';
import {fetchUserNotes} from '@/state/appUser/appUserThunks';
import {showError} from '@/state/operations/showError';
import {uploadFile} from '@/state/operations/uploads';
import {writeTable} from '@/state/requests';
import {persistor, store} from '@/state/store';
import {contentOf} from './notePictures';

const COLUMNS: Record<string, string> = {
  exhibitor: 'exhibitorid',
  sponsor: 'sponsorid',
  speaker: 'speakerid',
  attendee: 'attendeeid',
};

function finish(isStored: boolean, toast: string | undefined): boolean {
  if (!isStored) return false;
  if (toast) SKToastMsg.showToast({title: toast, type: 'success'});
  void store.dispatch(fetchUserNotes());
  return true;
}

/** Stores a new note, about somebody when id and kind are given, and tells whether it is stored. */
export async function addNote(
  note: string,
  image: string,
  id?: number,
  type?: NoteSubjectRecord['type'],
  additional_attachments = '',
  showToast = false,
): Promise<boolean> {
  const column = id && type ? COLUMNS[type] : undefined;
  const row = {
    eventid: EVENT_CONSTANTS.eventid,
    appuserid: NetworkAPI.userAccess.userId,
    note,
    image,
    additional_attachments,
    ...(column && {[column]: id}),
  };
  const reply = await writeTable(kHttpMethod.POST, ApiResourcesT.notes, {resource: [row]}, 'nav');
  return finish(NetworkAPI.isValidResponse(reply), showToast ? LanguageText.dynamic.kNoteAdded : undefined);
}

/** Changes a note. It stays about whom it was. */
export async function updateNote(
  id: number,
  note: string,
  image: string,
  additional_attachments = '',
  showToast = false,
): Promise<boolean> {
  const body = {note, image, additional_attachments};
  const reply = await writeTable(kHttpMethod.PATCH, ApiResourcesT.notes, body, 'nav', id);
  return finish(NetworkAPI.isValidResponse(reply, null), showToast ? LanguageText.dynamic.kNoteUpdated : undefined);
}

/** Gives the pictures with their server paths. One that can't be uploaded has none. */
async function upload(pictures: readonly NotePictureRecord[]): Promise<NotePictureRecord[]> {
  const uploaded: NotePictureRecord[] = [];
  let hasFailed = false;
  for (const picture of pictures) {
    const {path, uri, mime} = picture;
    const found: string | undefined =
      path || hasFailed || !uri ? path : await uploadFile(uri, ApiFilesLocationsT.notes, ApiResourcesT.images, mime);
    hasFailed ||= !found;
    uploaded.push({...picture, path: found || undefined});
  }
  return uploaded;
}

const isSame = (one: NoteContent, other: NoteContent) =>
  one.note === other.note && one.image === other.image && one.additional_attachments === other.additional_attachments;

const newestNote = () => Math.max(0, ...store.getState().appUser.notes.map(({id}) => id));

/** The back end can have taken a new note though its answer was lost. */
async function findSent({sent}: NoteDraftRecord): Promise<number | undefined> {
  if (!sent) return undefined;
  await store.dispatch(fetchUserNotes());
  const found = store
    .getState()
    .appUser.notes.find(
      ({id, note = '', image, additional_attachments}) =>
        id > sent.after &&
        isSame(sent, {note, image: image ?? '', additional_attachments: additional_attachments ?? ''}),
    );
  return found?.id;
}

async function send(draft: NoteDraftRecord): Promise<boolean> {
  const {associate} = draft;
  const content = contentOf(draft.id ? draft.note : draft.note.trim(), draft.pictures);
  const {note, image, additional_attachments} = content;
  const id = draft.id ?? (await findSent(draft));
  if (id && draft.sent && isSame(content, draft.sent)) return true;
  if (id) return updateNote(id, note, image, additional_attachments);
  store.dispatch(keepNoteDraft({...draft, sent: {...content, after: newestNote()}}));
  return addNote(note, image, associate?.id, associate?.type, additional_attachments);
}

const saving = ofStay(new Set<string>());
export const isSavingNote = (key: string) => saving.has(key);

/** Saves a note with its pictures. Until that has worked the draft is kept, also over the end of the app. */
export async function saveNote(draft: NoteDraftRecord): Promise<boolean> {
  if (saving.has(draft.key)) return false;
  saving.add(draft.key);
  store.dispatch(keepNoteDraft({...draft, hasFailed: true}));
  persistor.flush();
  try {
    const pictures = await upload(draft.pictures);
    const ready = {...draft, pictures, hasFailed: true};
    store.dispatch(keepNoteDraft(ready));
    const isDone = pictures.every(({path}) => path) && (await send(ready).catch(() => false));
    if (isDone) store.dispatch(forgetNoteDraft(draft.key));
    else showError();
    return isDone;
  } finally {
    saving.delete(draft.key);
  }
}
