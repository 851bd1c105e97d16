/*
 * Stores new notes and changes existing ones for the signed-in user. Both ways write to the back
 * end and hand the reply to one shared ending, which reports a refusal or shows the toast and
 * reloads the notes. A change is also put into the store directly, once it was accepted.
 */
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {type NoteContent, type NoteSubjectRecord} from '@/core/records/userRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {changeNote} from '@/state/appUser/appUserSlice';
import {fetchUserNotes} from '@/state/appUser/appUserThunks';
import {changesOf} from '@/state/forms/ownChanges';
import {isTaken} from '@/state/operations/showError';
import {writeRow, writeTable} from '@/state/requests';
import {store} from '@/state/store';

/**
 * `member` is passed on to the check of the reply; only a new note asks for one. The reload isn't
 * awaited, so true means stored, not that the list is fresh.
 */
function finish(reply: unknown, toast: string | undefined, member?: string): boolean {
  if (!isTaken(reply, Common.composeNotFoundText(LanguageText.dynamic.kNote).title, member)) return false;
  if (toast) SKToastMsg.showToast({title: toast, type: 'success'});
  void store.dispatch(fetchUserNotes());
  return true;
}

/** Stores a new note, about somebody when id and kind are given. Tells whether it is stored, and the user why not. */
export async function addNote(
  note: string,
  image: string,
  id?: number,
  type?: NoteSubjectRecord['type'],
  additional_attachments = '',
  showToast = false,
): Promise<boolean> {
  // The kind names the column: id 5 with a kind `speaker` would add `speakerid: 5`. Without either
  // of them, or with id 0, the note is about nobody.
  const row = {
    appuserid: NetworkAPI.userAccess.userId,
    note,
    image,
    additional_attachments,
    ...(id && type && {[`${type}id`]: id}),
  };
  const reply = await writeRow(kHttpMethod.POST, ApiResourcesT.notes, row, 'nav');
  return finish(reply, showToast ? LanguageText.dynamic.kNoteAdded : undefined, 'resource');
}

/** Changes a note. It stays about whom it was, and what is undefined stays as well. */
export async function updateNote(
  id: number,
  note?: string,
  image?: string,
  additional_attachments = image === undefined ? undefined : '',
  showToast = false,
): Promise<boolean> {
  // A new image without attachments clears the old ones, since their default is then ''. With the
  // image left out too, the attachments stay undefined and thus untouched.
  const body = changesOf<Partial<NoteContent>>({}, {note, image, additional_attachments});
  const reply = await writeTable(kHttpMethod.PATCH, ApiResourcesT.notes, body, 'nav', id);
  const isStored = finish(reply, showToast ? LanguageText.dynamic.kNoteUpdated : undefined);
  // Shows the change without waiting for the reload that `finish` has started. It takes the same
  // body as the request, so both hold the same fields.
  if (isStored) store.dispatch(changeNote({id, ...body}));
  return isStored;
}
