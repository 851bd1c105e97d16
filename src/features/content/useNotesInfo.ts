/*
 * Reads the user's notes from the store and narrows them by a search in their text and in the name
 * of their subject.
 */
import {useCallback, useMemo, useState} from 'react';

import {type NoteRecord} from '@/core/records/userRecords';
import {folded} from '@/core/storage/folded';
import {useAppSelector} from '@/state/hooks';
import {addNote, updateNote} from '@/state/operations/noteOperations';
import {getAssociationName} from './noteSubject';

/** The user's notes, newest change first, and what a search leaves of them until they change. */
export function useNotesInfo() {
  const notes = useAppSelector(state => state.appUser.notes);
  const [search, setSearch] = useState<{text: string; notes: NoteRecord[]}>();
  const searchNotes = useCallback((text: string) => setSearch({text: folded(text.trim()), notes}), [notes]);
  // A search remembers the array it was made on. Once the store holds another one, the comparison
  // fails and the full list is back, with no effect needed to clear the search.
  const text = search?.notes === notes ? search.text : '';
  const filteredNotes = useMemo(
    () =>
      text
        ? notes.filter(item => [item.note, getAssociationName(item)].some(part => folded(part ?? '').includes(text)))
        : notes,
    [notes, text],
  );
  return {filteredNotes, searchNotes, addNote, updateNote, noteCount: notes.length};
}
