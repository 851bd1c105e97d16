import {type ScrollViewProps} from 'react-native';

import {type Remove} from './shared.types';

export type KeyboardEventName = 'didShow' | 'didChangeFrame' | 'didHide';

export interface KeyboardFrame {
  /** Height of the keyboard, 0 when it is hidden. */
  height: number;
  /** Top edge of the keyboard in the window. */
  screenY: number;
  /** Length of its movement in milliseconds. */
  duration: number;
}

export interface KeyboardModule {
  onKeyboard(event: KeyboardEventName, listener: (frame: KeyboardFrame) => void): Remove;
  hideKeyboard(): void;
  isKeyboardShown(): boolean;
  /** Properties of a list that puts the keyboard away when the user drags it. */
  hideOnDrag: Pick<ScrollViewProps, 'keyboardDismissMode'>;
  /** Properties of a button that leaves the user writing, as on a phone every button does. */
  keepOnPress: object;
}
