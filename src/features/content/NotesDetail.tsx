/*
 * Shows one note, either as text or in an input, together with its pictures. The route brings an
 * existing note, the subject of a new one, or nothing at all. `useNoteEditor` holds the text, the
 * pictures and the mode, and this screen connects them to the header buttons. Saving and deleting
 * both lead back to the former screen, but only once they have succeeded.
 */
import {useRoute} from '@react-navigation/native';
import {StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {askFirst} from '@/core/ui/askFirst';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {hideKeyboard} from '@/platform/keyboard';
import {fetchUserNotes} from '@/state/appUser/appUserThunks';
import {useAppDispatch} from '@/state/hooks';
import {deleteRecord} from '@/state/operations/uploads';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {PageLoading} from '@/ui/web/PageLoading';
import {NotePictures} from './components/NotePictures';
import {getAssociationName, navigateToNoteAssociate} from './noteSubject';
import {useNoteEditor} from './useNoteEditor';

const {TickCircle, EditPencil, Trash} = NavButtonType;

/** A note, to read or to write. */
export function NotesDetail() {
  // The route may come without params, which means a new note without a subject.
  const {note, associate} = useRoute<ScreenRoute<'NotesDetail'>>().params ?? {};
  const {goBack} = useRootNavigation();
  const dispatch = useAppDispatch();
  // What isn't named here, such as the text, the pictures and the functions that change them,
  // stays together in `editor`.
  const {isReady, isEditing, isSaving, ...editor} = useNoteEditor({note, associate});

  const remove = async () => {
    // A new note has nothing to delete on the server. If the deletion doesn't succeed, the screen
    // stays open with the note untouched.
    if (!note || !(await deleteRecord(ApiResourcesT.notes, note.id))) return;
    // Only after the server has deleted the note, so that a failed attempt leaves the editor's
    // hold on it as it was.
    editor.forget(note);
    SKToastMsg.showToast({title: LanguageText.dynamic.kNoteDeleted, type: 'success'});
    // Not waited for: the screen closes at once and the list gets its new notes through the store.
    void dispatch(fetchUserNotes());
    goBack();
  };
  const isNew = !note;
  const {kNoteDetails, kNewNote, kNoteDeleteMsg, kYesText, kNoText} = LanguageText.dynamic;
  // The button at the right switches with the mode, between the pencil and the tick. The bin is
  // there for existing notes only.
  useHeader({
    text: isNew ? kNewNote : kNoteDetails,
    right: isEditing ? TickCircle : EditPencil,
    secondRight: isNew ? undefined : Trash,
    actions: {
      [EditPencil]: editor.edit,
      [TickCircle]: () => {
        hideKeyboard();
        // Goes back only if `save` resolves to something truthy; otherwise the screen stays open
        // with the text still in it.
        void editor.save().then(isDone => isDone && goBack());
      },
      [Trash]: () => {
        hideKeyboard();
        // `remove` is handed over as a function and runs only if the user agrees.
        askFirst({title: kNoteDeleteMsg, primary: kYesText, secondary: kNoText}, remove);
      },
    },
  });

  // The input takes its text as `defaultValue`, which counts only when it mounts. Rendered before
  // the editor is ready, it would keep the wrong text.
  if (!isReady) return <PageLoading />;
  // An empty name from the route falls back to the name of the note's own subject. Without either,
  // the button is left out. For a new note the name shows, but pressing it leads nowhere, as there
  // is no note to follow.
  const name = associate?.name || (note && getAssociationName(note));
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <SKKeyboardAwareScrollView contentContainerStyle={[CommonStyles.narrow, styles.grow, styles.content]}>
        {!!name && (
          <SKButton
            type="text"
            text={name}
            onPress={() => note && navigateToNoteAssociate(note)}
            style={[CommonStyles.alignSelfStart, styles.name]}
          />
        )}
        {isEditing ? (
          <SKTextInput
            multiline
            autoFocus
            border={false}
            editable={!isSaving}
            autoCapitalize="sentences"
            returnKeyType="default"
            placeholder={LanguageText.dynamic.kAddYouNote}
            defaultValue={editor.note}
            onChangeText={editor.changeText}
            containerStyle={styles.grow}
            textStyle={styles.grow}
            style={styles.grow}
          />
        ) : (
          <SKTextDetector
            text={editor.note}
            fontType="medium"
            color={SKColors.grey500}
            dataDetectorType="all"
            selectable
            style={styles.text}
          />
        )}
        <NotePictures
          pictures={editor.pictures}
          isEditing={isEditing}
          isSaving={isSaving}
          onAdd={() => void editor.addPicture()}
          onRemove={editor.removePicture}
        />
      </SKKeyboardAwareScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  grow: {flexGrow: 1},
  content: {paddingVertical: SKMargin.m12},
  name: {marginHorizontal: SKMargin.m16},
  text: {margin: SKMargin.m16},
});
