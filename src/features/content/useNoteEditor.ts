import {useEffect, useState} from 'react';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type RootScreens} from '@/core/navigation/routes';
import {type NoteDraftRecord, type NotePictureRecord} from '@/core/records/userRecords';
import {forgetNoteDraft, keepNoteDraft} from '@/state/appUser/appUserSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {showError} from '@/state/operations/showError';
import {store} from '@/state/store';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {contentOf, MOST_PICTURES, picturesOf} from './notePictures';
import {isSavingNote, saveNote} from './saveNote';

type Subject = NonNullable<RootScreens['NotesDetail']>;

function draftOf({note, associate, draft = Common.uuidv4()}: Subject): NoteDraftRecord {
  const key = note ? `${note.id}` : associate ? `${associate.type} ${associate.id}` : draft;
  const pictures = note ? picturesOf(note).map(path => ({path})) : [];
  return {key, id: note?.id, associate: note ? undefined : associate, note: note?.note ?? '', pictures};
}

/** Nothing else holds what was written of a new note, or what could not be saved. */
const isWorthKeeping = ({id, note, pictures, hasFailed}: NoteDraftRecord) =>
  Boolean(hasFailed || (!id && (note.trim() || pictures.length)));

/** A note while it is read or written. Who leaves it changes no stored note, and finds a new one as it was left. */
export function useNoteEditor(subject: Subject) {
  const dispatch = useAppDispatch();
  const [stored] = useState(() => draftOf(subject));
  const {key} = stored;
  const kept = useAppSelector(state => state.appUser.noteDrafts[key]);
  const draft = kept ?? stored;
  const [wasLeft] = useState(!!kept);
  const [isEditing, setEditing] = useState(!subject.note || wasLeft);
  const [isSaving, setSaving] = useState(false);

  useEffect(
    () => () => {
      const left = store.getState().appUser.noteDrafts[key];
      if (left && !isWorthKeeping(left)) dispatch(forgetNoteDraft(key));
    },
    [dispatch, key],
  );

  const change = (edit: (current: NoteDraftRecord) => Partial<NoteDraftRecord>) => {
    if (isSavingNote(key)) return;
    const current = store.getState().appUser.noteDrafts[key] ?? stored;
    dispatch(keepNoteDraft({...current, ...edit(current)}));
  };
  const pick = useImagePicker('note', ({path: uri, mime}) =>
    change(({pictures}) => ({pictures: [...pictures, {uri, mime}].slice(0, MOST_PICTURES)})),
  );
  const isUnchanged = () => {
    const [now, then] = [draft, stored].map(({note, pictures}) => JSON.stringify(contentOf(note, pictures)));
    return !!draft.id && now === then && draft.pictures.every(({path}) => path);
  };

  return {
    draft,
    isEditing,
    isSaving,
    /** A stored note, and one that stays in the list until it is. */
    canDelete: !!draft.id || wasLeft || !!draft.hasFailed,
    edit: () => setEditing(true),
    changeText: (note: string) => change(() => ({note})),
    addPicture: () => pick({mediaType: 'photo', pickerType: 'both', crop: {width: 800, height: 600}}),
    removePicture: (removed: NotePictureRecord) =>
      change(({pictures}) => ({pictures: pictures.filter(picture => picture !== removed)})),
    /** Tells whether nothing is left to be done on the screen. */
    save: async (): Promise<boolean> => {
      if (isSaving) return false;
      const isBlank = !draft.note.trim();
      if (isBlank && draft.pictures.length) {
        showError(LanguageText.dynamic.kAddNoteToSave);
        return false;
      }
      if (isBlank || isUnchanged()) {
        dispatch(forgetNoteDraft(key));
        return true;
      }
      setSaving(true);
      const isDone = await saveNote(draft);
      setSaving(false);
      return isDone;
    },
  };
}
