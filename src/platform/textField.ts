import {TextInput} from 'react-native';

import {type TextFieldModule} from './textField.types';

export const textFieldStyle: TextFieldModule['textFieldStyle'] = {};
// The phone shows its keyboard and a caret.
export const focusMark: TextFieldModule['focusMark'] = () => undefined;
export const focusedField: TextFieldModule['focusedField'] = () => TextInput.State.currentlyFocusedInput() ?? null;
