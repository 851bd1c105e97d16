import {type Ref, type RefObject} from 'react';
import {type View} from 'react-native';

export interface FocusModule {
  /** Moves the keyboard focus into a dialog, keeps it there, and gives it back when the dialog goes. */
  useDialogFocus(dialog: RefObject<View | null>): void;
  /** A reference that makes a touchable known as a button, whatever it holds. */
  useButtonRef(ref: Ref<View> | undefined, isButton: boolean): Ref<View> | undefined;
}
