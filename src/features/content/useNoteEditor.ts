/*
 * Keeps a note's text and pictures as a draft while its screen is open, and whether it is being
 * read or written. Edits go through the draft's `change`, and saving hands the draft to saveNote
 * by way of `send`. A stored note is known by its id and compared with how it was opened; a new
 * one is filed under its subject.
 */
import {useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {type RootScreens} from '@/core/navigation/routes';
import {type NotePictureRecord, type NoteRecord, type NoteSubjectRecord} from '@/core/records/userRecords';
import {isSameContent} from '@/state/appDrafts/createOnce';
import {endDeleted} from '@/state/appDrafts/drafts';
import {useDraft} from '@/state/appDrafts/useDraft';
import {showError} from '@/state/operations/showError';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {MOST_PICTURES, picturesOf} from './notePictures';
import {subjectOf} from './noteSubject';
import {newNote, saveNote} from './saveNote';

type NoteDraft = {note: string; pictures: NotePictureRecord[]};

/**
 * A subject of type 'speaker' with id 7 gives 'speaker 7'; without a subject the result is
 * undefined. Opening and forgetting a draft must build this the same way to mean the same draft.
 */
const targetOf = (subject?: Pick<NoteSubjectRecord, 'type' | 'id'>) => subject && `${subject.type} ${subject.id}`;

/** A note while it is read or written. */
export function useNoteEditor({note, associate}: NonNullable<RootScreens['NotesDetail']>) {
  // Made on the first render and then kept, so a later change of the `note` prop doesn't shift
  // what the draft is compared with.
  const [stored] = useState((): NoteDraft => ({
    note: note?.note ?? '',
    pictures: note ? picturesOf(note).map(path => ({path})) : [],
  }));
  const {content, isReady, isSending, change, send} = useDraft({
    kind: 'note',
    id: note?.id ?? targetOf(associate),
    start: () => stored,
    thing: note ? undefined : newNote,
  });
  // The limit keeps the earlier pictures: with ten there already, an eleventh is cut off again.
  const pick = useImagePicker('note', ({path: uri, mime}) =>
    change(({pictures}) => ({pictures: [...pictures, {uri, mime}].slice(0, MOST_PICTURES)})),
  );
  const isUnchanged = isSameContent(content, stored);
  // A stored note opens for reading unless its draft already differs from it; then the user is
  // back in the middle of writing.
  const [isEditing, setEditing] = useState(!note || !isUnchanged);

  return {
    ...content,
    isReady,
    isEditing,
    isSaving: isSending,
    edit: () => setEditing(true),
    changeText: (text: string) => change(() => ({note: text})),
    addPicture: () => pick({mediaType: 'photo', pickerType: 'both', crop: {width: 800, height: 600}}),
    // Pictures are compared as objects, so the caller has to pass the very one it got from
    // `pictures`.
    removePicture: (removed: NotePictureRecord) =>
      change(({pictures}) => ({pictures: pictures.filter(picture => picture !== removed)})),
    /** Nobody is offered the text of a deleted note again. */
    forget: (deleted: NoteRecord) => {
      change(() => stored);
      endDeleted(deleted, newNote, 'note', targetOf(subjectOf(deleted)));
    },
    /** Tells whether nothing is left to be done on the screen. */
    save: async (): Promise<boolean> => {
      if (isSending || !isReady) return false;
      const text = content.note.trim();
      if (!text && content.pictures.length) {
        showError(LanguageText.dynamic.kAddNoteToSave);
        return false;
      }
      // Pictures without text were refused above, so an empty text here means an empty note.
      // Nothing is sent then, nor for a stored note without changes, and the screen counts as
      // done.
      if (!text || (note && isUnchanged)) return true;
      // A stored note takes along how it was opened, from which saveNote works out the changes; a
      // new one takes its subject instead.
      const written = note ? {...content, opened: note} : {...content, note: text, associate};
      return !!(await send(written, saveNote));
    },
  };
}
