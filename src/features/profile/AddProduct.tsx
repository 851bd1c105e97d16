/*
 * Shows the entry editor for a product, a new one or an existing one depending on updateId in the
 * route's parameters. Input and storing are left to useEntryEditor, while this screen picks the
 * texts and decides whether to leave afterwards.
 */
import {useRoute} from '@react-navigation/native';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {EntryEditor} from './components/EntryEditor';
import {useEntryEditor} from './useEntryEditor';

/** Writes a product of a company's profile, or changes one. */
export function AddProduct() {
  const {params} = useRoute<ScreenRoute<'AddProduct'>>();
  const {goBack} = useRootNavigation();
  const {answer, store, ...editor} = useEntryEditor(params);
  const {KAddProduct, KUploadText, kEdit, kUpdate} = LanguageText.dynamic;
  const isNew = params.updateId === undefined;
  const save = async () => {
    // A stored change closes the screen. After a new product, or if store reports no success, it
    // stays open.
    if ((await store()) && !isNew) goBack();
  };
  return (
    <EntryEditor
      {...editor}
      title={isNew ? KAddProduct : kEdit}
      action={isNew ? KUploadText : kUpdate}
      onAnswer={answer}
      onSave={() => void save()}
    />
  );
}
