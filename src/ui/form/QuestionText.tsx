import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKTextInput, type SKTextInputTyping} from '@/ui/input/SKTextInput';
import {type FieldInputProps} from './fieldKind';

export type QuestionTextProps = FieldInputProps & {
  /** Opens the keyboard at once. */
  autoFocus?: boolean;
  onKeyboardDismiss?: () => void;
  /** How the keyboard helps with texts. */
  typing?: SKTextInputTyping;
};

/** The answer to a question in the user's own words. */
export function QuestionText({item, onAnswer, autoFocus, onKeyboardDismiss, typing}: QuestionTextProps) {
  const {key, label, value} = item;
  return (
    <SKTextInput
      {...typing}
      defaultValue={String(value ?? '')}
      accessibilityLabel={Common.parseCurrentLanguageContent(label)}
      autoFocus={autoFocus}
      multiline={key === 'textarea'}
      autoCapitalize="sentences"
      keyboardType={key === 'numberinput' ? 'numeric' : 'default'}
      returnKeyType="done"
      onChangeText={onAnswer}
      onBlur={onKeyboardDismiss}
      textStyle={[CommonStyles.maxHeightForInput, key === 'textarea' && styles.area]}
    />
  );
}

// Room for more than a line invites one to write more than a word.
const styles = StyleSheet.create({area: {minHeight: 96}});
