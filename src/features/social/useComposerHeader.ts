import {LanguageText} from '@/core/language/LanguageText';
import {useActionHeader} from '@/ui/header/useActionHeader';

/** The header of a screen that writes a post or changes one, with the button that sends it. */
export function useComposerHeader(isEdit: boolean, onPress: () => void): void {
  const {kEdit, kNewPostText, kUpdate, kPostText} = LanguageText.dynamic;
  useActionHeader({text: isEdit ? kEdit : kNewPostText, action: isEdit ? kUpdate : kPostText, onPress});
}
