import {type NativeMethods, type TextStyle, type ViewStyle} from 'react-native';

export interface TextFieldModule {
  /** What a platform's text field needs to sit in a row that draws its frame. */
  textFieldStyle: TextStyle;
  /** Marks the frame of the field that is being typed into, where the system itself doesn't. */
  focusMark(colour: string): ViewStyle | undefined;
  /** The field that is being typed into, where the app has to keep it above the keyboard by itself. */
  focusedField(): Pick<NativeMethods, 'measureInWindow'> | null;
}
