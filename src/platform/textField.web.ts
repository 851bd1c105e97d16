import {type TextStyle} from 'react-native';

import {type TextFieldModule} from './textField.types';

// An empty field would read its hint from the left, and cut a long one off in the middle of a letter.
document.head.appendChild(document.createElement('style')).textContent =
  ':placeholder-shown {direction: inherit; text-overflow: ellipsis}';

/** The frame shows the focus in place of the field, and several lines make it grow as they do on the phone. */
export const textFieldStyle = {outlineStyle: 'none', fieldSizing: 'content'} as unknown as TextStyle;

export const focusMark: TextFieldModule['focusMark'] = colour => ({
  outlineStyle: 'solid',
  outlineWidth: 2,
  outlineColor: colour,
});

// Browsers scroll the field into view themselves.
export const focusedField: TextFieldModule['focusedField'] = () => null;
