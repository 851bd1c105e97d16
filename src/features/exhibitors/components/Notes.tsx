/*
 * Shows a heading and below it either the note in a card with a plain text button, or a secondary
 * button alone when there is no note.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type NoteRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {ExhibitorSection} from './ExhibitorSection';
import {SectionCard} from './SectionCard';

type NotesProps = {
  /** Of the button. */
  title: string;
  note?: NoteRecord;
  onPress: () => void;
};

/** What the user has noted, and the way to the note. */
export function Notes({title, note, onPress}: NotesProps) {
  // Shared by both branches, which add only the type and style, so that the button acts alike with
  // and without a note.
  const button = {text: title, icon: SKIconType.editPencil, fontSize: SKFontSize.size14, onPress};
  return (
    <>
      <ExhibitorSection title={LanguageText.dynamic.kNotesText} />
      {note ? (
        <SectionCard>
          <SKTextViewMore
            text={note.note?.trim()}
            fontSize={SKFontSize.size14}
            numberOfLines={10}
            allowToggle
            dataDetectorType="all"
          />
          <SKButton {...button} type="text" style={CommonStyles.alignSelfStart} />
        </SectionCard>
      ) : (
        <SKButton {...button} type="secondary" />
      )}
    </>
  );
}
