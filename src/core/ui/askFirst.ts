import {LanguageText} from '@/core/language/LanguageText';
import {type AlertRecord, showAlert} from './showAlert';

/** Does something once the user has agreed to it. Unless the question has another answer, "Cancel" leaves it. */
export function askFirst(
  question: Omit<AlertRecord, 'onPress'>,
  run: () => unknown,
  asSheet = true,
  blocking = false,
): void {
  const onPress = (button: string) => void (button === 'primary' && run());
  showAlert({secondary: LanguageText.dynamic.kCancel, ...question, onPress}, asSheet, blocking);
}
