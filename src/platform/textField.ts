import {type TextFieldModule} from './textField.types';

export const textFieldStyle: TextFieldModule['textFieldStyle'] = {};
// The phone shows its keyboard and a caret.
export const focusMark: TextFieldModule['focusMark'] = () => undefined;
